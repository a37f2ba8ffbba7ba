#include "ui/toolkit/ItemGold.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemGold> TEMPLATE(PrefabFactory::ITEM_GOLD);

void ItemGold::Create(float width, float height, int gold, float countSeconds, float touchDepth) {
	Build({"GFX/HUD/gold_128", 152, 1.25f, 48}, width, height, gold, countSeconds, true, touchDepth);
}
