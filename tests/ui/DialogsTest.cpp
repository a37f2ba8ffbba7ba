#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Application.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/GameEventReceiver.h"
#include "shell/Launch.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/HeroData.h"
#include "ui/building/MenuForge.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/ItemDiamonds.h"
#include "ui/toolkit/ItemGold.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <functional>

static bool Shows(const std::string &key) {
	return FindText(GetText(key)).has_value();
}

static void Tap(Vector2 place, const std::function<void()> &frame) {
	Input::Get().TouchDown(1, place);
	frame();
	Input::Get().TouchUp(1, place);
	frame();
}

static Vector2 PlaceOf(const std::string &key) {
	const std::optional<SeenObject> text = FindText(GetText(key));
	if(!text)
		throw std::runtime_error("not on the screen: " + key);
	return text->Center();
}

class Dialogs : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		BuildShopTown();
		shop = Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	}

	void TapAt(Vector2 place, double wait = 0.5) {
		Tap(place, [this] { run.Frame(); });
		run.Run(wait);
	}
	void TapOn(const std::string &key) { TapAt(PlaceOf(key)); }
	void Send(EventType type, EventPayload object = {}) {
		GameEventManager::SendEvent(type, std::move(object));
		run.Run(0.5);
	}

	GameRun run;
	BuildingData *shop = nullptr;
};

// Hears what only the settings dialog says.
struct SettingsProbe : GameEventReceiver {
	SettingsProbe() { GameEventManager::instance->Register(this); }
	void OnEventReceived(const GameEvent &event) override {
		using enum EventType;
		for(const EventType type : {GAME_EVENT_EXIT_GAME, GAME_EVENT_TOGGLE_SFX_VOLUME, GAME_EVENT_TOGGLE_MUSIC_VOLUME,
				GAME_EVENT_ENABLE_NOTIFICATIONS, GAME_EVENT_DISABLE_NOTIFICATIONS, GAME_EVENT_CHANGE_LANGUAGE_START,
				GAME_EVENT_SHOW_EXTERNAL_SOCIAL, GAME_EVENT_SHOW_EXTERNAL_COMMUNITY})
			heard += event.eventType == type;
	}
	int heard = 0;
};

TEST_F(Dialogs, AQuestionKeepsEveryTapFromTheSettingsBehindIt) {
	// The edition whose settings have the most buttons.
	GameManager::CHINESE_VERSION = false;
	SettingsProbe settings;
	for(float y = 60; y < Screen::Height(); y += 60)
		for(float x = 100; x < Screen::Width(); x += 220) {
			if(!Game().IsOpen(ScreenKind::SETTINGS))
				Game().CreateConfigMenu();
			if(!Game().IsOpen(ScreenKind::QUESTION))
				Game().CreateMenuConfirmReskillEmployee(shop->employees[0].get());
			run.Run(0.5);
			TapAt({x, y});
			EXPECT_EQ(settings.heard, 0) << "tap at " << x << ", " << y;
		}
	GameManager::CHINESE_VERSION = true;
}

TEST_F(Dialogs, AQuestionClosesWhenItsOwnAnswerIsGiven) {
	EmployeeData *asked = shop->employees[0].get(), *other = Employees().FindEmployeeById(1);
	Game().CreateMenuConfirmReskillEmployee(asked);
	Send(EventType::GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, other);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::QUESTION));
	Send(EventType::GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, asked);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::QUESTION));
	EXPECT_FALSE(Game().IsPaused());

	// The player comes back from rating the game to where he was.
	Game().CreateMenuConfirmRateMe();
	run.Run(0.5);
	TapOn("RATE_ME_ACCEPT");
	EXPECT_TRUE(Game().IsOpen(ScreenKind::QUESTION));
	TapOn("ABORT");
	EXPECT_FALSE(Game().IsOpen(ScreenKind::QUESTION));
}

TEST_F(Dialogs, TheBackKeyClosesThePageInFrontFirst) {
	Game().CreateConfigMenu();
	Game().loadPrivacy();
	run.Run(0.5);
	Input::Get().PressBack();
	run.Run(0.5);
	EXPECT_FALSE(Shows("PRIVACY_PAGE"));
	EXPECT_TRUE(Game().IsOpen(ScreenKind::SETTINGS));
}

