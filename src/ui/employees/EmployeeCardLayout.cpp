#include "ui/employees/EmployeeCard.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

// How the card is put together. Heights are counted from its upper edge down, so they are below 0.

static constexpr float WIDTH = EmployeeCard::WIDTH, SPACER = EmployeeCard::SPACER;
static constexpr float INNER_WIDTH = WIDTH - 2 * SPACER, WIDE_GAP = 2 * SPACER;
static constexpr float HEAD_HEIGHT = 132, HEAD_GAP = 20, HEAD_TEXT_WIDTH = 520;
// The portrait of the player's own people has room for a bar above it.
static constexpr float PORTRAIT_HEIGHT = 320, LEVEL_ROOM = 72;
static constexpr float GIFT_PICTURE = 160, WORK_PICTURE = 88;
static constexpr float NOTE_SIZE = 28;
static constexpr float BUTTON_HEIGHT = 96;
static constexpr float EXIT_SIZE = 64, EXIT_INSET = 84;
// From one skill to the next.
static constexpr float COLUMN_STEP = 252;
static constexpr float TOUCH_Z = InputControlManager::EMPLOYEE_CARD_Z;
// Small buttons lie in front of large ones.
static constexpr float BUTTON_Z = TOUCH_Z - 1, SMALL_BUTTON_Z = TOUCH_Z - 1.02f;
static constexpr Color GREY{0.25f, 0.25f, 0.25f, 1}, PALE{0.8f, 0.8f, 0.8f, 1}, WHITE{1, 1, 1, 1};

Elements::TextStyle EmployeeCard::OnPaper(float size, TextAlignment alignment, float maxWidth) {
	return {.size = size, .alignment = alignment, .face = INK, .outline = EmployeeCard::NO_OUTLINE,
		.prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB, .maxWidth = maxWidth};
}

void EmployeeCard::SetBuyOption(EmployeeData *employee) {
	freePick = employee->IsFreePick();
	buyPrice = freePick ? 0 : employee->GetInstantUnlockCost();
}

void EmployeeCard::SetSelectOption(BuildingData *building, int slotNumber) {
	buildingData = Share(building);
	slot = slotNumber;
}

void EmployeeCard::Create(EmployeeData *employee) {
	employeeData = Share(employee);
	visualBlockingLayer = Elements::AddVeil(object, 0.1f);
	contentHolder = SceneObject::Create("Card");
	contentHolder->SetParent(object);
	contentHolder->SetScale(0, 0, 1);
	sheet = SceneObject::Create("Sheet");
	const Action action = GetAction();
	AddTexts();
	PlaceRows(action.event != EventType::NONE);
	FitBelowHud();

	AddBox();
	AddHead();
	AddPortrait();
	if(giftText)
		AddGiftPicture();
	if(employee->IsRoyal())
		AddRoyalProgress();
	else
		AddTraining();
	if(action.event != EventType::NONE)
		AddActionButton(action);
	AddExitButton();
	UpdateLesson();

	Employees().SetEmployeeNotified(employee);
	GameEventManager::SendEvent(EventType::GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, employee);
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), TOUCH_Z);
	GameEventManager::instance->Register(this);
}

// Texts decide how high the card gets, and its height how large it is drawn. Only then can buttons be made.
void EmployeeCard::PlaceRows(bool hasAction) {
	float y = -HEAD_HEIGHT;
	const auto place = [&](Row &row, float height, float gap = SPACER) {
		row = {y - gap, height};
		y -= gap + height;
	};
	const auto heightOf
		= [](const SceneObject *text, float picture) { return std::max(Elements::TextHeight(*text), picture); };
	const bool isRoyal = employeeData->IsRoyal();
	place(rows.portrait, PORTRAIT_HEIGHT + (employeeData->employeeCollected && !isRoyal ? LEVEL_ROOM : 0), HEAD_GAP);
	place(rows.details, Elements::TextHeight(*detailText));
	if(workText) {
		place(rows.work, heightOf(workText, WORK_PICTURE), WIDE_GAP);
		place(rows.progress, EmployeeCardRoyal::HEIGHT, WIDE_GAP);
	}
	if(giftText)
		place(rows.gift, heightOf(giftText, GIFT_PICTURE), isRoyal && !workText ? WIDE_GAP : SPACER);
	if(!isRoyal) {
		place(rows.progress, EmployeeCardTraining::HEIGHT, WIDE_GAP);
		place(rows.skills, EmployeeCardSkill::HEIGHT);
	}
	const float foot = isRoyal ? SPACER : WIDE_GAP;
	if(hasAction)
		place(rows.action, BUTTON_HEIGHT, foot);
	cardHeight = (hasAction ? SPACER : foot) - y;
}

