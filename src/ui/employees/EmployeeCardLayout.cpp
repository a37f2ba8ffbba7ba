#include "ui/employees/EmployeeCard.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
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
static constexpr float TOUCH_Z = InputControlManager::EMPLOYEE_CARD_Z, BUTTON_Z = TOUCH_Z - 1, SMALL_BUTTON_Z = TOUCH_Z - 1.02f;
static constexpr Color INK = EmployeeCard::INK, NO_OUTLINE = EmployeeCard::NO_OUTLINE;
static constexpr Color GREY{0.25f, 0.25f, 0.25f, 1}, PALE{0.8f, 0.8f, 0.8f, 1}, WHITE{1, 1, 1, 1};

static const std::string &Text(const char *key) {
	return LocalizationManager::GetText(key);
}

void EmployeeCard::SetBuyOption(EmployeeData *ed) {
	freePick = ed->IsFreePick();
	buyPrice = freePick ? 0 : ed->GetInstantUnlockCost();
}

void EmployeeCard::SetSelectOption(BuildingData *bd, int s) {
	buildingData = Share(bd);
	slot = s;
}

void EmployeeCard::Create(EmployeeData *ed) {
	employeeData = Share(ed);
	visualBlockingLayer = Elements::AddVeil(object, 0.1f);
	contentHolder = SceneObject::Create("Card");
	contentHolder->SetParent(object);
	sheet = SceneObject::Create("Sheet");

	const bool isRoyal = ed->IsRoyal(), canRise = isRoyal && ed->royalMaxLevel > 1;
	const bool isLegendary = !isRoyal && ed->qualityLevel >= EmployeeData::QUALITY_LEGENDARY;
	SceneObject *details = AddNote(GetDetails(), 0);
	if(isRoyal || isLegendary)
		giftText = AddNote(GetGift(), GIFT_PICTURE + SPACER);
	SceneObject *work = canRise ? AddNote(GetRoyalWork(), WORK_PICTURE + SPACER) : nullptr;
	const Action action = GetAction();

	// Texts decide how high the card gets, and its height how large it is drawn. Only then can buttons be made.
	float y = -HEAD_HEIGHT;
	const auto place = [&](float height, float gap) {
		const float top = y - gap;
		y = top - height;
		return top;
	};
	const float portraitHeight = PORTRAIT_HEIGHT + (ed->employeeCollected && !isRoyal ? LEVEL_ROOM : 0);
	const float portraitTop = place(portraitHeight, HEAD_GAP);
	const float detailsTop = place(Elements::TextHeight(*details), SPACER);
	const float giftHeight = giftText ? std::max(Elements::TextHeight(*giftText), GIFT_PICTURE) : 0;
	const float workHeight = work ? std::max(Elements::TextHeight(*work), WORK_PICTURE) : 0;
	const float legendaryTop = isLegendary ? place(giftHeight, SPACER) : 0;
	const float workTop = canRise ? place(workHeight, WIDE_GAP) : 0;
	const float royalTop = canRise ? place(EmployeeCardRoyal::HEIGHT, WIDE_GAP) : 0;
	const float royalSkillTop = isRoyal ? place(giftHeight, canRise ? SPACER : WIDE_GAP) : 0;
	const float trainingTop = isRoyal ? 0 : place(EmployeeCardTraining::HEIGHT, WIDE_GAP);
	const float skillTop = isRoyal ? 0 : place(EmployeeCardSkill::HEIGHT, SPACER);
	const float footGap = isRoyal ? SPACER : WIDE_GAP;
	const float actionTop = action.event == EventType::NONE ? 0 : place(BUTTON_HEIGHT, footGap);
	cardHeight = (action.event == EventType::NONE ? footGap : SPACER) - y;
	FitBelowHud();

	AddBox();
	AddHead();
	AddPortrait(portraitTop, portraitHeight);
	details->SetPosition(SPACER, detailsTop, -1);
	if(giftText)
		AddGiftPicture(isLegendary ? legendaryTop : royalSkillTop, giftHeight);
	const Vector2 badgeCorner{WIDTH - 1.5f * SPACER, portraitTop - 0.5f * SPACER};
	if(canRise) {
		PlaceNote(*work, workTop, workHeight, WORK_PICTURE);
		Elements::FitSprite(*Elements::AddSprite(sheet, "GFX/Employee/new_level", {SPACER + WORK_PICTURE / 2, workTop - workHeight / 2, -1}),
			WORK_PICTURE);
		royal = std::make_unique<EmployeeCardRoyal>();
		royal->Create(sheet, employeeData, badgeCorner, royalTop, scale, BUTTON_Z);
	}
	if(!isRoyal) {
		if(ed->employeeCollected) {
			level = std::make_unique<EmployeeCardLevel>();
			level->Create(sheet, employeeData, badgeCorner, scale, SMALL_BUTTON_Z);
		}
		training = std::make_unique<EmployeeCardTraining>();
		training->Create(sheet, employeeData, trainingTop, scale, SMALL_BUTTON_Z);
		AddSkills(skillTop);
	}
	if(action.event != EventType::NONE)
		AddActionButton(action, actionTop);
	AddExitButton();

	UpdateTutorialPointer();
	GameManager::instance->GetEmployeeManager()->SetEmployeeNotified(ed);
	GameEventManager::SendEvent(EventType::GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, ed);
	contentHolder->SetScale(0, 0, 1);
	GameManager::instance->GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), TOUCH_Z);
	GameEventManager::instance->Register(this);
}

