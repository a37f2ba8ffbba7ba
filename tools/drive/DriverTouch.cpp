/*
 * Plays the part of the player's hand: it reports fingers, mouse and back button to Input and runs
 * frames so that the game can react. Taps, drags and pinches are made of downs, moves and ups with
 * frames between them. The commands that look for something first let the game run until it
 * appears, and throw a ScriptError when it takes too long.
 */
#include "drive/Driver.h"

#include "drive/Script.h"
#include "engine/Input.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "support/NewPlayer.h"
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
// In seconds, and in frames.
static constexpr int LONGEST_SILENCE = 30, LONGEST_SEARCH = 60;
// In frames, unlike the search before it.
static constexpr int LONGEST_CHASE = 60;
// The distance a thing may move in one frame and still count as standing.
static constexpr float STANDS_STILL = 1;
static constexpr double SECONDS_BETWEEN_TAPS = 0.4, LONGEST_LESSONS = 900;

static Vector2 PlaceOf(const std::string &x, const std::string &y) {
	return {float(NumberOf(x)), float(NumberOf(y))};
}

static float Between(float from, float to, float part) {
	return from + (to - from) * part;
}

// The frame between down and up lets the game see the finger on the screen; the one after lets it
// handle the release before the next command.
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
	// At least one frame, so that a drag of 0 seconds still moves and the division below has no
	// zero.
	const int frames = std::max(1, int(std::lround(NumberOf(words[5]) * GameRun::FRAMES_PER_SECOND)));
	Input::Get().TouchDown(FINGER, from);
	game.Frame();
	// Starts at 1 because the finger has already spent a frame at the start. The last step has
	// part 1, so the finger is at its goal before it lifts.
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
	// Checked before the division below, which needs a factor other than 0.
	if(factor <= 0)
		throw ScriptError("a pinch has a factor above 0");
	// The smaller of the two radii is PINCH_RADIUS: factor 2 goes from 100 to 200, factor 0.5 from
	// 200 to 100.
	const float from = factor >= 1 ? PINCH_RADIUS : PINCH_RADIUS / factor;
	Input &input = Input::Get();
	// Both fingers go down before the frame, so the game doesn't see a drag with one finger first.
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
	// The mouse moves first, so that the wheel turns over that place.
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
	// The script gives only the finger, so it lifts where Input last had it. An unknown finger is
	// an error.
	const auto &touches = Input::Get().Touches();
	const auto touch = std::ranges::find(touches, id, &Touch::id);
	if(touch == touches.end())
		throw ScriptError("finger " + words[1] + " is not down");
	Input::Get().TouchUp(id, touch->place);
	game.Frame();
}

// Waits until the thing is there and stands still. What never does is tapped on the move.
template <class Find>
void Driver::TapSeen(Find find, const std::string &name) {
	std::optional<SeenObject> seen = find();
	// Looks once at the start and again after each second, so it gives up after 60 seconds and 61
	// looks.
	for(int seconds = 0; !seen; ++seconds) {
		if(seconds == LONGEST_SEARCH)
			throw ScriptError("no " + name + " is on the screen");
		game.Run(1);
		seen = find();
	}
	// Compares the centre before and after one frame: a step of 3 and 4 is a distance of 5, so the
	// chase goes on. If the thing vanishes, its last known place is tapped.
	for(int frame = 0; frame < LONGEST_CHASE; ++frame) {
		const Vector2 place = seen->Center();
		game.Frame();
		const std::optional<SeenObject> next = find();
		if(!next || std::hypot(next->Center().x - place.x, next->Center().y - place.y) < STANDS_STILL)
			break;
		seen = next;
	}
	TapAt(seen->Center());
}

void Driver::TapText(const Words &words) {
	TapSeen([&] { return FindText(words[1]); }, "text \"" + words[1] + "\"");
}

void Driver::TapObject(const Words &words) {
	TapSeen([&] { return FindObject(words[1]); }, "object \"" + words[1] + "\"");
}

// Plays the story as somebody would who sees the game for the first time, until the town has that level.
void Driver::FollowHand(const Words &words) {
	NewPlayer player(game);
	const int level = WholeNumberOf(words[1]);
	// A town that already has the level, or a higher one, needs no tap. Only the pauses between
	// the taps count towards the limit, not the time that Act itself may take.
	for(double seconds = 0; Player().cityLevel < level; seconds += SECONDS_BETWEEN_TAPS) {
		if(seconds > LONGEST_LESSONS)
			throw ScriptError("the hand doesn't lead to level " + words[1]);
		player.Act();
		game.Run(SECONDS_BETWEEN_TAPS);
	}
}

// Waits for somebody to speak, and taps him to the end.
void Driver::Listen(const Words &) {
	const auto isTalking = [] { return Tutorial().tutorialScreen; };
	for(int seconds = 0; !isTalking(); ++seconds) {
		if(seconds == LONGEST_SILENCE)
			throw ScriptError("nobody has anything to say");
		game.Run(1);
	}
	// The half second after each tap gives the game time to close the screen or bring the next
	// words before it is checked again.
	while(isTalking()) {
		TapAt({Screen::Width() / 2, Screen::Height() / 2});
		game.Run(0.5);
	}
}
