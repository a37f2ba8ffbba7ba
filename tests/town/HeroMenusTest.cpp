#include "employees/EmployeeManager.h"
#include "employees/Skills.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroNeedBar.h"

#include <gtest/gtest.h>

struct Wish {
	HeroNeed need;
	int count;
	int fails = 0;
};

// The pictures in the slots, from left to right; a red slot has a "!" before its picture.
static std::string Slots(const std::vector<Wish> &wishes, HeroRace race = HeroRace::HUMAN) {
	HeroData hero;
	hero.heroClass = HeroClass::MAGE;
	hero.heroRace = race;
	hero.level = 5;
	hero.motivationCut = 0.5f;
	float strength = 0.9f;
	for(const Wish &wish : wishes) {
		hero.Count(wish.need) = wish.count;
		hero.Fails(wish.need) = wish.fails;
		hero.Strength(wish.need) = strength;
		hero.Modifier(wish.need) = 1;
		strength -= 0.05f;
	}
	const Handle<HeroNeedBar> bar = PrefabFactory::Create<HeroNeedBar>(PrefabFactory::HERO_NEED_BAR);
	bar->CreateNeedBar(&hero, 100, 2);
	static constexpr std::pair<const char *, const char *> PICTURES[] = {
		{"Items/icon_shop_potion_red_112", "health"}, {"Items/icon_shop_potion_blue_112", "mana"}, {"Items/icon_shop_beer_112", "beer"},
		{"Items/icon_shop_weapon_sword2_112", "sword"}, {"Items/icon_shop_weapon_wand2_ice_112", "ice"},
		{"Items/icon_shop_weapon_wand2_fire_112", "fire"}, {"Heroes/Needs/icon_need_fight", "fight"}};
	std::string slots;
	bool isRed = false;
	for(SceneObject *child = bar->object->FirstChild(); child; child = child->NextSibling()) {
		const Sprite &sprite = child->GetSprite();
		if(sprite.GetPicture() == SpriteResourceManager::Load("GFX/HUD/shop_employee_skill_112"))
			isRed = sprite.GetColor().r == 1 && sprite.GetColor().g < 0.5f;
		for(const auto &[path, name] : PICTURES)
			if(sprite.GetPicture() == SpriteResourceManager::Load(std::string("GFX/") + path))
				slots += (slots.empty() ? "" : " ") + std::string(isRed ? "!" : "") + name;
	}
	bar->object->Destroy();
	return slots;
}

TEST(HeroMenus, NeedBarShowsWhatTheTownCanKnow) {
	using enum HeroNeed;
	GameRun run;
	run.Start("", "en");
	int &cityLevel = Player().cityLevel;
	std::vector<Skills> &skills = Employees().skillsUnlocked;
	skills = {Skills::CREATE_MANA_POTION};
	const std::vector<Wish> thirsty = {{MANA_POTION, 2}, {HEALTH_POTION, 1}, {DRINK, 0, 2}, {MONSTER, 1}};
	EXPECT_EQ(Slots({}), "");
	cityLevel = 3;
	EXPECT_EQ(Slots(thirsty), "health fight");
	cityLevel = 4;
	EXPECT_EQ(Slots(thirsty), "mana health fight !beer");

	cityLevel = 5;
	const auto wand = [&](std::vector<Skills> unlocked, HeroRace race) {
		skills = std::move(unlocked);
		return Slots({{WEAPON, 1}}, race);
	};
	EXPECT_EQ(wand({Skills::CREATE_STAFF_FIRE}, HeroRace::HUMAN), "sword");
	EXPECT_EQ(wand({Skills::CREATE_STAFF_ICE}, HeroRace::HUMAN), "ice");
	EXPECT_EQ(wand({Skills::CREATE_STAFF_ICE, Skills::CREATE_STAFF_FIRE}, HeroRace::HUMAN), "fire");
	EXPECT_EQ(wand({Skills::CREATE_STAFF_ICE, Skills::CREATE_STAFF_FIRE}, HeroRace::ELF), "ice");
}

// The first and the last hero whose rows are drawn.
static std::pair<int, int> VisibleRows() {
	const std::optional<SeenObject> list = FindObject("ComponentHeroList");
	if(!list)
		return {-1, -1};
	SceneObject *rows = list->object->FirstChild();
	while(rows && rows->Name() != "Rows")
		rows = rows->NextSibling();
	std::pair<int, int> visible = {-1, -1};
	int number = 0;
	for(SceneObject *row = rows->FirstChild(); row; row = row->NextSibling(), ++number)
		if(row->IsActive()) {
			visible.first = visible.first < 0 ? number : visible.first;
			visible.second = number;
		}
	return visible;
}

TEST(HeroMenus, ListOpensAtTheNewestHeroOrTheTappedOne) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	std::vector<std::shared_ptr<HeroData>> &heroes = Heroes().heroList;
	for(int i = 0; i < 300 && heroes.size() < 20; ++i)
		run.Run(1);
	ASSERT_EQ(heroes.size(), 20u);
	const auto open = [&](HeroData *focus) {
		Game().CreateHeroListMenu(focus);
		run.Run(1);
		return VisibleRows();
	};
	const auto close = [&] {
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, -1.f);
		run.Run(1);
	};
	EXPECT_EQ(open(nullptr), std::make_pair(11, 19));
	// A quick drag carries on after the finger has gone, and ends at the oldest hero.
	Input::Get().TouchDown(1, {500, 700});
	for(int y = 700; y <= 1300; y += 60) {
		Input::Get().TouchMove(1, {500, static_cast<float>(y)});
		run.Frame();
	}
	Input::Get().TouchUp(1, {500, 1300});
	run.Run(3);
	EXPECT_EQ(VisibleRows(), std::make_pair(0, 8));
	close();
	// One newer hero stands above him.
	EXPECT_EQ(open(heroes[12].get()).second, 13);
	close();
	EXPECT_EQ(open(heroes[0].get()), std::make_pair(0, 8));
}
