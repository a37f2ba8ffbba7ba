#include "town/HeroNeedBar.h"

#include "employees/EmployeeManager.h"
#include "employees/Skills.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/HeroData.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ShinyFX.h"

static const TemplateOf<HeroNeedBar> TEMPLATE(PrefabFactory::HERO_NEED_BAR);

static constexpr int SLOTS = 5;
static constexpr int MANY = 3;
static constexpr Color GREEN{0.8f, 1, 0.8f, 1}, PALE_GREEN{0.9f, 1, 0.9f, 1}, AMBER{1, 0.9f, 0.5f, 1};
static constexpr Color RED{1, 0.25f, 0.25f, 1}, EMPTY{0.5f, 0.5f, 0.5f, 1};

// How one need is shown.
struct NeedIcon {
	const char *icon = nullptr;
	float scale = 1;
	int count = 0;
	bool isBadge = false;
	bool glows = false;
};

// Needs that the town doesn't know yet are not shown. In the order of the needs.
static constexpr int FIRST_LEVELS[] = {0, 4, 4, 4, 2, 2, 5, 3, 0, 7, 7, 10, 12, 9, 0, 0};
static_assert(std::size(FIRST_LEVELS) == HeroData::NEEDS);

static NeedIcon GetWeaponIcon(const HeroData &hero) {
	using enum Skills;
	const bool isDwarf = hero.heroRace == HeroRace::DWARF;
	if(hero.heroClass == HeroClass::WARRIOR && isDwarf && TownKnows({CREATE_AXE, CREATE_AXE_CURSED}))
		return {"Items/icon_shop_weapon_axe_112", 1, 0, false, true};
	if(hero.heroClass == HeroClass::ARCHER && isDwarf && TownKnows({CREATE_CROSSBOW, CREATE_CROSSBOW_CURSED}))
		return {"Items/icon_shop_weapon_crossbow_112", 1.1f, 0, false, true};
	if(hero.heroClass == HeroClass::ARCHER && !isDwarf && TownKnows({CREATE_BOW, CREATE_BOW_IMPROVED}))
		return {"Items/icon_shop_weapon_bow_112", 1, 0, false, true};
	if(hero.heroClass == HeroClass::MAGE && TownKnows({CREATE_STAFF_ICE}))
		return {!TownKnows({CREATE_STAFF_FIRE}) || hero.heroRace == HeroRace::ELF ? "Items/icon_shop_weapon_wand2_ice_112"
			: "Items/icon_shop_weapon_wand2_fire_112", 1, 0, false, true};
	return {"Items/icon_shop_weapon_sword2_112", 1, 0, false, true};
}

static NeedIcon GetArmorIcon(const HeroData &hero) {
	using enum Skills;
	if(hero.heroClass == HeroClass::WARRIOR && TownKnows({CREATE_HEAVY_ARMOR, CREATE_HEAVY_ARMOR_IMPROVED}))
		return {"Items/icon_shop_armor_gold1_112", 0.95f, 0, false, true};
	if(hero.heroClass != HeroClass::MAGE && TownKnows({CREATE_MEDIUM_ARMOR, CREATE_MEDIUM_ARMOR_IMPROVED}))
		return {"Items/icon_shop_armor_silver1_112", 1, 0, false, true};
	return {"Items/icon_shop_armor1_112", 1.05f, 0, false, true};
}

static bool IsTrainingWanted() {
	const QuestData *quest = Quests().GetFirstQuestRunning();
	return quest && !quest->tasks.empty() && quest->tasks.front()->questItem == QuestItem::TRAINING;
}

