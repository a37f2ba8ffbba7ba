#include "ui/toolkit/ItemAmount.h"

#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

// In the order of the kinds. Icons stand over the middle of the tile, by so much.
static constexpr struct {
	const char *icon;
	float scale;
	float above;
} LOOKS[] = {{"GFX/HUD/gold_128", 1, 24}, {"GFX/HUD/diamond", 0.75f, 16}, {"GFX/HUD/hud_candy_112", 1.2f, 24}, {"GFX/HUD/unicorn", 0.75f, 20}};

void ItemAmount::Create(Kind newKind, float w, float h, int newAmount, float countSeconds, bool hasBorder, float tz) {
	BaseItem::Create(w, h, tz);
	kind = newKind;
	amount = newAmount;
	maxShowTime = countSeconds;
	if(hasBorder) {
		const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
		box->Create({"HUD/default_HUD_alpha_box"}, w, h);
		box->object->SetParent(object);
	}
	const auto &look = LOOKS[kind];
	Elements::AddSprite(object, look.icon, {w / 2, h / 2 + look.above, -0.05f}, look.scale);
	numberText = Elements::AddText(object, "", {w / 2, 32, -0.1f},
		{.alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	ShowNumber(countSeconds > 0 ? 0 : amount);
}

void ItemAmount::ShowNumber(int number) {
	numberText->GetText()->SetText(HUDManager::GetNumberText(number));
}

void ItemAmount::Update(float seconds) {
	Behaviour::Update(seconds);
	if(showTime >= maxShowTime)
		return;
	showTime = std::min(showTime + seconds, maxShowTime);
	ShowNumber(static_cast<int>(showTime / maxShowTime * static_cast<float>(amount)));
}