// The card stands in the middle of the screen. A long one moves down, over the tabs, and then shrinks, rather than slip under
// the HUD with its close button.
void EmployeeCard::FitBelowHud() {
	const HUDManager *hud = GameManager::instance->GetHUDManager();
	const float hudHeight = !hud ? 0 : hud->displayMode == 0 ? hud->GetHudHeight() : hud->GetMinimizedHudHeight();
	const float room = Screen::Height() - hudHeight;
	scale = std::min(GameManager::GetDefaultScale(), room / (cardHeight + SPACER));
	contentHolder->SetPosition(Screen::Width() / 2, std::min(Screen::Height() / 2, room - cardHeight * scale / 2), 0);
}

// --- Texts

SceneObject *EmployeeCard::AddNote(const std::string &text, float pictureRoom) const {
	SceneObject *note = Elements::AddText(sheet, "", {0, 0, 0}, {.size = NOTE_SIZE, .alignment = TextAlignment::TOP_LEFT, .face = INK,
		.outline = NO_OUTLINE, .prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB});
	note->GetText()->SetWidth((INNER_WIDTH - pictureRoom) / Elements::TEXT_SCALE);
	note->GetText()->SetText(text);
	return note;
}

std::string EmployeeCard::GetDetails() const {
	const EmployeeData &ed = *employeeData;
	if(ed.qualityLevel == EmployeeData::QUALITY_RARE)
		return ed.GetDescription() + "\n\n" + Text("EXPERT_EMPLOYEES_HAVE_3_SKILLS");
	if(ed.IsRoyal() && ed.royalMaxLevel <= 1)
		return ed.GetDescription() + "\n\n" + Text("ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_NO_IMPROVE");
	return ed.GetDescription();
}

// What only he can do.
std::string EmployeeCard::GetGift() const {
	return employeeData->IsRoyal() ? employeeData->GetRoyalDescription(true)
		: Text("LEGENDARY") + ": " + employeeData->GetLegendaryDescription();
}

std::string EmployeeCard::GetRoyalWork() const {
	return LocalizationManager::GetText("ROYAL_EMPLOYEES_MUST_BE_IN_CASTLE_" + std::to_string(employeeData->uniqueID));
}

// What he is, and where he works: "Armour smithy", "Service (Tavern)", "Castle (available)".
std::string EmployeeCard::GetRole() const {
	const EmployeeData &ed = *employeeData;
	const bool isSpecialist = ed.qualificationList.size() == 1;
	const std::string role = isSpecialist ? BuildingData::GetTypeName(ed.qualificationList[0]) : Text("SERVICE");
	if(!ed.workSpace)
		return role + " (" + Text(ed.employeeCollected ? "EMPLOYEE_AVAILABLE" : "EMPLOYEE_NOT_EMPLOYED") + ")";
	return isSpecialist ? role : role + " (" + BuildingData::GetTypeName(ed.workSpace->bType) + ")";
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
	static constexpr const char *BOXES[] = {"HUD/employee_normal_box2", "HUD/employee_rare_box2", "HUD/employee_legendary_box2",
		"HUD/employee_legendary_box2", "HUD/employee_castle_box2"};
	const EmployeeData &ed = *employeeData;
	const bool isPaleBox = ed.qualityLevel == EmployeeData::QUALITY_COMMON || ed.IsRoyal();
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({BOXES[ed.qualityLevel]}, WIDTH, HEAD_HEIGHT);
	box->object->SetParent(sheet);
	box->object->SetPosition(0, -HEAD_HEIGHT, -0.1f);
	if(ed.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS)
		Elements::AddSprite(sheet, "GFX/HUD/santa_header_stars_400", {WIDTH / 2, -HEAD_HEIGHT / 2, -0.15f}, 2);

	const auto addLine = [&](const std::string &text, float lineY, float size, Color color) {
		return Elements::AddText(sheet, text, {WIDTH / 2, lineY, -0.2f}, {.size = size, .alignment = TextAlignment::CENTER, .face = color,
			.outline = NO_OUTLINE, .prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB, .maxWidth = HEAD_TEXT_WIDTH});
	};
	addLine(ed.GetName(), -48, 40, isPaleBox ? INK : WHITE);
	SceneObject *role = addLine(GetRole(), -98, NOTE_SIZE, ed.workSpace ? isPaleBox ? INK : WHITE : isPaleBox ? GREY : PALE);
	if(!ed.employeeCollected)
		return;
	role->SetPosition(WIDTH / 2 - 20, -98, -0.2f);
	Elements::AddSprite(sheet, ed.workSpace ? "GFX/HUD/employee_card_on_64" : "GFX/HUD/employee_card_off_64",
		{WIDTH / 2 + Elements::TextWidth(*role) / 2 + 10, -98, -0.2f}, 0.8f);
}

