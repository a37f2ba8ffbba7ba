#pragma once

#include "support/GameRun.h"

#include <string>
#include <vector>

struct SeenObject;
struct Vector2;

// Plays the game by the commands of a script. A command that fails throws std::runtime_error.
class Driver {
public:
	explicit Driver(const std::string &dataFolder) : game(dataFolder) {}
	void Do(const std::vector<std::string> &words);

private:
	using Words = std::vector<std::string>;
	struct Command {
		const char *name;
		// What follows the name; optional words stand in brackets.
		const char *usage;
		enum When { BEFORE_START, PLAYING, ALWAYS } when;
		void (Driver::*run)(const Words &words);
	};
	static const Command COMMANDS[];

	// Before a start
	void Seed(const Words &words);
	void SetClock(const Words &words);
	void Language(const Words &words);
	void SetScreen(const Words &words);
	void Set(const Words &words);

	// The run of the game
	void Start(const Words &words);
	void Run(const Words &words);
	void Away(const Words &words);
	void Quit(const Words &words);
	void Kill(const Words &words);
	void Town(const Words &words);
	void Event(const Words &words);

	// Fingers
	void Tap(const Words &words);
	void Hold(const Words &words);
	void Drag(const Words &words);
	void Pinch(const Words &words);
	void Wheel(const Words &words);
	void Back(const Words &words);
	void TouchDown(const Words &words);
	void TouchMove(const Words &words);
	void TouchUp(const Words &words);
	void TapText(const Words &words);
	void TapObject(const Words &words);
	void Listen(const Words &words);
	void FollowHand(const Words &words);
	void TapAt(Vector2 place);
	template <class Find> void TapSeen(Find find, const std::string &name);

	// What there is to see
	void ExpectText(const Words &words);
	void ExpectNoText(const Words &words);
	void Screenshot(const Words &words);
	void Tree(const Words &words);
	void Gallery(const Words &words);

	// The game's records
	void Expect(const Words &words);
	void State(const Words &words);

	GameRun game;
	std::string language;
};

// Prints to the file that a command names, or to the screen.
void WriteOut(const std::string &file, const std::string &text);
