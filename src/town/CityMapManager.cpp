#include "town/CityMapManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "town/OldGuy.h"
#include "town/River.h"
#include "town/Snowfall.h"
#include "town/Unicorn.h"
#include "town/UnicornFeeder.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"

#include <algorithm>

// How the village is laid out.

static const TemplateOf<CityMapManager> TEMPLATE(PrefabFactory::CITY_MAP_MANAGER);

static constexpr float TILE = CityMapManager::TILESIZE;
static constexpr int COLUMNS =
	CityMapManager::BORDER_LEFT + CityMapManager::CITY_MAIN_FIELD_WIDTH + CityMapManager::BORDER_RIGHT;
static constexpr int ROWS = CityMapManager::BUILDING_AREA_MAX_Y + CityMapManager::BORDER_TOP;
static constexpr int FIELD_BOTTOM = CityMapManager::BORDER_BOTTOM + CityMapManager::HERO_ENTER_CITY_HEIGHT
	+ CityMapManager::CITY_BORDER_BOTTOM;
static constexpr int OUTSIDE_BOTTOM = ROWS - CityMapManager::BORDER_TOP - CityMapManager::HIDDEN_AREA_FIELD_HEIGHT;
// Slots lie three tiles apart: two for the building, one for the street.
static constexpr int SLOT_STEP = 3;
static constexpr int FIRST_SLOT_COLUMN = 2;
static constexpr int FIRST_CITY_SLOT = 10, FIRST_DUNGEON_SLOT = 50, FIRST_OUTSIDE_SLOT = 70;
static constexpr float STRIPE_HEIGHT = 4.75f * TILE;

// In which order the story fills the slots. The town's are written as the map shows them.
static constexpr int CITY_PRIORITIES[4][4] = {{13, 13, 13, 13}, {5, 3, 3, 9}, {5, 1, 2, 9}, {7, 7, 7, 9}};
static constexpr int DUNGEON_PRIORITIES[4] = {11, 8, 1, 1};
static constexpr int OUTSIDE_PRIORITIES[8] = {7, 12, 2, 12, 4, 10, 8, 10};

void CityMapManager::CreateCityNew() {
	sizeX = COLUMNS;
	sizeY = ROWS;
	const float width = TILE * static_cast<float>(sizeX), height = TILE * static_cast<float>(sizeY);
	const float scale = 0.9f * GameManager::GetDefaultScale() - MissingHeight();
	cityScale = {scale, scale, 1};
	targetScale = scale;
	cityPosition = {Screen::Width() / 2 - 1.5f * TILE - scale * width / 2, TILE + height * (1 - scale) / 2, 0};
	cityMapHolder = SceneObject::Create("CityMap");
	cityMapHolder->SetParent(object);
	cityMapHolder->SetPosition(cityPosition);
	cityMapHolder->SetScale(cityScale);
	landscape = SceneObject::Create("Landscape");
	landscape->SetParent(cityMapHolder);

	FillStreets();
	CreateSlots();
	if(GameManager::SHOW_TILED_BASED_MAP)
		CreateTiles();
	else
		CreateStripes();
	CreateTrees();
	CreateRecruiters();
	if(GameManager::WINTER_MAP) {
		snowfall = SceneObject::Create("Snowfall")->Add<Snowfall>();
		snowfall->object->SetParent(cityMapHolder);
		snowfall->Create(width, height);
	}
	Buildings().UpdateBuildingUnlockStatus();
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(),
		InputControlManager::CITY_MAP_INPUT_Z);
}

bool CityMapManager::IsTile(int x, int y, TileKind kind) const {
	return x >= 0 && x < sizeX && y >= 0 && y < sizeY && cityTileGrid[x * sizeY + y] == kind;
}

