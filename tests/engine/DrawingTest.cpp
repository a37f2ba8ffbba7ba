#include "engine/Picture.h"
#include "engine/PicturePages.h"
#include "engine/Renderer.h"
#include "engine/Scene.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Text.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <filesystem>

static constexpr int SIZE = 64;

// One for all tests. It stays open: the graphics libraries don't give everything back when they are closed.
static SDL_Renderer *Target() {
	static SDL_Renderer *const target = [] {
		SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
		SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
		SDL_InitSubSystem(SDL_INIT_VIDEO);
		return SDL_CreateRenderer(SDL_CreateWindow("", 0, 0, SIZE, SIZE, 0), -1, 0);
	}();
	return target;
}

// Draws white squares of 20 units and reads single pixels back.
class DrawingTest : public testing::Test {
protected:
	DrawingTest() {
		Screen::Set(SIZE, SIZE);
		square.page = 0;
		square.size = {20, 20};
		square.right = square.bottom = 0.5f;
	}
	~DrawingTest() override { Screen::Set(1080, 1920); }

	SceneObject *Add(float x, float z, Color color, SceneObject *parent = nullptr) {
		SceneObject *object = SceneObject::Create("square");
		object->SetParent(parent);
		object->SetPosition(x, 32, z);
		object->GetSprite().SetPicture(&square);
		object->GetSprite().SetColor(color);
		return object;
	}

	// Red, green and blue at this place of the world, two digits each.
	std::string At(int x, int y = 32) {
		SDL_Renderer *target = Target();
		Renderer renderer(target, 1);
		const std::vector<uint32_t> pixels(64 * 64, 0xFFFFFFFF);
		renderer.AddPage({64, 64, 64, pixels.data()});
		SDL_SetRenderDrawColor(target, 0, 0, 0, 255);
		SDL_RenderClear(target);
		renderer.Draw(scene.FirstObject(), 0, SIZE, 1);
		const SDL_Rect area{x, SIZE - 1 - y, 1, 1};
		unsigned char color[3]{};
		EXPECT_EQ(SDL_RenderReadPixels(target, &area, SDL_PIXELFORMAT_RGB24, color, 3), 0) << SDL_GetError();
		char text[7];
		std::snprintf(text, sizeof text, "%02x%02x%02x", color[0], color[1], color[2]);
		return text;
	}

	Scene scene;
	Picture square;
};

static constexpr Color RED{1, 0, 0, 1}, GREEN{0, 1, 0, 1}, BLUE{0, 0, 1, 1};

TEST_F(DrawingTest, TheNearerCoversTheDeeperAndTheNewerTheOlder) {
	Add(10, 5, RED);
	Add(20, 4.9999f, GREEN);
	Add(26, 5, BLUE);
	Add(50, 7, RED);
	Add(50, 7, BLUE);
	EXPECT_EQ(At(5), "ff0000");
	EXPECT_EQ(At(15), "00ff00");
	EXPECT_EQ(At(28), "00ff00");
	EXPECT_EQ(At(33), "0000ff");
	EXPECT_EQ(At(50), "0000ff");
	EXPECT_EQ(At(15, 50), "000000");
}

TEST_F(DrawingTest, ATurnedCardShowsWhatLayBehind) {
	SceneObject *card = SceneObject::Create("card");
	card->SetPosition(32, 0, 20);
	Add(0, -1, RED, card);
	Add(0, 1, GREEN, card);
	EXPECT_EQ(At(32), "ff0000");
	card->SetFlip(180);
	EXPECT_EQ(At(32), "00ff00");
	card->SetFlip(90);
	EXPECT_EQ(At(32), "000000");
}

TEST_F(DrawingTest, HiddenAndFadedThings) {
	SceneObject *object = Add(32, 5, {1, 1, 1, 0.5f});
	const std::string half = At(32);
	EXPECT_TRUE(half == "808080" || half == "7f7f7f") << half;
	object->GetSprite().SetColor({1, 1, 1, 3});
	EXPECT_EQ(At(32), "ffffff");
	object->GetSprite().SetVisible(false);
	EXPECT_EQ(At(32), "000000");
	Add(0, 0, RED, object)->SetPosition(0, 0, 0);
	EXPECT_EQ(At(32), "ff0000");
	object->SetActive(false);
	EXPECT_EQ(At(32), "000000");
}

TEST_F(DrawingTest, TextsStandOverPicturesOfTheSameDepth) {
	SceneObject *label = SceneObject::Create("label");
	label->SetPosition(32, 32, 5);
	label->AddText().SetFontSize(400);
	label->AddText().SetColor(GREEN);
	label->AddText().SetText("▇");
	Add(32, 5, RED);
	EXPECT_EQ(At(32), "00ff00");
}

TEST(Pictures, AreFoundWhateverTheCaseAndNeverOutside) {
	std::string folder = (std::filesystem::temp_directory_path() / "keepvale-test-XXXXXX").string();
	ASSERT_TRUE(mkdtemp(folder.data()));
	PicturePages pages;
	pages.pages = {{.width = 100, .height = 50, .stripTop = 50}};
	pages.entries = {{.path = "GFX/HUD/coin", .width = 24, .height = 40, .shownLeft = 6, .shownWidth = 18, .shownHeight = 30,
			.left = 10, .top = 10, .pivotY = 0},
		{.path = "GFX/box", .frame = 0, .width = 8, .height = 8}, {.path = "GFX/box", .frame = 1, .width = 9, .height = 8}};
	ASSERT_TRUE(pages.Write(folder));
	ASSERT_TRUE(Pictures::Open(folder));
	std::filesystem::remove_all(folder);

	const Picture &coin = *Pictures::Find("gfx/hud/COIN");
	EXPECT_FALSE(coin.IsMissing());
	EXPECT_EQ(coin.size, (Vector2{24, 40}));
	EXPECT_EQ(coin.pivot, (Vector2{0.5f, 0}));
	EXPECT_FLOAT_EQ(coin.right, 0.28f);
	EXPECT_FLOAT_EQ(coin.bottom, 0.8f);
	EXPECT_EQ(coin.shown.left, 0.25f);
	EXPECT_EQ(coin.shown.bottom, 0.25f);
	EXPECT_EQ(Pictures::FindSheet("GFX/Box")[1]->size.x, 9);
	EXPECT_EQ(Pictures::FindSheet("GFX/Box")[2]->size.x, 128);
	for(const char *path : {"GFX/box", "/etc/passwd", "../GFX/HUD/coin", ""}) {
		EXPECT_TRUE(Pictures::Find(path)->IsMissing()) << path;
		EXPECT_EQ(Pictures::Find(path)->size, (Vector2{128, 128})) << path;
	}
}
