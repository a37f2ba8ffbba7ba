// Compiles the game's pictures: renders all drawings of a folder, packs them on pages by where they are seen together, and
// writes a list of everything that the game can ask for.

#include "Drawing.h"
#include "engine/Folders.h"
#include "engine/PicturePages.h"

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>
#include <thread>

static constexpr int PAGE_SIZE = 4096;
// Repeated pixels around each picture, so that no neighbour shines through when it is shrunk.
static constexpr int BORDER = 2;

// What is on screen at the same time shares its pages. Each page keeps free rows for letters at its foot; seasons that are
// not on show are loaded only when they are needed.
static constexpr struct {
	int strip;
	bool isLate;
} GROUPS[] = {{32, false}, {320, false}, {900, false}, {640, false}, {32, true}, {32, true}};
enum { GROUND, TOWN, INTERFACE, SCREENS, SUMMER, WINTER };

// The first beginning that fits decides; the rest belongs to the large screens.
static constexpr struct {
	std::string_view start;
	int group;
} PATHS[] = {
	{"GFX/Buildings/winter", WINTER}, {"GFX/Decoration/winter", WINTER}, {"GFX/Tileset/winter", WINTER},
	{"GFX/Decoration/summer", SUMMER}, {"GFX/Tileset/summer", SUMMER}, {"GFX/Tileset/", GROUND},
	{"GFX/Buildings", TOWN}, {"GFX/Decoration", TOWN}, {"GFX/Heroes/", TOWN}, {"GFX/Recruiter", TOWN},
	{"GFX/HUD", INTERFACE}, {"GFX/Menu", INTERFACE}, {"GFX/Items", INTERFACE}, {"GFX/HeroShopPortraits", INTERFACE},
	{"GFX/Employees", INTERFACE},
};

// One line of the index, and the pictures that it stands for.
struct Job {
	std::vector<std::string> fields;
	struct Part {
		PicturePages::Entry entry;
		Drawing full, half;
	};
	std::vector<Part> parts;
};

static std::vector<std::string> Split(const std::string &text, char separator) {
	std::vector<std::string> parts;
	std::istringstream stream(text);
	for(std::string part; std::getline(stream, part, separator);)
		parts.push_back(part);
	return parts;
}

static std::vector<int> Numbers(const std::string &text) {
	std::vector<int> numbers;
	for(const std::string &part : Split(text, ','))
		numbers.push_back(std::stoi(part));
	return numbers;
}

static void AddPart(Job &job, int frame, const Drawing &full, const Drawing &half, int width, int height) {
	const std::vector<std::string> pivot = Split(job.fields[2], ',');
	job.parts.push_back({{.path = job.fields[1], .frame = frame, .width = width, .height = height,
		.pivotX = std::stof(pivot.at(0)), .pivotY = std::stof(pivot.at(1))}, full, half});
}

static void RenderJob(Job &job, const std::string &folder) {
	const std::string &kind = job.fields[0], &path = job.fields[1];
	int width = 0, height = 0;
	const auto add = [&](const std::string &file, int frame) {
		const Drawing full = Render(file, false, width, height);
		AddPart(job, frame, full, Render(file, true, width, height), width, height);
	};
	if(kind == "picture")
		add(folder + "/" + path + ".svg", -1);
	else if(kind == "sheet") {
		const int count = std::stoi(job.fields.at(3));
		// Index 0 stands for the whole sheet, which nobody shows.
		const bool wholeFirst = job.fields.at(4) == "whole-first";
		for(int i = 0; i < count + wholeFirst; ++i)
			add(folder + "/" + path + "." + std::to_string(std::max(i - wholeFirst, 0)) + ".svg", i);
	} else if(kind == "slices") {
		const Drawing full = Render(folder + "/" + path + ".svg", false, width, height);
		const Drawing half = Render(folder + "/" + path + ".svg", true, width, height);
		int top = 0, frame = 0;
		for(const int rowHeight : Numbers(job.fields.at(4))) {
			int left = 0;
			for(const int columnWidth : Numbers(job.fields.at(3))) {
				AddPart(job, frame++, full.Cut(left, top, columnWidth, rowHeight),
					half.Cut(left / 2, top / 2, (columnWidth + 1) / 2, (rowHeight + 1) / 2), columnWidth, rowHeight);
				left += columnWidth;
			}
			top += rowHeight;
		}
	} else if(kind != "derived")
		throw std::runtime_error("pictures.tsv: unknown kind \"" + kind + "\"");
}