// A lane to enter, a lane to the dungeons, the main street between them, and a grid of streets around the town's slots.
void CityMapManager::FillStreets() {
	cityTileGrid.assign(sizeX * sizeY, TileKind::GRASS);
	for(int x = 0; x < sizeX; ++x)
		for(int y = 0; y < sizeY; ++y) {
			const bool isInField = x >= BORDER_LEFT && x < BORDER_LEFT + CITY_MAIN_FIELD_WIDTH && y >= FIELD_BOTTOM
				&& y < FIELD_BOTTOM + CITY_MAIN_FIELD_HEIGHT;
			const bool isStreet = y == HERO_ENTER_Y
				|| (y == HERO_DUNGEON_Y && x > BORDER_LEFT && x < sizeX - BORDER_RIGHT - 1)
				|| (x == MAIN_STREET && y > HERO_ENTER_Y && y < HERO_DUNGEON_Y)
				|| (isInField && ((x - BORDER_LEFT) % SLOT_STEP == 0 || (y - FIELD_BOTTOM) % SLOT_STEP == 0));
			if(isStreet)
				cityTileGrid[x * sizeY + y] = TileKind::STREET;
		}
}

Vector2 CityMapManager::PickStreet(bool isCrossing) const {
	for(;;) {
		const int x = Chance::Rules().Range(BORDER_LEFT, BORDER_LEFT + CITY_MAIN_FIELD_WIDTH);
		const int y = Chance::Rules().Range(FIELD_BOTTOM, FIELD_BOTTOM + CITY_MAIN_FIELD_HEIGHT + 1);
		const bool meetAnother = (IsStreet(x + 1, y) || IsStreet(x - 1, y)) && (IsStreet(x, y + 1) || IsStreet(x, y - 1));
		if(IsStreet(x, y) && (!isCrossing || meetAnother))
			return {static_cast<float>(x), static_cast<float>(y)};
	}
}

void CityMapManager::CreateSlots() {
	buildingSlotList.clear();
	for(int i = 0; i < 8; ++i)
		CreateBuildingSlot(FIRST_SLOT_COLUMN + i / 2 * SLOT_STEP, OUTSIDE_BOTTOM + i % 2 * SLOT_STEP,
			BuildingType::EMPTY_OUTSIDE, FIRST_OUTSIDE_SLOT + i, OUTSIDE_PRIORITIES[i]);
	for(int i = 0; i < 4; ++i)
		CreateBuildingSlot(FIRST_SLOT_COLUMN + i * SLOT_STEP, HERO_DUNGEON_Y + 1, BuildingType::EMPTY_DUNGEON,
			FIRST_DUNGEON_SLOT + i, DUNGEON_PRIORITIES[i]);
	for(int column = 0; column < 4; ++column)
		for(int row = 0; row < 4; ++row)
			CreateBuildingSlot(FIRST_SLOT_COLUMN + column * SLOT_STEP, FIELD_BOTTOM + 1 + row * SLOT_STEP,
				BuildingType::EMPTY_CITY, FIRST_CITY_SLOT + 4 * column + row, CITY_PRIORITIES[3 - row][column]);
}

// Takes the lower left tile; the building stands on the tile right of it.
BuildingData *CityMapManager::CreateBuildingSlot(int x, int y, BuildingType type, int slotID, int priority) {
	for(int i = x; i < x + 2; ++i)
		for(int j = y; j < y + 2; ++j)
			cityTileGrid[i * sizeY + j] = TileKind::BUILDING;
	buildingSlotList.push_back({{static_cast<float>(x + 1) * TILE, static_cast<float>(y) * TILE, 0}, slotID, 2, 2});
	BuildingData *slot = Game().GetBuildingManager()
		->CreateBuilding(static_cast<float>(x + 1), static_cast<float>(y), type, slotID, true)->buildingData.get();
	slot->SetMinLevel(0, priority);
	return slot;
}

int CityMapManager::GetBuildingSlotIDByPosition(float x, float y) const {
	for(const BuildingSlot &slot : buildingSlotList)
		if(slot.position.x >= x - TILE && slot.position.x <= x + TILE && slot.position.y >= y
				&& slot.position.y <= y + 2 * TILE)
			return slot.slotID;
	return 0;
}

CityMapManager::BuildingSlot CityMapManager::GetBuildingSlotBySlotID(int slotID) const {
	const auto found = std::ranges::find(buildingSlotList, slotID, &BuildingSlot::slotID);
	return found == buildingSlotList.end() ? BuildingSlot() : *found;
}