void EmployeeCard::AddPortrait(float top, float height) {
	const EmployeeData &ed = *employeeData;
	SceneObject *ground = Elements::AddSprite(sheet, ed.IsRoyal() ? "GFX/Employee/portrait_employee_gradient_castle"
		: "GFX/Employee/portrait_employee_gradient_02", {WIDTH / 2, top - height / 2, -1});
	const Vector2 size = ground->GetSprite().Size();
	ground->SetScale(INNER_WIDTH / size.x, height / size.y, 1);
	if(!ed.IsRoyal())
		ground->GetSprite().SetColor(ed.bgColor);
	SceneObject *portrait = Elements::AddSprite(sheet, "GFX/" + ed.imageFileNameLarge, {WIDTH / 2, top - height, -1.1f});
	const float portraitScale = PORTRAIT_HEIGHT / portrait->GetSprite().Size().y;
	portrait->SetScale(portraitScale, portraitScale, 1);
}

// Beside its picture, and in the middle of their row.
void EmployeeCard::PlaceNote(SceneObject &note, float top, float height, float picture) const {
	note.SetPosition(picture + 2 * SPACER, top - (height - Elements::TextHeight(note)) / 2, -1);
}

void EmployeeCard::AddGiftPicture(float top, float height) {
	const EmployeeData &ed = *employeeData;
	const bool isTinted = ed.qualityLevel == EmployeeData::QUALITY_LEGENDARY;
	PlaceNote(*giftText, top, height, GIFT_PICTURE);
	const float middle = top - height / 2;
	giftPicture = Elements::AddSprite(sheet, isTinted ? "GFX/HUD/icon_shop_legendary_112" : "GFX/HUD/icon_skill_castle_112",
		{SPACER, middle - GIFT_PICTURE / 2, -0.9f});
	Elements::FitSprite(*giftPicture, GIFT_PICTURE);
	if(isTinted)
		giftPicture->GetSprite().SetColor(ed.bgColor);
	giftIcon = Elements::AddSprite(sheet, "GFX/" + ed.skills.back()->imageFileName, {SPACER + GIFT_PICTURE / 2, middle, -1});
	Elements::FitSprite(*giftIcon, GIFT_PICTURE);
	giftSize = giftIcon->Scale().x;
}

// --- What he can do, and what can be done with him

void EmployeeCard::AddSkills(float top) {
	const int count = employeeData->GetTrainableSkills();
	const float left = (WIDTH - EmployeeCardSkill::WIDTH - static_cast<float>(count - 1) * COLUMN_STEP) / 2;
	skills.resize(static_cast<size_t>(count));
	for(int i = 0; i < count; ++i)
		skills[static_cast<size_t>(i)].Create(sheet, employeeData, i, {left + static_cast<float>(i) * COLUMN_STEP, top}, scale, BUTTON_Z);
}

EmployeeCard::Action EmployeeCard::GetAction() const {
	using enum EventType;
	if(buildingData)
		return {GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD, Text("ASSIGN_EMPLOYEES")};
	if(freePick)
		return {GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, Text("FREE_PICK_FOR_LEVEL")};
	if(buyPrice > 0)
		return {GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, Text("HIRE_FOR") + " " + std::to_string(buyPrice), buyPrice};
	const int improvements = GameManager::instance->GetPlayerData()->stImprovementsAvailable;
	if(employeeData->employeeCollected && employeeData->IsSuperTrader() && improvements > 0)
		return {GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT, Fill(Text("SUPER_TRADER_IMPROVEMENT"), "$NUMBER", improvements)};
	return {};
}

void EmployeeCard::AddActionButton(const Action &action, float top) {
	insertButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	insertButton->object->SetParent(sheet);
	insertButton->object->SetPosition(SPACER, top - BUTTON_HEIGHT, -0.1f);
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
		visibleImprovements = GameManager::instance->GetPlayerData()->stImprovementsAvailable;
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
