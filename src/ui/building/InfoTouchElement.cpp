#include "ui/building/InfoTouchElement.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/Approach.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

static const TemplateOf<InfoTouchElement> TEMPLATE(PrefabFactory::INFO_TOUCH_ELEMENT);

// Opens and closes so many times a second.
static constexpr float SCALE_SPEED = 7;
// Squared: a longer drag closes the popup and moves the menu.
static constexpr float TOUCH_TOLLERANCY = 256;
static constexpr float BUTTON_SIZE = 128;
static constexpr float BUTTON_MOVE_TOLERANCE = 10;
// An item further left than this has its info button on the right.
static constexpr float RIGHT_UNTIL = 0.55f;
// A monster with less of its health has fought.
static constexpr float WOUNDED = 0.9f;

void InfoTouchElement::Create(InventoryItemData *item, float x, float y, float touchDepth) {
	inventoryItemData = Share(item);
	tappedIn = item->currentLocation;
	scale = GameManager::GetDefaultScale();
	touchLayer = touchDepth;
	center = {x / scale, y / scale};
	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetPosition(0, 0, 0);
	contentHolder->SetScale(scale, scale, 1);

	if(MayDelete())
		AddButton("GFX/HUD/button_trash", {0, -BUTTON_SIZE}, EventType::GAME_EVENT_TOUCH_DELETE);
	AddReproduceButton();
	const bool isRight = x < RIGHT_UNTIL * Screen::Width();
	AddButton("GFX/HUD/button_info", {isRight ? BUTTON_SIZE : -BUTTON_SIZE, 0}, EventType::GAME_EVENT_TOUCH_INFO);
	ApplyStatus();

	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), touchLayer);
	GameEventManager::instance->Register(this);
}

void InfoTouchElement::AddButton(const char *icon, Vector2 way, EventType type, EventPayload payload) {
	const Handle<DefaultButton> button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	SceneObject *picture = Elements::AddSprite(button->object, icon, {0, 0, 0});
	button->object->SetParent(contentHolder);
	button->CreateDynamic(picture, BUTTON_SIZE, BUTTON_SIZE, scale, touchLayer - 1, 1, true);
	button->SetMoveTollerancy(BUTTON_MOVE_TOLERANCE);
	button->AddSwitchableComponent(picture);
	button->SetClickEvent(type, std::move(payload));
	buttons.push_back({button, way});
}

// Rats stay. While a boss holds a dungeon, nobody takes the wounded out of his fight.
bool InfoTouchElement::MayDelete() const {
	const InventoryItemData &item = *inventoryItemData;
	if(item.inventoryItem == InventoryItem::MONSTER_RAT)
		return false;
	const bool isWounded = IsMonsterKind(item.inventoryItem) && !item.IsBoss()
		&& item.monsterHP < WOUNDED * item.monsterMaxHP;
	const BuildingData *location = item.currentLocation;
	return !isWounded || !location || location->bossCount <= 0;
}

EmployeeData *InfoTouchElement::FindProducer() const {
	const BuildingData *building = inventoryItemData->producedIn;
	if(!building)
		return nullptr;
	EmployeeData *able = nullptr;
	for(const std::shared_ptr<EmployeeData> &employee : building->employees) {
		if(!employee)
			continue;
		if(employee.get() == inventoryItemData->producedBy.Get())
			return employee.get();
		if(std::ranges::any_of(employee->skills, [&](const std::shared_ptr<Skill> &skill) {
				return skill && skill->associatedItem == inventoryItemData->inventoryItem; }))
			able = employee.get();
	}
	return able;
}

// An item that has its mark can always lose it.
bool InfoTouchElement::MayReproduce() const {
	const BuildingData *location = inventoryItemData->currentLocation;
	return location
		&& (inventoryItemData->reproduceMe || location->reproductionSlotsUsed < location->GetReproductionSlots());
}

void InfoTouchElement::AddReproduceButton() {
	const BuildingData *location = inventoryItemData->currentLocation;
	if(!location || location->bGroup == BuildingGroup::DUNGEON || location->GetReproductionSlots() < 1)
		return;
	const Vector2 way{0, BUTTON_SIZE};
	EmployeeData *producer = FindProducer();
	if(producer && inventoryItemData->inventoryItem != InventoryItem::UNICORN_FOOD && MayReproduce())
		AddButton(inventoryItemData->reproduceMe ? "GFX/HUD/button_reproduce_stop" : "GFX/HUD/button_reproduce", way,
			EventType::GAME_EVENT_TOUCH_REPRODUCE, producer);
	else
		AddButton("GFX/HUD/button_reproduce_disabled", way, EventType::GAME_EVENT_TOUCH_REPRODUCE_DISABLED,
			producer != nullptr);
}

