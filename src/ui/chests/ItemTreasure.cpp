#include "ui/chests/ItemTreasure.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "tutorial/TutorialManager.h"
#include "tutorial/TutorialPointer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static const TemplateOf<ItemTreasure> TEMPLATE(PrefabFactory::ITEM_TREASURE);

static constexpr float SPACER = 16;
static constexpr float BUTTON_HEIGHT = 72, BUTTON_TEXT_SIZE = 30;
static constexpr float CHEST_SCALE = 0.6f, CHEST_MIDDLE = 223;
static constexpr float DIAMOND_SCALE = 0.3f, DIAMOND_GAP = 6;
static constexpr float GROW_SPEED = 7;
static constexpr int SPARKLES = 4;
static constexpr float POINTER_DELAY = 1;

void ItemTreasure::Create(TreasureData *chest, float newWidth, float newHeight, float touchScale, float touchDepth) {
	BaseItem::Create(newWidth, newHeight, touchDepth);
	treasureData = Share(chest);
	if(!treasureData)
		return;
	AddChest();
	timeText = Elements::AddText(object, "", {width / 2, height - 40, -0.4f},
		{.size = 27, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	timeText->SetScale(0, 0, 1);
	AddButton(touchScale);
	ShowTime();
	const TutorialManager &tutorial = Tutorial();
	if(!tutorial.HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_CHEST_OPENED)
			&& !tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST))
		AddTutorialPointer();
}

void ItemTreasure::AddChest() {
	const std::string tier = std::to_string(treasureData->visualChest);
	chestHolder = SceneObject::Create("Chest");
	chestHolder->SetParent(object);
	chestHolder->SetPosition(width / 2, height / 2, -0.1f);
	chestHolder->SetScale(chestGrowth, chestGrowth, 1);
	SceneObject *bottom = Elements::AddSprite(chestHolder, "GFX/Chests/chest_bottom_" + tier,
		{0, CHEST_MIDDLE - height / 2, -0.1f}, CHEST_SCALE);
	Elements::AddSprite(bottom, "GFX/Chests/chest_top_" + tier, {0, 0, -0.1f});
}

void ItemTreasure::AddButton(float touchScale) {
	const float barWidth = width - 2 * SPACER;
	button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(SPACER, SPACER, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5"}, barWidth, BUTTON_HEIGHT);
	buttonBar = bar->object;
	buttonBar->SetParent(button->object);
	diamond = Elements::AddSprite(buttonBar, "GFX/HUD/diamond", {0, 0, 0}, DIAMOND_SCALE);
	buttonText = Elements::AddText(buttonBar, "", {0, 0, 0}, {.size = BUTTON_TEXT_SIZE, .alignment = TextAlignment::CENTER});
	button->CreateDynamic(buttonBar, barWidth, BUTTON_HEIGHT, touchScale, touchZ - 2, 1.2f);
	button->SetClickEvent(EventType::GAME_EVENT_OPEN_CHEST, treasureData);
	button->AddSwitchableComponent(buttonBar);
}

// --- Time and price

// A price stands in the middle together with its diamond.
void ItemTreasure::SetButton(const std::string &text, bool hasPrice) {
	const float middle = width / 2 - SPACER;
	const float iconWidth = hasPrice ? diamond->GetSprite().Size().x * DIAMOND_SCALE + DIAMOND_GAP : 0;
	buttonText->GetText()->SetText(text);
	Elements::FitText(*buttonText, BUTTON_TEXT_SIZE, width - 4 * SPACER - iconWidth);
	buttonText->SetPosition(middle - iconWidth / 2, BUTTON_HEIGHT / 2, -0.1f);
	diamond->SetActive(hasPrice);
	diamond->SetPosition(middle + (Elements::TextWidth(*buttonText) + DIAMOND_GAP) / 2, BUTTON_HEIGHT / 2, -0.1f);
}

void ItemTreasure::ShowTime() {
	const int seconds = std::max(treasureData->GetSecondsToOpen(), 0);
	if(seconds == visualSeconds && treasureData->isOpening == wasOpening)
		return;
	visualSeconds = seconds;
	wasOpening = treasureData->isOpening;
	// Time that doesn't run yet is faint.
	const float alpha = wasOpening ? 1 : 0.5f;
	if(seconds > 0) {
		timeText->GetText()->SetText(CountdownToLongString(seconds));
		timeText->GetText()->SetColor({0.9f, 0.9f, 0.9f, alpha});
		timeText->GetText()->SetOutlineColor({0, 0, 0, alpha});
	}
	if(!wasOpening)
		SetButton(GetText("PICKLOCK_CHEST"), false);
	else if(seconds > 0)
		SetButton(GetNumberText(treasureData->uniqueTreasureID > 0 ? GameManager::GetDiamondsToOpen(seconds) : 0), true);
	else {
		SetButton(GetText("OPEN_CHEST"), false);
		AddSparkles(0.75f);
	}
}

void ItemTreasure::AddSparkles(float size) {
	const float barWidth = width - 2 * SPACER;
	for(int i = 0; i < SPARKLES; ++i) {
		const Handle<ShinyFX> sparkle = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
		sparkle->Create(size, 0.5f);
		sparkle->object->SetParent(buttonBar);
		const float part = static_cast<float>(i) / (SPARKLES - 1);
		sparkle->object->SetPosition(barWidth * (0.1f + 0.8f * part), BUTTON_HEIGHT / 2, -0.05f);
	}
}

void ItemTreasure::Update(float seconds) {
	BaseItem::Update(seconds);
	if(!treasureData)
		return;
	if(chestGrowth < 1) {
		chestGrowth = std::min(chestGrowth + GROW_SPEED * seconds, 1.f);
		chestHolder->SetScale(chestGrowth, chestGrowth, 1);
	}
	const bool wasLocked = !wasOpening;
	ShowTime();
	if(wasLocked && wasOpening) {
		// From now on it asks for diamonds.
		Game().GetInputControlManager()->Renew(button);
		if(tutorialPointer) {
			tutorialPointer->TriggerRemoveMe();
			pointerDelay = POINTER_DELAY;
		}
	}
	UpdateTutorialPointer(seconds);
	timeGrowth = Approach(timeGrowth, visualSeconds > 0 ? 1 : 0, GROW_SPEED * seconds);
	timeText->SetScale(timeGrowth * Elements::TEXT_SCALE, timeGrowth * Elements::TEXT_SCALE, 1);
}

// --- The hand that shows the first chest

void ItemTreasure::AddTutorialPointer() {
	tutorialPointer = PrefabFactory::Create<TutorialPointer>(PrefabFactory::TUTORIAL_POINTER);
	tutorialPointer->Create(90, TutorialPointer::TREASURE_ITEM);
	tutorialPointer->object->SetParent(button->object);
	tutorialPointer->object->SetPosition(width / 2, SPACER - 100, -1);
	tutorialPointer->object->SetScale(0.8f, 0.8f, 1);
}

void ItemTreasure::UpdateTutorialPointer(float seconds) {
	if(pointerDelay <= 0 || (pointerDelay -= seconds) > 0)
		return;
	AddTutorialPointer();
	AddSparkles(0.875f);
}
