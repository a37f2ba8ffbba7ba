#include "drive/Driver.h"

#include "drive/Script.h"
#include "engine/Chance.h"
#include "engine/Clock.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "support/Town.h"

#include <algorithm>
#include <ctime>
#include <fstream>
#include <iostream>
#include <sstream>

const Driver::Command Driver::COMMANDS[] = {
	{"seed", "N", Command::BEFORE_START, &Driver::Seed},
	{"clock", "YYYY-MM-DDTHH:MM:SS", Command::BEFORE_START, &Driver::SetClock},
	{"language", "CODE", Command::BEFORE_START, &Driver::Language},
	{"screen", "WIDTH HEIGHT", Command::BEFORE_START, &Driver::SetScreen},
	{"set", "KEY VALUE", Command::BEFORE_START, &Driver::Set},
	{"start", "[USER]", Command::BEFORE_START, &Driver::Start},
	{"run", "SECONDS", Command::PLAYING, &Driver::Run},
	{"away", "SECONDS", Command::PLAYING, &Driver::Away},
	{"quit", "", Command::PLAYING, &Driver::Quit},
	{"kill", "", Command::PLAYING, &Driver::Kill},
	{"town", "shop|full", Command::PLAYING, &Driver::Town},
	{"event", "NAME [VALUE] [VALUE]", Command::PLAYING, &Driver::Event},
	{"tap", "X Y", Command::PLAYING, &Driver::Tap},
	{"hold", "X Y SECONDS", Command::PLAYING, &Driver::Hold},
	{"drag", "X1 Y1 X2 Y2 SECONDS", Command::PLAYING, &Driver::Drag},
	{"pinch", "X Y FACTOR", Command::PLAYING, &Driver::Pinch},
	{"wheel", "X Y NOTCHES", Command::PLAYING, &Driver::Wheel},
	{"back", "", Command::PLAYING, &Driver::Back},
	{"touch", "ID X Y", Command::PLAYING, &Driver::TouchDown},
	{"move", "ID X Y", Command::PLAYING, &Driver::TouchMove},
	{"release", "ID", Command::PLAYING, &Driver::TouchUp},
	{"tap-text", "TEXT", Command::PLAYING, &Driver::TapText},
	{"tap-object", "NAME", Command::PLAYING, &Driver::TapObject},
	{"listen", "", Command::PLAYING, &Driver::Listen},
	{"follow-hand", "LEVEL", Command::PLAYING, &Driver::FollowHand},
	{"expect-text", "TEXT", Command::PLAYING, &Driver::ExpectText},
	{"expect-no-text", "TEXT", Command::PLAYING, &Driver::ExpectNoText},
	{"expect", "PATH VALUE|>NUMBER", Command::PLAYING, &Driver::Expect},
	{"screenshot", "FILE", Command::PLAYING, &Driver::Screenshot},
	{"tree", "[FILE]", Command::PLAYING, &Driver::Tree},
	{"state", "[FILE]", Command::PLAYING, &Driver::State},
	{"gallery", "[NAME]", Command::ALWAYS, &Driver::Gallery},
};

void Driver::Do(const Words &words) {
	const auto command = std::ranges::find_if(COMMANDS, [&](const Command &known) { return words[0] == known.name; });
	if(command == std::end(COMMANDS))
		throw ScriptError("there is no command \"" + words[0] + "\"");
	std::istringstream usage(command->usage);
	size_t least = 1, most = 1;
	for(std::string word; usage >> word; ++most)
		if(word[0] != '[')
			++least;
	if(words.size() < least || words.size() > most)
		throw ScriptError("it goes: " + words[0] + " " + command->usage);
	if(command->when == Command::PLAYING && !game.IsRunning())
		throw ScriptError("the game is not running");
	if(command->when == Command::BEFORE_START && game.IsRunning())
		throw ScriptError("this comes before a start, and the game is running");
	(this->*command->run)(words);
}

void WriteOut(const std::string &file, const std::string &text) {
	if(file.empty()) {
		std::cout << text << std::flush;
		return;
	}
	std::ofstream out(file, std::ios::binary);
	if(!(out << text << std::flush))
		throw std::runtime_error("can't write " + file);
}

void Driver::Seed(const Words &words) {
	Chance::Seed(uint64_t(WholeNumberOf(words[1])));
}

void Driver::SetClock(const Words &words) {
	tm time{};
	const char *end = strptime(words[1].c_str(), "%Y-%m-%dT%H:%M:%S", &time);
	if(!end || *end)
		throw ScriptError("\"" + words[1] + "\" is no time like 2026-05-01T10:00:00");
	Clock::Set(int64_t(timegm(&time)) * Clock::TICKS_PER_SECOND);
}

void Driver::Language(const Words &words) {
	language = words[1];
}

// The world is 1080 wide whatever the screen; its height follows the shape.
void Driver::SetScreen(const Words &words) {
	const double width = NumberOf(words[1]), height = NumberOf(words[2]);
	if(width <= 0 || height <= 0)
		throw ScriptError("a screen has a size above 0");
	Screen::SetShape(float(width), float(height));
}

void Driver::Set(const Words &words) {
	Settings::Set(words[1], words[2]);
}

void Driver::Start(const Words &words) {
	game.Start(words.size() > 1 ? words[1] : "", language);
}

static double SecondsOf(const std::string &word) {
	const double seconds = NumberOf(word);
	if(seconds < 0)
		throw ScriptError("time doesn't run backwards");
	return seconds;
}

void Driver::Run(const Words &words) {
	game.Run(SecondsOf(words[1]));
}

void Driver::Away(const Words &words) {
	game.Away(SecondsOf(words[1]));
}

void Driver::Quit(const Words &) {
	game.Quit();
}

void Driver::Kill(const Words &) {
	game.Kill();
}

void Driver::Town(const Words &words) {
	if(words[1] == "shop")
		BuildShopTown();
	else if(words[1] == "full")
		BuildFullTown();
	else
		throw ScriptError("there is no town \"" + words[1] + "\"");
}
