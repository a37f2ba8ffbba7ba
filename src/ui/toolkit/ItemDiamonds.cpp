#include "ui/toolkit/ItemDiamonds.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemDiamonds> TEMPLATE(PrefabFactory::ITEM_DIAMONDS);

void ItemDiamonds::Create(float w, float h, int diamonds, float countSeconds, bool hasBorder, float touchDepth) {
	Build({"GFX/HUD/diamond", h / 2 + 16, 0.75f}, w, h, diamonds, countSeconds, hasBorder, touchDepth);
}
