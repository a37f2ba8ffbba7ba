#include "engine/Folders.h"

#include "engine/Log.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>

#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <functional>
#include <sys/file.h>
#include <unistd.h>

static constexpr size_t MAX_NAME_LENGTH = 120;

static std::string dataFolder;
static std::string assetFolder;

static std::string WithoutSlash(std::string folder) {
	while(folder.size() > 1 && folder.back() == '/')
		folder.pop_back();
	return folder;
}

void Folders::SetData(const std::string &folder) {
	dataFolder = WithoutSlash(folder);
	std::error_code error;
	std::filesystem::create_directories(dataFolder, error);
	if(error)
		Log("The folder " + dataFolder + " can't be made: " + error.message());
}

const std::string &Folders::Data() {
	if(dataFolder.empty()) {
		char *folder = SDL_GetPrefPath("", "keepvale");
		SetData(folder ? folder : "keepvale-data");
		SDL_free(folder);
	}
	return dataFolder;
}

bool Folders::Claim() {
	static int lock = -1;
	static std::string claimed;
	if(claimed == Data())
		return true;
	if(lock >= 0)
		close(lock);
	claimed.clear();
	const std::string path = Data() + "/keepvale.lock";
	lock = open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
	// One that belongs to somebody else can be locked all the same.
	if(lock < 0)
		lock = open(path.c_str(), O_RDONLY | O_CLOEXEC);
	if(std::error_code ignored; lock < 0 && std::filesystem::exists(path, ignored)) {
		Log(path + " can't be read, and whoever it belongs to may be playing");
		return false;
	}
	// Where no lock can be made, nothing can be saved either, and the player learns that in the game.
	if(lock >= 0 && flock(lock, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
		return false;
	claimed = Data();
	return true;
}

void Folders::SetAssets(const std::string &folder) {
	assetFolder = WithoutSlash(folder);
}

// Without a choice the assets lie beside the program.
const std::string &Folders::Assets() {
	if(assetFolder.empty()) {
		char *folder = SDL_GetBasePath();
		SetAssets(folder ? folder : ".");
		SDL_free(folder);
	}
	return assetFolder;
}

// Different names stay different: whoever is called "a/b" must not get the save of "a_b".
std::string Folders::SafeName(const std::string &name) {
	std::string safe;
	for(const char letter : name) {
		const bool plain = (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z')
			|| (letter >= '0' && letter <= '9') || letter == '-' || letter == '_' || (letter == '.' && !safe.empty());
		if(plain) {
			safe += letter;
			continue;
		}
		char code[4];
		std::snprintf(code, sizeof code, "%%%02X", static_cast<unsigned char>(letter));
		safe += code;
	}
	if(safe.size() > MAX_NAME_LENGTH)
		safe = safe.substr(0, MAX_NAME_LENGTH) + "%" + std::to_string(std::hash<std::string>()(name));
	return safe.empty() ? "%" : safe;
}

static bool WriteAndFlush(int file, const std::string &content) {
	for(size_t done = 0; done < content.size();) {
		const ssize_t count = write(file, content.data() + done, content.size() - done);
		if(count < 0 && errno == EINTR)
			continue;
		if(count <= 0)
			return false;
		done += size_t(count);
	}
	return fsync(file) == 0;
}

bool Folders::WriteFile(const std::string &path, const std::string &content) {
	if(std::error_code ignored; std::filesystem::is_other(path, ignored)) {
		Log("Can't write " + path + ": it is no ordinary file");
		return false;
	}
	const std::string fresh = path + ".new";
	const int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
	bool written = file >= 0 && WriteAndFlush(file, content);
	if(file >= 0 && close(file) != 0)
		written = false;
	if(!written || std::rename(fresh.c_str(), path.c_str()) != 0) {
		Log("Can't write " + path + ": " + std::strerror(errno));
		std::remove(fresh.c_str());
		return false;
	}
	// The new name must be on the disk too.
	const std::string folder = std::filesystem::path(path).parent_path().string();
	const int directory = open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
	if(directory >= 0) {
		fsync(directory);
		close(directory);
	}
	return true;
}

bool Folders::ReadFile(const std::string &path, std::string &content) {
	content.clear();
	std::FILE *file = std::fopen(path.c_str(), "rb");
	if(!file)
		return false;
	char block[65536];
	while(const size_t count = std::fread(block, 1, sizeof block, file))
		content.append(block, count);
	const bool complete = !std::ferror(file);
	std::fclose(file);
	return complete;
}
