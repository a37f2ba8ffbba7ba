#include "ui/toolkit/ItemSlot.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

static const TemplateOf<ItemSlot> TEMPLATE(PrefabFactory::ITEM_SLOT);

static constexpr float MAX_SHRINK = 0.035f;
static constexpr float SHRINK_SPEED = 0.5f;
// Frames after the last hold in which the cell still counts as held.
static constexpr int HOLD_FRAMES = 2;

void ItemSlot::Create(float newWidth, float newHeight, const std::vector<std::string> &variations) {
	width = newWidth;
	height = newHeight;
	if(variations.empty() || variations[0].empty())
		return;
	slotItem = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	slotItem->Create("GFX/HUD/" + variations[0]);
	for(size_t i = 1; i < variations.size(); ++i)
		slotItem->AddVariation("GFX/HUD/" + variations[i]);
	slotItem->object->SetParent(object);
	ApplyShrink();
}

void ItemSlot::SetSprite(int variation) {
	if(slotItem)
		slotItem->SetVariation(variation);
}

void ItemSlot::OnTouchHold() {
	onTouchCount = HOLD_FRAMES;
}

void ItemSlot::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!slotItem || (onTouchCount == 0 && shrink == 0))
		return;
	shrink = Approach(shrink, onTouchCount > 0 ? MAX_SHRINK : 0, SHRINK_SPEED * seconds);
	onTouchCount = std::max(onTouchCount - 1, 0);
	ApplyShrink();
}

void ItemSlot::ApplyShrink() {
	slotItem->SetSize(width * (1 - shrink), height * (1 - shrink));
	slotItem->object->SetPosition(width * shrink / 2, height * shrink / 2, 0);
}
