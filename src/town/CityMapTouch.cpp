#include "town/CityMapManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "town/InputControlManager.h"
#include "town/NpcData.h"
#include "town/Unicorn.h"
#include "tutorial/HintManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <cmath>

// The camera over the village, and what a tap on the map reaches.

static constexpr float TILE = CityMapManager::TILESIZE;
static constexpr float LARGEST_SCALE = 1.5f;
static constexpr float SCALE_PER_ZOOM = 1 / 60.0f;
static constexpr float TUTORIAL_SECONDS = 2;
// The story's camera is there when a step gets as short as this.
static constexpr float SHORTEST_TUTORIAL_STEP = 4;

void CityMapManager::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager &game = Game();
	if(game.isLoading)
		return;
	UpdateCamera(seconds);
	if(!unicornFeeder && Player().unicornFood >= 1)
		CreateUnicornFeeder();
	if(game.IsCityTabActive())
		CheckOnCatReset();
}

static float KeepCovering(float place, float size, float screen) {
	return std::min(std::max(place, screen - size), 0.f);
}

// The map glides on after a drag, zooms about the middle of the screen, and never shows its end.
void CityMapManager::UpdateCamera(float seconds) {
	const float pace = KeepPace(scrollFrame, seconds);
	scrollSpeedX *= pace;
	scrollSpeedY *= pace;
	Vector2 place{cityPosition.x + scrollSpeedX, cityPosition.y + scrollSpeedY};
	if(followTutorialCameraPosition > 0) {
		followTutorialCameraPosition -= seconds;
		const float dx = (tutorialCameraPosition.x - cityPosition.x) * seconds,
			dy = (tutorialCameraPosition.y - cityPosition.y) * seconds;
		if(std::hypot(dx, dy) < SHORTEST_TUTORIAL_STEP || (IsScrolling() && followTutorialCameraPosition < 1))
			followTutorialCameraPosition = 0;
		place = {cityPosition.x + dx, cityPosition.y + dy};
	}

	const float width = TILE * static_cast<float>(sizeX), height = TILE * static_cast<float>(sizeY);
	const float smallest = std::max(Screen::Width() / width, Screen::Height() / height);
	float scale = Approach(cityScale.x, targetScale, targetScaleSpeed * seconds);
	if(scale < smallest || scale > LARGEST_SCALE)
		scale = targetScale = std::min(std::max(scale, smallest), LARGEST_SCALE);
	const float zoom = (scale - cityScale.x) / scale;
	place.x -= zoom * (Screen::Width() / 2 - place.x);
	place.y -= zoom * (Screen::Height() / 2 - place.y);

	cityPosition = {KeepCovering(place.x, scale * width, Screen::Width()),
		KeepCovering(place.y, scale * height, Screen::Height()), 0};
	cityScale = {scale, scale, 1};
	cityMapHolder->SetScale(cityScale);
	cityMapHolder->SetPosition(cityPosition);
	const float decay = std::pow(std::max(1 - seconds, 0.f), 4.f);
	scrollSpeedX *= decay;
	scrollSpeedY *= decay;
}

bool CityMapManager::IsScrolling() const {
	return std::abs(scrollSpeedX) > 1 || std::abs(scrollSpeedY) > 1;
}

void CityMapManager::MoveCityPosition(float difX, float difY) {
	scrollSpeedX = difX;
	scrollSpeedY = InputControlManager::invertYAxis ? -difY : difY;
	scrollFrame = 0;
}

void CityMapManager::AddTargetCityScale(float scale, float speed) {
	targetScaleSpeed = speed;
	targetScale += scale;
}

void CityMapManager::SetTutorialCameraPosition(float x, float y) {
	tutorialCameraPosition = {Screen::Width() / 2 - x * cityScale.x, Screen::Height() / 2 - y * cityScale.y, 0};
	followTutorialCameraPosition = TUTORIAL_SECONDS;
}

Vector2 CityMapManager::ToMap(float x, float y) const {
	return {(x - cityPosition.x) / cityScale.x, (y - cityPosition.y) / cityScale.y};
}

// --- Touch

bool CityMapManager::OnMove(float dx, float dy, float) {
	totalMoveX += dx;
	totalMoveY += dy;
	const float start = InputControlManager::MAX_START_SCROLL_DISTANCE * GameManager::GetDefaultScale();
	if(std::abs(totalMoveX) + std::abs(totalMoveY) > start)
		MoveCityPosition(dx, dy);
	return true;
}

bool CityMapManager::OnMoveStop(float, float) {
	totalMoveX = totalMoveY = 0;
	return true;
}

// The fingers' way counts, not how many frames it took.
bool CityMapManager::OnPinchZoom(float zoom, float, float scale) {
	AddTargetCityScale(zoom * SCALE_PER_ZOOM, scale);
	return true;
}

static int TileOf(float place) {
	return static_cast<int>(place / TILE);
}