// The card stands in the middle of the screen. A long one moves down, over the tabs, and then shrinks, rather than slip
// under the HUD with its close button.
void EmployeeCard::FitBelowHud() {
	const HUDManager *hud = Game().GetHUDManager();
	const float hudHeight = !hud ? 0 : hud->displayMode == 0 ? hud->GetHudHeight() : hud->GetMinimizedHudHeight();
	const float room = Screen::Height() - hudHeight;
	scale = std::min(GameManager::GetDefaultScale(), room / (cardHeight + SPACER));
	contentHolder->SetPosition(Screen::Width() / 2, std::min(Screen::Height() / 2, room - cardHeight * scale / 2), 0);
}

// --- Texts

void EmployeeCard::AddTexts() {
	const auto add = [&](const std::string &text, float pictureRoom) {
		return Elements::AddText(sheet, text, {0, 0, 0}, {.size = NOTE_SIZE, .alignment = TextAlignment::TOP_LEFT,
			.face = INK, .outline = NO_OUTLINE, .prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB,
			.wrapWidth = INNER_WIDTH - pictureRoom});
	};
	const EmployeeData &employee = *employeeData;
	detailText = add(GetDetails(), 0);
	if(employee.qualityLevel >= EmployeeData::QUALITY_LEGENDARY)
		giftText = add(GetGift(), GIFT_PICTURE + SPACER);
	if(employee.IsRoyal() && employee.CanRise())
		workText = add(GetText("ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_" + std::to_string(employee.uniqueID)),
			WORK_PICTURE + SPACER);
}

std::string EmployeeCard::GetDetails() const {
	const EmployeeData &employee = *employeeData;
	if(employee.qualityLevel == EmployeeData::QUALITY_RARE)
		return employee.GetDescription() + "\n\n" + GetText("EXPERT_EMPLOYEES_HAVE_3_SKILLS");
	if(!employee.CanRise())
		return employee.GetDescription() + "\n\n" + GetText("ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_NO_IMPROVE");
	return employee.GetDescription();
}

// What only he can do.
std::string EmployeeCard::GetGift() const {
	return employeeData->IsRoyal() ? employeeData->GetRoyalDescription(true)
		: GetText("LEGENDARY") + LocalizationManager::GetColon()
			+ LocalizationManager::GetTextInside(employeeData->legendaryDescription);
}

// What he is, and where he works: "Armour smithy", "Service (Tavern)", "Castle (available)".
std::string EmployeeCard::GetRole() const {
	const EmployeeData &employee = *employeeData;
	const bool isSpecialist = employee.qualificationList.size() == 1;
	const std::string role = isSpecialist ? BuildingData::GetTypeName(employee.qualificationList[0]) : GetText("SERVICE");
	if(employee.workSpace)
		return isSpecialist ? role : role
			+ LocalizationManager::InBrackets(BuildingData::GetTypeName(employee.workSpace->bType));
	const char *state = employee.employeeCollected ? "EMPLOYEE_AVAILABLE" : "EMPLOYEE_NOT_EMPLOYED";
	return role + LocalizationManager::InBrackets(GetText(state));
}

// --- Pictures

void EmployeeCard::AddBox() {
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/employee_normal_box"}, WIDTH, cardHeight);
	box->object->SetParent(contentHolder);
	box->object->SetPosition(-WIDTH / 2, -cardHeight / 2, 0);
	sheet->SetParent(contentHolder);
	sheet->SetPosition(-WIDTH / 2, cardHeight / 2, 0);
}

