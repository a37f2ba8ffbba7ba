#include "ui/toolkit/PurchaseDefaultButton.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "engine/Text.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static const TemplateOf<PurchaseDefaultButton> TEMPLATE(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);

static constexpr float UNAFFORDABLE_ALPHA = 0.75f;
static constexpr float NOTICE_DISTANCE = 60;
// From this level on players are told where to get more.
static constexpr int FIRST_LEVEL_WITH_ADVICE = 4;

// Nobody has read a higher price when he taps again at once. Who may hold the button wants more at any price.
void PurchaseDefaultButton::SetCosts(int value, Currency newCurrency) {
	if(value > costs && !HasHoldEvent())
		Game().GetInputControlManager()->Renew(this);
	costs = value;
	currency = newCurrency;
	UpdateVisibleAffordable();
}

void PurchaseDefaultButton::SetTrainingCosts(int value, EmployeeData *employee) {
	trainingCosts = value;
	employeeData = Share(employee);
}

void PurchaseDefaultButton::SetAchievementCondition(AchievementData *achievement) {
	achievementData = Share(achievement);
}

void PurchaseDefaultButton::Update(float seconds) {
	DefaultButton::Update(seconds);
	UpdateVisibleAffordable();
}

bool PurchaseDefaultButton::HasPrice() const {
	return currency == Currency::OTHER || (costs > 0 && (currency == Currency::GOLD || currency == Currency::DIAMONDS));
}

bool PurchaseDefaultButton::IsAffordable() const {
	const PlayerData &player = Player();
	if(currency == Currency::CONDITIONAL_ALWAYS_DISABLED
			|| (currency == Currency::GOLD && player.gold < costs)
			|| (currency == Currency::DIAMONDS && player.diamonds < costs)
			|| (currency == Currency::CONDITIONAL_CITY_LEVEL && player.cityLevel < costs))
		return false;
	if(trainingCosts > 0 && employeeData && employeeData->pointsAvailable < trainingCosts)
		return false;
	return !achievementData || (achievementData->achieved
		&& Achievements().GetStatueLevel() >= achievementData->statueLevel);
}

// Without parts to switch, the button leaves the test to whoever gets its event.
void PurchaseDefaultButton::UpdateVisibleAffordable() {
	if(switchableComponents.empty())
		return;
	const int look = IsAffordable() ? 0 : 1;
	if(look == gfxSetUsed)
		return;
	gfxSetUsed = look;
	const float alpha = look ? UNAFFORDABLE_ALPHA : 1;
	for(const Handle<SceneObject> &part : switchableComponents) {
		if(!part)
			continue;
		if(TiledBar *bar = part->Get<TiledBar>())
			bar->SetVariation(look);
		else if(ToggleSpritePrefab *sprite = part->Get<ToggleSpritePrefab>())
			sprite->SetVariation(look);
		else
			part->GetSprite().SetAlpha(alpha);
		if(Text *text = part->GetText()) {
			Color color = text->GetColor();
			color.a = alpha;
			text->SetColor(color);
		}
	}
}

void PurchaseDefaultButton::Click() {
	UpdateVisibleAffordable();
	if(gfxSetUsed != 1) {
		DefaultButton::Click();
		return;
	}
	if(currency == Currency::CONDITIONAL_ALWAYS_DISABLED)
		return;
	float seconds = 1.5f;
	const std::string missing = MissingText(seconds);
	const Vector3 place = object->WorldPosition();
	InfoTouchText::ShowNotice(missing, place.x + MiddleX(), place.y + NOTICE_DISTANCE, seconds);
}

std::string PurchaseDefaultButton::MissingText(float &seconds) const {
	const PlayerData &player = Player();
	const auto withAdvice = [&](const char *text, const char *advice) {
		return GetText(text) + (player.cityLevel >= FIRST_LEVEL_WITH_ADVICE ? GetText(advice) : std::string());
	};
	if(achievementData) {
		seconds = 3.5f;
		return GetText(Achievements().GetStatueLevel() < achievementData->statueLevel
			? "INFO_ACHIEVEMENT_STATUE_TOO_LOW" : "INFO_ACHIEVEMENT_NOT_ACHIEVED");
	}
	if(trainingCosts > 0 && employeeData && employeeData->pointsAvailable < trainingCosts) {
		seconds = 3.5f;
		return withAdvice("INFO_PURCHASE_IMPROVEMENTS_MISSING", "INFO_PURCHASE_IMRPOVEMENTS_MISSING_ADDITIONAL");
	}
	if(currency == Currency::CONDITIONAL_CITY_LEVEL)
		return GetText("INFO_PURCHASE_LEVEL_TOO_LOW");
	if(currency == Currency::DIAMONDS) {
		seconds = 2.5f;
		return withAdvice("INFO_PURCHASE_DIAMONDS_MISSING", "INFO_PURCHASE_DIAMONDS_MISSING_ADDITONAL");
	}
	return GetText("INFO_PURCHASE_GOLD_MISSING");
}
