#include "support/GameRun.h"

#include "engine/Application.h"
#include "engine/Chance.h"
#include "engine/Clock.h"
#include "engine/Settings.h"
#include "shell/Game.h"
#include "shell/Launch.h"

#include <cmath>
#include <filesystem>
#include <stdexcept>

// 2026-05-01 10:00
static constexpr int64_t FIRST_MORNING = 1'777'629'600 * Clock::TICKS_PER_SECOND;
static constexpr int LONGEST_LOADING = 120;

// Some versions of the graphics driver lose their open display while a program ends. The search for leaks leaves that out.
extern "C" const char *__lsan_default_suppressions() {
	return "leak:libEGL_mesa";
}

static std::string FreshFolder() {
	std::string folder = (std::filesystem::temp_directory_path() / "keepvale-XXXXXX").string();
	if(!mkdtemp(folder.data()))
		throw std::runtime_error("can't make the folder " + folder);
	return folder;
}

GameRun::GameRun(const std::string &dataFolder) : folder(dataFolder), ownsFolder(dataFolder.empty()) {
	if(ownsFolder)
		folder = FreshFolder();
	// Most tests want a town without lessons, and gold to try things with.
	Settings::Set("DEBUG_START_WITH_TUTORIAL", "false");
	Clock::Set(FIRST_MORNING);
	Chance::Seed(1);
}

GameRun::~GameRun() {
	Kill();
	Clock::Release();
	std::error_code ignored;
	if(ownsFolder)
		std::filesystem::remove_all(folder, ignored);
}

static bool IsPlaying() {
	const GameManager *game = GameManager::instance;
	return game && !game->isLoading && !game->loadingScreen;
}

void GameRun::Start(const std::string &user, const std::string &language) {
	Kill();
	if(!user.empty())
		Settings::Set("CHANNEL_USER_NAME", user);
	application = Launch({.dataFolder = folder, .language = language, .hidden = true});
	if(!application)
		throw std::runtime_error("the game doesn't start");
	for(int frames = 0; !IsPlaying(); ++frames) {
		if(frames == LONGEST_LOADING * FRAMES_PER_SECOND)
			throw std::runtime_error("the game still loads after " + std::to_string(LONGEST_LOADING) + " seconds (step "
				+ std::to_string(GameManager::instance ? Game().loadingStep : 0) + ")");
		Frame();
	}
}

void GameRun::Frame() {
	Clock::Advance(1.0 / FRAMES_PER_SECOND);
	application->Frame(1.0f / FRAMES_PER_SECOND);
}

void GameRun::Run(double seconds) {
	for(int64_t frames = std::llround(seconds * FRAMES_PER_SECOND); frames > 0 && !application->IsQuitting(); --frames)
		Frame();
}

void GameRun::Away(double seconds) {
	application->Pause(true);
	Clock::Advance(seconds);
	application->Pause(false);
}

bool GameRun::Screenshot(const std::string &file) {
	return application->Screenshot(file);
}

void GameRun::Quit() {
	application->Quit();
	application.reset();
}

void GameRun::Kill() {
	application.reset();
}
