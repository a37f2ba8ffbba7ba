#include "ui/toolkit/ItemUnicornPower.h"

#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemUnicornPower> TEMPLATE(PrefabFactory::ITEM_UNICORN_POWER);

void ItemUnicornPower::Create(float w, float h, int power, bool isFull, bool hasBorder, float touchDepth) {
	Build({"GFX/HUD/unicorn", h / 2 + 20, 0.75f}, w, h, power, 0, hasBorder, touchDepth);
	if(isFull) {
		const std::string most = std::to_string(Player().sendUnicornMax);
		SetText(most + "/" + most);
	}
}
