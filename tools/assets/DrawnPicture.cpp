#include "DrawnPicture.h"

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <fstream>
#include <functional>
#include <map>
#include <sstream>
#include <stdexcept>
#include <thread>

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

// One line of the list, and what became of it.
struct Row {
	std::vector<std::string> fields;
	DrawnPicture picture;
	// As a derived picture has no file of its own.
	const std::string &Base() const { return fields[0] == "derived" ? fields.at(2) : fields[1]; }
};

static void RenderRow(Row &row, const std::string &folder) {
	const std::string &kind = row.fields[0], &path = row.fields[1], file = folder + "/" + path;
	DrawnPicture &picture = row.picture;
	const std::vector<std::string> pivot = Split(row.fields.at(2), ',');
	picture.path = path;
	picture.isSheet = kind != "picture";
	picture.pivotX = std::stof(pivot.at(0));
	picture.pivotY = std::stof(pivot.at(1));
	if(kind == "picture")
		picture.frames.push_back(Render(file + ".svg"));
	else if(kind == "sheet") {
		const int count = std::stoi(row.fields.at(3));
		for(int i = 0; i < count; ++i)
			picture.frames.push_back(Render(file + "." + std::to_string(i) + ".svg"));
		// Index 0 stands for the whole sheet, which nobody shows.
		if(row.fields.at(4) == "whole-first")
			picture.frames.insert(picture.frames.begin(), picture.frames.at(0));
	} else if(kind == "slices") {
		const Drawing whole = Render(file + ".svg");
		const std::vector<int> columns = Numbers(row.fields.at(3));
		picture.columns = columns.size();
		int top = 0;
		for(const int height : Numbers(row.fields.at(4))) {
			int left = 0;
			for(const int width : columns) {
				picture.frames.push_back(whole.Cut(left, top, width, height));
				left += width;
			}
			top += height;
		}
	} else
		throw std::runtime_error("its kind \"" + kind + "\" is unknown");
}

// For all rows at once on all processors. A row that fails is emptied.
static void ForAll(std::vector<Row> &rows, const std::function<void(Row &)> &step) {
	std::atomic<size_t> next = 0;
	std::vector<std::jthread> threads;
	for(unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
		threads.emplace_back([&] {
			for(size_t number; (number = next++) < rows.size();)
				try {
					step(rows[number]);
				} catch(const std::exception &error) {
					std::fprintf(stderr, "%s can't be drawn: %s\n", rows[number].fields[1].c_str(), error.what());
					rows[number].picture.frames.clear();
				}
		});
}

std::vector<DrawnPicture> DrawnPicture::RenderAll(const std::string &folder, const std::string &start) {
	std::vector<Row> rows;
	std::ifstream list(folder + "/pictures.tsv");
	for(std::string line; std::getline(list, line);)
		if(Row row{Split(line, '\t'), {}}; row.fields.size() > 2)
			rows.push_back(std::move(row));
	if(!start.empty()) {
		std::vector<std::string> wanted;
		for(const Row &row : rows)
			if(row.fields[1].starts_with(start))
				wanted.push_back(row.Base());
		std::erase_if(rows, [&](const Row &row) {
			return !row.fields[1].starts_with(start) && std::ranges::find(wanted, row.fields[1]) == wanted.end();
		});
	}

	ForAll(rows, [&](Row &row) {
		if(row.fields[0] != "derived")
			RenderRow(row, folder);
	});
	std::map<std::string, const DrawnPicture *> bases;
	for(const Row &row : rows)
		if(row.fields[0] == "picture" && !row.picture.frames.empty())
			bases[row.fields[1]] = &row.picture;
	ForAll(rows, [&](Row &row) {
		if(row.fields[0] != "derived")
			return;
		const auto base = bases.find(row.Base());
		if(base == bases.end())
			throw std::runtime_error("its base " + row.Base() + " is missing");
		row.picture = *base->second;
		row.picture.path = row.fields[1];
		row.picture.frames[0] = row.picture.frames[0].ChangeLook(row.fields.at(3));
	});

	std::vector<DrawnPicture> pictures;
	for(Row &row : rows)
		if(!row.picture.frames.empty() && row.picture.path.starts_with(start))
			pictures.push_back(std::move(row.picture));
	std::ranges::stable_sort(pictures, {}, &DrawnPicture::path);
	return pictures;
}
