#include "engine/Picture.h"

#include "engine/Log.h"

#include <memory>
#include <unordered_map>

static const Picture MISSING;

static std::unordered_map<std::string, std::unique_ptr<Picture>> pictures;
static std::unordered_map<std::string, PictureSheet> sheets;
static bool isOpen = false;

static std::string LowerCase(std::string text) {
	for(char &letter : text)
		if(letter >= 'A' && letter <= 'Z')
			letter += 'a' - 'A';
	return text;
}

const Picture *PictureSheet::operator[](size_t index) const {
	return index < frames.size() ? frames[index] : &MISSING;
}

bool Pictures::Open(const std::string &) {
	isOpen = true;
	return true;
}

const Picture *Pictures::Find(const std::string &path) {
	std::unique_ptr<Picture> &picture = pictures[LowerCase(path)];
	if(!picture) {
		picture = std::make_unique<Picture>();
		picture->path = path;
		if(isOpen)
			Log("There is no picture " + path);
	}
	return picture.get();
}

const PictureSheet &Pictures::FindSheet(const std::string &path) {
	const auto [sheet, isNew] = sheets.try_emplace(LowerCase(path));
	if(isNew && isOpen)
		Log("There is no sheet " + path);
	return sheet->second;
}
