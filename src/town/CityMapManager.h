#pragma once

#include "buildings/BuildingType.h"
#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "town/InputControlElement.h"

#include <vector>

class BuildingData;
class OldGuy;
class River;
class Snowfall;
class Unicorn;
class UnicornFeeder;

// What one cell of the map holds.
enum class TileKind { GRASS, STREET, BUILDING };

// The village on its map: ground, slots, trees and river, and the camera that the player drags and pinches.
class CityMapManager : public Behaviour, public InputControlElement {
public:
	// The map in tiles: borders, the entry lane, the town, the dungeon lane, and the land outside.
	static constexpr int BORDER_LEFT = 1;
	static constexpr int BORDER_RIGHT = 1;
	static constexpr int BORDER_BOTTOM = 3;
	static constexpr int HERO_ENTER_CITY_HEIGHT = 1;
	static constexpr int CITY_BORDER_BOTTOM = 2;
	static constexpr int CITY_MAIN_FIELD_WIDTH = 13;
	static constexpr int CITY_MAIN_FIELD_HEIGHT = 13;
	static constexpr int CITY_BORDER_TOP = 2;
	static constexpr int DUNGEON_MAIN_FIELD_HEIGHT = 3;
	static constexpr int DUNGEON_BORDER_HEIGHT = 3;
	static constexpr int HIDDEN_AREA_FIELD_HEIGHT = 7;
	static constexpr int BORDER_TOP = 4;
	static constexpr int HERO_ENTER_Y = BORDER_BOTTOM;
	static constexpr int HERO_DUNGEON_Y =
		HERO_ENTER_CITY_HEIGHT + BORDER_BOTTOM + CITY_BORDER_BOTTOM + CITY_MAIN_FIELD_HEIGHT + CITY_BORDER_TOP;
	// The column of the street that leads through the town.
	static constexpr int MAIN_STREET = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH / 2;
	// Where buildings may stand.
	static constexpr int BUILDING_AREA_MIN_X = BORDER_LEFT;
	static constexpr int BUILDING_AREA_MAX_X = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH;
	static constexpr int BUILDING_AREA_MIN_Y = BORDER_BOTTOM;
	static constexpr int BUILDING_AREA_MAX_Y =
		HERO_DUNGEON_Y + DUNGEON_MAIN_FIELD_HEIGHT + DUNGEON_BORDER_HEIGHT + HIDDEN_AREA_FIELD_HEIGHT;
	static constexpr int TILESIZE = 112;

	// Depths at which everything is drawn; smaller is in front.
	static constexpr float SURFACE_Z = 500;
	static constexpr float OBJECT_Z = 250;
	static constexpr float MENU_Z = 50;
	static constexpr float INTRO_Z = 50;
	static constexpr float BOTTOM_BAR_Z = 20;
	static constexpr float MENU_OVERLAY_Z = 17.5f;
	static constexpr float MENU_OVERLAY_PCARD_Z = 15;
	static constexpr float TUTORIAL_OVERLAY_Z = 15;
	static constexpr float MENU_CONFIG_Z = 12.5f;
	static constexpr float MENU_CONFIRM_Z = 10;
	static constexpr float HUD_Z = 5;

	// One place for a building; zeros where there is none.
	struct BuildingSlot {
		Vector3 position;
		int slotID = 0;
		int width = 0;
		int height = 0;
	};

	// Builds the whole village, with an empty slot at every place.
	void CreateCityNew();
	// Ruins at every place, for a town that begins anew.
	void CreateSlots();
	// The dungeons stand from the beginning.
	void BuildRegBuildings();
	// Builds on a tile at once, in place of what stands there.
	BuildingData *ReplaceBuilding(int x, int y, BuildingType type);
	void UpdateRecruiter();
	static float GetObjectZOrder(float y) { return OBJECT_Z + y * 0.01f; }
	// Heroes side by side keep their order.
	static float GetObjectZOrder(float y, int id) { return GetObjectZOrder(y) + static_cast<float>(id % 100) * 0.0001f; }
	bool IsStreet(int x, int y) const { return IsTile(x, y, TileKind::STREET); }
	bool IsBuilding(int x, int y) const { return IsTile(x, y, TileKind::BUILDING); }
	// Some tile on the streets of the town; a crossing or a corner if asked for.
	Vector2 PickStreet(bool isCrossing) const;
	int GetBuildingSlotIDByPosition(float x, float y) const;
	BuildingSlot GetBuildingSlotBySlotID(int slotID) const;
	SceneObject *GetCityMapLayer() const { return cityMapHolder; }

	void Update(float seconds) override;
	bool OnClick(float x, float y) override;
	bool OnMoveStop(float dy, float dt) override;
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float zoom, float dt, float scale) override;
	// Here the wheel zooms.
	bool OnScroll(float, float) override { return false; }
	void MoveCityPosition(float difX, float difY);
	// By the player's hand, or still from its swing.
	bool IsScrolling() const;
	void SetTargetCityScale(float scale) { targetScale = scale; }
	void AddTargetCityScale(float scale, float speed);
	// Glides for two seconds to bring a place on the map to the middle, unless the player drags the map himself.
	void SetTutorialCameraPosition(float x, float y);
	// The map place under a place on the screen.
	Vector2 ToMap(float x, float y) const;
	void SetVisible(bool visible);
	void CheckOnCatReset();

	Handle<SceneObject> cityMapHolder;
	Handle<OldGuy> oldGuy;
	Handle<Unicorn> unicorn;
	Handle<UnicornFeeder> unicornFeeder;
	int sizeX = 0;
	int sizeY = 0;
	std::vector<BuildingSlot> buildingSlotList;
	// Where the lower left corner of the map lies on the screen, and how large the map is drawn.
	Vector3 cityPosition;
	Vector3 cityScale{1, 1, 1};

private:
	bool IsTile(int x, int y, TileKind kind) const;
	void FillStreets();
	BuildingData *CreateBuildingSlot(int x, int y, BuildingType type, int slotID, int priority);
	void CreateStripes();
	void CreateTiles();
	void CreateTrees();
	void CreateRecruiters();
	void CreateUnicornFeeder();
	void UpdateCamera(float seconds);
	void ClickBuilding(float x, float y);
	void ClickStreet(float x, float y);
	void TouchKitten(float x, float y);

	// Column by column.
	std::vector<TileKind> cityTileGrid;
	// Ground, wall and trees, which never change.
	Handle<SceneObject> landscape;
	Handle<River> river;
	Handle<Snowfall> snowfall;
	float targetScale = 1;
	float targetScaleSpeed = 1;
	Vector3 tutorialCameraPosition;
	float followTutorialCameraPosition = 0;
	// Momentum, in units a frame.
	float scrollSpeedX = 0;
	float scrollSpeedY = 0;
	float scrollFrame = 0;
	float totalMoveX = 0;
	float totalMoveY = 0;
};
