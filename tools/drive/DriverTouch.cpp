#include "drive/Driver.h"

#include "drive/Script.h"
#include "engine/Input.h"
#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "support/SceneView.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

static constexpr int FINGER = 1;
static constexpr int SECOND_FINGER = 2;
// Two fingers start this far from their middle, or end there when they close in.
static constexpr float PINCH_RADIUS = 100;
static constexpr int WHEEL_FRAMES = 30;
static constexpr int PINCH_FRAMES = 15;
static constexpr int LONGEST_SILENCE = 30;

static Vector2 PlaceOf(const std::string &x, const std::string &y) {
	return {float(NumberOf(x)), float(NumberOf(y))};
}

static float Between(float from, float to, float part) {
	return from + (to - from) * part;
}

void Driver::TapAt(Vector2 place) {
	Input::Get().TouchDown(FINGER, place);
	game.Frame();
	Input::Get().TouchUp(FINGER, place);
	game.Frame();
}

void Driver::Tap(const Words &words) {
	TapAt(PlaceOf(words[1], words[2]));
}

void Driver::Hold(const Words &words) {
	const Vector2 place = PlaceOf(words[1], words[2]);
	const double seconds = NumberOf(words[3]);
	Input::Get().TouchDown(FINGER, place);
	game.Run(seconds);
	Input::Get().TouchUp(FINGER, place);
	game.Frame();
}

void Driver::Drag(const Words &words) {
	const Vector2 from = PlaceOf(words[1], words[2]), to = PlaceOf(words[3], words[4]);
	const int frames = std::max(1, int(std::lround(NumberOf(words[5]) * GameRun::FRAMES_PER_SECOND)));
	Input::Get().TouchDown(FINGER, from);
	game.Frame();
	for(int frame = 1; frame <= frames; ++frame) {
		const float part = float(frame) / float(frames);
		Input::Get().TouchMove(FINGER, {Between(from.x, to.x, part), Between(from.y, to.y, part)});
		game.Frame();
	}
	Input::Get().TouchUp(FINGER, to);
	game.Frame();
}

void Driver::Pinch(const Words &words) {
	const Vector2 middle = PlaceOf(words[1], words[2]);
	const float factor = float(NumberOf(words[3]));
	if(factor <= 0)
		throw ScriptError("a pinch has a factor above 0");
	const float from = factor >= 1 ? PINCH_RADIUS : PINCH_RADIUS / factor;
	Input &input = Input::Get();
	input.TouchDown(FINGER, {middle.x - from, middle.y});
	input.TouchDown(SECOND_FINGER, {middle.x + from, middle.y});
	game.Frame();
	for(int frame = 1; frame <= PINCH_FRAMES; ++frame) {
		const float radius = Between(from, from * factor, float(frame) / PINCH_FRAMES);
		input.TouchMove(FINGER, {middle.x - radius, middle.y});
		input.TouchMove(SECOND_FINGER, {middle.x + radius, middle.y});
		game.Frame();
	}
	input.TouchUp(FINGER, {middle.x - from * factor, middle.y});
	input.TouchUp(SECOND_FINGER, {middle.x + from * factor, middle.y});
	game.Frame();
}

void Driver::Wheel(const Words &words) {
	Input::Get().MoveMouse(PlaceOf(words[1], words[2]));
	Input::Get().TurnWheel(float(NumberOf(words[3])));
	for(int frame = 0; frame < WHEEL_FRAMES; ++frame)
		game.Frame();
}

void Driver::Back(const Words &) {
	Input::Get().PressBack();
	game.Frame();
}

// Each report of a single finger takes a frame.
void Driver::TouchDown(const Words &words) {
	Input::Get().TouchDown(WholeNumberOf(words[1]), PlaceOf(words[2], words[3]));
	game.Frame();
}

void Driver::TouchMove(const Words &words) {
	Input::Get().TouchMove(WholeNumberOf(words[1]), PlaceOf(words[2], words[3]));
	game.Frame();
}

void Driver::TouchUp(const Words &words) {
	const int id = WholeNumberOf(words[1]);
	const auto &touches = Input::Get().Touches();
	const auto touch = std::ranges::find(touches, id, &Touch::id);
	if(touch == touches.end())
		throw ScriptError("finger " + words[1] + " is not down");
	Input::Get().TouchUp(id, touch->place);
	game.Frame();
}

void Driver::TapText(const Words &words) {
	const auto seen = FindText(words[1]);
	if(!seen)
		throw ScriptError("no text \"" + words[1] + "\" is on the screen");
	TapAt(seen->Center());
}

void Driver::TapObject(const Words &words) {
	const auto seen = FindObject(words[1]);
	if(!seen)
		throw ScriptError("no object \"" + words[1] + "\" is on the screen");
	TapAt(seen->Center());
}

// Waits for somebody to speak, and taps him to the end.
void Driver::Listen(const Words &) {
	const auto isTalking = [] { return GameManager::instance->GetTutorialManager()->tutorialScreen; };
	for(int seconds = 0; !isTalking(); ++seconds) {
		if(seconds == LONGEST_SILENCE)
			throw ScriptError("nobody has anything to say");
		game.Run(1);
	}
	while(isTalking()) {
		TapAt({Screen::Width() / 2, Screen::Height() / 2});
		game.Run(0.5);
	}
}
