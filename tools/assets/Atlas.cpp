#include "Atlas.h"

#include "DrawnPicture.h"
#include "engine/PicturePages.h"

#include <algorithm>
#include <atomic>
#include <stdexcept>
#include <string_view>
#include <thread>

static constexpr int PAGE_SIZE = 4096;
// Repeated pixels around each picture, so that no neighbour shines through when it is shrunk.
static constexpr int BORDER = 2;

// What is on screen at the same time shares its pages. Each page keeps free rows for letters at its foot; the ground
// of other seasons, chests and large portraits are loaded only when they are needed.
static constexpr struct {
	int strip;
	bool isLate;
} GROUPS[] = {{32, false}, {320, false}, {900, false}, {640, false}, {640, true}, {32, true}, {32, true}};
enum { GROUND, TOWN, INTERFACE, SCREENS, CARDS, SUMMER, WINTER };

// The first beginning that fits decides; the rest belongs to the large screens. Signs and thoughts hang between the
// buildings of the town, so they lie on its page, wherever else they are seen; so do all seasons' buildings and trees.
static constexpr struct {
	std::string_view start;
	int group;
} PATHS[] = {
	{"GFX/Tileset/winter/snow", TOWN}, {"GFX/Tileset/winter", WINTER}, {"GFX/Tileset/summer", SUMMER},
	{"GFX/Tileset/common/effects", TOWN}, {"GFX/Tileset/", GROUND}, {"GFX/Buildings", TOWN}, {"GFX/Decoration", TOWN},
	{"GFX/Heroes/", TOWN}, {"GFX/Recruiter", TOWN}, {"GFX/HeroCard/FX_shine", TOWN}, {"GFX/HUD/default_brown_bar", TOWN},
	{"GFX/HUD/default_green_bar5", TOWN}, {"GFX/HUD/gold_64", TOWN}, {"GFX/HUD/icon_dungeon", TOWN},
	{"GFX/HUD/icon_hud_warning", TOWN}, {"GFX/Items/icon_mood", TOWN}, {"GFX/Items/icon_shop", TOWN},
	{"GFX/HUD", INTERFACE}, {"GFX/Menu", INTERFACE}, {"GFX/Items", INTERFACE}, {"GFX/HeroShopPortraits", INTERFACE},
	{"GFX/Employee/", INTERFACE}, {"GFX/HeroCard/default", INTERFACE}, {"GFX/HeroCard/herocard", INTERFACE},
	{"GFX/Chest", CARDS}, {"GFX/EmployeeCardPortraits", CARDS},
};

struct Part {
	PicturePages::Entry entry;
	const Drawing *drawing;
	int group;
};

// Empty edges needn't lie on a page. Two empty pixels stay, and even places, so that the half-size page matches.
static void CutEdges(Part &part) {
	const Drawing &drawing = *part.drawing;
	int left = drawing.width, right = 0, top = drawing.height, bottom = 0;
	for(int y = 0; y < drawing.height; ++y)
		for(int x = 0; x < drawing.width; ++x)
			if(drawing.At(x, y)) {
				left = std::min(left, x);
				right = std::max(right, x + 1);
				top = std::min(top, y);
				bottom = y + 1;
			}
	PicturePages::Entry &entry = part.entry;
	entry.shownLeft = std::max(0, std::min(left, right) - BORDER) / 2 * 2;
	entry.shownTop = std::max(0, std::min(top, bottom) - BORDER) / 2 * 2;
	entry.shownWidth = std::min(drawing.width, (right + BORDER + 1) / 2 * 2) - entry.shownLeft;
	entry.shownHeight = std::min(drawing.height, (bottom + BORDER + 1) / 2 * 2) - entry.shownTop;
}

static std::vector<Part> MakeParts(const std::vector<DrawnPicture> &pictures) {
	std::vector<Part> parts;
	for(const DrawnPicture &picture : pictures) {
		const auto *path = std::ranges::find_if(PATHS, [&](const auto &row) { return picture.path.starts_with(row.start); });
		for(size_t i = 0; i < picture.frames.size(); ++i) {
			const Drawing &drawing = picture.frames[i];
			parts.push_back({{.path = picture.path, .frame = picture.isSheet ? int(i) : -1, .width = drawing.width,
				.height = drawing.height, .pivotX = picture.pivotX, .pivotY = picture.pivotY}, &drawing,
				path != std::end(PATHS) ? path->group : SCREENS});
			CutEdges(parts.back());
		}
	}
	return parts;
}

// In rows, the tallest first.
static void Pack(std::vector<Part> &parts, std::vector<PicturePages::Page> &pages) {
	std::ranges::stable_sort(parts, [](const Part &a, const Part &b) {
		return a.group != b.group ? a.group < b.group : a.entry.shownHeight > b.entry.shownHeight;
	});
	int group = -1, x = 0, y = 0, rowHeight = 0;
	for(Part &part : parts) {
		const int width = (part.entry.shownWidth + 1) / 2 * 2 + 2 * BORDER;
		const int height = (part.entry.shownHeight + 1) / 2 * 2 + 2 * BORDER;
		const int strip = GROUPS[part.group].strip;
		if(width > PAGE_SIZE || height > PAGE_SIZE - strip)
			throw std::runtime_error(part.entry.path + " is too large for a page");
		if(x + width > PAGE_SIZE) {
			x = 0;
			y += rowHeight;
			rowHeight = 0;
		}
		if(part.group != group || y + height > PAGE_SIZE - strip) {
			group = part.group;
			pages.push_back({.width = PAGE_SIZE, .isLate = GROUPS[group].isLate});
			x = y = rowHeight = 0;
		}
		part.entry.page = int(pages.size()) - 1;
		part.entry.left = x + BORDER;
		part.entry.top = y + BORDER;
		x += width;
		rowHeight = std::max(rowHeight, height);
		pages.back().stripTop = y + rowHeight;
		pages.back().height = y + rowHeight + strip;
	}
}

static void Paint(Drawing &page, const Part &part) {
	const PicturePages::Entry &entry = part.entry;
	for(int y = -BORDER; y < entry.shownHeight + BORDER; ++y)
		for(int x = -BORDER; x < entry.shownWidth + BORDER; ++x)
			page.At(entry.left + x, entry.top + y) = part.drawing->At(
				entry.shownLeft + std::clamp(x, 0, entry.shownWidth - 1),
				entry.shownTop + std::clamp(y, 0, entry.shownHeight - 1));
}

void WriteAtlas(const std::vector<DrawnPicture> &pictures, const std::string &folder, int compression) {
	std::vector<Part> parts = MakeParts(pictures);
	PicturePages pages;
	Pack(parts, pages.pages);
	std::atomic<bool> isWritten = true;
	{
		std::vector<std::jthread> threads;
		for(size_t number = 0; number < pages.pages.size(); ++number)
			threads.emplace_back([&, number] {
				Drawing page(pages.pages[number].width, pages.pages[number].height);
				for(const Part &part : parts)
					if(size_t(part.entry.page) == number)
						Paint(page, part);
				if(!PicturePages::WritePixels(folder, number, false, page.pixels, compression)
						|| !PicturePages::WritePixels(folder, number, true, page.Shrink().pixels, compression))
					isWritten = false;
			});
	}
	// The frames of a sheet are read in their order.
	std::ranges::stable_sort(parts, {}, [](const Part &part) { return std::pair(part.entry.path, part.entry.frame); });
	for(const Part &part : parts)
		pages.entries.push_back(part.entry);
	if(!isWritten || !pages.Write(folder))
		throw std::runtime_error("the pages can't be written to " + folder);
}
