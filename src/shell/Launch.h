#pragma once

#include <memory>
#include <string>

class Application;

// What the player or a script chose for this run.
struct LaunchOptions {
	// Saves, preferences and settings; empty for the player's own folder.
	std::string dataFolder;
	// A code such as "de" or "zh-hans"; it is kept as the player's choice. Empty leaves that as it is.
	std::string language;
	// Without a visible window.
	bool hidden = false;
};

// Opens everything and makes the first objects; the game then loads frame by frame. None for an unknown language, without a
// screen, or when the game runs already.
std::unique_ptr<Application> Launch(const LaunchOptions &options);
