#include "shell/UserData.h"

#include "engine/Folders.h"

#include <filesystem>

std::string UserData::FileName() const {
	return Folders::Data() + "/" + Folders::SafeName(username) + ".txt";
}

void UserData::WirteUserName() const {
	if(!std::filesystem::exists(FileName()))
		Folders::WriteFile(FileName(), username + "\n" + useruid + "\n");
}

bool UserData::ReadUserName(const std::string &name) const {
	std::string content;
	return Folders::ReadFile(FileName(), content) && content.find(name) != std::string::npos;
}
