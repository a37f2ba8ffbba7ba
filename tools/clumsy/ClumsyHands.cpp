#include "clumsy/ClumsyHands.h"

#include "buildings/Building.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "support/SceneView.h"
#include "town/HeroUnit.h"
#include "town/InputControlElement.h"

static constexpr size_t MOST_FINGERS = 4;
static constexpr int FRAMES_BETWEEN_GESTURES = 12;
static constexpr float BESIDE_SCREEN = 200;
// What is larger is a background.
static constexpr float LARGEST_BUTTON = 500;

Vector2 ClumsyHands::AnyPlace(float beside) {
	const auto along = [&](float size) { return float(Below(int(size + 2 * beside))) - beside; };
	const float x = along(Screen::Width());
	return {x, along(Screen::Height())};
}

Vector2 ClumsyHands::PlaceOfButton() {
	std::vector<Vector2> places;
	for(const SeenObject &seen : SeenObjects()) {
		if(seen.upperRight.x - seen.lowerLeft.x > LARGEST_BUTTON || seen.upperRight.y - seen.lowerLeft.y > LARGEST_BUTTON)
			continue;
		const Vector2 place = seen.Center();
		const SceneObject &object = *seen.object;
		const bool takesTaps = object.Get<InputControlElement>() || object.Get<Building>() || object.Get<HeroUnit>();
		if(takesTaps && Screen::Shows(place.x, place.y))
			places.push_back(place);
	}
	if(places.empty())
		return AnyPlace(0);
	return places[size_t(Below(int(places.size())))];
}

Vector2 ClumsyHands::PlaceToTap() {
	return OneIn(2) ? PlaceOfButton() : AnyPlace(0);
}

void ClumsyHands::Touch(Vector2 from, Vector2 to, int wait, int frames) {
	fingers.push_back({++lastId, from, to, wait, frames});
}

void ClumsyHands::StartGesture() {
	const Vector2 place = PlaceToTap();
	switch(Below(12)) {
		case 0: {
			// Two taps, the second of them sometimes before the first has ended.
			const int frames = 1 + Below(4);
			Touch(place, place, 0, frames);
			Touch(place, place, 1 + Below(8), frames);
			break;
		}
		case 1: Touch(place, place, 0, 20 + Below(200)); break;
		case 2:
		case 3: {
			// By itself, so that every compiler asks chance in the same order.
			const int frames = 2 + Below(60);
			Touch(place, AnyPlace(BESIDE_SCREEN), 0, frames);
			break;
		}
		case 4: {
			const float spread = float(20 + Below(400)), end = float(20 + Below(400));
			const int frames = 5 + Below(40);
			Touch({place.x - spread, place.y}, {place.x - end, place.y}, 0, frames);
			Touch({place.x + spread, place.y}, {place.x + end, place.y}, Below(3), frames);
			break;
		}
		case 5: Input::Get().PressBack(); break;
		case 6:
			if(!fingers.empty())
				break;
			fingers.push_back({0, place, OneIn(2) ? place : AnyPlace(BESIDE_SCREEN), 0, 1 + Below(30)});
			Input::Get().TurnWheel(float(Below(7) - 3));
			break;
		default: Touch(place, place, 0, 1 + Below(10)); break;
	}
}

void ClumsyHands::Report(const Finger &finger, Vector2 place) {
	Input &input = Input::Get();
	const bool isFirst = finger.frame == 0, isLast = finger.frame == finger.frames;
	if(finger.id == 0) {
		input.MoveMouse(place);
		if(isFirst || isLast)
			input.PressMouse(isFirst);
	} else if(isFirst)
		input.TouchDown(finger.id, place);
	else if(isLast)
		input.TouchUp(finger.id, place);
	else
		input.TouchMove(finger.id, place);
}

void ClumsyHands::Move() {
	if(fingers.size() < MOST_FINGERS && OneIn(FRAMES_BETWEEN_GESTURES))
		StartGesture();
	std::erase_if(fingers, [&](Finger &finger) {
		if(finger.wait-- > 0)
			return false;
		const float part = float(finger.frame) / float(finger.frames);
		const Vector2 place{finger.from.x + (finger.to.x - finger.from.x) * part,
			finger.from.y + (finger.to.y - finger.from.y) * part};
		Report(finger, place);
		return ++finger.frame > finger.frames;
	});
}

void ClumsyHands::Lift() {
	for(Finger &finger : fingers)
		if(finger.frame > 0) {
			finger.frame = finger.frames;
			Report(finger, finger.to);
		}
	fingers.clear();
}
