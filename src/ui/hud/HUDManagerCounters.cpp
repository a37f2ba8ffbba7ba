// What moves in the HUD from frame to frame: numbers that count, bars that fill and slide, coins that fly.

#include "ui/hud/HUDManager.h"

#include "engine/Approach.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "town/HeroManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/GoldFX.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

// Large numbers shrink to what their bars have room for, also while they swell. The diamonds end before a button.
static constexpr float NUMBER_SIZE = 35, ENERGY_SIZE = 47, XP_SIZE = 26, CHINESE_XP_SIZE = 23;
static constexpr float GOLD_WIDTH = 166, DIAMONDS_WIDTH = 150, ENERGY_WIDTH = 150, XP_WIDTH = 244;
static constexpr Vector3 CURRENCY_PLACE{104, 44, -0.1f};
static constexpr float LEVEL_SIZE = 30, LEVEL_WIDTH = 216;
static constexpr float PULSE_SECONDS = 0.4f;
static constexpr float PULSE_STRENGTH = 1.33f;
// Numbers move by one part of so many a frame and by one more, but not by more than the cap.
static constexpr int COUNT_PARTS = 13;
static constexpr int GOLD_CAP = 1337;
static constexpr int DIAMOND_CAP = 73;
static constexpr int XP_PARTS = 23;
static constexpr float XP_BAR_WIDTH = 260;
static constexpr float WHITE_SIZE = 32;
static constexpr float SLIDE_SECONDS = 0.15f;
static constexpr float COOLDOWN_WIDTH = 210;
static constexpr float BONUS_BAR_WIDTH = 280;
static constexpr float BONUS_OVERHANG = 16;
static constexpr float BONUS_ICON_AND_END = 120;
static constexpr float SMALLEST_EARN_BAR = 180;
static constexpr int MOST_COINS = 50;
static constexpr int GOLD_A_COIN = 10;
static constexpr float HERO_LIST_SCALE = 0.6f;
static constexpr float NOTICE_SECONDS = 2;

// Begins at a place beside its picture, and swells from its middle.
static void ShowAmount(SceneObject &text, const std::string &amount, float size, float widest, Vector3 start) {
	text.AddText().SetText(amount);
	Elements::FitText(text, size, widest);
	text.SetPosition(start + Vector3{Elements::TextWidth(text) / 2, 0, 0});
}

void HUDManager::Pulse::Start() {
	if(timer <= 0)
		timer = PULSE_SECONDS;
}

void HUDManager::Pulse::Update(float seconds) {
	if(timer <= 0)
		return;
	timer = std::max(timer - seconds, 0.f);
	const float swelling
		= timer > 0.66f * PULSE_SECONDS ? PULSE_SECONDS - timer : std::max(timer - 0.33f * PULSE_SECONDS, 0.f);
	const float scale = Elements::TEXT_SCALE * (1 + PULSE_STRENGTH * swelling);
	text->SetScale(scale, scale, 1);
}

void HUDManager::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_SHOW_NEXT_LEVEL) {
		const PlayerData &player = Player();
		const std::string progress = GetNumberText(player.GetCurrentLevelXP()) + " / "
			+ GetNumberText(player.GetCurrentLevelMaxXP()) + " " + GetText("RP");
		InfoTouchText::ShowNotice(player.cityLevel < GameManager::MAX_LEVEL ? progress : GetText("INFO_HIGHEST_LEVEL"), 0,
			Screen::Height() - GetHudHeight(), NOTICE_SECONDS);
		return;
	}
	if(event.eventType != EventType::GAME_EVENT_LEVEL_UP)
		return;
	// It may be tapped away before the bar has run through.
	const PlayerData &player = Player();
	visualLevel = player.cityLevel;
	visualXPBar = player.cityLevelXPLong - visualXPMissing;
	UpdateLevelText();
}