bool CityMapManager::OnPress(float x, float y) {
	const Vector2 place = ToMap(x, y);
	if(IsBuilding(TileOf(place.x), TileOf(place.y)))
		if(Building *building = Buildings().GetBuildingByPixel(place.x, place.y))
			building->OnTouchHold();
	return true;
}

bool CityMapManager::OnClick(float x, float y) {
	const Vector2 place = ToMap(x, y);
	if(IsBuilding(TileOf(place.x), TileOf(place.y)))
		ClickBuilding(x, y);
	else
		ClickStreet(place.x, place.y);
	return true;
}

void CityMapManager::ClickBuilding(float x, float y) {
	const Vector2 place = ToMap(x, y);
	Building *building = Buildings().GetBuildingByPixel(place.x, place.y);
	if(!building)
		return;
	BuildingData &data = *building->buildingData;
	const bool isOpen = Player().cityLevel >= data.minLevel;
	if(data.bGroup == BuildingGroup::EMPTY) {
		if(isOpen)
			Game().CreateBuildingSelectMenu(TileOf(place.x), TileOf(place.y), &data);
		return;
	}
	if(building->HasLongPressTriggered())
		return;
	if(isOpen) {
		building->SelectBuilding();
		CheckOnCatReset();
	} else if(const auto tooltip = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT))
		tooltip->Create(data.GetBuildingName(),
			Fill(GetText("REACH_LEVEL_TO_USE_BUILDING"), "$NUMBER", data.minLevel), x, y,
			InfoTouchText::FRONT);
	building->OnTouchStop();
}

// The tile above a building belongs to its gold, its events and its warning sign; elsewhere heroes and the unicorn are
// reached, and kittens everywhere.
void CityMapManager::ClickStreet(float x, float y) {
	BuildingManager &buildings = Buildings();
	if(IsBuilding(TileOf(x), TileOf(y) - 1)) {
		Building *building = buildings.GetBuildingByPixel(x, y - TILE);
		if(building && !building->HasLongPressTriggered()) {
			if(building->buildingData.get() != buildings.GetBuildingSpecialActivate())
				buildings.RemoveSpecialEventButton();
			if(building->HasWarningAt(x, y) && !Heroes().FindNpcByPosition(x, y))
				building->SelectBuilding();
			else
				building->SelectGold();
			building->OnTouchStop();
		}
	} else if(HeroData *hero = Heroes().FindHeroByPosition(x, y))
		GameEventManager::SendEvent(EventType::GAME_EVENT_SHOW_HERO_LIST, hero);
	else {
		static constexpr float UNICORN_MIDDLE = 48, UNICORN_RADIUS = 96;
		const Vector3 &stand = unicorn->object->Position();
		if(std::hypot(stand.x - x, stand.y + UNICORN_MIDDLE - y) < UNICORN_RADIUS)
			unicorn->Pushed();
		else
			buildings.RemoveSpecialEventButton();
	}
	TouchKitten(x, y);
}

// A tapped kitten changes its colour. Whoever taps all of them fast enough, again and again, gets a new one.
void CityMapManager::TouchKitten(float x, float y) {
	static constexpr int MOST_KITTENS_WITH_HINT = 6;
	HeroManager &heroes = Heroes();
	PlayerData &player = Player();
	NpcData *kitten = heroes.FindNpcByPosition(x, y);
	if(!kitten || !kitten->unit || kitten->npcStyle != NPCStyle::CAT_BABY)
		return;
	kitten->pauseMovement = 1.5f;
	kitten->lastActionTime = 0;
	kitten->unit->CreateFX(5, HeroUnit::FX_LOVE);
	kitten->catColor = player.catTouchCount + 1;
	heroes.UpdateCatColor(kitten);
	Play(SFX::CAT_1);
	if(!heroes.HasCatProgression())
		return;
	heroes.ResetCatProgression();
	++player.catTouchCount;
	const BuildingData *castle = Buildings().GetBuildingByType(BuildingType::CASTLE);
	if(player.catTouchCount < player.catTotalCount - 2 || !castle)
		return;
	heroes.SpawnNpc(NPCStyle::CAT_BABY, castle->positionX - 0.5f, castle->positionY - 1);
	Play(SFX::TREASURE_SMALL);
	player.lastCatProgression = 0;
	player.catTouchCount = 0;
	heroes.ResetCatColors();
	if(player.catMaxCount <= MOST_KITTENS_WITH_HINT)
		Hints().RequestHint(HintType::HINT_CATS_NEW_CATS);
}

void CityMapManager::CheckOnCatReset() {
	PlayerData &player = Player();
	if(player.lastCatProgression <= static_cast<float>(20 + 4 * player.catTotalCount))
		return;
	player.lastCatProgression = 0;
	player.catTouchCount = 0;
	Heroes().ResetCatColors();
}
