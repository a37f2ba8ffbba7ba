#include "ui/employees/EmployeeCardTraining.h"

#include "employees/EmployeeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/employees/EmployeeCardBuyPanel.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

static constexpr float SPACER = EmployeeCard::SPACER;
static constexpr float FONT_SIZE = 38, MARGIN = 16;
static constexpr float BUTTON_SIZE = 64, BUTTON_ROOM = 88, BUTTON_SPEED = 6;
static constexpr float ICON_SCALE = 0.6f, ICON_WIDTH = 38, GAP = 12;
static constexpr float COUNT_SECONDS = 0.05f;
static constexpr Color INK = EmployeeCard::INK, NO_OUTLINE = EmployeeCard::NO_OUTLINE;
static constexpr Color GREY{0.3f, 0.3f, 0.3f, 1}, RED{0.75f, 0.13f, 0.08f, 1};

void EmployeeCardTraining::Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, float top, float scale,
		float touchZ) {
	employeeData = employee;
	visibleCardCount = employee->pointsAvailable;
	const bool canBuy = EmployeeCardBuyPanel::IsOffered(*employee);
	width = EmployeeCard::WIDTH - 2 * SPACER - (canBuy ? BUTTON_ROOM : 0);
	backgroundBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	backgroundBar->Create({"HUD/default_green_bar1", "HUD/default_white_outline_bar"}, width, HEIGHT);
	backgroundBar->object->SetParent(card);
	backgroundBar->object->SetPosition(SPACER, top - HEIGHT, -1.1f);
	label = Elements::AddText(backgroundBar->object, "", {0, 0, 0}, EmployeeCard::OnPaper(FONT_SIZE));
	number = Elements::AddText(backgroundBar->object, "", {0, 0, 0}, {.size = FONT_SIZE});
	icon = Elements::AddSprite(backgroundBar->object, "GFX/HUD/trainingcard", {0, 0, 0}, ICON_SCALE);
	if(canBuy)
		AddBuyButton(scale, touchZ);
	UpdateTrainingText();
}

void EmployeeCardTraining::AddBuyButton(float scale, float touchZ) {
	instantBuyButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	instantBuyButton->object->SetParent(backgroundBar->object);
	instantBuyButton->object->SetPosition(width + BUTTON_ROOM / 2 + 4, HEIGHT / 2, -0.1f);
	instantBuyButton->object->SetScale(0, 0, 1);
	SceneObject *picture = Elements::AddSprite(instantBuyButton->object, "GFX/HUD/button_rounded_diamonds", {0, 0, 0});
	instantBuyButton->CreateDynamic(picture, BUTTON_SIZE, BUTTON_SIZE, scale, touchZ, 1, true);
	instantBuyButton->SetClickEvent(EventType::GAME_EVENT_TOGGLE_INSTANT_BUY_POINTS);
}

void EmployeeCardTraining::Update(float seconds) {
	if(instantBuyButton && buyButtonState < 1) {
		buyButtonState = Approach(buyButtonState, 1, BUTTON_SPEED * seconds);
		instantBuyButton->object->SetScale(buyButtonState, buyButtonState, 1);
	}
	countTimer -= seconds;
	const int cards = employeeData->pointsAvailable;
	if(countTimer > 0 || cards == visibleCardCount)
		return;
	countTimer = COUNT_SECONDS;
	visibleCardCount += cards > visibleCardCount ? (cards - visibleCardCount) / 13 + 1 : -1;
	UpdateTrainingText();
}

// Somebody else than the player's own people has no cards to count.
void EmployeeCardTraining::UpdateTrainingText() {
	const bool isHired = employeeData->employeeCollected, hasCards = visibleCardCount > 0;
	const bool isSuperTrader = employeeData->qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS;
	const char *key = isHired ? "EMPLOYEE_TRAINING_SHORT"
		: isSuperTrader ? "NOT_IN_YOUR_TEAM_NOT_IN_A_CHEST" : "EMPLOYEE_NOT_YET_EMPLOYED";
	label->AddText().SetText(GetText(key) + (isHired ? LocalizationManager::GetColon() : ""));
	label->AddText().SetColor(hasCards ? INK : isHired || !isSuperTrader ? GREY : RED);
	number->AddText().SetText(isHired ? GetNumberText(visibleCardCount) : "");
	number->AddText().SetColor(hasCards ? Color{1, 1, 1, 1} : GREY);
	number->AddText().SetOutlineColor(hasCards ? Color{0, 0, 0, 1} : NO_OUTLINE);
	icon->SetActive(isHired);
	backgroundBar->SetVariation(hasCards ? 0 : 1);

	const float numberWidth = Elements::TextWidth(*number), countWidth = isHired ? numberWidth + 2 * GAP + ICON_WIDTH : 0;
	Elements::FitText(*label, FONT_SIZE, width - 2 * MARGIN - countWidth);
	const float labelWidth = Elements::TextWidth(*label), x = (width - labelWidth - countWidth) / 2;
	label->SetPosition(x, HEIGHT / 2, -0.2f);
	number->SetPosition(x + labelWidth + GAP, HEIGHT / 2, -0.2f);
	icon->SetPosition(x + labelWidth + numberWidth + 2 * GAP + ICON_WIDTH / 2, HEIGHT / 2, -0.2f);
}

bool EmployeeCardTraining::Contains(float x, float y) const {
	return Elements::Covers(*backgroundBar->object, {0, 0}, {width, HEIGHT}, x, y);
}

const std::string &EmployeeCardTraining::GetAdvice() const {
	const bool hasChests = Player().cityLevel >= QuestManager::MIN_LEVEL;
	return GetText(!employeeData->employeeCollected ? "EMPLOYEE_NOT_YET_EMPLOYED_LONG"
		: employeeData->pointsAvailable > 0 ? "USE_TRAINING_ON_SKILLS"
		: hasChests ? "COLLECT_TRAINING_FROM_CHESTS" : "YOU_HAVE_NO_TRAINING");
}

Vector2 EmployeeCardTraining::GetPanelCorner() const {
	return {EmployeeCard::WIDTH - 1.5f * SPACER, backgroundBar->object->Position().y - SPACER / 2};
}
