#include "shell/SaveGame.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveCodec.h"
#include "shell/SaveText.h"
#include "shell/UserData.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <array>
#include <filesystem>
#include <memory>
#include <sstream>

static constexpr const char *CURRENT_SAVEGAME_VERSION = "7";
static constexpr const char *CURRENT_SLOT = "current_savegame_slot";
// The autosave steps through slots 0, 2 and 4.
static constexpr int SLOT_STEP = 2, SLOT_ROUND = 6;
// A longer first line is no version: the oldest files begin with the buildings.
static constexpr size_t LONGEST_VERSION = 10;

// The lines after the version, in the order of the file. The last one, the user, is never read.
enum Line { BUILDINGS, EMPLOYEES, PLAYER, HEROES, TUTORIAL, QUESTS, HINTS, ACHIEVEMENTS, LINES_READ };

struct SaveGame::LoadedGame {
	// What an older file doesn't know yet is as in a new game.
	LoadedGame() { player->Init(); }

	std::unique_ptr<PlayerData> player = std::make_unique<PlayerData>();
	std::unique_ptr<BuildingManager> buildings = std::make_unique<BuildingManager>();
	std::unique_ptr<HeroManager> heroes = std::make_unique<HeroManager>();
	std::unique_ptr<EmployeeManager> employees = std::make_unique<EmployeeManager>();
	std::unique_ptr<TutorialManager> tutorial = std::make_unique<TutorialManager>();
	std::unique_ptr<QuestManager> quests = std::make_unique<QuestManager>();
	std::unique_ptr<HintManager> hints = std::make_unique<HintManager>();
	std::unique_ptr<AchievementManager> achievements = std::make_unique<AchievementManager>();
};

// The folder belongs to the player whose game is running, also while another one logs in.
static std::string SlotFile(int slot) {
	return UserData::FolderOf(Game().playingUser) + "/savedGames" + std::to_string(slot) + ".gd";
}

// The newest autosave is remembered for each player.
static std::string SlotKey() {
	return std::string(CURRENT_SLOT) + "_" + Folders::SafeName(Game().playingUser);
}

static void RememberNewestSlot(int slot) {
	Preferences::SetInt(SlotKey(), slot);
	Preferences::Save();
}

// Where the preferences have been lost, the saves themselves tell which of them is the newest.
int SaveGame::NewestSlot() {
	const int known = Preferences::GetInt(SlotKey(), -1);
	if(known >= 0 && known < SLOT_ROUND && known % SLOT_STEP == 0)
		return known;
	int newest = 0, saves = -1;
	for(int slot = 0; slot < SLOT_ROUND; slot += SLOT_STEP)
		if(const std::unique_ptr<LoadedGame> game = ReadSlot(slot); game && game->player->saveGameCounter > saves) {
			newest = slot;
			saves = game->player->saveGameCounter;
		}
	return newest;
}

std::string SaveGame::Crypt(const std::string &text, CryptMode mode) {
	switch(mode) {
		case CryptMode::CRYPT: return SaveCodec::Encrypt(text);
		case CryptMode::COMPRESS: return SaveCodec::Compress(text);
		default: return text;
	}
}

std::string SaveGame::Decrypt(const std::string &text, CryptMode mode) {
	switch(mode) {
		case CryptMode::CRYPT: return SaveCodec::Decrypt(text);
		case CryptMode::COMPRESS: return SaveCodec::Decompress(text);
		default: return text;
	}
}

std::array<std::string, 9> SaveGame::WriteRecords() {
	PlayerData &player = Player();
	player.PrepareSaveGame();
	Buildings().PrepareSaveGame();
	Employees().PrepareSaveGame();
	Heroes().PrepareSaveGame();
	Quests().PrepareSaveGame();
	UserData noUser;
	std::array<std::string, 9> texts = {SaveText::Write(Buildings()),
		SaveText::Write(Employees()), SaveText::Write(player), SaveText::Write(Heroes()),
		SaveText::Write(Tutorial()), SaveText::Write(Quests()),
		SaveText::Write(Hints()), SaveText::Write(Achievements()), SaveText::Write(noUser)};
	player.CleanUpAfterPrepareJSON();
	Quests().CleanUpAfterPrepareJSON();
	return texts;
}

static bool WriteSlot(int slot) {
	const std::array<std::string, 9> texts = SaveGame::WriteRecords();
	std::string file = std::string(CURRENT_SAVEGAME_VERSION) + "\n";
	for(size_t line = 0; line < texts.size(); ++line) {
		const std::string packed
			= SaveGame::Crypt(texts[line], line == PLAYER ? SaveGame::CryptMode::CRYPT : SaveGame::CryptMode::COMPRESS);
		if(packed.empty()) {
			Log("WARNING: JSON IS LENGTH = 0!");
			return false;
		}
		file += packed + "\n";
	}
	std::error_code error;
	std::filesystem::create_directories(std::filesystem::path(SlotFile(slot)).parent_path(), error);
	if(error || !Folders::WriteFile(SlotFile(slot), file)) {
		Log("Save game failed: " + (error ? error.message() : std::string("the file can't be written")));
		return false;
	}
	return true;
}

