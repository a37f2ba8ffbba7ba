#include "ui/employees/MenuComponentEmployee.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/AnalyticsManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/employees/ComponentAvailableNow.h"
#include "ui/employees/ComponentAvailableSoon.h"
#include "ui/employees/ComponentEmployee.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

static const TemplateOf<MenuComponentEmployee> TEMPLATE(PrefabFactory::MENU_COMPONENT_EMPLOYEES);

// Slots are announced so many building levels before they can be bought.
static constexpr int TEASER_LEVELS = 4;
// City levels above which the castle offers its first and second extra slot.
static constexpr int DIAMOND_SLOT_LEVELS[] = {20, 23};

void MenuComponentEmployee::CountPurchases() {
	purchases = 0;
	wantsDiamondOffer = false;
	if(buildingData->bType == BuildingType::CASTLE) {
		purchases = Buildings().castleEmployeeSlotsBought;
		wantsDiamondOffer = buildingData->employeeSlotsSize < static_cast<int>(buildingData->employees.size())
			&& purchases < static_cast<int>(std::size(DIAMOND_SLOT_LEVELS))
			&& Player().GetCityLevel() > DIAMOND_SLOT_LEVELS[purchases];
	}
	naturalSlots = buildingData->employeeSlotsSize - purchases;
}

// Rows stack upwards, so that each one goes below those already there.
void MenuComponentEmployee::UpdateComponents() {
	RemoveAllComponents();
	diamondOffers = 0;
	CountPurchases();
	const int level = buildingData->level;
	const auto &levels = buildingData->employeeSlotsAvailableLevelLookUp;
	for(int slot = 0; slot < buildingData->employeeSlotsSize; ++slot)
		InsertRow(MakeSlotRow(slot), 0);
	for(int slot = 1; slot < BuildingData::EMPLOYEE_SLOTS_MAX; ++slot)
		if(naturalSlots <= slot && level >= levels[static_cast<size_t>(slot)])
			InsertRow(MakeGoldOffer(slot), 0);
	if(wantsDiamondOffer) {
		InsertRow(MakeDiamondOffer(), 0);
		++diamondOffers;
	}
	for(int slot = 1; slot < BuildingData::EMPLOYEE_SLOTS_MAX; ++slot) {
		const int needed = levels[static_cast<size_t>(slot)];
		if(naturalSlots <= slot && level < needed && level >= needed - TEASER_LEVELS)
			InsertRow(MakeTeaser(slot), 0);
	}
	AddHeadline(buildingData->bType == BuildingType::CASTLE ? "YOUR_CASTLE_RESIDENTS" : "YOUR_PRODUCTION");
	ForceHeightCorrection();
	UpdateBasePositions();
}

bool MenuComponentEmployee::HasSlot(int slot) const {
	return slot >= 0 && slot < buildingData->employeeSlotsSize;
}

BaseComponent *MenuComponentEmployee::MakeSlotRow(int slot) {
	const Handle<ComponentEmployee> row = PrefabFactory::Create<ComponentEmployee>(PrefabFactory::COMPONENT_EMPLOYEE);
	row->Create(this, width - 2 * spacer, BOX_HEIGHT, buildingData.get(), slot, spacer, scale);
	return row;
}

BaseComponent *MenuComponentEmployee::MakeGoldOffer(int slot) {
	const Handle<ComponentAvailableNow> row
		= PrefabFactory::Create<ComponentAvailableNow>(PrefabFactory::COMPONENT_AVAILABLE_NOW);
	row->CreateEmployeeAvailableGoldPurchase(this, width - 2 * spacer, BOX_HEIGHT, buildingData.get(), slot, spacer,
		scale);
	return row;
}

BaseComponent *MenuComponentEmployee::MakeDiamondOffer() {
	const Handle<ComponentAvailableNow> row
		= PrefabFactory::Create<ComponentAvailableNow>(PrefabFactory::COMPONENT_AVAILABLE_NOW);
	row->CreateEmployeeAvailableDiamondPurchase(this, width - 2 * spacer, BOX_HEIGHT, buildingData.get(),
		static_cast<int>(componentList.size()), spacer, scale);
	return row;
}

BaseComponent *MenuComponentEmployee::MakeTeaser(int slot) {
	const Handle<ComponentAvailableSoon> row
		= PrefabFactory::Create<ComponentAvailableSoon>(PrefabFactory::COMPONENT_AVAILABLE_SOON);
	row->CreateEmployeeTeaser(this, width - 2 * spacer, AVAILABLE_SOON_BOX_HEIGHT, buildingData.get(), slot, spacer, scale);
	return row;
}

// --- Slots for sale

// The building has risen: its teasers turn into offers.
void MenuComponentEmployee::OfferReachedSlots() {
	for(int slot = 1; slot < BuildingData::EMPLOYEE_SLOTS_MAX; ++slot) {
		const int needed = buildingData->employeeSlotsAvailableLevelLookUp[static_cast<size_t>(slot)];
		const auto teaser = std::ranges::find_if(componentList, [&](const BaseComponentStruct &row) {
			const auto *soon = dynamic_cast<const ComponentAvailableSoon *>(row.component.Get());
			return soon && soon->availableAtLevel == needed;
		});
		if(buildingData->level < needed || teaser == componentList.end())
			continue;
		RemoveRow(static_cast<size_t>(teaser - componentList.begin()));
		InsertOffer(MakeGoldOffer(slot), static_cast<size_t>(diamondOffers));
		if(slot == 1)
			InsertRow(MakeTeaser(2), 0);
	}
	CountPurchases();
	LayOut();
}