void HUDManager::Update(float seconds) {
	Behaviour::Update(seconds);
	const PlayerData &player = Player();
	SlideDisplayMode(seconds);
	if(CountTowards(visualGold, player.gold, GOLD_CAP, gold))
		UpdateGoldCount();
	if(CountTowards(visualDiamonds, player.diamonds, DIAMOND_CAP, diamonds))
		UpdateDiamondCount();
	UpdateHeroes();
	UpdateUnicornSends();
	UpdateUnicornBox();
	UpdateUnicornCountdown();
	UpdateExperience(seconds);
	UpdateBonusBars(seconds);
	for(Pulse *pulse : {&experience, &diamonds, &gold, &heroes, &unicorns})
		pulse->Update(seconds);
	UpdateInviteBar();
	UpdateHeroListButton(seconds);
	UpdateBossMode(seconds);
	if(fpsShow) {
		fpsData[fpsCounter++ % fpsData.size()] = seconds;
		float sum = 0;
		for(const float frame : fpsData)
			sum += frame;
		fpsShow->AddText().SetText(std::to_string(static_cast<int>(static_cast<float>(fpsData.size()) / sum)));
	}
}

// Only gains pulse, and only they are capped.
bool HUDManager::CountTowards(int &shown, int real, int cap, Pulse &pulse) const {
	if(shown == real)
		return false;
	if(shown < real) {
		shown += std::min((real - shown) / COUNT_PARTS, cap) + 1;
		pulse.Start();
	} else
		shown += (real - shown) / COUNT_PARTS - 1;
	return true;
}

void HUDManager::UpdateGoldCount() {
	ShowAmount(*gold.text, GetNumberText(visualGold), NUMBER_SIZE, GOLD_WIDTH, CURRENCY_PLACE);
}

void HUDManager::UpdateDiamondCount() {
	ShowAmount(*diamonds.text, GetNumberText(visualDiamonds), NUMBER_SIZE, DIAMONDS_WIDTH, CURRENCY_PLACE);
}

// Gains are counted where the player sees the box.
void HUDManager::UpdateUnicornSends() {
	const int sends = Player().sendUnicorn;
	if(visualUnicorns == sends || (visualUnicorns < sends && displayMode != 0))
		return;
	if(visualUnicorns < sends)
		unicorns.Start();
	visualUnicorns += visualUnicorns < sends ? 1 : -1;
}

void HUDManager::UpdateExperience(float seconds) {
	int64_t step = 1;
	if(visualXPMissing >= 1) {
		const int64_t cap = PlayerData::GetXPForLevel(visualLevel) / 10;
		step = visualXPMissing / XP_PARTS >= cap ? cap : visualXPMissing / XP_PARTS + 1;
		visualXPBar += step;
		visualXPNumber += step;
		visualXPMissing -= step;
		experience.Start();
		innerBarColorStatus = std::min(innerBarColorStatus + seconds, 1.f);
		UpdateLevelBar();
	}
	if(innerBarColorStatus <= 0)
		return;
	if(step == 1 || visualXPBar == Player().cityLevelXPLong)
		innerBarColorStatus = std::max(innerBarColorStatus - 2 * seconds, 0.f);
	levelInnerBar->GetSprite().SetColor({1, 1 - 0.2f * innerBarColorStatus, 1 - 0.4f * innerBarColorStatus, 1});
}

void HUDManager::UpdateLevelText() {
	cityHeaderText->AddText().SetText(GetText("LEVEL") + " " + std::to_string(visualLevel));
	Elements::FitText(*cityHeaderText, LEVEL_SIZE, LEVEL_WIDTH);
	UpdateLevelBar();
}

void HUDManager::UpdateLevelBar() {
	const int64_t size = PlayerData::GetXPForLevel(visualLevel);
	if(visualXPBar >= size) {
		visualXPBar -= size;
		++visualLevel;
		UpdateLevelText();
		return;
	}
	const float length = XP_BAR_WIDTH * std::clamp(static_cast<float>(visualXPBar) / static_cast<float>(size), 0.f, 1.f);
	levelInnerBar->SetPosition(20 + length / 2, 40, -1.2f);
	levelInnerBar->SetScale(length / WHITE_SIZE, 1.25f, 1);
	experience.text->AddText().SetText(GetNumberText(visualXPNumber) + " " + GetText("RP"));
	Elements::FitText(*experience.text, LocalizationManager::IsChinese() ? CHINESE_XP_SIZE : XP_SIZE, XP_WIDTH);
}