TEST_F(Dialogs, AnExplanationGoesWithWhatItExplains) {
	const struct {
		const char *way;
		std::function<void()> open, leave;
	} ways[] = {
		{"back key", [] { Game().CreateConfigMenu(); }, [] { Input::Get().PressBack(); }},
		{"another tab", [] { Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_QUESTS); },
			[] { Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY); }},
		{"a level up", [] {}, [] { Game().CreateLevelUpScreen(); }},
		{"another player", [] {}, [] { Game().SwitchUser("Somebody else"); }},
	};
	for(const auto &[way, open, leave] : ways) {
		open();
		run.Run(0.5);
		PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)->Create("Why", "", 500, 900, InfoTouchText::FRONT);
		run.Run(0.5);
		EXPECT_TRUE(FindText("Why")) << way;
		leave();
		run.Run(1);
		EXPECT_FALSE(FindText("Why")) << way;
	}
}

TEST_F(Dialogs, GoodsAreDeletedUpToTheChosenLevel) {
	ASSERT_GE(shop->inventoryList.size(), 2u);
	shop->inventoryList[0]->level = 1;
	shop->inventoryList[1]->level = 2;
	const InventoryItemData *better = shop->inventoryList[1].get();
	const auto isThere = [&] { return std::ranges::count(shop->inventoryList, better, [](const auto &item) { return item.get(); }); };
	Game().CreateDeleteItemMenu(shop);
	run.Run(0.5);
	EXPECT_TRUE(Shows("DELETE_ITEMS_ALL_LEVELS"));
	const Vector2 middle = PlaceOf("DELETE_ITEMS_ALL_LEVELS");
	const float reach = Screen::Width() / 2 - 116;
	// One down from "all" is the highest level, and round again.
	TapAt({middle.x - reach, middle.y});
	EXPECT_EQ(shop->deleteBorder, 25);
	TapAt({middle.x + reach, middle.y});
	TapAt({middle.x + reach, middle.y});
	EXPECT_EQ(shop->deleteBorder, 1);
	const size_t before = shop->inventoryList.size();
	TapOn("DELETE_ITEMS_CONFIRM");
	EXPECT_FALSE(Game().IsOpen(ScreenKind::QUESTION));
	EXPECT_LT(shop->inventoryList.size(), before);
	EXPECT_EQ(isThere(), 1);
}

TEST_F(Dialogs, ALongerExplanationStaysClearOfTheChosenLevel) {
	shop->deleteBorder = 2;
	Game().CreateDeleteItemMenu(shop);
	run.Run(0.5);
	shop->deleteBorder = 0;
	run.Frame();
	const auto top = [] { return FindText(GetText("DELETE_ITEMS_ALL_LEVELS_DESC"))->upperRight.y; };
	const float first = top();
	run.Run(0.5);
	EXPECT_EQ(top(), first);
}

TEST_F(Dialogs, ANewLevelIsGrantedOnceByATapBesideTheCards) {
	PlayerData &player = Player();
	player.cityLevel = 1;
	player.diamonds = 0;
	player.cityLevelXPLong = PlayerData::GetXPForLevel(1);
	player.markedForLevelUp = true;
	Game().CreateLevelUpScreen();
	const Vector2 beside{Screen::Width() / 2, 100};
	TapAt(beside, 0.2);
	EXPECT_EQ(player.cityLevel, 1) << "a tap while it still opens";
	run.Run(2);
	TapAt(FindObject("ItemDiamonds")->Center());
	EXPECT_EQ(player.cityLevel, 1) << "a tap on a card";
	// The explanation goes first.
	TapAt(beside);
	TapAt(beside, 0);
	TapAt(beside, 1);
	EXPECT_EQ(player.cityLevel, 2);
	EXPECT_EQ(player.diamonds, 5);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::LEVEL_UP));
	EXPECT_FALSE(Game().IsPaused());
}

