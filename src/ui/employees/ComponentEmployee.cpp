#include "ui/employees/ComponentEmployee.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/TextFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ComponentEmployee> TEMPLATE(PrefabFactory::COMPONENT_EMPLOYEE);

static constexpr float ROYAL_TEXT_SIZE = 32, ROYAL_TEXT_MARGIN = 24;
// A second: how fast skills appear, and how fast the glow of a service comes and goes.
static constexpr float SCALE_SPEED = 5;
// The skills appear one after the other, quickly up to this size and then slowly.
static constexpr float SHOW_DELAY = 0.15f;
static constexpr float QUICK_SCALE = 0.9f;
static constexpr float PULSE_SPEED = 3;
static constexpr float ICON_SIZE = 112;
static constexpr float GLOW_SIZE = 128;
static constexpr float ROYAL_INSET = 6;
static constexpr float ROYAL_BAR_HEIGHT = 26;
static constexpr Color GLOW_COLOR{1, 1, 0.2f, 0};
static constexpr Color SERVICE_ON{1, 1, 1, 1};
static constexpr Color SERVICE_OFF{0.75f, 0.75f, 0.75f, 1};
static constexpr Color UNICORN_PRICE{1, 1, 0, 1};

void ComponentEmployee::Create(MenuBaseComponent *section, float newWidth, float newHeight, BuildingData *building,
		int slotNumber, float space, float touchScale) {
	menuComponentParent = section;
	buildingData = Share(building);
	employeeData = building->employees[static_cast<size_t>(slotNumber)];
	slot = slotNumber;
	width = newWidth;
	height = newHeight;
	spacer = space;
	scale = touchScale;
	AddSlot();
	if(employeeData) {
		AddPortrait();
		serviceSkillMaxScale = (newHeight + 1.5f * space) / ((newHeight - space) / ICON_SIZE * GLOW_SIZE);
		for(size_t i = 0; i < employeeData->skills.size(); ++i)
			AddSkill(i);
		if(employeeData->IsRoyal())
			AddRoyalText();
	} else
		Elements::AddText(object, GetText("ASSIGN_EMPLOYEES"), {(newWidth + newHeight) / 2, newHeight / 2, -0.1f},
			{.alignment = TextAlignment::CENTER, .outline = {0, 0, 0, 0.5f}});
	GameEventManager::instance->Register(this);
}

void ComponentEmployee::AddSlot() {
	employeeButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	employeeButton->object->SetParent(object);
	employeeButton->object->SetPosition(0, 0, -0.1f);
	employeeButton->object->SetScale(1, 1, 1);
	employeeImageBar = Elements::AddSprite(employeeButton->object, "GFX/HUD/button_employee_168x168", {0, 0, 0});
	// In an empty row the invitation beside the frame can be tapped, too.
	employeeButton->CreateDynamic(employeeImageBar, employeeData ? height : width, height, scale,
		menuComponentParent->menuParent->touchBaseZ + (employeeData ? 0.f : 1.f));
	employeeButton->SetClickEvent(EventType::GAME_EVENT_START_EMPLOYEE_SELECTION, buildingData, slot);
	employeeButton->AddSwitchableComponent(employeeImageBar);

	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/shop_bar_skills_128"}, width - spacer - height, height);
	bar->object->SetParent(object);
	bar->object->SetPosition(height + spacer, 0, 0);
	bar->object->SetScale(1, 1, 1);
}

void ComponentEmployee::AddPortrait() {
	const auto addPicture = [&](const std::string &path, Vector3 place) {
		SceneObject *picture = Elements::AddSprite(employeeImageBar, path, place);
		const float fitting = (height - 4) / picture->GetSprite().Size().x;
		picture->SetScale(fitting, fitting, 1);
		return picture;
	};
	const Vector3 middle{height / 2, height / 2, -0.05f};
	if(employeeData->IsRoyal())
		addPicture("GFX/Employee/shop_employee_BG_castle_192", middle);
	else
		addPicture("GFX/Employee/shop_employee_BG_192", middle)->GetSprite().SetColor(employeeData->bgColor);
	employeePortrait = addPicture("GFX/" + employeeData->imageFileNameSmall, {height / 2, 2, -0.1f});

	training.Create(employeeImageBar, -0.2f, 0.5f, 40, 24);
	training.Show(employeeData->pointsAvailable);
	royalProgress.Create(employeeImageBar, *employeeData, height, ROYAL_INSET, ROYAL_BAR_HEIGHT);
	if(!employeeData->CanRise())
		return;
	levelPreviewText = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	levelPreviewText->Create(employeeData->level, employeeData.get());
	levelPreviewText->object->SetParent(employeeImageBar);
	levelPreviewText->object->SetPosition(height - 6, height - 6, -0.2f);
	levelPreviewText->object->SetScale(1.25f, 1.25f, 1);
}

