// How the header buys experience for its building, and shows every gain of it, whoever has caused it.

#include "shell/NumberText.h"
#include "ui/building/MenuComponentInfoHeader.h"

#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Text.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/TextFX.h"

#include <algorithm>

static constexpr float PICTURE_POP = 1.1f;
static constexpr float LOCK_SPEED = 5;
// Each step counts one part of so many, and one point more.
static constexpr int COUNT_PARTS = 17;
static constexpr float SLOW_STEP = 0.05f;
// Scrolled further down than this share of the screen, the player doesn't see the bar: the count waits for him.
static constexpr float SCROLLED_AWAY = 0.2f;
static constexpr float WAITING_SPEED = 0.1f;

void MenuComponentInfoHeader::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_BUY_HOUSE_XP:
			if(BuildingData *building = event.eventObject.Get<BuildingData>())
				BuyXP(building);
			break;
		case EventType::GAME_EVENT_UPDATE_HOUSE_XP_BAR:
			if(!IsStatue()) {
				CountUp(event.eventObject.Number());
				PopPicture();
				// A slot may have brought the next level. The price doesn't wait for the bar.
				UpdatePurchase();
			}
			break;
		case EventType::GAME_EVENT_TOGGLE_BUILDING_LOCK: ToggleLock(); break;
		case EventType::GAME_EVENT_SHOW_MORE_BUILDING_INFO:
			Game().CreateBuildingCard(buildingData.get(), 0, false, true);
			break;
		case EventType::GAME_EVENT_CHOOSE_STATUE:
			if(IsStatue()) {
				UpdatePreviewIcon();
				UpdateBuildingIcon();
			}
			break;
		case EventType::GAME_EVENT_INCREASE_VISUAL_STATUE_BAR:
			if(IsStatue())
				CountUp(event.eventObject.Number());
			break;
		default: break;
	}
}

// At the highest level only a part of the experience may fit in; the player pays for no more than that.
void MenuComponentInfoHeader::BuyXP(BuildingData *building) {
	PlayerData &player = Player();
	const int price = building->GetBuyXPProgressPrice();
	if(player.GetGold() < price)
		return;
	const int value = building->GetBuyXPProgressValue();
	const int gained = building->GainXP(value);
	if(gained > 0) {
		player.RemoveGold(static_cast<int>(static_cast<int64_t>(price) * gained / value));
		CountUp(gained);
		PopPicture();
		// The bar may lag behind; the next tap pays what stands on the button.
		UpdatePurchase();
	}

	Handle<TextFX> text = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	text->Create("+ " + GetNumberText(gained) + " " + GetText("RP"), 1);
	text->RiseAbove(*addPriceText);
	xpFXList.push_back(text);
	Play(SFX::BOOST_1);
}

void MenuComponentInfoHeader::CountUp(int points) {
	addVisualXP += points;
	refreshXPBar = true;
}

void MenuComponentInfoHeader::PopPicture() {
	iconTargetScale = buildingScale * PICTURE_POP;
}

// A boss keeps his dungeon open.
void MenuComponentInfoHeader::ToggleLock() {
	buildingData->isClosed = !buildingData->isClosed && buildingData->bossCount <= 0;
	Play(buildingData->isClosed ? SFX::LOCK : SFX::UNLOCK);
}

void MenuComponentInfoHeader::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(refreshXPBar)
		UpdateXP(seconds);
	RemoveFinishedTexts();
	UpdateTutorialPointer();

	if(iconScale != iconTargetScale) {
		iconScale = Approach(iconScale, iconTargetScale, seconds);
		if(iconScale == iconTargetScale)
			iconTargetScale = buildingScale;
		buildingIcon->SetScale(iconScale, iconScale, 1);
	}
	if(buildingData->bGroup == BuildingGroup::DUNGEON || buildingData->bGroup == BuildingGroup::CITY_BUILDING)
		lockedStatus = Approach(lockedStatus, buildingData->isClosed ? 1.f : 0.f, LOCK_SPEED * seconds);
	else
		lockedStatus = 0;
	buildingLocked->SetScale(lockedStatus, lockedStatus, 1);
}

void MenuComponentInfoHeader::UpdateXP(float seconds) {
	if(visualChangeDelay > 0) {
		const bool isSeen = menuParent->contentY < SCROLLED_AWAY * Screen::Height();
		visualChangeDelay -= isSeen || visualCountdownRunning ? seconds : WAITING_SPEED * seconds;
	}
	if(visualChangeDelay > 0)
		return;
	StepXP();
	if(showVisualChangeDif) {
		visualCountdownRunning = true;
		visualChangeDelay += SLOW_STEP;
	}
	if(addVisualXP < 1)
		showVisualChangeDif = refreshXPBar = false;
}

void MenuComponentInfoHeader::StepXP() {
	const int step = std::min(addVisualXP / COUNT_PARTS + 1, std::max(addVisualXP, 0));
	addVisualXP -= step;
	visualXP += step;
	if(visualXP >= visualMaxXP && visualMaxXP > 0)
		ReachLevel();
	UpdateBarFill();
	UpdateBarText();
	if(IsStatue())
		Play(SFX::KLICK_1);
}

// The rest of the menu opens what the new level brings only now, when the player sees the bar reach it.
void MenuComponentInfoHeader::ReachLevel() {
	visualXP -= visualMaxXP;
	visualLevel = buildingData->level;
	visualMaxXP = buildingData->GetCurrentLevelMaxXP();
	buildingSubText->AddText().SetText(GetText("LEVEL") + " " + std::to_string(visualLevel));
	buildingLevel->SetLevel(visualLevel);
	UpdatePurchase();
	if(IsStatue()) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_VISUAL_STATUE_LVL_UP, buildingData);
		GameEventManager::SendEvent(EventType::GAME_EVENT_CHOOSE_STATUE, visualLevel + 1);
	} else
		GameEventManager::SendEvent(EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP, buildingData);
	Play(SFX::BOOST_LVL_UP);
}

void MenuComponentInfoHeader::RemoveFinishedTexts() {
	std::erase(xpFXList, nullptr);
}