// All at once, each thread with handles of its own.
static void RenderAll(std::vector<Job> &jobs, const std::string &folder) {
	std::atomic<size_t> next = 0;
	std::atomic<bool> failed = false;
	std::vector<std::thread> threads;
	for(unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
		threads.emplace_back([&] {
			for(size_t job; (job = next++) < jobs.size();)
				try {
					RenderJob(jobs[job], folder);
				} catch(const std::exception &error) {
					std::fprintf(stderr, "%s: %s\n", jobs[job].fields[1].c_str(), error.what());
					failed = true;
				}
		});
	for(std::thread &thread : threads)
		thread.join();
	if(failed)
		throw std::runtime_error("some pictures can't be rendered");
}

// A derived picture keeps the size and pivot of its base.
static void DeriveAll(std::vector<Job> &jobs) {
	std::map<std::string, const Job *> pictures;
	for(const Job &job : jobs)
		if(job.fields[0] == "picture")
			pictures[job.fields[1]] = &job;
	for(Job &job : jobs) {
		if(job.fields[0] != "derived")
			continue;
		const auto base = pictures.find(job.fields.at(2));
		if(base == pictures.end())
			throw std::runtime_error(job.fields[1] + ": its base " + job.fields[2] + " is missing");
		Job::Part part = base->second->parts.at(0);
		part.entry.path = job.fields[1];
		part.full = ChangeLook(part.full, job.fields.at(3), false);
		part.half = ChangeLook(part.half, job.fields.at(3), true);
		job.parts.push_back(std::move(part));
	}
}

static int GroupOf(const std::string &path) {
	for(const auto &[start, group] : PATHS)
		if(path.starts_with(start))
			return group;
	return SCREENS;
}

// In rows, the tallest first. Everything lies on even places, so that the half-size pages match.
static void Pack(std::vector<Job::Part *> &parts, PicturePages &pages) {
	std::ranges::stable_sort(parts, [](const Job::Part *a, const Job::Part *b) {
		const int groupA = GroupOf(a->entry.path), groupB = GroupOf(b->entry.path);
		return groupA != groupB ? groupA < groupB : a->entry.height > b->entry.height;
	});
	int group = -1, x = 0, y = 0, rowHeight = 0;
	const auto closePage = [&] {
		if(pages.pages.empty())
			return;
		pages.pages.back().stripTop = y + rowHeight;
		pages.pages.back().height = y + rowHeight + GROUPS[group].strip;
	};
	for(Job::Part *part : parts) {
		const int width = (part->entry.width + 1) / 2 * 2 + 2 * BORDER, height = (part->entry.height + 1) / 2 * 2 + 2 * BORDER;
		if(width > PAGE_SIZE || height > PAGE_SIZE - GROUPS[GroupOf(part->entry.path)].strip)
			throw std::runtime_error(part->entry.path + " is too large");
		if(x + width > PAGE_SIZE) {
			x = 0;
			y += rowHeight;
			rowHeight = 0;
		}
		if(GroupOf(part->entry.path) != group || y + height > PAGE_SIZE - GROUPS[group].strip) {
			closePage();
			group = GroupOf(part->entry.path);
			pages.pages.push_back({.width = PAGE_SIZE, .isLate = GROUPS[group].isLate});
			x = y = rowHeight = 0;
		}
		part->entry.page = int(pages.pages.size()) - 1;
		part->entry.left = x + BORDER;
		part->entry.top = y + BORDER;
		x += width;
		rowHeight = std::max(rowHeight, height);
	}
	closePage();
}

static void Paint(std::vector<uint32_t> &page, int pageWidth, const Drawing &drawing, int left, int top, int border) {
	for(int y = -border; y < drawing.height + border; ++y)
		for(int x = -border; x < drawing.width + border; ++x)
			page[size_t(top + y) * size_t(pageWidth) + size_t(left + x)]
				= drawing.At(std::clamp(x, 0, drawing.width - 1), std::clamp(y, 0, drawing.height - 1));
}

static void WritePage(const std::vector<Job::Part *> &parts, const PicturePages &pages, size_t number, bool isHalf,
		const std::string &folder, int compression) {
	const int shrink = isHalf ? 2 : 1;
	const int width = pages.pages[number].width / shrink;
	std::vector<uint32_t> pixels(size_t(width) * size_t(pages.pages[number].height / shrink));
	for(const Job::Part *part : parts)
		if(size_t(part->entry.page) == number)
			Paint(pixels, width, isHalf ? part->half : part->full, part->entry.left / shrink, part->entry.top / shrink, BORDER / shrink);
	if(!PicturePages::WritePixels(folder, number, isHalf, pixels, compression))
		throw std::runtime_error("a page can't be written");
}

// For people and tests: what there is, with size, pivot and number of frames.
static void WriteList(const std::vector<Job> &jobs, const std::string &sounds, const std::string &folder) {
	std::vector<std::string> lines;
	for(const Job &job : jobs) {
		const PicturePages::Entry &first = job.parts.at(0).entry;
		std::ostringstream line;
		line << (first.frame < 0 ? "picture" : "sheet") << '\t' << first.path << '\t' << first.width << 'x' << first.height << '\t'
			<< first.pivotX << ',' << first.pivotY << '\t' << job.parts.size();
		lines.push_back(line.str());
	}
	std::error_code error;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(sounds, error))
		if(entry.path().extension() == ".ogg")
			lines.push_back("sound\t"
				+ std::filesystem::relative(entry.path(), std::filesystem::path(sounds).parent_path()).replace_extension().string());
	std::ranges::sort(lines);
	std::string content;
	for(const std::string &line : lines)
		content += line + '\n';
	if(!Folders::WriteFile(folder + "/assets.txt", content))
		throw std::runtime_error("the list can't be written");
}