void EmployeeCard::AddHead() {
	// By quality.
	static constexpr const char *BOXES[] = {"HUD/employee_normal_box2", "HUD/employee_rare_box2",
		"HUD/employee_legendary_box2", "HUD/employee_legendary_box2", "HUD/employee_castle_box2"};
	const EmployeeData &employee = *employeeData;
	const bool isPaleBox = employee.qualityLevel == EmployeeData::QUALITY_COMMON || employee.IsRoyal();
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({BOXES[employee.qualityLevel]}, WIDTH, HEAD_HEIGHT);
	box->object->SetParent(sheet);
	box->object->SetPosition(0, -HEAD_HEIGHT, -0.1f);
	if(employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS)
		Elements::AddSprite(sheet, "GFX/HUD/santa_header_stars_400", {WIDTH / 2, -HEAD_HEIGHT / 2, -0.15f}, 2);

	const auto addLine = [&](const std::string &text, float lineY, float size, Color color) {
		SceneObject *line = Elements::AddText(sheet, text, {WIDTH / 2, lineY, -0.2f},
			OnPaper(size, TextAlignment::CENTER, HEAD_TEXT_WIDTH));
		line->AddText().SetColor(color);
		return line;
	};
	addLine(employee.GetName(), -48, 40, isPaleBox ? INK : WHITE);
	SceneObject *role = addLine(GetRole(), -98, NOTE_SIZE, employee.workSpace ? isPaleBox ? INK : WHITE : isPaleBox ? GREY
		: PALE);
	if(!employee.employeeCollected)
		return;
	role->SetPosition(WIDTH / 2 - 20, -98, -0.2f);
	Elements::AddSprite(sheet, employee.workSpace ? "GFX/HUD/employee_card_on_64" : "GFX/HUD/employee_card_off_64",
		{WIDTH / 2 + Elements::TextWidth(*role) / 2 + 10, -98, -0.2f}, 0.8f);
}

void EmployeeCard::AddPortrait() {
	const EmployeeData &employee = *employeeData;
	const auto &[top, height] = rows.portrait;
	SceneObject *ground = Elements::AddSprite(sheet, employee.IsRoyal() ? "GFX/Employee/portrait_employee_gradient_castle"
		: "GFX/Employee/portrait_employee_gradient_02", {WIDTH / 2, top - height / 2, -1});
	const Vector2 size = ground->GetSprite().Size();
	ground->SetScale(INNER_WIDTH / size.x, height / size.y, 1);
	if(!employee.IsRoyal())
		ground->GetSprite().SetColor(employee.bgColor);
	SceneObject *portrait = Elements::AddSprite(sheet, "GFX/" + employee.imageFileNameLarge,
		{WIDTH / 2, top - height, -1.1f});
	const float portraitScale = PORTRAIT_HEIGHT / portrait->GetSprite().Size().y;
	portrait->SetScale(portraitScale, portraitScale, 1);
	detailText->SetPosition(SPACER, rows.details.top, -1);
}

// A text stands in the middle of its row, beside its picture.
static void PlaceBeside(SceneObject &text, float top, float height, float picture) {
	text.SetPosition(picture + 2 * SPACER, top - (height - Elements::TextHeight(text)) / 2, -1);
}

void EmployeeCard::AddGiftPicture() {
	const EmployeeData &employee = *employeeData;
	const auto &[top, height] = rows.gift;
	const float middle = top - height / 2;
	const bool isTinted = employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY;
	PlaceBeside(*giftText, top, height, GIFT_PICTURE);
	giftPicture = Elements::AddSprite(sheet, isTinted ? "GFX/HUD/icon_shop_legendary_112" : "GFX/HUD/icon_skill_castle_112",
		{SPACER, middle - GIFT_PICTURE / 2, -0.9f});
	Elements::FitSprite(*giftPicture, GIFT_PICTURE);
	if(isTinted)
		giftPicture->GetSprite().SetColor(employee.bgColor);
	giftIcon = Elements::AddSprite(sheet, "GFX/" + employee.skills.back()->imageFileName,
		{SPACER + GIFT_PICTURE / 2, middle, -1});
	Elements::FitSprite(*giftIcon, GIFT_PICTURE);
	giftSize = giftIcon->Scale().x;
}

// --- What he learns, and what can be done with him

Vector2 EmployeeCard::GetBadgeCorner() const {
	return {WIDTH - 1.5f * SPACER, rows.portrait.top - 0.5f * SPACER};
}