static NeedIcon GetIcon(const HeroData &hero, HeroNeed need) {
	static constexpr const char *BLESSINGS[] = {
		"Items/icon_shop_bless_humans_112", "Items/icon_shop_bless_elves_112", "Items/icon_shop_bless_dwarfs_112"};
	static constexpr const char *TRAININGS[] = {
		"Items/icon_shop_training_melee_112", "Items/icon_shop_training_range_112", "Items/icon_shop_training_magic_112"};
	const int count = hero.needCount[static_cast<int>(need)];
	const bool isSevere = hero.level < 2 * count;
	switch(need) {
		case HeroNeed::HEALTH_POTION:
			return {"Items/icon_shop_potion_red_112", 1, count, false,
				count > MANY || (count == MANY && Player().cityLevel == 1)};
		case HeroNeed::MANA_POTION: return {"Items/icon_shop_potion_blue_112", 1, count, false, count > MANY};
		case HeroNeed::STAMINA_POTION: return {"Items/icon_shop_potion_green_112", 1, count, false, count > MANY};
		case HeroNeed::XP_POTION: return {"Items/icon_shop_potion_lvl_112", 1, 0, false, IsTrainingWanted()};
		case HeroNeed::DRINK: return {"Items/icon_shop_beer_112", 1, count, false, count > MANY};
		case HeroNeed::EAT: return {"Items/icon_shop_meat_112", 1, count, false, count > MANY};
		case HeroNeed::WEAPON: return GetWeaponIcon(hero);
		case HeroNeed::ARMOR: return GetArmorIcon(hero);
		case HeroNeed::MONSTER: return {"Heroes/Needs/icon_need_fight", 0.85f};
		case HeroNeed::BLESSING: return {BLESSINGS[static_cast<int>(hero.heroRace)]};
		case HeroNeed::HEAL_DISEASE: return {"Items/icon_shop_heal_sick_112", 1, count, true, isSevere};
		case HeroNeed::HEAL_BONE_FRACTURE: return {"Items/icon_shop_heal_fracture_112", 1, count, true, isSevere};
		case HeroNeed::HEAL_BURN: return {"Items/icon_shop_heal_burn_112", 1, count, true, isSevere};
		case HeroNeed::TRAINING: return {TRAININGS[static_cast<int>(hero.heroClass)], 1, 0, false, true};
		case HeroNeed::RING: return {"Items/icon_shop_magic_ring_112", 1.1f};
		case HeroNeed::AMULET: return {"Items/icon_shop_magic_amulet_112", 1.1f};
		case HeroNeed::MAX_NEEDS: break;
	}
	return {};
}

void HeroNeedBar::CreateNeedBar(HeroData *hero, float itemSize, float spacer) {
	const int cityLevel = Player().cityLevel;
	const int failLimit = HeroData::GetFailLimit();
	std::vector<HeroNeed> needs = hero->GetHightestNeedsList();
	std::erase_if(needs, [&](HeroNeed need) {
		const bool isWanted = hero->Count(need) >= 1 && hero->GetUnmodifiedNeed(need) >= hero->motivationCut;
		return (!isWanted && hero->Fails(need) < failLimit) || cityLevel < FIRST_LEVELS[static_cast<int>(need)];
	});
	for(size_t slot = 0; slot < SLOTS; ++slot) {
		const float x = static_cast<float>(slot) * (itemSize + spacer);
		SceneObject *tile = Elements::AddSprite(object, "GFX/HUD/shop_employee_skill_112", {x, 0, -0.1f}, itemSize / 112);
		tile->GetSprite().SetColor(slot < needs.size() ? AddNeed(hero, needs[slot], x, itemSize) : EMPTY);
	}
}

Color HeroNeedBar::AddNeed(HeroData *hero, HeroNeed need, float x, float size) {
	const int fails = hero->Fails(need);
	const bool isGivenUp = fails >= HeroData::GetFailLimit();
	const bool isWeak = !isGivenUp && (hero->GetNeed(need) < hero->motivationCut || fails >= 1);
	const NeedIcon icon = GetIcon(*hero, need);
	const float middle = x + size / 2;
	Elements::AddSprite(object, std::string("GFX/") + icon.icon, {middle, size / 2, -0.2f}, size / 128 * icon.scale)
		->GetSprite().SetAlpha(isGivenUp ? 0.7f : 1);
	if(icon.count > 0 && icon.isBadge) {
		const Handle<LevelPrefab> badge = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
		badge->Create(icon.count);
		badge->object->SetParent(object);
		badge->object->SetPosition(x + size - 4, size - 4, -0.3f);
	} else if(icon.count > 0)
		Elements::AddText(object, Fill(GetText("TIMES"), "$NUMBER", icon.count), {x + 4, size - 14, -0.3f},
			{.size = LocalizationManager::IsChinese() ? 23.f : 26.f,
				.face = isWeak ? Color{0.8f, 0.8f, 0.8f, 1} : Color{1, 1, 1, 1}});
	if(icon.glows && !isWeak && !isGivenUp) {
		const Handle<ShinyFX> glow = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
		glow->Create(1.6f, 0.65f);
		glow->object->SetParent(object);
		glow->object->SetPosition(middle, size / 2, -0.15f);
	}
	return isGivenUp ? RED : isWeak ? AMBER : need == HeroNeed::MONSTER ? PALE_GREEN : GREEN;
}
