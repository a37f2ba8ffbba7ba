#include "ui/toolkit/AdditionalItemSlot.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/ToggleSpritePrefab.h"
#include "ui/toolkit/TutorialHand.h"

static const TemplateOf<AdditionalItemSlot> TEMPLATE(PrefabFactory::ADDITIONAL_ITEM_SLOT);

static constexpr float PICTURE_SIZE = 128;
// From here on the amount stands without its unit, and then in a smaller font.
static constexpr int LONG_AMOUNT = 1000;
static constexpr int VERY_LONG_AMOUNT = 100'000;
// The hand recommends only what costs less.
static constexpr int CHEAP = 300;
static constexpr float HAND_HEIGHT = 150;

void AdditionalItemSlot::Create(EventType event, BuildingData *building, int level, int slotPrice, int rp, float newWidth,
		float newHeight, float touchScale, float touchDepth) {
	buildingData = Share(building);
	eventType = event;
	price = slotPrice;
	width = newWidth;
	height = newHeight;
	isAvailable = building->level >= level;

	button = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(0, 0, -0.1f);
	button->object->SetScale(newWidth / PICTURE_SIZE, newHeight / PICTURE_SIZE, 1);
	const auto plus = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	plus->Create(isAvailable ? "GFX/HUD/shop_plus2_128" : "GFX/HUD/shop_plus2_disabled1_128");
	plus->AddVariation(isAvailable ? "GFX/HUD/shop_plus2_unselected_128" : "GFX/HUD/shop_plus2_disabled1_128");
	plus->object->SetParent(button->object);

	const bool isChinese = LocalizationManager::IsChinese();
	const bool isVeryLong = rp >= VERY_LONG_AMOUNT;
	std::string amount = GetNumberText(rp);
	if(rp < LONG_AMOUNT)
		amount += " " + GetText("RP");
	SceneObject *apText = Elements::AddText(plus->object, amount, {64, 26, -0.1f},
		{.size = isChinese ? (isVeryLong ? 17.f : 20.f) : isVeryLong ? 20.f : 24.f, .alignment = TextAlignment::CENTER,
		.face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.1f, 0.1f, 0.1f, isChinese ? 1 : 0.75f}});

	button->CreateDynamic(plus->object, PICTURE_SIZE, PICTURE_SIZE, touchScale * newWidth / PICTURE_SIZE, touchDepth + 1);
	button->SetClickEvent(eventType);
	button->AddSwitchableComponent(plus->object);
	button->AddSwitchableComponent(apText);
	button->SetCosts(price, Currency::GOLD);
	if(!Game().IsMenuForgeActive(building))
		button->Hide();
}

void AdditionalItemSlot::Hide() {
	button->Hide();
}

void AdditionalItemSlot::Show() {
	button->Show();
}

// In the story a free slot is pointed at when its list is to grow; later, any cheap one that the player can pay.
bool AdditionalItemSlot::IsPointedAt() const {
	const BuildingType type = buildingData->bType;
	const bool isInventory = eventType == EventType::GAME_EVENT_ADD_INVENTORY_SLOT;
	switch(Tutorial().currentTutorialPointer) {
		case TutorialPointerTarget::POINT_TO_DUNGEON_EXPAND_INVENTORY:
			return type == BuildingType::DUNGEON_1 && isInventory && price == 0;
		case TutorialPointerTarget::POINT_TO_TAVERN_EXPAND_INVENTORY:
			return type == BuildingType::TAVERN && isInventory && price == 0;
		case TutorialPointerTarget::POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT:
			return type == BuildingType::TAVERN && !isInventory && price == 0;
		case TutorialPointerTarget::POINT_TO_IMPROVE_BUILDINGS:
			return price < CHEAP && Player().GetGold() >= price && Quests().CheckOnTutorialQuestRunning();
		default: return false;
	}
}

void AdditionalItemSlot::Update(float seconds) {
	Behaviour::Update(seconds);
	if(IsPointedAt())
		TutorialHand::Add(tutorialPointer, object, {width / 2, height / 2 + HAND_HEIGHT, -0.6f}, TutorialPointer::SHOP);
	else
		TutorialHand::Remove(tutorialPointer);
}