void ComponentEmployee::AddSkill(size_t i) {
	const Skill &skill = *employeeData->skills[i];
	const float size = height - spacer, factor = size / ICON_SIZE;
	const float x = height + 1.5f * spacer + static_cast<float>(i) * (height + spacer), y = spacer / 2;
	SkillButton entry;
	entry.showDelay = SHOW_DELAY * static_cast<float>(i);
	if(skill.skillKind == SkillKind::SERVICE) {
		entry.glow = Elements::AddSprite(object, "GFX/HUD/generic_overlay_alpha_128",
			{x + size / 2, y + size / 2, -0.05f}, serviceSkillMaxScale);
		entry.glow->GetSprite().SetColor(GLOW_COLOR);
	}
	entry.button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	entry.button->object->SetParent(object);
	entry.button->object->SetPosition(x, y, -0.1f);
	entry.button->object->SetScale(factor, factor, 1);
	AddIcon(entry, i, factor);
	AddValue(entry, i, factor);
	if(skill.productionCost > 0)
		AddPrice(entry, skill, x + size / 2, y);
	entry.button->SetScale(0);
	actionButtonList.push_back(entry);
}

void ComponentEmployee::AddIcon(SkillButton &entry, size_t i, float factor) {
	const EmployeeData &employee = *employeeData;
	const Skill &skill = *employee.skills[i];
	const char *path = "GFX/HUD/shop_employee_skill_112";
	bool isTinted = false;
	if(employee.IsRoyal())
		path = "GFX/HUD/icon_skill_castle_112";
	else if(skill.associatedItem == InventoryItem::UNICORN_FOOD)
		path = "GFX/HUD/icon_bg_santa_112";
	else if(skill.skillKind == SkillKind::SPECIAL && employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS)
		path = "GFX/HUD/icon_skill_castle_112";
	else {
		isTinted = true;
		if(skill.skillKind == SkillKind::SPECIAL)
			path = "GFX/HUD/icon_shop_legendary_112";
	}
	entry.background = Elements::AddSprite(entry.button->object, path, {0, 0, 0});
	if(isTinted)
		entry.background->GetSprite().SetColor(employee.bgColor);
	// A service leaves room for its percentage.
	const float iconY = ICON_SIZE / 2 - (skill.skillKind == SkillKind::SERVICE ? 10 / factor : 0);
	SceneObject *icon = Elements::AddSprite(
		entry.background, "GFX/" + skill.imageFileName, {ICON_SIZE / 2, iconY, -0.1f}, 0.9f);

	DefaultButton &button = *entry.button;
	button.CreateDynamic(entry.background, ICON_SIZE, ICON_SIZE, scale * factor,
		menuComponentParent->menuParent->touchBaseZ + 1);
	button.AddSwitchableComponent(entry.background);
	if(employee.IsRoyal() || skill.skillKind == SkillKind::SPECIAL) {
		const EventType show
			= employee.IsRoyal() ? EventType::GAME_EVENT_SHOW_ROYAL_SKILL : EventType::GAME_EVENT_SHOW_SPECIAL_SKILL;
		button.SetClickEvent(show, employeeData, icon);
		button.SetLongPressEvent(show, employeeData, icon);
		return;
	}
	button.SetClickEvent(EventType::GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL, employeeData, employee.skills[i]);
	button.SetLongPressEvent(EventType::GAME_EVENT_SHOW_EMPLOYEE_SKILL, employee.skills[i], icon);
}

void ComponentEmployee::AddValue(SkillButton &entry, size_t i, float factor) {
	const Skill &skill = *employeeData->skills[i];
	if(skill.skillKind == SkillKind::SERVICE)
		entry.serviceText = Elements::AddText(entry.background, skill.GetServiceText(employeeData.get()), {104, 110, -1},
			{.size = std::floor(20 / factor), .alignment = TextAlignment::TOP_RIGHT});
	if(skill.skillKind != SkillKind::PRODUCE)
		return;
	entry.range = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	entry.range->Create(employeeData->GetSkillRangeAsText(static_cast<int>(i)), employeeData.get());
	entry.range->object->SetParent(entry.background);
	entry.range->object->SetPosition(108, 108, -1);
	entry.range->object->SetScale(1.25f / factor, 1.25f / factor, 1);
}

