#include "ui/employees/EmployeeCardSkill.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TextFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static constexpr float PICTURE_SIZE = 112;
static constexpr float ICON_WIDTH = 156;
static constexpr float BAR_HEIGHT = 48, BAR_Y = -240;
static constexpr float BUTTON_HEIGHT = 84;
static constexpr float FONT_SIZE = 32, COUNT_WIDTH = 130;
static constexpr float GAP = 8, PRICE_WIDTH = EmployeeCardSkill::BUTTON_WIDTH - 28;
// How fast the bar fills: a part of the rest, and at least so much, a second.
static constexpr float BAR_SPEED = 10, SLOWEST_BAR = 0.2f;
static constexpr float BADGE_SCALE = 1.5f, BADGE_X = EmployeeCardSkill::WIDTH - 4, BADGE_Y = -4;
static constexpr float PULSE_SPEED = 2, PULSE_SIZE = 1.4f;
static constexpr Color UNICORN_FOOD_COLOR{1, 1, 0.75f, 1};
static constexpr Color YELLOW{1, 1, 0, 1};

void EmployeeCardSkill::Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, int slotNumber,
		Vector2 place, float scale, float touchZ) {
	employeeData = employee;
	slot = slotNumber;
	skill = employee->skills[static_cast<size_t>(slotNumber)];
	visibleValue = skill->skillValue;
	visiblePoints = skill->skillPoints;
	column = SceneObject::Create("Skill");
	column->SetParent(card);
	column->SetPosition(place.x, place.y, 0);
	AddIcon();
	AddBar();
	AddButton(scale, touchZ);
	UpdateValue();
	UpdatePrice();
	UpdateCount();
	UpdateBar();
}

static bool MakesUnicornFood(const Skill &skill) {
	return skill.associatedItem == InventoryItem::UNICORN_FOOD;
}

