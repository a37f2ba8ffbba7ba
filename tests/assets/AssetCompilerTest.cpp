#include "engine/Folders.h"
#include "engine/PicturePages.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

static std::filesystem::path BuildFolder() {
	return std::filesystem::read_symlink("/proc/self/exe").parent_path();
}

static std::string Read(const std::string &file) {
	std::string content;
	EXPECT_TRUE(Folders::ReadFile(file, content)) << file;
	return content;
}

// The first field of each line, or the one after it.
static std::set<std::string> Paths(const std::string &list, int field) {
	std::set<std::string> paths;
	std::istringstream lines(Read(list));
	for(std::string line; std::getline(lines, line);) {
		std::istringstream fields(line);
		std::string path;
		for(int i = 0; i <= field; ++i)
			std::getline(fields, path, '\t');
		paths.insert(path);
	}
	return paths;
}

class AssetCompilerTest : public testing::Test {
protected:
	AssetCompilerTest() : folder((std::filesystem::temp_directory_path() / "keepvale-test-XXXXXX").string()) {
		EXPECT_TRUE(mkdtemp(folder.data()));
	}
	~AssetCompilerTest() override { std::filesystem::remove_all(folder); }

	// A square of 20 units in a picture of 40.
	void Draw(const std::string &name, const std::string &color) {
		std::ofstream(folder + "/" + name + ".svg") << "<svg xmlns='http://www.w3.org/2000/svg' width='40' height='40'>"
			"<path d='M10 10h20v20h-20z' fill='" + color + "'/></svg>";
	}
	int Compile() {
		const std::string program = (BuildFolder() / "keepvale-assets").string();
		const std::string quoted = "'" + folder + "'";
		return std::system(("'" + program + "' " + quoted + " none " + quoted + " 1 2>" + quoted + "/errors").c_str());
	}
	// Red, green, blue and alpha in the middle of a picture, from the page.
	uint32_t Middle(const std::string &path, bool isHalf) {
		PicturePages pages;
		EXPECT_TRUE(pages.Read(folder));
		const auto entry = std::ranges::find(pages.entries, path, &PicturePages::Entry::path);
		if(entry == pages.entries.end())
			return 0;
		const size_t page = size_t(entry->page), shrink = isHalf ? 2 : 1;
		std::vector<uint32_t> pixels;
		EXPECT_TRUE(pages.ReadPixels(folder, page, isHalf, pixels));
		const int x = entry->left + entry->width / 2 - entry->shownLeft, y = entry->top + entry->height / 2 - entry->shownTop;
		return pixels[size_t(y) / shrink * (size_t(pages.pages[page].width) / shrink) + size_t(x) / shrink];
	}
	std::string folder;
};

TEST_F(AssetCompilerTest, ABrokenDrawingCostsOnlyItself) {
	std::ofstream(folder + "/pictures.tsv") << "derived\tghost\tbroken\tgrey\n" "derived\tgrey\tgood\tgrey\n"
		"picture\tbroken\t0.5,0.5\n" "picture\tgood\t0.5,0\n" "picture\tmissing\t0.5,0.5\n" "sheet\twalk\t0.5,0\t2\twhole-first\n";
	Draw("good", "#ff0000");
	Draw("walk.0", "#00ff00");
	Draw("walk.1", "#0000ff");
	std::ofstream(folder + "/broken.svg") << "<svg width='40'><path";
	ASSERT_EQ(Compile(), 0);
	EXPECT_EQ(Read(folder + "/assets.txt"), "good\t40x40\t0.5,0\t1\n" "grey\t40x40\t0.5,0\t1\n" "walk\t40x40\t0.5,0\t3\n");
	const std::string errors = Read(folder + "/errors");
	EXPECT_EQ(std::ranges::count(errors, '\n'), 3) << errors;

	EXPECT_EQ(Middle("good", false), 0xFFFF0000);
	EXPECT_EQ(Middle("good", true), 0xFFFF0000);
	EXPECT_EQ(Middle("grey", false), 0xFF4D4D4D);
	// What has changed is drawn anew, although the old pixels are kept.
	Draw("good", "#0000ff");
	ASSERT_EQ(Compile(), 0);
	EXPECT_EQ(Middle("good", false), 0xFF0000FF);
	EXPECT_EQ(Middle("walk", false), 0xFF00FF00);
}

TEST(Assets, EveryDrawingOfTheGameIsCompiled) {
	const std::set<std::string> compiled = Paths((BuildFolder() / "assets.txt").string(), 0);
	for(const std::string &path : Paths((BuildFolder() / "drawings/pictures.tsv").string(), 1))
		EXPECT_TRUE(compiled.contains(path)) << path;
}