void InfoTouchElement::Update(float seconds) {
	Behaviour::Update(seconds);
	if(fadeOut && status <= 0) {
		Dispose();
		return;
	}
	// A finger that is down already goes on meaning what it came for.
	if(!Input::Get().IsHeld())
		secondsOpen += seconds;
	status = Approach(status, fadeOut ? 0 : 1, SCALE_SPEED * seconds);
	ApplyStatus();
}

void InfoTouchElement::ApplyStatus() {
	for(const auto &[button, way] : buttons) {
		button->object->SetScale(status, status, 1);
		button->object->SetPosition(center.x + status * way.x, center.y + status * way.y, -0.1f);
	}
}

void InfoTouchElement::PrepareDispose() {
	if(fadeOut)
		return;
	fadeOut = true;
	for(const PopupButton &entry : buttons)
		entry.button->Hide();
}

void InfoTouchElement::Dispose() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_REMOVE_INFO_ELEMENT);
	object->Destroy();
}

bool InfoTouchElement::IsSeenThrough() const {
	return secondsOpen >= InputControlManager::HASTE_SECONDS;
}

bool InfoTouchElement::OnClick(float, float) {
	PrepareDispose();
	return false;
}

bool InfoTouchElement::OnMove(float dx, float dy, float) {
	sumDX += dx;
	sumDY += dy;
	const bool isDrag = sumDX * sumDX + sumDY * sumDY > TOUCH_TOLLERANCY;
	if(isDrag)
		PrepareDispose();
	return !isDrag;
}

// A popup that is closing leaves these to the one that has taken its place.
void InfoTouchElement::OnEventReceived(const GameEvent &event) {
	if(fadeOut)
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_TOUCH_DELETE: Delete(); break;
		case EventType::GAME_EVENT_TOUCH_INFO:
			ShowTooltip(inventoryItemData->GetItemName(), inventoryItemData->GetItemDescription());
			break;
		case EventType::GAME_EVENT_TOUCH_REPRODUCE: ToggleReproduction(event.eventObject.Get<EmployeeData>()); break;
		case EventType::GAME_EVENT_TOUCH_REPRODUCE_DISABLED: {
			const bool *hasProducer = event.eventObject.As<bool>();
			TellWhyNotAgain(hasProducer && *hasProducer);
			break;
		}
		default: break;
	}
}

void InfoTouchElement::TellWhyNotAgain(bool hasProducer) {
	const char *reason = inventoryItemData->inventoryItem == InventoryItem::UNICORN_FOOD ? "REPRODUCE_INFO_NO_UNICORN_FOOD"
		: hasProducer ? "REPRODUCE_INFO_ALL_MARKS_SET" : "REPRODUCE_INFO_EMPLOYEE_LEFT";
	ShowTooltip(GetText("REPRODUCE_INFO_SET_MARKS"), GetText(reason));
}

void InfoTouchElement::ShowTooltip(const std::string &headline, const std::string &text) {
	const Vector3 place = buttons.back().button->object->WorldPosition();
	const Handle<InfoTouchText> tooltip = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	tooltip->Create(headline, text, place.x, place.y, touchLayer - 1);
	PrepareDispose();
	Play(SFX::KLICK_1);
}

// The courier may have taken the item elsewhere, and nobody means it there.
void InfoTouchElement::Delete() {
	const std::shared_ptr<BuildingData> location = Share(tappedIn.Get());
	if(!location || !MayDelete())
		return;
	const auto &shelf = location->inventoryList;
	if(!inventoryItemData->deleteMe && std::ranges::find(shelf, inventoryItemData) != shelf.end()) {
		inventoryItemData->deletedByUser = true;
		location->RemoveInventoryItem(inventoryItemData.get());
	}
	PrepareDispose();
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, location,
		ComponentBaseItemList::REMOVE_DELETE_DELAY);
	Hints().SolveHint(HintType::HINT_DELETE_ITEMS);
	Play(SFX::RASCHEL_1);
}

void InfoTouchElement::ToggleReproduction(EmployeeData *producer) {
	InventoryItemData &item = *inventoryItemData;
	if(item.stackSize < 1 || !MayReproduce())
		return;
	BuildingData &location = *item.currentLocation;
	item.reproduceMe = !item.reproduceMe;
	location.reproductionSlotsUsed += item.reproduceMe ? 1 : -1;
	if(item.reproduceMe)
		item.producedBy = producer;
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, &location);
	Hints().SolveHint(HintType::HINT_REPRODUCE_ITEMS);
	Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_REPRODUCE);
	PrepareDispose();
	Play(SFX::KLICK_1);
}
