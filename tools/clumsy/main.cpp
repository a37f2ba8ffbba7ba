// Plays without sense, and tells what breaks.

#include "clumsy/ClumsyHands.h"
#include "clumsy/TownWatch.h"
#include "engine/Application.h"
#include "engine/Chance.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "platform/LocalChannel.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "support/Town.h"

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <iostream>
#include <stdexcept>
#include <string>

static constexpr int SECOND = GameRun::FRAMES_PER_SECOND;
static constexpr int SECONDS_OF_A_TRIP = 20;
static constexpr int DIAMONDS_TO_SPEND = 500, GOLD_TO_SPEND = 5000;
static constexpr Vector2 SCREENS[] = {{1080, 1920}, {1080, 2340}, {1080, 1440}};
// All that a sound game has to say; anything else is a fault.
static constexpr const char *USUAL_LINES[] = {"Logged in: ", "Opens ", "No save on this channel", "Notification: ",
	// Purchases and adverts tell every step.
	"post re", "payImpl ", "onPay", "handle [order", "---clear Order", "rewardVideoAd ", "verify:"};

static std::string firstComplaint;

static void ListenForComplaints(std::string_view line) {
	const bool isUsual = std::ranges::any_of(USUAL_LINES, [&](const char *usual) { return line.starts_with(usual); });
	if(!isUsual && firstComplaint.empty())
		firstComplaint = line;
}

// The settings have a button to leave.
static void StartIfLeft(GameRun &game) {
	if(Application::Get()->IsQuitting())
		game.Start();
}

// Whatever is open, the back key or a button leads out of it.
static void ReturnToTown(GameRun &game, ClumsyHands &hands) {
	static constexpr int MOST_STEPS = 1000;
	hands.Lift();
	game.Run(1);
	StartIfLeft(game);
	for(int step = 0; !TownWatch::IsInTown(); ++step) {
		if(step == MOST_STEPS)
			throw std::runtime_error("there is no way back to the town from: " + TownWatch::WhatIsOpen());
		const std::string before = TownWatch::WhatIsOpen();
		// While somebody talks the back key brings the settings; a tap goes on.
		if(before != "pause") {
			Input::Get().PressBack();
			game.Run(0.5);
			StartIfLeft(game);
			if(TownWatch::WhatIsOpen() != before)
				continue;
		}
		const Vector2 place = hands.PlaceToTap();
		Input::Get().TouchDown(1, place);
		game.Frame();
		Input::Get().TouchUp(1, place);
		game.Run(0.5);
		StartIfLeft(game);
	}
}

// Whatever else happens in a long game.
static void ChangeSomething(GameRun &game, ClumsyHands &hands) {
	PlayerData &player = Player();
	switch(hands.Below(24)) {
		case 0: game.Away(3600); break;
		case 1: ChannelGlue::getInstance()->channel->Logout(); break;
		case 2: ChannelGlue::getInstance()->channel->SwitchAccount("player " + std::to_string(hands.Below(2))); break;
		case 3: player.GainXP(PlayerData::GetTotalXPForLevel(player.cityLevel + 1) - player.totalCityXPLong); break;
		case 4: player.AddGold(GOLD_TO_SPEND); break;
		case 5: GameEventManager::SendEvent(EventType::GAME_EVENT_SAVE_GAME); break;
		case 6: GameEventManager::SendEvent(EventType::GAME_EVENT_LOAD_GAME); break;
		case 7: GameEventManager::SendEvent(EventType::GAME_EVENT_CHANGE_LANGUAGE_CONFIRM, hands.Below(7)); break;
		// Deletes the game when it is left.
		case 8: GameEventManager::SendEvent(EventType::GAME_EVENT_RESET_TUTORIAL); break;
		default: break;
	}
}

// Odd seeds start with a full town, every other new town with the story; the screens take turns.
static void Play(unsigned seed, int minutes) {
	const bool isFull = seed % 2 == 1, hasStory = seed % 4 == 2;
	const Vector2 screen = SCREENS[seed / 2 % std::size(SCREENS)];
	std::cerr << "Seed " << seed << ": " << (isFull ? "full town, " : hasStory ? "story, " : "new town, ") << screen.x
		<< "x" << screen.y << std::endl;
	Screen::SetShape(screen.x, screen.y);
	GameRun game;
	if(hasStory)
		Settings::Set("DEBUG_START_WITH_TUTORIAL", "true");
	Chance::Seed(seed);
	ClumsyHands hands(seed);
	TownWatch watch;
	game.Start();
	if(isFull)
		BuildFullTown();
	Player().diamonds += DIAMONDS_TO_SPEND;
	for(int frame = 1; frame <= minutes * 60 * SECOND; ++frame) {
		hands.Move();
		game.Frame();
		StartIfLeft(game);
		if(frame % SECOND == 0)
			watch.Look(1);
		if(frame % (SECONDS_OF_A_TRIP * SECOND) == 0) {
			ReturnToTown(game, hands);
			ChangeSomething(game, hands);
		}
		if(!firstComplaint.empty())
			throw std::runtime_error("the log complains: " + firstComplaint);
	}
}

static int ShowUsage() {
	std::cerr << "keepvale-clumsy [--seed N] [--minutes OF_EACH_GAME] [--games N] [--keep-on FILE_WITH_LAST_SEED]\n";
	return 2;
}

int main(int count, char **arguments) {
	unsigned seed = 0;
	int minutes = 15, games = 1;
	std::string file;
	for(int i = 1; i < count; i += 2) {
		const std::string option = arguments[i];
		if(i + 1 == count)
			return ShowUsage();
		if(option == "--seed")
			seed = unsigned(std::atoi(arguments[i + 1]));
		else if(option == "--minutes")
			minutes = std::atoi(arguments[i + 1]);
		else if(option == "--games")
			games = std::atoi(arguments[i + 1]);
		else if(option == "--keep-on")
			file = arguments[i + 1];
		else
			return ShowUsage();
	}
	if(unsigned last; std::ifstream(file) >> last)
		seed = last + 1;
	ListenToLog(ListenForComplaints);
	int failures = 0;
	for(; games > 0; --games, ++seed) {
		// Before the game, so that even a crash isn't met twice.
		if(!file.empty())
			std::ofstream(file) << seed << std::endl;
		firstComplaint.clear();
		try {
			Play(seed, minutes);
		}
		catch(const std::exception &error) {
			std::cerr << "Seed " << seed << ": " << error.what() << std::endl;
			++failures;
		}
	}
	return failures > 0;
}
