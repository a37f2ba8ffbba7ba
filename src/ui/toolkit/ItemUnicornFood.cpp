#include "ui/toolkit/ItemUnicornFood.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ItemUnicornFood> TEMPLATE(PrefabFactory::ITEM_UNICORN_FOOD);

void ItemUnicornFood::Create(float width, float height, int food, float countSeconds, float touchDepth) {
	Build({"GFX/HUD/hud_candy_112", 152, 1.5f, 52, 45}, width, height, food, countSeconds, true, touchDepth);
}
