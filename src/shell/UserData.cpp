#include "shell/UserData.h"

#include "engine/Folders.h"

#include <filesystem>

// The game's own files all have a dot in their names, so a player's folder has none. Folders from before keep theirs.
std::string UserData::FolderOf(const std::string &user) {
	std::string name = Folders::SafeName(user);
	std::error_code error;
	if(!std::filesystem::is_directory(Folders::Data() + "/" + name, error))
		for(size_t dot = name.find('.'); dot != std::string::npos; dot = name.find('.', dot))
			name.replace(dot, 1, "%2E");
	return Folders::Data() + "/" + name;
}

static std::string MarkOf(const std::string &user) {
	return UserData::FolderOf(user) + "/user.txt";
}

void UserData::WirteUserName() const {
	std::error_code error;
	std::filesystem::create_directories(FolderOf(username), error);
	if(!std::filesystem::exists(MarkOf(username), error))
		Folders::WriteFile(MarkOf(username), username + "\n" + useruid + "\n");
}

bool UserData::ReadUserName(const std::string &name) const {
	std::string content;
	return Folders::ReadFile(MarkOf(username), content) && content.find(name) != std::string::npos;
}
