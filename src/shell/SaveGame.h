#pragma once

#include <array>
#include <memory>
#include <string>

// Writes the whole game into the slot files of the player whose game is running, and reads it back. Make one for each use.
class SaveGame {
public:
	// The autosave takes turns on three files; as an argument AUTOSAVE means all of them.
	static constexpr int AUTOSAVE = 0;
	static constexpr int SAVE_SLOT_1 = 1;
	static constexpr int AUTOSAVE_SLOT_2 = 2;
	static constexpr int AUTOSAVE_TMP = 3;
	static constexpr int AUTOSAVE_SLOT_3 = 4;
	static constexpr int AUTOSAVE_BACKUP_CLOUD = 5;
	static constexpr int CURRENT_SAVEGAME_VERSION_NUMBER = 7;

	enum class CryptMode { PLAIN, CRYPT, COMPRESS };

	// A town that has just begun isn't worth an autosave unless one is forced. False if nothing was written.
	bool Save(int slot, bool forcePushSavegame = false);
	// Replaces the running game.
	bool Load(int slot);
	void Delete(int slot);
	bool LoadBackupFromCloud() { return false; }
	bool LoadBackupFromGameService() { return false; }

	// The running game as the file's lines have it: buildings, employees, player, heroes, tutorial, quests, hints,
	// achievements and user.
	static std::array<std::string, 9> WriteRecords();

	static std::string Crypt(const std::string &text, CryptMode mode);
	static std::string Decrypt(const std::string &text, CryptMode mode);

private:
	struct LoadedGame;

	int NewestSlot();
	std::unique_ptr<LoadedGame> ReadSlot(int slot);
	void Install(LoadedGame &loaded);
};