TEST_F(Dialogs, ABuildingsCardOffersWhatIsPossible) {
	BuildingData *dungeon = Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
	ASSERT_TRUE(dungeon);
	const struct {
		BuildingData *building;
		int cityLevel;
		bool isClosed;
		const char *offer;
		bool isPossible;
	} CASES[] = {
		{shop, 4, false, "BUILDING_STORE_BUILDING", false},
		{shop, 4, true, "BUILDING_UNLOCK_CITY_BUILDING", true},
		// The only dungeon stays open.
		{dungeon, 5, false, "BUILDING_LOCK_DUNGEON", false},
		{dungeon, 5, true, "BUILDING_UNLOCK_DUNGEON", true},
		{shop, 5, false, "BUILDING_STORE_BUILDING", true},
	};
	for(const auto &[building, cityLevel, isClosed, offer, isPossible] : CASES) {
		Player().cityLevel = cityLevel;
		building->isClosed = isClosed;
		Game().CreateBuildingCard(building, 0, false, true);
		// Whoever tapped at this place before needs a second to read.
		run.Run(1.1);
		TapOn(offer);
		EXPECT_EQ(Game().IsOpen(ScreenKind::BUILDING_CARD), !isPossible) << offer;
		EXPECT_FALSE(isClosed && building->isClosed) << offer;
		if(Game().IsOpen(ScreenKind::BUILDING_CARD))
			Game().GetScreens().OnBackKey();
		run.Run(0.5);
	}
	EXPECT_TRUE(shop->isStored);
	EXPECT_FALSE(Game().IsPaused());
}

TEST_F(Dialogs, RewardsCountUpToTheWholeAmount) {
	const Handle<ItemGold> gold = PrefabFactory::Create<ItemGold>(PrefabFactory::ITEM_GOLD);
	gold->Create(240, 240, 20'000'001, 2, 0);
	const Handle<ItemDiamonds> diamonds = PrefabFactory::Create<ItemDiamonds>(PrefabFactory::ITEM_DIAMONDS);
	diamonds->Create(240, 240, 12345, 0, false, 0);
	EXPECT_FALSE(FindText("20,000,001"));
	EXPECT_TRUE(FindText("12345"));
	run.Run(2.1);
	EXPECT_TRUE(FindText("20,000,001"));
}

// On a tablet the longest ones would reach under the HUD, with the button that closes them.
TEST(TallDialogs, StayBelowTheHud) {
	Screen::SetShape(1080, 1440);
	GameRun run;
	run.Start("", "en");
	BuildingData *dungeon = Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
	dungeon->level = 12;
	Game().CreateBuildingCard(dungeon, 0, false, true);
	run.Run(1);
	EXPECT_LE(FindObject("BuildingCard/Card")->upperRight.y, Screen::Height() - Game().GetHUDManager()->GetHudHeight() + 1);
	Game().GetScreens().OnBackKey();
	run.Run(0.5);

	BuildFullTown();
	BuildingData *tavern = Buildings().FindBuildingByType(BuildingType::TAVERN);
	Game().UpdateOrCreateBuildingMenu(tavern, true);
	run.Run(1);
	Game().CreateEmployeeSelectMenu(tavern, 0, 0);
	run.Run(1);
	const std::optional<SeenObject> headline = FindText(GetText("SELECT_AN_EMPLOYEE"));
	ASSERT_TRUE(headline);
	EXPECT_LE(headline->upperRight.y, Screen::Height() - Game().GetHUDManager()->GetMinimizedHudHeight());
	Screen::SetShape(1080, 1920);
}

