#include "ui/toolkit/ItemDiamonds.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemDiamonds> TEMPLATE(PrefabFactory::ITEM_DIAMONDS);

void ItemDiamonds::Create(float width, float height, int diamonds, float countSeconds, bool hasBorder, float touchDepth) {
	Build({"GFX/HUD/diamond", height / 2 + 16, 0.75f}, width, height, diamonds, countSeconds, hasBorder, touchDepth);
}