int main(int count, char **arguments) {
	if(count != 5) {
		std::fputs("compile-assets DRAWINGS SOUNDS TARGET COMPRESSION\n", stderr);
		return 2;
	}
	const std::string drawings = arguments[1], sounds = arguments[2], target = arguments[3];
	const int compression = std::atoi(arguments[4]);
	try {
		std::vector<Job> jobs;
		std::ifstream index(drawings + "/pictures.tsv");
		for(std::string line; std::getline(index, line);)
			if(Job job{Split(line, '\t'), {}}; job.fields.size() >= 3)
				jobs.push_back(std::move(job));
		if(jobs.empty())
			throw std::runtime_error("there are no drawings in " + drawings);
		RenderAll(jobs, drawings);
		DeriveAll(jobs);

		std::vector<Job::Part *> parts;
		for(Job &job : jobs)
			for(Job::Part &part : job.parts)
				parts.push_back(&part);
		PicturePages pages;
		Pack(parts, pages);
		std::vector<std::thread> threads;
		std::atomic<bool> failed = false;
		for(size_t page = 0; page < pages.pages.size(); ++page)
			for(const bool isHalf : {false, true})
				threads.emplace_back([&, page, isHalf] {
					try {
						WritePage(parts, pages, page, isHalf, target, compression);
					} catch(const std::exception &error) {
						std::fprintf(stderr, "%s\n", error.what());
						failed = true;
					}
				});
		for(std::thread &thread : threads)
			thread.join();
		// The frames of a sheet are read in their order.
		std::ranges::stable_sort(parts, {}, [](const Job::Part *part) { return std::pair(part->entry.path, part->entry.frame); });
		for(const Job::Part *part : parts)
			pages.entries.push_back(part->entry);
		if(failed || !pages.Write(target))
			return 1;
		WriteList(jobs, sounds, target);
		std::printf("%zu pictures on %zu pages\n", parts.size(), pages.pages.size());
	} catch(const std::exception &error) {
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
	return 0;
}