// "3/8", together in the middle of the bar; green when the town is full.
void HUDManager::UpdateHeroes() {
	const PlayerData &player = Player();
	const int most = player.GetMaxHeroCount();
	if(visualHeroes == std::array{player.heroCount, most})
		return;
	if(visualHeroes[0] < player.heroCount)
		heroes.Start();
	visualHeroes = {player.heroCount, most};
	Text &count = heroes.text->AddText();
	count.SetText(std::to_string(player.heroCount));
	count.SetColor(player.heroCount < most ? Color{1, 1, 1, 1} : Color{0.5f, 1, 0.5f, 1});
	cityVisitorMaxText->AddText().SetText("/" + std::to_string(most));
	heroes.text->SetPosition(150 - Elements::TextWidth(*cityVisitorMaxText) / 2, 32, -0.3f);
	cityVisitorMaxText->SetPosition(150 + Elements::TextWidth(*heroes.text) / 2, 32, -0.3f);
}

// Without a call left the unicorn runs on candy, if there is any.
void HUDManager::UpdateUnicornBox() {
	const PlayerData &player = Player();
	const int most = player.sendUnicornMax;
	const std::array energy{visualUnicorns, most, player.unicornFood};
	if(visualEnergy == energy)
		return;
	visualEnergy = energy;
	const bool isOnCandy = visualUnicorns <= 0 && player.unicornFood != 0, isWaiting = visualUnicorns < most;
	unicornFoodImage->SetActive(isOnCandy);
	unicornZeroText->SetActive(isOnCandy);
	const float scale = isOnCandy ? 0.375f : 0.75f;
	unicornImage->SetScale(scale, scale, 1);
	unicornImage->SetPosition(isOnCandy ? Vector3{36, 100, -0.2f} : Vector3{64, 128, -0.2f});
	std::string count = std::to_string(isOnCandy ? player.unicornFood : visualUnicorns);
	if(!isOnCandy && visualUnicorns <= most)
		count += "/" + std::to_string(most);
	ShowAmount(*unicorns.text, count, ENERGY_SIZE, ENERGY_WIDTH, {120, isWaiting ? 146.f : 126.f, -0.3f});
	unicornCooldownText->SetActive(isWaiting);
}

void HUDManager::UpdateUnicornCountdown() {
	const int seconds = static_cast<int>(Player().sendUnicornCooldown);
	if(visualCooldown == seconds)
		return;
	visualCooldown = seconds;
	unicornCooldownText->AddText().SetText(GetText("PLUS_ONE_IN") + CountdownToString(seconds));
	Elements::FitText(*unicornCooldownText, SMALL_TEXT, COOLDOWN_WIDTH);
}

void HUDManager::UpdateInviteBar() {
	const auto [count, most] = visualHeroes;
	// Nobody is sent for before there is something to buy.
	const bool isKnown = Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP);
	const bool isAway = !isKnown || !Player().unicornAvailable;
	unicornFetchStatus = isAway ? UnicornFetchStatus::AWAY
		: count < most ? UnicornFetchStatus::READY : UnicornFetchStatus::FULL;
	const Invitation invitation{isKnown, unicornFetchStatus, visualHeroes};
	if(visualInvitation == invitation)
		return;
	visualInvitation = invitation;

	const bool isFull = unicornFetchStatus == UnicornFetchStatus::FULL;
	std::string text = GetText(isAway ? "ON_THE_WAY" : isFull ? "FULL" : "INVITE");
	if(isFull)
		text += LocalizationManager::InBrackets(std::to_string(count) + "/" + std::to_string(most));
	unicornInviteText->AddText().SetText(text);
	Elements::FitText(*unicornInviteText, INVITE_TEXT, isAway ? 240 : 180);
	unicornInviteText->SetPosition(isAway ? 150 - Elements::TextWidth(*unicornInviteText) / 2 : 88, 45, -0.3f);
	unicornInviteIcon->SetActive(!isAway);
	unicornInviteText->SetActive(isKnown);
	unicornInviteBar->object->SetActive(isKnown);
	unicornInviteBar->SetVariation(unicornFetchStatus == UnicornFetchStatus::READY ? 0 : 1);
}

void HUDManager::UpdateHeroListButton(float seconds) {
	heroListScale = Approach(heroListScale, HERO_LIST_SCALE, seconds);
	heroListButton->object->SetScale(heroListScale, heroListScale, 1);
}

