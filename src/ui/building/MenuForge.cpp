#include "ui/building/MenuForge.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shop/MenuComponentSpecialOffer.h"
#include "ui/building/MenuComponentDungeonSelect.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <algorithm>
#include <utility>

static const TemplateOf<MenuForge> TEMPLATE(PrefabFactory::MENU_FORGE);

static constexpr float INITIAL_HEIGHT = 512;
static constexpr int SECTION_COUNT = static_cast<int>(MenuElement::MAX_ELEMENT);

// In the order of MenuElement, which is also their order in the menu.
static constexpr struct {
	const char *prefab;
	// Turns to stone in dungeons.
	bool hasStoneLook;
	bool hasBackground;
} SECTIONS[SECTION_COUNT] = {
	{PrefabFactory::MENU_COMPONENT_INFO_HEADER, false, true},
	{PrefabFactory::MENU_COMPONENT_STATUE_SELECTION, false, false},
	{PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER, false, false},
	{PrefabFactory::MENU_COMPONENT_ACHIEVEMENTS, false, true},
	{PrefabFactory::MENU_COMPONENT_CUSTOMER_LIST, true, true},
	{PrefabFactory::MENU_COMPONENT_INVENTORY, true, true},
	{PrefabFactory::MENU_COMPONENT_DUNGEON_SELECT, false, true},
	{PrefabFactory::MENU_COMPONENT_DUNGEON_SELECT, false, true},
	{PrefabFactory::MENU_COMPONENT_AUTO_MOVE, true, true},
	{PrefabFactory::MENU_COMPONENT_EMPLOYEES, false, true},
	{PrefabFactory::MENU_COMPONENT_SPECIAL, false, true},
};

void MenuForge::InitComponents() {
	ScrollableMenu::InitComponents();
	for(int i = 0; i < SECTION_COUNT; ++i)
		AddSection(static_cast<MenuElement>(i));
	UpdateComponents(data.get());
}

void MenuForge::AddSection(MenuElement kind) {
	const auto &[prefab, hasStoneLook, hasBackground] = SECTIONS[static_cast<size_t>(kind)];
	const Handle<MenuBaseComponent> section = PrefabFactory::Create<MenuBaseComponent>(prefab);
	section->buildingData = data;
	if(kind == MenuElement::MONSTER_SELECT)
		section->object->Get<MenuComponentDungeonSelect>()->CreateMonsterSelectWithBox(this, INITIAL_HEIGHT);
	else if(kind == MenuElement::LOOT_SELECT)
		section->object->Get<MenuComponentDungeonSelect>()->CreateLootSelectWithBox(this, INITIAL_HEIGHT);
	else if(kind == MenuElement::STATUE_OFFER) {
		section->object->Get<MenuComponentSpecialOffer>()->offerType = UniqueOfferType::STATUE_OFFER_1;
		section->CreateWithBox(this, MenuBaseComponent::MENU_GOBLIN_BOX, INITIAL_HEIGHT);
	} else {
		std::vector<std::string> boxes{MenuBaseComponent::MENU_WOODEN_BOX};
		if(hasStoneLook)
			boxes.push_back(MenuBaseComponent::MENU_STONE_BOX);
		section->CreateWithBox(this, boxes, INITIAL_HEIGHT, hasBackground);
	}
	AddComponent(section);
}

void MenuForge::SetBuildingData(BuildingData *building) {
	data = Share(building);
}

bool MenuForge::ShowsSection(int element) const {
	const MenuElement kind = static_cast<MenuElement>(element);
	if(std::ranges::find(data->menuElementList, kind) == data->menuElementList.end())
		return false;
	const AchievementManager &achievements = Achievements();
	if(kind == MenuElement::STATUE_OFFER)
		return achievements.statueOfferRunning && achievements.statueSelectionHighlight == achievements.lastStatueOffer;
	if(kind == MenuElement::AUTO_MOVE)
		return Buildings().HasActiveCastleEmployee(EmployeeManager::ROYAL_AUTOMOVE);
	return true;
}

// Hidden sections learn of the new building too: they go on listening to its news.
void MenuForge::UpdateComponents(BuildingData *building) {
	data = Share(building);
	if(!data)
		return;
	for(int i = 0; i < static_cast<int>(componentList.size()); ++i) {
		const Handle<MenuBaseComponent> section = componentList[static_cast<size_t>(i)].component;
		section->buildingData = data;
		section->requestHideMe = !ShowsSection(i);
		if(section->requestHideMe)
			continue;
		section->Show();
		section->UpdateComponents();
	}
	contentY = data->lastScrollPositionY;
}

void MenuForge::Hide() {
	ScrollableMenu::Hide();
	if(data)
		data->lastScrollPositionY = contentY;
}

void MenuForge::Update(float seconds) {
	UpdateStatueOffer();
	ScrollableMenu::Update(seconds);
}

// Each offer stands on the tab of its statue, for as long as it runs.
void MenuForge::UpdateStatueOffer() {
	if(!data)
		return;
	const size_t place = static_cast<size_t>(MenuElement::STATUE_OFFER);
	const bool isShown = ShowsSection(static_cast<int>(place));
	const int offer = isShown ? Achievements().lastStatueOffer : 0;
	if(std::exchange(shownStatueOffer, offer) == offer)
		return;
	const Handle<MenuBaseComponent> section = componentList[place].component;
	section->requestHideMe = !isShown;
	if(isShown)
		section->UpdateComponents();
}
