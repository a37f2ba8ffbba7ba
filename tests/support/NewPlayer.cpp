#include "support/NewPlayer.h"

#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"

#include <cmath>
#include <numbers>
#include <optional>

// From the middle of the hand to what it points at.
static constexpr float ARM = 150;
static constexpr float BELOW_CARDS = 90;

void NewPlayer::TapAt(Vector2 place) {
	Input::Get().TouchDown(1, place);
	run.Frame();
	Input::Get().TouchUp(1, place);
	run.Frame();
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
		return Tap(GetText("BUY_FOR_FREE").c_str()) || GoBack();
	if(FindObject("MenuEmployeeSelect"))
		return Tap("MenuComponentEmployeeSelect/ComponentFullButton");
	if(Game().GetScreens().IsDialogOpen())
		return FollowHand() || GoBack();
	for(const char *screen : {"IntroScreen", "LevelUpScreen", "SimulationResultScreen", "TreasureCollectScreen",
			"TutorialDialog"})
		if(FindObject(screen)) {
			TapAt({Screen::Width() / 2, BELOW_CARDS});
			return true;
		}
	if(FindObject("HeroSelectOverlay"))
		return Tap(("HeroCard2[" + std::to_string(2 + heroCard++ % 4) + "]").c_str());
	return FollowHand();
}
