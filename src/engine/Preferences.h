#pragma once

#include <string>
#include <string_view>

// Small settings that outlive a game: whole numbers and texts by key, in one file of the data folder.
namespace Preferences {
	void Open(const std::string &file);
	int GetInt(std::string_view key, int missing = 0);
	std::string GetText(std::string_view key, std::string_view missing = "");
	void SetInt(std::string_view key, int value);
	void SetText(std::string_view key, std::string_view value);
	void Delete(std::string_view key);
	// Returns when the data is on the disk.
	bool Save();
}
