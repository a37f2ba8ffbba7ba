#pragma once

#include <string>

// The user whom the channel has logged in. His token stays in memory.
class UserData {
public:
	// Marks on this device that the user has played here, unless that is marked already.
	void WirteUserName() const;
	bool ReadUserName(const std::string &name) const;
	// Where everything of one player lies.
	static std::string FolderOf(const std::string &user);

	std::string useruid;
	// Names the folder of his saves: it never changes, and nobody else has it.
	std::string username;
	std::string token;
	std::string errMsg;
};