void ComponentEmployee::AddPrice(SkillButton &entry, const Skill &skill, float x, float y) {
	SceneObject *bar = Elements::AddSprite(object, "GFX/HUD/price_bar_skill2", {x, y, -1.1f});
	bar->GetSprite().SetColor(skill.associatedItem == InventoryItem::UNICORN_FOOD ? UNICORN_PRICE : employeeData->bgColor);
	entry.priceText = Elements::AddText(bar, "", {-18, 0, -1.2f},
		{.size = 24, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	entry.priceIcon = Elements::AddSprite(bar, "GFX/HUD/gold_spend_64", {0, 0, -0.1f}, 0.5f);
	UpdatePrice(entry, skill);
}

// The same exception as when the item is ordered.
void ComponentEmployee::UpdatePrice(const SkillButton &entry, const Skill &skill) {
	if(!entry.priceText)
		return;
	const BuildingData *place = employeeData->workSpace;
	const bool isFree = place && place->bType == BuildingType::ARMOR_SMITH
		&& place->HasLegendarySkill(Skills::SPECIAL_NO_PRODUCTION_PRICE);
	entry.priceText->AddText().SetText(GetNumberText(isFree ? 0 : skill.productionCost));
	entry.priceIcon->SetPosition(2 + Elements::TextWidth(*entry.priceText) / 2, 0, -0.1f);
}

void ComponentEmployee::WriteRoyalText() {
	royalText->AddText().SetText(employeeData->GetRoyalDescription(false));
	Elements::FitTextHeight(*royalText, ROYAL_TEXT_SIZE, height - ROYAL_TEXT_MARGIN);
}

void ComponentEmployee::AddRoyalText() {
	royalText = Elements::AddText(object, "", {width / 2 + height, height / 2, -0.1f},
		{.size = ROYAL_TEXT_SIZE, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB,
			.wrapWidth = width - 2 * height - 3 * spacer});
	WriteRoyalText();
	if(employeeData->royalXPCollectedVisual <= 0)
		return;
	royalXP = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	royalXP->Create("+ " + GetNumberText(employeeData->royalXPCollectedVisual), 1);
	royalXP->SetTextMode(3, 75);
	royalXP->SetTextDelay(0.2f * static_cast<float>(slot));
	royalXP->object->SetParent(employeePortrait);
	royalXP->object->SetPosition(0, 0.1f * height, -0.5f);
	royalXP->object->SetScale(1, 1, 1);
	employeeData->royalXPCollectedVisual = 0;
}

void ComponentEmployee::RemoveRoyalXP() {
	if(royalXP)
		royalXP->object->Destroy();
}

void ComponentEmployee::Update(float seconds) {
	BaseComponent::Update(seconds);
	if(!employeeData)
		return;
	serviceSkillT += PULSE_SPEED * seconds;
	for(size_t i = 0; i < actionButtonList.size(); ++i) {
		SkillButton &entry = actionButtonList[i];
		if(entry.showDelay > 0) {
			entry.showDelay -= seconds;
			continue;
		}
		if(const float shown = entry.button->GetScale(); shown < QUICK_SCALE)
			entry.button->SetScale(std::min(shown + SCALE_SPEED * seconds, QUICK_SCALE));
		if(entry.glow)
			UpdateServiceGlow(entry, *employeeData->skills[i], seconds);
	}
	training.Show(employeeData->pointsAvailable);
	royalProgress.Update(*employeeData);
}

void ComponentEmployee::UpdateServiceGlow(SkillButton &entry, const Skill &skill, float seconds) {
	const float step = SCALE_SPEED * seconds;
	entry.serviceSkillStatus = std::clamp(entry.serviceSkillStatus + (skill.active ? step : -step), 0.f, 1.f);
	entry.background->GetSprite().SetColor(skill.active ? SERVICE_ON : SERVICE_OFF);
	entry.glow->GetSprite().SetAlpha(entry.serviceSkillStatus);
	const float size = serviceSkillMaxScale * (0.98f + 0.03f * std::sin(serviceSkillT));
	entry.glow->SetScale(size, size, 1);
}

void ComponentEmployee::UpdateSkill(size_t i) {
	const SkillButton &entry = actionButtonList[i];
	if(entry.serviceText)
		entry.serviceText->AddText().SetText(employeeData->skills[i]->GetServiceText(employeeData.get()));
	if(entry.range)
		entry.range->SetLevel(employeeData->GetSkillRangeAsText(static_cast<int>(i)));
}

void ComponentEmployee::UpdateLevel() {
	if(levelPreviewText)
		levelPreviewText->SetLevel(employeeData->level);
	if(royalText && employeeData->CanRise())
		WriteRoyalText();
}

void ComponentEmployee::OnEventReceived(const GameEvent &event) {
	if(!employeeData)
		return;
	const bool isMeant = event.eventObject.Get<EmployeeData>() == employeeData.get();
	switch(event.eventType) {
		case EventType::GAME_EVENT_UPDATE_PRODUCTION_PRICE:
			for(size_t i = 0; i < actionButtonList.size(); ++i)
				UpdatePrice(actionButtonList[i], *employeeData->skills[i]);
			break;
		case EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL:
		case EventType::GAME_EVENT_LEVEL_UP_ROYAL_EMPLOYEE:
			if(isMeant)
				UpdateLevel();
			break;
		case EventType::GAME_EVENT_IMPROVE_EMPLOYEE_SKILL:
			if(const size_t i = static_cast<size_t>(event.eventObjectOpt.Number(-1)); isMeant && i < actionButtonList.size())
				UpdateSkill(i);
			break;
		default: break;
	}
}

void ComponentEmployee::Show() {
	BaseComponent::Show();
	employeeButton->Show();
	for(const SkillButton &entry : actionButtonList)
		entry.button->Show();
}

void ComponentEmployee::Hide() {
	BaseComponent::Hide();
	employeeButton->Hide();
	for(const SkillButton &entry : actionButtonList)
		entry.button->Hide();
	RemoveRoyalXP();
}