// Some royal employees stay as they are.
void EmployeeCard::AddRoyalProgress() {
	if(!workText)
		return;
	const auto &[top, height] = rows.work;
	PlaceBeside(*workText, top, height, WORK_PICTURE);
	SceneObject *star = Elements::AddSprite(
		sheet, "GFX/Employee/new_level", {SPACER + WORK_PICTURE / 2, top - height / 2, -1});
	Elements::FitSprite(*star, WORK_PICTURE);
	royal.emplace().Create(sheet, employeeData, GetBadgeCorner(), rows.progress.top, scale, BUTTON_Z);
}

void EmployeeCard::AddTraining() {
	if(employeeData->employeeCollected)
		level.emplace().Create(sheet, employeeData, GetBadgeCorner(), scale, SMALL_BUTTON_Z);
	training.emplace().Create(sheet, employeeData, rows.progress.top, scale, SMALL_BUTTON_Z);
	const int count = employeeData->GetTrainableSkills();
	float x = (WIDTH - EmployeeCardSkill::WIDTH - static_cast<float>(count - 1) * COLUMN_STEP) / 2;
	for(int i = 0; i < count; ++i) {
		skills.emplace_back().Create(sheet, employeeData, i, {x, rows.skills.top}, scale, BUTTON_Z);
		x += COLUMN_STEP;
	}
}

EmployeeCard::Action EmployeeCard::GetAction() const {
	using enum EventType;
	if(buildingData)
		return {GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD, GetText("ASSIGN")};
	if(freePick)
		return {GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, GetText("FREE_PICK_FOR_LEVEL")};
	if(buyPrice > 0)
		return {GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, GetText("HIRE_FOR") + " " + std::to_string(buyPrice),
			buyPrice};
	const int improvements = Player().stImprovementsAvailable;
	if(employeeData->employeeCollected && employeeData->IsSuperTrader() && improvements > 0)
		return {GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT,
			Fill(GetText("SUPER_TRADER_IMPROVEMENT"), "$NUMBER", improvements)};
	return {};
}

void EmployeeCard::AddActionButton(const Action &action) {
	insertButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	insertButton->object->SetParent(sheet);
	insertButton->object->SetPosition(SPACER, rows.action.top - BUTTON_HEIGHT, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, INNER_WIDTH, BUTTON_HEIGHT);
	bar->object->SetParent(insertButton->object);
	insertButtonText = Elements::AddText(bar->object, action.text, {INNER_WIDTH / 2, BUTTON_HEIGHT / 2, -0.1f},
		{.size = 38, .alignment = TextAlignment::CENTER, .maxWidth = INNER_WIDTH - 120});
	insertButton->CreateDynamic(bar->object, INNER_WIDTH, BUTTON_HEIGHT, scale, BUTTON_Z);
	insertButton->SetClickEvent(action.event, employeeData);
	insertButton->AddSwitchableComponent(bar->object);
	insertButton->AddSwitchableComponent(insertButtonText);
	if(action.event == EventType::GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT)
		visibleImprovements = Player().stImprovementsAvailable;
	if(action.price <= 0) {
		insertButton->SetCosts(0, Currency::CONDITIONAL_ALWAYS_ENABLED);
		return;
	}
	insertButtonText->SetPosition(INNER_WIDTH / 2 - 26, BUTTON_HEIGHT / 2, -0.1f);
	insertButton->AddSwitchableComponent(Elements::AddSprite(bar->object, "GFX/HUD/diamond",
		{INNER_WIDTH / 2 + Elements::TextWidth(*insertButtonText) / 2 + 4, BUTTON_HEIGHT / 2, -0.1f}, 0.4f));
	insertButton->SetCosts(action.price, Currency::DIAMONDS);
}

void EmployeeCard::AddExitButton() {
	const Handle<DefaultButton> exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	exitButton->object->SetParent(sheet);
	exitButton->object->SetPosition(WIDTH - EXIT_INSET, -EXIT_INSET, -1.1f);
	SceneObject *icon = Elements::AddSprite(exitButton->object, "GFX/Menu/button_close_64", {0, 0, -0.1f});
	exitButton->CreateDynamic(icon, EXIT_SIZE, EXIT_SIZE, scale, SMALL_BUTTON_Z, 2);
	exitButton->AddSwitchableComponent(icon);
	exitButton->SetClickEvent(EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
}
