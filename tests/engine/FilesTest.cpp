#include "engine/Folders.h"
#include "engine/Preferences.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <set>
#include <sys/stat.h>

class FilesTest : public testing::Test {
protected:
	FilesTest() : folder((std::filesystem::temp_directory_path() / "keepvale-test-XXXXXX").string()) {
		EXPECT_TRUE(mkdtemp(folder.data()));
	}
	~FilesTest() override { std::filesystem::remove_all(folder); }
	std::string folder;
};

TEST_F(FilesTest, PreferencesSurviveATornFile) {
	const std::string file = folder + "/preferences";
	Preferences::Open(file);
	Preferences::SetInt("level_reached", -7);
	Preferences::SetText("orders", "one\ttwo\nthree\\n 金");
	Preferences::SetText("zebra", "last");
	ASSERT_TRUE(Preferences::Save());

	std::string content;
	ASSERT_TRUE(Folders::ReadFile(file, content));
	ASSERT_TRUE(Folders::WriteFile(file, std::string("\0\0\n", 3) + content.substr(0, content.size() - 3)));
	Preferences::Open(file);
	EXPECT_EQ(Preferences::GetInt("level_reached"), -7);
	EXPECT_EQ(Preferences::GetText("orders"), "one\ttwo\nthree\\n 金");
	EXPECT_EQ(Preferences::GetText("zebra", "none"), "none");
	EXPECT_EQ(Preferences::GetInt("orders", 5), 5);
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldFile) {
	const std::string file = folder + "/save";
	ASSERT_TRUE(Folders::WriteFile(file, "old"));
	std::filesystem::create_directory(file + ".new");
	EXPECT_FALSE(Folders::WriteFile(file, "new"));
	std::string content;
	ASSERT_TRUE(Folders::ReadFile(file, content));
	EXPECT_EQ(content, "old");
	EXPECT_FALSE(Folders::ReadFile(folder + "/missing", content));
}

// Like /dev/null, which root could replace.
TEST_F(FilesTest, OnlyFilesAreReplaced) {
	const std::string pipe = folder + "/pipe";
	ASSERT_EQ(mkfifo(pipe.c_str(), 0600), 0);
	EXPECT_FALSE(Folders::WriteFile(pipe, "new"));
	EXPECT_TRUE(std::filesystem::is_fifo(pipe));
}

TEST(Folders, NamesFromOutsideStayInTheirFolderAndApart) {
	EXPECT_EQ(Folders::SafeName("Ida-7"), "Ida-7");
	std::set<std::string> names;
	for(const char *name : {"", ".", "..", "../x", "..%2Fx", "a/b", "a_b", "a\\b", "C:", "\n", "名", "%"}) {
		const std::string safe = Folders::SafeName(name);
		EXPECT_EQ(safe.find_first_of("/\\:\n"), std::string::npos) << name;
		EXPECT_NE(safe.front(), '.') << name;
		EXPECT_TRUE(names.insert(safe).second) << name;
	}
	EXPECT_LT(Folders::SafeName(std::string(5000, 'x')).size(), 200u);
}