// The player learns of the first failure, and of none after that until a save has worked again.
bool SaveGame::Save(int slot, bool forcePushSavegame) {
	const GameManager &game = Game();
	PlayerData &player = Player();
	int target = slot;
	if(slot == AUTOSAVE) {
		if(!forcePushSavegame && (game.isLoading || player.totalCityXPLong == 0))
			return false;
		player.lastAutosaveUsedGameTime = player.sessionPlayTime;
		player.lastSavegameTime = GameManager::Now();
		player.requestFasterAutosaveOnCityTab = false;
		target = (NewestSlot() + SLOT_STEP) % SLOT_ROUND;
	}

	const bool isWritten = WriteSlot(target);
	if(isWritten)
		Hints().UnqueueHint(HintType::HINT_SAVE_FAILED);
	else if(!player.hasSaveFailed)
		Hints().QueueHint(HintType::HINT_SAVE_FAILED, 0);
	player.hasSaveFailed = !isWritten;
	if(isWritten && slot == AUTOSAVE) {
		RememberNewestSlot(target);
		++player.orders.autosaves;
	}
	return isWritten;
}

void SaveGame::Delete(int slot) {
	std::error_code error;
	std::filesystem::remove(SlotFile(slot), error);
}

// Reads and checks a file without touching the running game.
std::unique_ptr<SaveGame::LoadedGame> SaveGame::ReadSlot(int slot) {
	std::string content;
	if(!Folders::ReadFile(SlotFile(slot), content))
		return nullptr;
	std::istringstream file(content);
	std::string version;
	std::array<std::string, LINES_READ> lines;
	std::getline(file, version);
	int line = 0;
	if(version.size() > LONGEST_VERSION) {
		lines[line++] = version;
		version = CURRENT_SAVEGAME_VERSION;
	}
	const int count = version == CURRENT_SAVEGAME_VERSION ? LINES_READ : ACHIEVEMENTS;
	for(; line < count; ++line)
		if((!std::getline(file, lines[line]) || lines[line].empty()) && line != ACHIEVEMENTS) {
			Log(file ? "Something is missing..." : "Savegame loading failed, Null-Pointer expection...");
			return nullptr;
		}

	const bool isKnown = version.size() == 1 && version[0] >= '1' && version[0] <= '7';
	const CryptMode playerMode = isKnown ? CryptMode::CRYPT : CryptMode::PLAIN;
	const CryptMode mode = !isKnown ? CryptMode::PLAIN : version[0] <= '2' ? CryptMode::CRYPT : CryptMode::COMPRESS;
	const bool hasAchievements = !lines[ACHIEVEMENTS].empty();
	for(int i = 0; i < count; ++i)
		lines[i] = Decrypt(lines[i], i == PLAYER ? playerMode : mode);

	auto loaded = std::make_unique<LoadedGame>();
	if(!SaveText::Read(lines[PLAYER], *loaded->player) || !SaveText::Read(lines[BUILDINGS], *loaded->buildings)
			|| !SaveText::Read(lines[HEROES], *loaded->heroes) || !SaveText::Read(lines[EMPLOYEES], *loaded->employees)
			|| !SaveText::Read(lines[TUTORIAL], *loaded->tutorial) || !SaveText::Read(lines[QUESTS], *loaded->quests)
			|| !SaveText::Read(lines[HINTS], *loaded->hints)
			|| (hasAchievements && !SaveText::Read(lines[ACHIEVEMENTS], *loaded->achievements))) {
		Log("Unable to decrypt : slot " + std::to_string(slot));
		return nullptr;
	}
	if(!loaded->buildings->FindBuildingByType(BuildingType::DUNGEON_1)) {
		Log("Error no dungeon found");
		return nullptr;
	}
	return loaded;
}

bool SaveGame::Load(int slot) {
	int current = slot == AUTOSAVE ? NewestSlot() : slot;
	for(int tries = slot == AUTOSAVE ? SLOT_ROUND / SLOT_STEP : 1; tries > 0; --tries) {
		if(const std::unique_ptr<LoadedGame> loaded = ReadSlot(current)) {
			Install(*loaded);
			if(slot == AUTOSAVE && current != NewestSlot())
				RememberNewestSlot(current);
			return true;
		}
		current = (current + SLOT_ROUND - SLOT_STEP) % SLOT_ROUND;
	}
	return false;
}

// Lets the running game go and puts the loaded one in its place. All managers stand before the first of them looks for the
// others.
void SaveGame::Install(LoadedGame &loaded) {
	GameManager &game = Game();
	game.ReleaseGame();
	GameEventManager::instance->Clear();

	game.heroManager = std::move(loaded.heroes);
	game.buildingManager = std::move(loaded.buildings);
	game.playerData = std::move(loaded.player);
	game.employeeManager = std::move(loaded.employees);
	game.tutorialManager = std::move(loaded.tutorial);
	game.questManager = std::move(loaded.quests);
	game.hintManager = std::move(loaded.hints);
	game.achievementManager = std::move(loaded.achievements);

	game.employeeManager->PostLoadGame();
	game.buildingManager->PostLoadGame();
	game.heroManager->PostLoadGame();
	game.tutorialManager->PostLoadGame();
	game.questManager->PostLoadGame();
	game.hintManager->PostLoadGame();
	game.achievementManager->PostLoadGame();
	game.playerData->PostLoadGame();
	game.playerData->CleanUpAfterPrepareJSON();
	game.questManager->CleanUpAfterPrepareJSON();
	game.employeeManager->PrepareForVerifyEmployees();
	game.heroManager->PrepareForVerifyHeroes();
	game.buildingManager->VerifyEmployees();
	game.buildingManager->VerifyHeroes();

	game.playerData->heroCount = static_cast<int>(game.heroManager->heroList.size());
	game.ShowLoadedGame();
}
