#include "ui/building/MenuComponentSlotRows.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/TextFX.h"

#include <algorithm>

static constexpr float HEADLINE_SIZE = 35;
static constexpr float NEW_OFFER_SCALE = 0.25f;

void MenuComponentSlotRows::AddComponents() {
	GameEventManager::instance->Register(this);
}

void MenuComponentSlotRows::AddHeadline(const char *key) {
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText(key), HEADLINE_SIZE, spacer);
	AddRow(headline);
}

// The headline is on top, and the first slot right below it.
size_t MenuComponentSlotRows::PlaceOf(int slot) const {
	return componentList.size() - 2 - static_cast<size_t>(slot);
}

void MenuComponentSlotRows::ReplaceSlotRow(int slot) {
	const size_t place = PlaceOf(slot);
	if(place >= componentList.size())
		return;
	RemoveRow(place);
	InsertRow(MakeSlotRow(slot), place);
	LayOut();
}

void MenuComponentSlotRows::InsertOffer(BaseComponent *offer, size_t place) {
	InsertRow(offer, place);
	offer->object->SetScale(NEW_OFFER_SCALE, NEW_OFFER_SCALE, 1);
}

void MenuComponentSlotRows::PayForSlot(int slot, int price) {
	Player().RemoveGold(price);
	const int xp = static_cast<int>(buildingData->goldToPlayerXPMultiplier * static_cast<float>(price));
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_HOUSE_XP_BAR, buildingData->GainXP(xp));
	ReplaceSlotRow(slot);
	// The offers that are left sell something else now, and a quick next tap doesn't mean that.
	Hide();
	Show();

	const Handle<TextFX> gain = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	gain->Create("+ " + GetNumberText(xp) + " " + GetText("RP"), 1);
	gain->SetTextMode(1.5f, 75);
	gain->object->SetParent(componentList[PlaceOf(slot)].component->object);
	gain->object->SetPosition((BOX_HEIGHT + spacer) / 2, (BOX_HEIGHT + spacer) / 2, -0.5f);
	gain->object->SetScale(0.9f, 0.9f, 1);
	Play(SFX::KACHING_2);
}

void MenuComponentSlotRows::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	for(const BaseComponentStruct &row : componentList)
		if(const float size = row.component->object->Scale().x; size < 1) {
			const float grown = std::min(size + SCALE_SPEED * seconds, 1.f);
			row.component->object->SetScale(grown, grown, 1);
		}
}