// On one channel nobody plays before he has accepted the terms, and he may read them first.
TEST(Consent, IsAskedForWhileTheGameLoads) {
	const std::filesystem::path folder = std::filesystem::temp_directory_path() / "keepvale-consent";
	std::filesystem::remove_all(folder);
	std::filesystem::create_directories(folder);
	Settings::Set("CHANNEL_ID", "17");
	std::unique_ptr<Application> game = Launch({.dataFolder = folder, .language = "en", .hidden = true});
	ASSERT_TRUE(game);
	const auto frame = [&] { game->Frame(1.0f / GameRun::FRAMES_PER_SECOND); };
	const auto runUntil = [&](const std::function<bool()> &isDone) {
		for(int frames = 0; frames < 60 * GameRun::FRAMES_PER_SECOND && !isDone(); ++frames)
			frame();
		return isDone();
	};
	const auto isPlaying = [] { return GameManager::instance && !Game().isLoading; };
	ASSERT_TRUE(runUntil([] { return GameManager::instance && Game().IsOpen(ScreenKind::LEGAL); }));
	for(int i = 0; i < 60; ++i)
		frame();
	EXPECT_FALSE(isPlaying());
	for(const auto &[button, page] : {std::pair{"PRIVACY", "PRIVACY_PAGE"}, {"TERMS", "TERMS_PAGE"}}) {
		Tap(PlaceOf(button), frame);
		EXPECT_TRUE(runUntil([&] { return Shows(page); })) << page;
		// The page lies over the button that would accept.
		Tap({Screen::Width() / 2, Screen::Height() / 2 - 100}, frame);
		Tap(FindObject("Close")->Center(), frame);
		EXPECT_TRUE(runUntil([&] { return !Shows(page); })) << page;
	}
	EXPECT_TRUE(Game().IsOpen(ScreenKind::LEGAL));
	Tap(PlaceOf("ACCEPT_AND_CONFIRM"), frame);
	EXPECT_TRUE(runUntil(isPlaying));
	game.reset();
	Settings::Clear();
	std::filesystem::remove_all(folder);
}

TEST_F(Dialogs, AnswersCountOnce) {
	PlayerData &player = Player();
	player.diamonds = 100;
	Game().CreateMenuRefillUnicorns();
	run.Run(0.5);
	const std::optional<SeenObject> price = FindText("25");
	ASSERT_TRUE(price);
	for(int tap = 0; tap < 3; ++tap)
		Tap(price->Center(), [this] { run.Frame(); });
	run.Run(0.5);
	EXPECT_EQ(player.diamonds, 75);
}

// Nobody pays for what he has got meanwhile.
TEST_F(Dialogs, EnergyThatComesAnswersTheQuestionForIt) {
	PlayerData &player = Player();
	player.diamonds = 100;
	for(const bool isFood : {true, false}) {
		player.sendUnicorn = 0;
		player.sendUnicornStartTime = GameManager::Now();
		Game().CreateMenuRefillUnicorns();
		run.Run(0.5);
		const std::optional<SeenObject> price = FindText("25");
		ASSERT_TRUE(price);
		if(isFood)
			player.AddUnicornFood(1);
		else
			run.Away(8 * 3600);
		run.Run(0.5);
		EXPECT_FALSE(Game().IsOpen(ScreenKind::QUESTION));
		TapAt(price->Center());
		EXPECT_EQ(player.diamonds, 100);
	}
}

// The next level would be dearer than the one that he was asked about.
TEST_F(Dialogs, ARoyalWhoRisesAnswersTheQuestionForIt) {
	EmployeeManager &employees = Employees();
	EmployeeData *treasurer = employees.FindEmployeeById(EmployeeManager::ROYAL_TREASURE);
	Player().diamonds = 1000;
	treasurer->AddCollected(1);
	Game().CreateMenuConfirmBuyRoyalUpgrade(treasurer);
	run.Run(0.5);
	ASSERT_TRUE(Game().IsOpen(ScreenKind::QUESTION));
	employees.AddRoyalValue(treasurer, treasurer->royalLevelMaxCollect);
	run.Run(0.5);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::QUESTION));
}

TEST_F(Dialogs, AClosingDialogTakesNoMoreAnswers) {
	PlayerData &player = Player();
	player.diamonds = 100;
	Game().CreateMenuRefillUnicorns();
	run.Run(0.5);
	TapAt(PlaceOf("ABORT"), 0.05);
	const std::optional<SeenObject> price = FindText("25");
	ASSERT_TRUE(price);
	TapAt(price->Center());
	EXPECT_EQ(player.diamonds, 100);
	EXPECT_FALSE(Game().IsPaused());
}

