/*
 * Builds a row with the courier's button at the left and four dungeon buttons on a bar beside it,
 * coloured by what the building's data says. A tap changes nothing directly: it raises a game
 * event, OnEventReceived alters the building's data, and UpdateButtonColors then reads the colours
 * back from that data. Create has to store the measures before it adds the buttons, since both
 * helpers work from them. Update only makes the dungeon buttons grow in after Create.
 */
#include "ui/building/ComponentAutoMove.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static const TemplateOf<ComponentAutoMove> TEMPLATE(PrefabFactory::COMPONENT_AUTO_MOVE);

// The column of each dungeon's button: from left to right as the dungeons stand in the country.
static constexpr int DUNGEON_BUTTON_ORDER[] = {1, 2, 0, 3};
// They appear one after the other.
static constexpr float SHOW_DELAY = 0.15f;
// Scale gained in a second, so growing from 0 to 0.9 takes about 0.13 seconds.
static constexpr float SCALE_SPEED = 7;
static constexpr float SHOWN_SCALE = 0.9f;
// Side of a dungeon button's face before AddDungeon scales it to the row.
static constexpr float FACE_SIZE = 112;
static constexpr Color ON{0.5f, 0.95f, 0.4f, 1}, OFF{0.2f, 0.45f, 0.15f, 1}, OUT_OF_REACH{0.5f, 0.5f, 0.5f, 1};
static constexpr Color ICON{1, 1, 1, 1}, ICON_OUT_OF_REACH{0.75f, 0.75f, 0.75f, 0.75f};

// This holds only while the dungeons follow each other in BuildingType, starting with DUNGEON_1,
// which belongs to 0.
static BuildingType TypeOf(int dungeon) {
	return static_cast<BuildingType>(static_cast<int>(BuildingType::DUNGEON_1) + dungeon);
}

void ComponentAutoMove::Create(MenuBaseComponent *section, float width, float newHeight, BuildingData *building, float space,
		float touchScale) {
	menuComponentParent = section;
	buildingData = Share(building);
	height = newHeight;
	spacer = space;
	scale = touchScale;
	AddCourier();
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	// The bar takes what the square courier tile and one gap leave. With a width of 600, a height
	// of 100 and a gap of 10 it is 490 wide, starts at 110 and ends at 600.
	bar->Create({"HUD/shop_bar_skills_128"}, width - space - newHeight, newHeight);
	bar->object->SetParent(object);
	bar->object->SetPosition(newHeight + space, 0, 0);
	for(int dungeon = 0; dungeon < DUNGEONS; ++dungeon)
		AddDungeon(dungeon);
	// This reads the face and icon of all four entries, so it has to follow the loop.
	UpdateButtonColors();
	GameEventManager::instance->Register(this);
}

void ComponentAutoMove::AddCourier() {
	employeeButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	employeeButton->object->SetParent(object);
	employeeButton->object->SetPosition(0, 0, -0.1f);
	SceneObject *face = Elements::AddSprite(employeeButton->object, "GFX/HUD/button_brown_focus_168x168", {0, 0, 0});
	const EmployeeData *courier
		= Employees().FindEmployeeById(EmployeeManager::ROYAL_AUTOMOVE);
	const auto addPicture = [&](const std::string &path, Vector3 place) {
		SceneObject *picture = Elements::AddSprite(face, path, place);
		// The picture's width becomes the height less 4, and its height follows in proportion. In
		// a row of 100, a picture 192 wide is scaled by 96 / 192 = 0.5.
		const float fitting = (height - 4) / picture->GetSprite().Size().x;
		picture->SetScale(fitting, fitting, 1);
	};
	addPicture("GFX/Employee/shop_employee_BG_castle_192", {height / 2, height / 2, -0.05f});
	addPicture("GFX/" + courier->imageFileNameSmall, {height / 2, 2, -0.1f});
	employeeButton->CreateDynamic(face, height, height, scale, menuComponentParent->menuParent->touchBaseZ);
	employeeButton->SetClickEvent(EventType::GAME_EVENT_TOGGLE_AUTO_MOVE_FULL, buildingData);
	employeeButton->AddSwitchableComponent(face);
}

