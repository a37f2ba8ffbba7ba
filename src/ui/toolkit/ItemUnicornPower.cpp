#include "ui/toolkit/ItemUnicornPower.h"

#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemUnicornPower> TEMPLATE(PrefabFactory::ITEM_UNICORN_POWER);

void ItemUnicornPower::Create(float width, float height, int power, bool isFull, bool hasBorder, float touchDepth) {
	Build({"GFX/HUD/unicorn", height / 2 + 20, 0.75f}, width, height, power, 0, hasBorder, touchDepth);
	if(isFull) {
		const std::string most = std::to_string(Player().sendUnicornMax);
		SetText(most + "/" + most);
	}
}