// The second tap of an impatient player ends after the dialog has gone.
TEST_F(Dialogs, WhatADialogCoversIsNotTappedWhenItCloses) {
	const auto building = FindObject("Building 20");
	ASSERT_TRUE(building);
	Game().CreateConfigMenu();
	run.Run(0.5);
	TapAt(building->Center(), 0.1);
	Input::Get().TouchDown(1, building->Center());
	run.Run(0.2);
	ASSERT_FALSE(Game().IsOpen(ScreenKind::SETTINGS));
	Input::Get().TouchUp(1, building->Center());
	run.Run(0.5);
	EXPECT_FALSE(FindObject("MenuBuildingSelect"));
	TapAt(building->Center());
	EXPECT_TRUE(FindObject("MenuBuildingSelect"));
}

// However the fingers leave it.
TEST_F(Dialogs, AButtonThatIsLetGoIsNotHeldAnyMore) {
	Game().CreateConfigMenu();
	run.Run(0.5);
	const auto face = FindObject("MenuComponentConfig/ComponentFullButton/DefaultButtonPrefab/TiledBar");
	ASSERT_TRUE(face);
	const Vector2 place = face->Center(), away{place.x, place.y + 300}, beside{place.x + 100, place.y};
	Input &input = Input::Get();
	const std::function<void()> waysToLetGo[] = {
		[&] {
			input.TouchMove(1, away);
			run.Frame();
			input.TouchUp(1, away);
		},
		[&] {
			input.TouchDown(2, beside);
			run.Frame();
			input.TouchUp(1, place);
			input.TouchUp(2, beside);
		},
	};
	for(const auto &letGo : waysToLetGo) {
		input.TouchDown(1, place);
		run.Run(0.2);
		EXPECT_LT(face->object->Scale().x, 1);
		letGo();
		run.Run(0.5);
		EXPECT_EQ(face->object->Scale().x, 1);
	}
}

TEST_F(Dialogs, AMenuHoldsStillUnderATap) {
	// With more slots than the screen can show.
	shop->level = 25;
	Game().UpdateOrCreateBuildingMenu(shop, true);
	run.Run(0.5);
	const float &scrolled = Game().GetMenuForge()->contentY;
	const auto picture = FindObject("MenuComponentInfoHeader/DefaultButtonPrefab");
	ASSERT_TRUE(picture);
	const auto drag = [&](Vector2 place, float way) {
		Input::Get().TouchDown(1, place);
		run.Frame();
		Input::Get().TouchMove(1, {place.x, place.y + way});
		run.Frame();
		Input::Get().TouchUp(1, {place.x, place.y + way});
		// Until it no longer slides.
		run.Run(3);
	};
	drag(picture->Center(), 60);
	const float before = scrolled;
	EXPECT_GT(before, 0);
	drag({540, 800}, -6);
	EXPECT_EQ(scrolled, before);
}

TEST_F(Dialogs, AMenuLeftWhileItGlidesIsFoundAtRest) {
	shop->level = 25;
	Game().UpdateOrCreateBuildingMenu(shop, true);
	run.Run(0.5);
	Input &input = Input::Get();
	input.TouchDown(1, {540, 700});
	run.Frame();
	for(const float y : {800.f, 900.f, 1000.f}) {
		input.TouchMove(1, {540, y});
		run.Frame();
	}
	input.TouchUp(1, {540, 1000});
	run.Run(0.1);
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_SHOP);
	run.Run(1);
	const float &scrolled = Game().GetMenuForge()->contentY;
	const float left = scrolled;
	EXPECT_GT(left, 0);
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY);
	run.Run(1);
	EXPECT_EQ(scrolled, left);
}

// Also where the pointer stands on a button.
TEST_F(Dialogs, TheWheelScrollsAMenu) {
	shop->level = 25;
	Game().UpdateOrCreateBuildingMenu(shop, true);
	run.Run(0.5);
	const float &scrolled = Game().GetMenuForge()->contentY;
	const auto turn = [&](Vector2 place, float notches) {
		Input::Get().MoveMouse(place);
		Input::Get().TurnWheel(notches);
		run.Run(2);
	};
	turn(FindObject("MenuComponentInfoHeader/DefaultButtonPrefab")->Center(), -1);
	const float notch = scrolled;
	EXPECT_GT(notch, 0);
	turn({540, 800}, -1);
	EXPECT_NEAR(scrolled, 2 * notch, 5);
	turn({540, 800}, 3);
	EXPECT_EQ(scrolled, 0);
}
