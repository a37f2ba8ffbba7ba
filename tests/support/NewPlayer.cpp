#include "support/NewPlayer.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"

#include <cmath>
#include <numbers>
#include <optional>

// From the middle of the hand to what it points at.
static constexpr float ARM = 150;
static constexpr int MOST_ORDERS = 6;
static constexpr float BELOW_CARDS = 90;

void NewPlayer::TapAt(Vector2 place) {
	Input::Get().TouchDown(1, place);
	run.Frame();
	Input::Get().TouchUp(1, place);
	run.Frame();
}

void NewPlayer::Drag(Vector2 from, Vector2 to) {
	static constexpr int FRAMES = 10;
	Input::Get().TouchDown(1, from);
	for(int i = 1; i <= FRAMES; ++i) {
		run.Frame();
		const float part = static_cast<float>(i) / FRAMES;
		Input::Get().TouchMove(1, {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
	}
	run.Frame();
	Input::Get().TouchUp(1, to);
	run.Run(0.5);
}

bool NewPlayer::Tap(const char *objectOrText) {
	std::optional<SeenObject> seen = FindObject(objectOrText);
	if(!seen)
		seen = FindText(objectOrText);
	if(seen)
		TapAt(seen->Center());
	return seen.has_value();
}

bool NewPlayer::GoBack() {
	Input::Get().PressBack();
	return true;
}

bool NewPlayer::FollowHand() {
	const std::optional<SeenObject> hand = FindObject("TutorialPointer");
	if(!hand)
		return false;
	const SceneObject &arrow = *hand->object->FirstChild();
	const float turn = arrow.Turn() * std::numbers::pi_v<float> / 180;
	const Vector3 middle = hand->object->WorldPosition();
	TapAt({middle.x + ARM * std::cos(turn), middle.y + ARM * std::sin(turn)});
	return true;
}

bool NewPlayer::Act() {
	if(FindObject("MenuBuildingSelect"))
		return Tap("Build for free") || GoBack();
	if(FindObject("MenuEmployeeSelect"))
		return Tap("MenuComponentEmployeeSelect/ComponentFullButton");
	if(GameManager::instance->GetScreens().IsDialogOpen())
		return FollowHand() || GoBack();
	for(const char *screen : {"IntroScreen", "LevelUpScreen", "SimulationResultScreen", "TreasureCollectScreen",
			"TutorialDialog"})
		if(FindObject(screen)) {
			TapAt({Screen::Width() / 2, BELOW_CARDS});
			return true;
		}
	if(FindObject("HeroSelectOverlay"))
		return Tap(("HeroCard2[" + std::to_string(2 + heroCard++ % 4) + "]").c_str());
	return FollowHand() || Restock();
}

// Where nothing points he looks after his shops: an empty one gets somebody to work in it, and orders.
bool NewPlayer::Restock() {
	if(FindObject("MenuForge")) {
		Drag({Screen::Width() / 2, Screen::Height() / 2}, {Screen::Width() / 2, Screen::Height()});
		return ++orders > MOST_ORDERS ? Tap("BottomBarObject[3]")
			: Tap("Assign someone") || Tap("ComponentEmployee/DefaultButtonPrefab[2]");
	}
	orders = 0;
	for(const BuildingType type : {BuildingType::POTION_SHOP, BuildingType::TAVERN, BuildingType::ARMOR_SMITH}) {
		const BuildingData *shop = GameManager::instance->GetBuildingManager()->FindBuildingByType(type);
		if(shop && shop->building && shop->IsStockLow()) {
			shop->building->SelectBuilding();
			return true;
		}
	}
	return false;
}
