#pragma once

#include <string>

// Where the game keeps what it writes, and where it finds what was made for it.
namespace Folders {
	void SetData(const std::string &folder);
	// Keeps other programs out of the data folder until this one ends. No when one is there already.
	bool Claim();
	// The player's saves, preferences and notices. Ends without a slash; exists.
	const std::string &Data();
	void SetAssets(const std::string &folder);
	const std::string &Assets();
	// A name from outside (a user, a server) reduced to a plain file name that stays inside its folder.
	std::string SafeName(const std::string &name);
	// Writes beside the file, flushes, then renames: a crash or a full disk leaves the old file whole. Devices stay.
	bool WriteFile(const std::string &path, const std::string &content);
	bool ReadFile(const std::string &path, std::string &content);
}
