#include "engine/PicturePages.h"

#include "engine/Folders.h"
#include "engine/Log.h"

#include <zstd.h>

#include <charconv>
#include <string_view>

static constexpr const char *INDEX = "/pictures.index";
static constexpr int LARGEST_PAGE = 8192;

static std::string PixelFile(const std::string &folder, size_t page, bool isHalf) {
	return folder + "/pictures" + std::to_string(page) + (isHalf ? "-half" : "") + ".zst";
}

// Takes the fields of a line one by one, separated by tabs.
class Fields {
public:
	explicit Fields(std::string_view line) : rest(line) {}
	std::string_view Next() {
		const size_t tab = rest.find('\t');
		const std::string_view field = rest.substr(0, tab);
		rest = tab == std::string_view::npos ? "" : rest.substr(tab + 1);
		return field;
	}
	template <class T>
	void Take(T &number) {
		const std::string_view field = Next();
		const auto [end, error] = std::from_chars(field.data(), field.data() + field.size(), number);
		isGood = isGood && error == std::errc() && end == field.data() + field.size();
	}
	bool isGood = true;

private:
	std::string_view rest;
};

bool PicturePages::Read(const std::string &folder) {
	pages.clear();
	entries.clear();
	std::string content;
	if(!Folders::ReadFile(folder + INDEX, content))
		return false;
	for(size_t start = 0, end; (end = content.find('\n', start)) != std::string::npos; start = end + 1) {
		Fields fields(std::string_view(content).substr(start, end - start));
		if(const std::string_view path = fields.Next(); path == "page") {
			Page page;
			for(int *number : {&page.width, &page.height, &page.stripTop, &page.isLate})
				fields.Take(*number);
			fields.isGood = fields.isGood && page.width > 0 && page.width <= LARGEST_PAGE && page.height > 0
				&& page.height <= LARGEST_PAGE;
			pages.push_back(page);
		} else {
			Entry entry{.path = std::string(path)};
			for(int *number : {&entry.frame, &entry.width, &entry.height, &entry.shownLeft, &entry.shownTop,
					&entry.shownWidth, &entry.shownHeight, &entry.page, &entry.left, &entry.top})
				fields.Take(*number);
			fields.Take(entry.pivotX);
			fields.Take(entry.pivotY);
			fields.isGood = fields.isGood && entry.page >= 0 && entry.page < static_cast<int>(pages.size());
			entries.push_back(std::move(entry));
		}
		if(!fields.isGood) {
			Log("The index of the pictures is damaged");
			pages.clear();
			entries.clear();
			return false;
		}
	}
	return !pages.empty();
}

bool PicturePages::Write(const std::string &folder) const {
	std::string content;
	const auto add = [&](auto... numbers) { ((content += '\t' + std::to_string(numbers)), ...); };
	for(const Page &page : pages) {
		content += "page";
		add(page.width, page.height, page.stripTop, page.isLate);
		content += '\n';
	}
	for(const Entry &entry : entries) {
		content += entry.path;
		add(entry.frame, entry.width, entry.height, entry.shownLeft, entry.shownTop, entry.shownWidth, entry.shownHeight,
			entry.page, entry.left, entry.top, entry.pivotX, entry.pivotY);
		content += '\n';
	}
	return Folders::WriteFile(folder + INDEX, content);
}

bool PicturePages::ReadPixels(const std::string &folder, size_t page, bool isHalf, std::vector<uint32_t> &pixels) const {
	const size_t shrink = isHalf ? 2 : 1;
	pixels.resize(static_cast<size_t>(pages[page].width) / shrink * (static_cast<size_t>(pages[page].height) / shrink));
	const std::string file = PixelFile(folder, page, isHalf);
	std::string content;
	const size_t size = pixels.size() * sizeof(uint32_t);
	if(Folders::ReadFile(file, content) && ZSTD_decompress(pixels.data(), size, content.data(), content.size()) == size)
		return true;
	Log("The pictures in " + file + " can't be read");
	return false;
}

bool PicturePages::WritePixels(const std::string &folder, size_t page, bool isHalf, const std::vector<uint32_t> &pixels,
		int level) {
	const size_t size = pixels.size() * sizeof(uint32_t);
	std::string content(ZSTD_compressBound(size), '\0');
	const size_t length = ZSTD_compress(content.data(), content.size(), pixels.data(), size, level);
	if(ZSTD_isError(length))
		return false;
	content.resize(length);
	return Folders::WriteFile(PixelFile(folder, page, isHalf), content);
}
