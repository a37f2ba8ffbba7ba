#include "ui/building/MenuComponentSpecial.h"

#include "buildings/BuildingData.h"
#include "buildings/Special.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/building/ComponentSpecial.h"
#include "ui/employees/ComponentAvailableNow.h"
#include "ui/employees/ComponentAvailableSoon.h"

static const TemplateOf<MenuComponentSpecial> TEMPLATE(PrefabFactory::MENU_COMPONENT_SPECIAL);

// Specials are announced so many building levels before they can be bought.
static constexpr int TEASER_LEVELS = 2;

BaseComponent *MenuComponentSpecial::MakeSlotRow(int slot) {
	const Handle<ComponentSpecial> row = PrefabFactory::Create<ComponentSpecial>(PrefabFactory::COMPONENT_SPECIAL);
	row->Create(this, width - 2 * spacer, BOX_HEIGHT, buildingData.get(), slot, spacer, scale);
	return row;
}

BaseComponent *MenuComponentSpecial::MakeOffer(int slot) {
	const Handle<ComponentAvailableNow> row
		= PrefabFactory::Create<ComponentAvailableNow>(PrefabFactory::COMPONENT_AVAILABLE_NOW);
	row->CreateSpecialAvailable(this, width - 2 * spacer, BOX_HEIGHT, buildingData.get(), slot, spacer, scale);
	return row;
}

BaseComponent *MenuComponentSpecial::MakeTeaser(int slot) {
	const Handle<ComponentAvailableSoon> row
		= PrefabFactory::Create<ComponentAvailableSoon>(PrefabFactory::COMPONENT_AVAILABLE_SOON);
	row->CreateSpecialTeaser(this, width - 2 * spacer, AVAILABLE_SOON_BOX_HEIGHT, buildingData.get(), slot, spacer, scale);
	return row;
}

// Rows stack upwards, so that each one goes below those already there.
void MenuComponentSpecial::UpdateComponents() {
	RemoveAllComponents();
	for(int slot = 0; slot < buildingData->specialSlotsSizeMax; ++slot) {
		const int needed = buildingData->specialSlotsAvailableLevelLookUp[static_cast<size_t>(slot)];
		if(buildingData->specials[static_cast<size_t>(slot)]->purchased)
			InsertRow(MakeSlotRow(slot), 0);
		else if(buildingData->level >= needed)
			InsertRow(MakeOffer(slot), 0);
		else if(buildingData->level >= needed - TEASER_LEVELS)
			InsertRow(MakeTeaser(slot), 0);
	}
	AddHeadline("YOUR_SPECIALS");
	ForceHeightCorrection();
	UpdateBasePositions();
}

// The building has risen, maybe by more than one level: the teaser turns into an offer, and the next one appears below it.
void MenuComponentSpecial::OfferReachedSpecials() {
	if(componentList.empty())
		return;
	const auto *teaser = dynamic_cast<ComponentAvailableSoon *>(componentList[0].component.Get());
	if(!teaser || buildingData->level < teaser->availableAtLevel)
		return;
	RemoveRow(0);
	for(int slot = static_cast<int>(componentList.size()) - 1; slot < buildingData->specialSlotsSizeMax; ++slot) {
		const int needed = buildingData->specialSlotsAvailableLevelLookUp[static_cast<size_t>(slot)];
		if(buildingData->level >= needed)
			InsertOffer(MakeOffer(slot), 0);
		else if(buildingData->level >= needed - TEASER_LEVELS)
			InsertRow(MakeTeaser(slot), 0);
	}
	LayOut();
}

void MenuComponentSpecial::BuySpecial(int slot) {
	if(slot < 0 || slot >= buildingData->specialSlotsSizeMax)
		return;
	const size_t i = static_cast<size_t>(slot);
	const int price = buildingData->specialSlotsAvailablePriceLookUp[i];
	// A quick second tap finds it bought.
	if(buildingData->specials[i]->purchased || Player().GetGold() < price
			|| buildingData->level < buildingData->specialSlotsAvailableLevelLookUp[i])
		return;
	buildingData->specials[i]->OnPurchased();
	buildingData->specialPurchased[i] = true;
	buildingData->specialFunctionSelected[i] = 0;
	PayForSlot(slot, price);
}

void MenuComponentSpecial::OnEventReceived(const GameEvent &event) {
	if(event.eventObject.Get<BuildingData>() != buildingData.get() || hideMe)
		return;
	if(event.eventType == EventType::GAME_EVENT_ADD_SPECIAL)
		BuySpecial(event.eventObjectOpt.Number(-1));
	else if(event.eventType == EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP)
		OfferReachedSpecials();
}