void EmployeeCardSkill::AddIcon() {
	const bool isService = skill->skillKind == SkillKind::SERVICE;
	SceneObject *box = Elements::AddSprite(column,
		MakesUnicornFood(*skill) ? "GFX/HUD/icon_bg_santa_112" : "GFX/HUD/shop_employee_skill_112", {0, -WIDTH, -1},
		WIDTH / PICTURE_SIZE);
	if(!MakesUnicornFood(*skill))
		box->GetSprite().SetColor(employeeData->bgColor);
	// A service leaves room for its percentage.
	const float iconY = -WIDTH / 2 - (isService ? 16 : 0);
	SceneObject *icon = Elements::AddSprite(column, "GFX/" + skill->imageFileName, {WIDTH / 2, iconY, -1.25f});
	const float iconScale = ICON_WIDTH / icon->GetSprite().Size().x;
	icon->SetScale(iconScale, iconScale, 1);
	if(isService) {
		percentageText = Elements::AddText(column, "", {WIDTH - 8, -4, -1.4f},
			{.size = 26, .alignment = TextAlignment::TOP_RIGHT, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
		return;
	}
	levelText = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	levelText->Create("", employeeData.get());
	levelText->object->SetParent(column);
	levelText->object->SetPosition(BADGE_X, BADGE_Y, -1.5f);
	levelText->object->SetScale(BADGE_SCALE, BADGE_SCALE, 1);
}

// The bar is full from the start, and a shade covers what is still to be trained.
void EmployeeCardSkill::AddBar() {
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_white_outline_bar"}, WIDTH, BAR_HEIGHT);
	bar->SetColor(MakesUnicornFood(*skill) ? UNICORN_FOOD_COLOR : employeeData->bgColor);
	bar->object->SetParent(column);
	bar->object->SetPosition(0, BAR_Y, -2.1f);
	progressInnerBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	progressInnerBar->Create({"HUD/default_white_outline_bar"}, WIDTH, BAR_HEIGHT);
	progressInnerBar->SetColor({0, 0, 0, 0.3f});
	progressInnerBar->object->SetParent(bar->object);
	progressText = Elements::AddText(bar->object, "", {WIDTH / 2 - 19, BAR_HEIGHT / 2, -0.2f},
		{.alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	progressIcon = Elements::AddSprite(bar->object, "GFX/HUD/trainingcard", {0, 0, 0}, 0.5f);
}

void EmployeeCardSkill::AddButton(float scale, float touchZ) {
	const auto addNumber = [&](SceneObject *bar, TextAlignment alignment) {
		return Elements::AddText(bar, "", {0, 0, 0},
			{.size = FONT_SIZE, .alignment = alignment, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	};
	button = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(column);
	button->object->SetPosition((WIDTH - BUTTON_WIDTH) / 2, -HEIGHT, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BUTTON_WIDTH, BUTTON_HEIGHT);
	bar->object->SetParent(button->object);
	priceText = addNumber(bar->object, TextAlignment::RIGHT);
	priceIcon = Elements::AddSprite(bar->object, "GFX/HUD/gold", {0, 0, 0});
	plusText = addNumber(bar->object, TextAlignment::LEFT);
	plusIcon = Elements::AddSprite(bar->object, "GFX/HUD/trainingcard", {0, 0, 0});
	maxText = Elements::AddText(bar->object, GetText("MAX"),
		{BUTTON_WIDTH / 2, BUTTON_HEIGHT / 2, -0.1f},
		{.size = 34, .alignment = TextAlignment::CENTER, .face = YELLOW, .maxWidth = PRICE_WIDTH});
	button->CreateDynamic(bar->object, BUTTON_WIDTH, BUTTON_HEIGHT, scale, touchZ);
	button->SetClickEvent(EventType::GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, slot);
	button->SetHoldEvent(EventType::GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD, slot);
	for(SceneObject *part : {bar->object, priceText.Get(), priceIcon.Get(), plusText.Get(), plusIcon.Get(), maxText.Get()})
		button->AddSwitchableComponent(part);
}

// --- What shows

bool EmployeeCardSkill::IsMaxed() const {
	return employeeData->GetCardStackMultiplier(slot) < 1;
}

void EmployeeCardSkill::UpdateValue() {
	if(levelText)
		levelText->SetLevel(employeeData->GetSkillRangeAsText(slot));
	else
		percentageText->AddText().SetText(skill->GetServiceText(employeeData.get()));
}

// Cards trained into the level that shows, and those that it takes. A full one waits for the bar.
void EmployeeCardSkill::UpdateCount() {
	const EmployeeManager &employees = Employees();
	const int level = static_cast<int>(visibleValue);
	const int before = employees.GetCardsForSkillValue(employeeData.get(), level);
	const int needed = employees.GetCardsForSkillValue(employeeData.get(), level + 1) - before;
	progressText->SetActive(needed > 0);
	progressIcon->SetActive(needed > 0);
	const int trained = std::min(skill->skillPoints - before, needed);
	progressText->AddText().SetText(std::to_string(trained) + "/" + std::to_string(needed));
	Elements::FitText(*progressText, FONT_SIZE, COUNT_WIDTH);
	progressIcon->SetPosition(WIDTH / 2 + Elements::TextWidth(*progressText) / 2 + 2, BAR_HEIGHT / 2, -0.2f);
}

void EmployeeCardSkill::UpdatePrice() {
	const bool isMaxed = IsMaxed();
	for(const Handle<SceneObject> &part : {priceText, priceIcon, plusText, plusIcon})
		part->SetActive(!isMaxed);
	maxText->SetActive(isMaxed);
	if(isMaxed) {
		button->SetCosts(0, Currency::CONDITIONAL_ALWAYS_DISABLED);
		return;
	}
	const int cards = employeeData->GetCardStackMultiplier(slot), price = employeeData->GetPriceForUpgrade(slot, cards);
	priceText->AddText().SetText(GetNumberText(price));
	plusText->AddText().SetText("+ " + std::to_string(cards));
	PlacePrice();
	button->SetTrainingCosts(cards, employeeData.get());
	button->SetCosts(price, Currency::GOLD);
}

// Gold and cards stand in the middle of the button, in one row that shrinks until it fits.
void EmployeeCardSkill::PlacePrice() {
	priceText->AddText().SetFontSize(FONT_SIZE);
	plusText->AddText().SetFontSize(FONT_SIZE);
	const float icon = Elements::TextHeight(*priceText);
	const float row = Elements::TextWidth(*priceText) + Elements::TextWidth(*plusText) + 2 * icon + 3 * GAP;
	const float size = std::min(PRICE_WIDTH / row, 1.f);
	float x = (BUTTON_WIDTH - size * row) / 2;
	for(const auto &[text, picture] : {std::pair(priceText, priceIcon), std::pair(plusText, plusIcon)}) {
		text->AddText().SetFontSize(size * FONT_SIZE);
		Elements::FitSprite(*picture, size * icon);
		const float width = Elements::TextWidth(*text);
		text->SetPosition(text == priceText ? x + width : x, BUTTON_HEIGHT / 2, -0.1f);
		picture->SetPosition(x + width + size * (GAP + icon / 2), BUTTON_HEIGHT / 2, -0.1f);
		x += width + size * (icon + 2 * GAP);
	}
}

void EmployeeCardSkill::UpdateBar() {
	const bool isFull = visibleValue >= EmployeeManager::GetMaxSkillValue(employeeData.get());
	const float part = isFull ? 1 : visibleValue - std::floor(visibleValue);
	progressInnerBar->SetWidth(WIDTH * (1 - part));
	progressInnerBar->object->SetPosition(WIDTH * part, 0, -0.1f);
}

// --- What moves

void EmployeeCardSkill::Update(float seconds) {
	if(skill->skillValue < visibleValue) {
		visibleValue = skill->skillValue;
		UpdateValue();
		UpdateBar();
	}
	if(skill->skillPoints != visiblePoints) {
		visiblePoints = skill->skillPoints;
		UpdatePrice();
		UpdateCount();
	}
	if(skill->skillValue > visibleValue) {
		const float next = std::floor(visibleValue) + 1;
		visibleValue = std::min(ApproachSoftly(visibleValue, skill->skillValue, BAR_SPEED, SLOWEST_BAR, seconds), next);
		UpdateBar();
		if(visibleValue == next) {
			isGrowing = true;
			UpdateValue();
			UpdateCount();
			Play(SFX::BOOST_1);
		}
	}
	if(levelText && (isGrowing || pulse > 1))
		UpdatePulse(seconds);
}

void EmployeeCardSkill::UpdatePulse(float seconds) {
	pulse = Approach(pulse, isGrowing ? PULSE_SIZE : 1, PULSE_SPEED * seconds);
	isGrowing &= pulse < PULSE_SIZE;
	levelText->object->SetScale(BADGE_SCALE * pulse, BADGE_SCALE * pulse, 1);
	levelText->object->SetPosition(BADGE_X + 32 * (pulse - 1), BADGE_Y + 16 * (pulse - 1), -1.5f);
}

void EmployeeCardSkill::ShowBoost() {
	const char *gain = levelText ? " +1" : skill->skill == Skills::SERVICE_MONEY ? " +2%" : " +4%";
	const Handle<TextFX> text = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	text->Create(GetText("BOOST") + gain, 0.8f);
	text->SetTextMode(1.5f, 60);
	text->object->SetParent(column);
	text->object->SetPosition(WIDTH / 2, -WIDTH / 2, -2.2f);
	text->object->SetScale(1, 1, 1);
	isGrowing = true;
	UpdateValue();
}

bool EmployeeCardSkill::Contains(float x, float y) const {
	return Elements::Covers(*column, {0, -WIDTH}, {WIDTH, WIDTH}, x, y);
}

Vector3 EmployeeCardSkill::GetHandPlace() const {
	const Vector3 corner = column->Position();
	return {corner.x + WIDTH / 2 + 32, corner.y - HEIGHT - 75, -3};
}