void ComponentAutoMove::AddDungeon(int dungeon) {
	// Shrinks the face to the row's height less one spacer: with 100 and 10 that is 90 / 112,
	// about 0.8. The same factor goes into the scale given to CreateDynamic.
	const float factor = (height - spacer) / FACE_SIZE;
	DungeonButton &entry = actionButtonList[static_cast<size_t>(dungeon)];
	// The delay goes by the dungeon's number and not by its column, so the buttons appear in
	// columns 1, 2, 0 and 3.
	entry.showDelay = SHOW_DELAY * static_cast<float>(dungeon);
	entry.button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	entry.button->object->SetParent(object);
	// Columns are a height and a spacer apart. With a height of 100 and a spacer of 10, column 0
	// is at 115 and column 1, which dungeon 0 has, at 225.
	entry.button->object->SetPosition(
		height + 1.5f * spacer + (height + spacer) * static_cast<float>(DUNGEON_BUTTON_ORDER[dungeon]), spacer / 2, -0.1f);
	entry.button->object->SetScale(factor, factor, 1);
	entry.face = Elements::AddSprite(entry.button->object, "GFX/HUD/shop_employee_skill_112", {0, 0, 0});
	const std::string picture = "GFX/Buildings/common/objects_buildings_dungeon_" + std::to_string(dungeon + 1);
	entry.icon = Elements::AddSprite(entry.face, picture, {FACE_SIZE / 2, 4, -0.1f}, 0.35f);
	entry.button->CreateDynamic(entry.face, FACE_SIZE, FACE_SIZE, scale * factor,
		menuComponentParent->menuParent->touchBaseZ + 1);
	entry.button->SetClickEvent(EventType::GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE, dungeon);
	entry.button->AddSwitchableComponent(entry.face);
	// Update lets the button grow from here once its delay is over.
	entry.button->SetScale(0);
}

void ComponentAutoMove::UpdateButtonColors() {
	for(int dungeon = 0; dungeon < DUNGEONS; ++dungeon) {
		const DungeonButton &entry = actionButtonList[static_cast<size_t>(dungeon)];
		const int bit = BuildingData::GetDungeonBit(TypeOf(dungeon));
		const bool isInReach = buildingData->GetAvailableDungeons() & bit;
		// Reach is tested first, so a dungeon whose flag is set still shows grey while the
		// building can't serve it.
		entry.face->GetSprite().SetColor(!isInReach ? OUT_OF_REACH : buildingData->automoveFlags & bit ? ON : OFF);
		entry.icon->GetSprite().SetColor(isInReach ? ICON : ICON_OUT_OF_REACH);
	}
}

void ComponentAutoMove::Update(float seconds) {
	BaseComponent::Update(seconds);
	for(DungeonButton &entry : actionButtonList) {
		// The delay runs out before any growth starts. The minimum stops the growth at exactly
		// 0.9: with frames of 0.05 seconds the scale goes 0, 0.35, 0.7, 0.9, and then the test
		// fails and the button is left alone.
		if(entry.showDelay > 0)
			entry.showDelay -= seconds;
		else if(const float shown = entry.button->GetScale(); shown < SHOWN_SCALE)
			entry.button->SetScale(std::min(shown + SCALE_SPEED * seconds, SHOWN_SCALE));
	}
}

void ComponentAutoMove::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE)
		buildingData->ToggleAutoMove(TypeOf(event.eventObject.Number(-1)));
	else if(event.eventType == EventType::GAME_EVENT_TOGGLE_AUTO_MOVE_FULL)
		buildingData->ToggleAllAutoMove();
	else
		return;
	// All four are coloured anew, because switching everything can change several flags at once.
	UpdateButtonColors();
}

// The delays aren't set again here, so the staggered appearance belongs to Create and not to each
// showing.
void ComponentAutoMove::Show() {
	BaseComponent::Show();
	employeeButton->Show();
	for(const DungeonButton &entry : actionButtonList)
		entry.button->Show();
}

void ComponentAutoMove::Hide() {
	BaseComponent::Hide();
	employeeButton->Hide();
	for(const DungeonButton &entry : actionButtonList)
		entry.button->Hide();
}