// --- Buildings that stand from the beginning

BuildingData *CityMapManager::ReplaceBuilding(int x, int y, BuildingType type) {
	BuildingManager &buildings = Buildings();
	const float pixelX = static_cast<float>(x) * TILE, pixelY = static_cast<float>(y) * TILE;
	if(const Building *old = buildings.GetBuildingByPixel(pixelX, pixelY))
		buildings.RemoveBuilding(old->buildingData.get());
	const int slotID = GetBuildingSlotIDByPosition(pixelX, pixelY);
	return buildings.CreateBuilding(static_cast<float>(x), static_cast<float>(y), type, slotID, true)->buildingData.get();
}

void CityMapManager::BuildRegBuildings() {
	ReplaceBuilding(3, HERO_DUNGEON_Y + 1, BuildingType::DUNGEON_3);
	ReplaceBuilding(6, HERO_DUNGEON_Y + 1, BuildingType::DUNGEON_1);
	ReplaceBuilding(9, HERO_DUNGEON_Y + 1, BuildingType::DUNGEON_2);
	ReplaceBuilding(12, HERO_DUNGEON_Y + 1, BuildingType::DUNGEON_4);
}

// --- The land

struct Season {
	std::string folder, suffix;
};

static Season CurrentSeason() {
	if(GameManager::WINTER_MAP)
		return {"winter/", "_winter"};
	if(GameManager::SPRING_MAP)
		return {"spring/", "_spring"};
	return {"summer/", ""};
}

void CityMapManager::CreateStripes() {
	static constexpr int STRIPES = 8;
	static constexpr float RIVER_Y = 4 * STRIPE_HEIGHT;
	const auto [folder, suffix] = CurrentSeason();
	const std::string ground = "GFX/Tileset/" + folder + "map_BG_0";
	for(int i = 0; i < STRIPES; ++i)
		Elements::AddSprite(landscape, ground + std::to_string(STRIPES - i) + suffix,
			{0, static_cast<float>(i) * STRIPE_HEIGHT, SURFACE_Z});
	Elements::AddSprite(landscape, ground + "4_bridge" + suffix, {0, RIVER_Y, SURFACE_Z - 8});
	Elements::AddSprite(landscape, ground + "7_wall" + suffix, {0, STRIPE_HEIGHT, GetObjectZOrder(STRIPE_HEIGHT + 32)});
	river = SceneObject::Create("River")->Add<River>();
	river->object->SetParent(cityMapHolder);
	river->object->SetPosition(0, RIVER_Y, SURFACE_Z);
	river->Create();
}

// The same land, tile by tile. Streets show where they go on.
void CityMapManager::CreateTiles() {
	enum { UP = 2, LEFT = 8, RIGHT = 16, DOWN = 64 };
	static constexpr struct {
		int neighbours;
		const char *picture;
	} STREETS[] = {
		{LEFT, "end_right"}, {RIGHT, "end_left"}, {LEFT | RIGHT, "side"}, {UP | DOWN, "up"},
		{LEFT | UP, "corner_down_right"}, {RIGHT | UP, "corner_down_left"},
		{LEFT | DOWN, "corner_up_right"}, {RIGHT | DOWN, "corner_up_left"},
		{LEFT | RIGHT | UP, "T_down"}, {LEFT | RIGHT | DOWN, "T_up"},
		{LEFT | UP | DOWN, "T_right"}, {RIGHT | UP | DOWN, "T_left"},
	};

	for(int x = 0; x < sizeX; ++x)
		for(int y = 0; y < sizeY; ++y) {
			std::string picture = "tile_grass";
			if(IsStreet(x, y)) {
				const int neighbours = (IsStreet(x, y + 1) ? UP : 0) + (x == 0 || IsStreet(x - 1, y) ? LEFT : 0)
					+ (x == sizeX - 1 || IsStreet(x + 1, y) ? RIGHT : 0) + (IsStreet(x, y - 1) ? DOWN : 0);
				const auto street = std::ranges::find_if(STREETS,
					[&](const auto &known) { return known.neighbours == neighbours; });
				picture = std::string("tile_street_") + (street == std::end(STREETS) ? "cross" : street->picture);
			}
			Elements::AddSprite(landscape, "GFX/Tileset/" + picture + "_v7",
				{static_cast<float>(x) * TILE, static_cast<float>(y) * TILE, SURFACE_Z});
		}
}