void HUDManager::UpdateBossMode(float seconds) {
	const HeroManager *heroManager = Game().GetHeroManager();
	const bool isOn = heroManager && heroManager->bossMode;
	if(!isOn && bossModeStatus <= 0)
		return;
	bossModeStatus = Approach(bossModeStatus, isOn ? 1 : 0, seconds);
	bossModeIcon->SetVisible(bossModeStatus > 0);
	bossModeIcon->SetBaseScale(bossModeStatus);
}

// The time that is left and the gold that waits slide in from the right while the town is on screen.
void HUDManager::UpdateBonusBars(float seconds) {
	const GameManager &game = Game();
	const PlayerData &player = Player();
	const TutorialManager *tutorial = game.GetTutorialManager();
	const bool isWanted = (player.bonusGoldActive || player.bonusGold >= 1) && targetDisplayMode == 0
		&& !game.IsOpen(ScreenKind::HERO_SELECT) && !(tutorial && tutorial->tutorialScreen);
	const float step = seconds / SLIDE_SECONDS;
	doubleGoldStatus = Approach(doubleGoldStatus, isWanted ? 1 : 0, step);
	doubleGoldEarnStatus = Approach(doubleGoldEarnStatus, isWanted && player.bonusGold >= 1 ? 1 : 0, step);

	if(visualDoubleGold != player.bonusGold) {
		if(visualDoubleGold > player.bonusGold)
			CreateGoldFX(visualDoubleGold - player.bonusGold);
		visualDoubleGold = player.bonusGold;
		doubleGoldEarnText->AddText().SetText(GetNumberText(visualDoubleGold));
		const float width = std::max(Elements::TextWidth(*doubleGoldEarnText) + 100, SMALLEST_EARN_BAR);
		doubleGoldEarnBar->SetWidth(width);
		doubleGoldEarnText->SetPosition(width - 80, 26, -0.1f);
		doubleGoldEarnIcon->SetPosition(width - 44, 26, -0.1f);
	}
	const int left = std::max(player.GetBonusGoldTimeRemaining(), 0);
	// Longer times need more of the bar.
	const float length = BONUS_BAR_WIDTH * (left < 3600 ? 0.85f : left < 36000 ? 0.95f : 1);
	if(visualDoubleTimer != left) {
		visualDoubleTimer = left;
		doubleGoldText->AddText().SetText(CountdownToLongString(left));
		Elements::FitText(*doubleGoldText, NUMBER_SIZE, length - BONUS_ICON_AND_END);
	}
	const float right = hudWidth + BONUS_OVERHANG;
	doubleGoldBar->object->SetPosition(right - length * doubleGoldStatus, hudHeight - 304, 0);
	doubleGoldText->SetPosition(length - 48, 32, -0.1f);
	const float shown = doubleGoldEarnBar->GetWidth() * doubleGoldEarnStatus;
	doubleGoldEarnBar->object->SetPosition(right - shown, hudHeight - 352, 0.3f);

	for(const Handle<GoldFX> &coin : goldFXList)
		if(coin->animationDone && !coin->markedAsUnused) {
			coin->markedAsUnused = true;
			--poolUsed;
		}
}

// At most one coin for each payout; what is too little for one waits for the next. Many coins in the air thin out the rest.
void HUDManager::CreateGoldFX(int value) {
	if(poolUsed >= MOST_COINS)
		return;
	if(poolUsed > MOST_COINS / 2) {
		goldCreationCount /= 10;
		value /= 2;
	}
	goldCreationCount += value;
	if(goldCreationCount < GOLD_A_COIN)
		return;

	GoldFX *coin = GoldFX::Take(goldFXList, hudHolder);
	coin->CreateGold();
	const int spread = 3 * std::min(goldCreationCount, 20) + 20;
	const float x = Chance::Looks().Whole(-spread, spread);
	const float start = std::clamp(x, -30.f, 30.f);
	coin->SetupForCityMap(x - start);
	coin->object->SetPosition(doubleGoldEarnBar->object->Position() + Vector3{start + 100, 32, -1});
	++poolUsed;
	goldCreationCount -= GOLD_A_COIN;
}
