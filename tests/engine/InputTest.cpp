#include "engine/Application.h"
#include "engine/Input.h"

#include <SDL.h>
#include <gtest/gtest.h>

// The phases of the next frames, a frame a word: B(egan), M(oved), S(tationary), E(nded), C(ancelled), by finger.
static std::string Frames(Input &input, int count) {
	std::string seen;
	for(int i = 0; i < count; ++i) {
		input.BeginFrame();
		for(const Touch &touch : input.Touches())
			seen += std::string("BMSEC").substr(size_t(touch.phase), 1) + std::to_string(touch.id);
		seen += ' ';
	}
	return seen;
}

TEST(Input, AFingerDoesOneThingAFrame) {
	Input input;
	input.TouchDown(1, {10, 10});
	input.TouchUp(1, {10, 10});
	input.TouchDown(1, {50, 50});
	input.TouchDown(2, {90, 90});
	input.TouchMove(2, {91, 90});
	input.TouchMove(2, {95, 80});
	EXPECT_EQ(Frames(input, 2), "B1B2 E1M2 ");
	EXPECT_EQ(input.Touches()[1].movement, (Vector2{5, -10}));
	EXPECT_EQ(Frames(input, 2), "S2B1 S2S1 ");
	input.CancelTouches();
	EXPECT_EQ(Frames(input, 2), "C2C1  ");
}

TEST(Input, AFastClickIsDownAndUp) {
	Input input;
	input.MoveMouse({5, 6});
	input.PressMouse(true);
	input.PressMouse(false);
	input.MoveMouse({70, 80});
	input.BeginFrame();
	EXPECT_TRUE(input.MousePressed() && input.IsHeld() && !input.MouseReleased());
	EXPECT_EQ(input.MousePlace(), (Vector2{5, 6}));
	input.BeginFrame();
	EXPECT_TRUE(input.MouseReleased() && !input.IsHeld() && !input.MousePressed());
	input.BeginFrame();
	EXPECT_EQ(input.MousePlace(), (Vector2{70, 80}));
	EXPECT_FALSE(input.MouseReleased());
}

// The button was let go while the game lay in the background, and nobody reported it.
TEST(Input, TheFirstClickAfterAnAbsenceCounts) {
	Input input;
	input.PressMouse(true);
	input.BeginFrame();
	input.CancelTouches();
	input.PressMouse(true);
	input.BeginFrame();
	EXPECT_TRUE(input.MousePressed());
}

TEST(Input, ANotchOfTheWheelLastsAWhile) {
	Input input;
	input.TurnWheel(-2);
	float sum = 0, scrolled = 0;
	for(int i = 0; i < 40; ++i) {
		input.BeginFrame();
		sum += input.Wheel();
		scrolled += input.Scroll();
	}
	EXPECT_EQ(sum, -30);
	EXPECT_FLOAT_EQ(scrolled, -2);
}

// A window without focus hears of the wheel, too.
TEST(Input, TheWheelDoesNothingWhileThePlayerIsAway) {
	Application::Options options;
	options.hidden = true;
	Application application(options);
	application.Pause(true);
	SDL_InitSubSystem(SDL_INIT_EVENTS);
	for(const SDL_EventType type : {SDL_MOUSEWHEEL, SDL_QUIT}) {
		SDL_Event event{};
		event.type = type;
		event.wheel.preciseY = 1;
		SDL_PushEvent(&event);
	}
	application.Run();
	Input::Get().BeginFrame();
	EXPECT_EQ(Input::Get().Scroll(), 0);
}