// Whichever offer was tapped, the next slot is sold, at its own price.
void MenuComponentEmployee::BuySlotForGold() {
	CountPurchases();
	if(naturalSlots >= BuildingData::EMPLOYEE_SLOTS_MAX)
		return;
	const size_t next = static_cast<size_t>(naturalSlots);
	const int price = buildingData->employeeSlotsAvailablePriceLookUp[next];
	const int sl = buildingData->employeeSlotsSize;
	// Its offer lies right below the last employee.
	const size_t place = PlaceOf(sl);
	if(place >= componentList.size() || !dynamic_cast<ComponentAvailableNow *>(componentList[place].component.Get())
			|| Player().GetGold() < price
			|| buildingData->level < buildingData->employeeSlotsAvailableLevelLookUp[next])
		return;
	++buildingData->employeeSlotsSize;
	++naturalSlots;
	PayForSlot(sl, price);
}

void MenuComponentEmployee::BuyCastleSlotForDiamonds() {
	BuildingManager &buildings = Buildings();
	const int price = buildings.GetPriceForAdditionalCastleSlot();
	size_t offer = componentList.size();
	for(size_t i = 0; i < componentList.size(); ++i) {
		const auto *now = dynamic_cast<const ComponentAvailableNow *>(componentList[i].component.Get());
		if(now && now->currency == Currency::DIAMONDS)
			offer = i;
	}
	if(offer == componentList.size() || Player().diamonds < price)
		return;
	Player().RemoveDiamonds(price);
	++buildings.castleEmployeeSlotsBought;
	RemoveRow(offer);
	--diamondOffers;
	const int sl = buildingData->employeeSlotsSize++;
	InsertRow(MakeSlotRow(sl), PlaceOf(sl) + 1);
	++purchases;
	LayOut();
	Game().GetAnalyticsManager()->SendEventBuyProduct("unlock_castle_slot_" + std::to_string(price), price);
	Play(SFX::KACHING_2);
	Play(SFX::TREASURE_NEW);
}

// --- Who works here

// The only one who could take an empty slot takes it at once, unless he is at work already.
void MenuComponentEmployee::StartEmployeeSelection(int slot) {
	if(!HasSlot(slot))
		return;
	const std::vector<std::shared_ptr<EmployeeData>> candidates
		= Employees().GetEmployeeListForBuilding(buildingData.get());
	const bool isClear = !buildingData->employees[static_cast<size_t>(slot)] && candidates.size() == 1
		&& candidates[0]->employeeCollected && !candidates[0]->workSpace;
	if(isClear) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, candidates[0], slot);
		return;
	}
	Game().CreateEmployeeSelectMenu(buildingData.get(), slot, 0);
	Play(SFX::KLICK_1);
}

void MenuComponentEmployee::AssignEmployee(EmployeeData *employee, int slot) {
	if(!HasSlot(slot))
		return;
	Employees().AssignEmployee(employee, buildingData.get(), slot);
	ReplaceSlotRow(slot);
	Play(SFX::KLICK_1);
}

// The skill's name with the levels of what it makes, and what it is good for.
void MenuComponentEmployee::ShowSkill(const Skill &skill, SceneObject &icon) {
	const auto owner = std::ranges::find_if(buildingData->employees, [&](const std::shared_ptr<EmployeeData> &employee) {
		return employee && std::ranges::any_of(employee->skills, [&](const auto &known) { return known.get() == &skill; });
	});
	if(owner == buildingData->employees.end())
		return;
	const Vector3 place = icon.WorldPosition();
	const Handle<InfoTouchText> tooltip = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	tooltip->object->SetPosition(0, 0, -3);
	tooltip->Create((*owner)->GetSkillNameWithLevels(skill), skill.GetSkillDescription(nullptr), place.x, place.y,
		InfoTouchText::FRONT);
}

void MenuComponentEmployee::OnEventReceived(const GameEvent &event) {
	const bool isHere = event.eventObject.Get<BuildingData>() == buildingData.get();
	switch(event.eventType) {
		case EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP:
			if(isHere && !hideMe)
				OfferReachedSlots();
			break;
		case EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT:
			if(isHere)
				BuySlotForGold();
			break;
		case EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM: BuyCastleSlotForDiamonds(); break;
		case EventType::GAME_EVENT_UPDATE_EMPLOYEE_SLOT:
			if(const int slot = event.eventObjectOpt.Number(-1); isHere && HasSlot(slot))
				ReplaceSlotRow(slot);
			break;
		case EventType::GAME_EVENT_SHOW_EMPLOYEE_SKILL:
			// The row may have gone in between.
			if(const Skill *skill = event.eventObject.Get<Skill>(); skill && event.eventObjectOpt.Object())
				ShowSkill(*skill, *event.eventObjectOpt.Object());
			break;
		case EventType::GAME_EVENT_ASSIGN_EMPLOYEE:
			AssignEmployee(event.eventObject.Get<EmployeeData>(), event.eventObjectOpt.Number(-1));
			break;
		case EventType::GAME_EVENT_START_EMPLOYEE_SELECTION:
			StartEmployeeSelection(event.eventObjectOpt.Number(-1));
			break;
		default: break;
	}
}

void MenuComponentEmployee::Update(float seconds) {
	MenuComponentSlotRows::Update(seconds);
	UpdateTutorialPointer();
}