void CityMapManager::CreateTrees() {
	// Kind, column, and distance from the upper edge of the map.
	static constexpr struct {
		int kind;
		float x, fromTop;
	} TREES[] = {{2, 61, 2232}, {2, 0, 2337}, {4, 47, 2461}, {1, 38, 2894}, {2, -24, 2970}, {2, 55, 3077}, {2, 35, 3406},
		{4, -5, 3470}, {2, 304, 3739}, {4, 122, 3734}, {4, 35, 3762}, {4, 1377, 2127}, {2, 1710, 2971}, {2, 1639, 3058},
		{4, 1656, 3156}, {4, 1644, 3439}, {3, 1667, 3584}, {2, 1341, 3786}, {4, 1480, 3750}, {1, 1594, 3788},
		{2, 1696, 3723}};
	static constexpr float TREE_SCALE = 1.1f;
	const auto [folder, suffix] = CurrentSeason();
	const auto jitter = [] { return Chance::Looks().Whole(-4, 12); };
	for(const auto &tree : TREES) {
		const float x = tree.x + jitter(), y = static_cast<float>(sizeY) * TILE - tree.fromTop + jitter();
		Elements::AddSprite(landscape, "GFX/Decoration/" + folder + "kv_objects_tree_" + std::to_string(tree.kind) + suffix,
			{x, y, GetObjectZOrder(y)}, TREE_SCALE);
	}
}

// --- Who fetches heroes

void CityMapManager::CreateRecruiters() {
	const float x = TILE * (BORDER_LEFT + 7.5f), y = TILE * (HERO_ENTER_Y + 1.5f);
	oldGuy = PrefabFactory::Create<OldGuy>(PrefabFactory::OLD_GUY);
	oldGuy->Create();
	oldGuy->object->SetParent(cityMapHolder);
	oldGuy->object->SetPosition(x, y, GetObjectZOrder(y));

	const float unicornX = TILE * (BORDER_LEFT + 8.7f), unicornY = TILE * (HERO_ENTER_Y + 1.15f);
	unicorn = PrefabFactory::Create<Unicorn>(PrefabFactory::UNICORN);
	unicorn->Create(true);
	unicorn->object->SetParent(cityMapHolder);
	unicorn->object->SetPosition(unicornX, unicornY, GetObjectZOrder(unicornY));
	unicorn->SetOriginPosition(unicornX, unicornY, GetObjectZOrder(unicornY));
	if(Player().unicornFood >= 1)
		CreateUnicornFeeder();
}

void CityMapManager::CreateUnicornFeeder() {
	const float x = TILE * (BORDER_LEFT + 9.7f), y = TILE * (HERO_ENTER_Y + 1.5f);
	unicornFeeder = PrefabFactory::Create<UnicornFeeder>(PrefabFactory::UNICORN_FEEDER);
	unicornFeeder->Create();
	unicornFeeder->object->SetParent(cityMapHolder);
	unicornFeeder->object->SetPosition(x, y, GetObjectZOrder(y));
	unicornFeeder->object->SetScale(1.1f, 1.1f, 1);
	unicornFeeder->SetVisible(Game().IsCityTabActive());
}

void CityMapManager::UpdateRecruiter() {
	oldGuy->UpdateSprites();
	unicorn->UpdateSprites();
}

void CityMapManager::SetVisible(bool visible) {
	landscape->SetActive(visible);
	if(river)
		river->object->SetActive(visible);
	if(snowfall)
		snowfall->object->SetActive(visible);
	oldGuy->SetVisible(visible);
	unicorn->SetVisible(visible);
	if(unicornFeeder)
		unicornFeeder->SetVisible(visible);
}
