#include "ui/toolkit/ItemAmount.h"

#include "engine/SceneObject.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

void ItemAmount::Build(const Look &look, float width, float height, int newAmount, float countSeconds, bool hasBorder,
		float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	amount = newAmount;
	maxShowTime = countSeconds;
	if(hasBorder) {
		const auto box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
		box->Create({"HUD/default_HUD_alpha_box"}, width, height);
		box->object->SetParent(object);
	}
	Elements::AddSprite(object, look.icon, {width / 2, look.iconY, -0.05f}, look.iconScale);
	numberText = Elements::AddText(object, NumberText(countSeconds > 0 ? 0 : amount), {width / 2, look.numberY, -0.1f},
		{.size = look.fontSize, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
}

void ItemAmount::SetText(const std::string &text) {
	numberText->GetText()->SetText(text);
}

std::string ItemAmount::NumberText(int number) const {
	return GetNumberText(number);
}

void ItemAmount::Update(float seconds) {
	Behaviour::Update(seconds);
	if(showTime >= maxShowTime)
		return;
	showTime = std::min(showTime + seconds, maxShowTime);
	SetText(NumberText(static_cast<int>(static_cast<double>(showTime) / maxShowTime * amount)));
}
