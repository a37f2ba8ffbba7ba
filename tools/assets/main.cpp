// Compiles the game's pictures: renders all drawings of a folder, packs them on pages, and lists everything that the game
// can ask for. Also shows families of pictures side by side.

#include "Atlas.h"
#include "ContactSheet.h"
#include "DrawnPicture.h"
#include "engine/Folders.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <sstream>
#include <stdexcept>

static constexpr const char *USAGE = R"(keepvale-assets DRAWINGS SOUNDS TARGET COMPRESSION
keepvale-assets --sheet START FILE.png [DRAWINGS]
    shows all pictures whose path begins so (GFX/Items) at full and at half size
)";

// For people and tests: path, size, pivot and number of frames. Sounds have only a path.
static void WriteList(const std::vector<DrawnPicture> &pictures, const std::filesystem::path &sounds,
		const std::string &folder) {
	std::vector<std::string> lines;
	for(const DrawnPicture &picture : pictures) {
		std::ostringstream line;
		line << picture.path << '\t' << picture.frames[0].width << 'x' << picture.frames[0].height << '\t'
			<< picture.pivotX << ',' << picture.pivotY << '\t' << picture.frames.size();
		lines.push_back(line.str());
	}
	std::error_code error;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(sounds, error))
		if(entry.path().extension() == ".ogg")
			lines.push_back(
				std::filesystem::relative(entry.path(), sounds.parent_path()).replace_extension().string() + "\t\t\t");
	std::ranges::sort(lines);
	std::string content;
	for(const std::string &line : lines)
		content += line + '\n';
	if(!Folders::WriteFile(folder + "/assets.txt", content))
		throw std::runtime_error("the list can't be written");
}

int main(int count, char **arguments) {
	const std::vector<std::string> words(arguments + 1, arguments + count);
	const bool isSheet = !words.empty() && words[0] == "--sheet";
	if(isSheet ? words.size() < 3 || words.size() > 4 : words.size() != 4) {
		std::fputs(USAGE, stderr);
		return 2;
	}
	try {
		const std::string beside = (std::filesystem::path(arguments[0]).parent_path() / "drawings").string();
		const std::string drawings = !isSheet ? words[0] : words.size() > 3 ? words[3] : beside;
		const std::vector<DrawnPicture> pictures = DrawnPicture::RenderAll(drawings, isSheet ? words[1] : "");
		if(pictures.empty())
			throw std::runtime_error("there are no such drawings in " + drawings);
		if(isSheet) {
			WriteContactSheet(pictures, words[2]);
			return 0;
		}
		WriteAtlas(pictures, words[2], std::atoi(words[3].c_str()));
		WriteList(pictures, words[1], words[2]);
	} catch(const std::exception &error) {
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
	return 0;
}
