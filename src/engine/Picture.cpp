#include "engine/Picture.h"

#include "engine/Log.h"
#include "engine/PicturePages.h"
#include "engine/Utf8.h"

#include <memory>
#include <unordered_map>

static const Picture MISSING;

// By path in lower case. A single picture and a sheet of one name are two things.
static std::unordered_map<std::string, std::unique_ptr<Picture>> pictures;
static std::unordered_map<std::string, PictureSheet> sheets;
static PicturePages packed;
static bool isOpen = false;

const Picture *PictureSheet::operator[](size_t place) const {
	return place < frames.size() ? frames[place] : &MISSING;
}

static std::unique_ptr<Picture> MakePicture(const PicturePages::Entry &entry) {
	const PicturePages::Page &page = packed.pages[size_t(entry.page)];
	const float width = float(page.width), height = float(page.height);
	auto picture = std::make_unique<Picture>();
	const float wide = float(entry.width), high = float(entry.height);
	picture->size = {wide, high};
	picture->pivot = {entry.pivotX, entry.pivotY};
	picture->shown = {float(entry.shownLeft) / wide, 1 - float(entry.shownTop + entry.shownHeight) / high,
		float(entry.shownLeft + entry.shownWidth) / wide, 1 - float(entry.shownTop) / high};
	picture->page = entry.page;
	picture->left = float(entry.left) / width;
	picture->top = float(entry.top) / height;
	picture->right = float(entry.left + entry.shownWidth) / width;
	picture->bottom = float(entry.top + entry.shownHeight) / height;
	picture->path = entry.path;
	return picture;
}

// Pictures that were asked for before keep their address, so this comes first.
bool Pictures::Open(const std::string &folder) {
	if(isOpen)
		return true;
	isOpen = true;
	if(!packed.Read(folder)) {
		Log("There are no pictures in " + folder);
		return false;
	}
	std::unordered_map<std::string, std::vector<const Picture *>> frames;
	static std::vector<std::unique_ptr<Picture>> framePictures;
	for(const PicturePages::Entry &entry : packed.entries) {
		if(entry.frame < 0) {
			pictures[LowerCase(entry.path)] = MakePicture(entry);
			continue;
		}
		framePictures.push_back(MakePicture(entry));
		frames[LowerCase(entry.path)].push_back(framePictures.back().get());
	}
	for(auto &[path, list] : frames)
		sheets[path] = PictureSheet(std::move(list));
	return true;
}

const PicturePages &Pictures::Pages() {
	return packed;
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

const PictureSheet &Pictures::FindSheet(std::string_view path) {
	const auto [sheet, isNew] = sheets.try_emplace(LowerCase(std::string(path)));
	if(isNew && isOpen)
		Log("There is no sheet " + std::string(path));
	return sheet->second;
}
