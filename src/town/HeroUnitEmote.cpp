#include "town/HeroUnitEmote.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<HeroUnitEmote> TEMPLATE(PrefabFactory::HERO_OBJECT_EMOTE);

static constexpr float FINAL_RESULT_MAX_DURATION = 35;
static constexpr float GROWING = 0.4f, SHRINKING = 0.33f;

static constexpr struct {
	Emote emote;
	const char *picture;
	float scale;
} PICTURES[] = {
	{Emote::NEED_ARMOR_LIGHT, "Items/icon_shop_armor1_112", 0.75f},
	{Emote::NEED_ARMOR_MEDIUM, "Items/icon_shop_armor_silver1_112", 0.7f},
	{Emote::NEED_ARMOR_HEAVY, "Items/icon_shop_armor_gold1_112", 0.7f},
	{Emote::NEED_CURE_DISEASE, "Items/icon_shop_heal_sick_112", 0.7f},
	{Emote::NEED_CURE_BURN, "Items/icon_shop_heal_burn_112", 0.7f},
	{Emote::NEED_CURE_BONE_FRACTURE, "Items/icon_shop_heal_fracture_112", 0.7f},
	{Emote::NEED_FIGHT, "Heroes/Needs/icon_need_fight", 0.7f},
	{Emote::NEED_HAPPY_SERVICE, "Items/icon_mood_happy_112", 0.7f},
	{Emote::NEED_LOOT, "Heroes/Needs/icon_need_loot", 0.7f},
	{Emote::NEED_POTION_HEALTH, "Items/icon_shop_potion_red_112", 0.8f},
	{Emote::NEED_POTION_MANA, "Items/icon_shop_potion_blue_112", 0.8f},
	{Emote::NEED_POTION_STAMINA, "Items/icon_shop_potion_green_112", 0.8f},
	{Emote::NEED_POTION_XP, "Items/icon_shop_potion_lvl_112", 0.8f},
	{Emote::NEED_TAVERN_FOOD, "Items/icon_shop_meat_112", 0.7f},
	{Emote::NEED_TAVERN_DRINK, "Items/icon_shop_beer_112", 0.7f},
	{Emote::NEED_WEAPON_SWORD, "Items/icon_shop_weapon_sword2_112", 0.7f},
	{Emote::NEED_WEAPON_AXE, "Items/icon_shop_weapon_axe_112", 0.7f},
	{Emote::NEED_WEAPON_BOW, "Items/icon_shop_weapon_bow_112", 0.7f},
	{Emote::NEED_WEAPON_XBOW, "Items/icon_shop_weapon_crossbow_112", 0.8f},
	{Emote::NEED_RING, "Items/icon_shop_magic_ring_112", 0.8f},
	{Emote::NEED_AMULET, "Items/icon_shop_magic_amulet_112", 0.7f},
	{Emote::NEED_TRAIN_MELEE, "Items/icon_shop_training_melee_112", 0.7f},
	{Emote::NEED_TRAIN_MAGIC, "Items/icon_shop_training_magic_112", 0.7f},
	{Emote::NEED_TRAIN_RANGED, "Items/icon_shop_training_range_112", 0.8f},
	{Emote::NEED_UNKNOWN, "Heroes/Needs/emote_question", 0.7f},
	{Emote::NEED_CURSED, "Heroes/Needs/emote_cursed", 0.7f},
	{Emote::NEED_ENLIGHTENED, "Heroes/Needs/emote_enlightened", 0.7f},
	{Emote::EFFECT_ARMOR_BROKE_LIGHT, "Heroes/Needs/emote_armor_broken", 0.75f},
	{Emote::EFFECT_ARMOR_BROKE_MEDIUM, "Heroes/Needs/emote_armor_broken_silver", 0.7f},
	{Emote::EFFECT_ARMOR_BROKE_HEAVY, "Heroes/Needs/emote_armor_broken_gold", 0.7f},
	{Emote::EFFECT_LEVEL_UP, "Heroes/Needs/emote_level", 0.75f},
	{Emote::EFFECT_WEAPON_BROKE_SWORD, "Heroes/Needs/emote_weapon_broken_sword", 0.7f},
	{Emote::EFFECT_WEAPON_BROKE_AXE, "Heroes/Needs/emote_weapon_broken_axe", 0.7f},
	{Emote::EFFECT_WEAPON_BROKE_BOW, "Heroes/Needs/emote_weapon_broken_bow", 0.7f},
	{Emote::EFFECT_WEAPON_BROKE_XBOW, "Heroes/Needs/emote_weapon_broken_crossbow", 0.7f},
	{Emote::EFFECT_WEAPON_BROKE_STAFF_ICE, "Heroes/Needs/emote_weapon_broken_wand_ice", 0.7f},
	{Emote::EFFECT_WEAPON_BROKE_STAFF_FIRE, "Heroes/Needs/emote_weapon_broken_wand_fire", 0.7f},
	{Emote::EFFECT_DISEASE, "Heroes/Needs/emote_sick", 0.88f},
	{Emote::EFFECT_BURN, "Heroes/Needs/emote_burned", 0.7f},
	{Emote::EFFECT_BONE_FRACTURE, "Heroes/Needs/emote_fractured", 0.7f},
	{Emote::RESULT_ANGRY, "Items/icon_mood_angry_112", 0.7f},
	{Emote::RESULT_OKAY, "Items/icon_mood_okay_112", 0.7f},
	{Emote::RESULT_HAPPY, "Items/icon_mood_happy_112", 0.7f},
	{Emote::RESULT_VERY_HAPPY, "Items/icon_mood_very_happy_112", 0.7f},
};

// Blessings and staffs differ by people. Not every thought has a picture.
static const char *PictureOf(Emote emote, HeroRace race, float &scale) {
	static constexpr const char *BLESSINGS[] = {
		"Items/icon_shop_bless_humans_112", "Items/icon_shop_bless_elves_112", "Items/icon_shop_bless_dwarfs_112"};
	scale = 0.7f;
	if(emote == Emote::NEED_BLESSING) {
		scale = 0.75f;
		return BLESSINGS[static_cast<int>(race)];
	}
	if(emote == Emote::NEED_WEAPON_STAFF && race != HeroRace::DWARF)
		return race == HeroRace::ELF ? "Items/icon_shop_weapon_wand2_ice_112" : "Items/icon_shop_weapon_wand2_fire_112";
	for(const auto &known : PICTURES)
		if(known.emote == emote) {
			scale = known.scale;
			return known.picture;
		}
	return nullptr;
}

void HeroUnitEmote::CreateEmote(Emote emote, bool isPositive, HeroData *hero) {
	heroData = hero;
	const GameManager &game = Game();
	bubble = Elements::AddSprite(
		object, isPositive ? "GFX/Heroes/Needs/think_bubble" : "GFX/Heroes/Needs/think_bubble_negativ", {}, 0);
	float scale;
	if(const char *picture = PictureOf(emote, hero->heroRace, scale))
		content = Elements::AddSprite(bubble, std::string("GFX/") + picture, {0, 86, -0.01f}, scale);
	if(emote >= Emote::RESULT_ANGRY)
		maxDuration = FINAL_RESULT_MAX_DURATION;
	const bool isShown = game.IsCityTabActive();
	SetVisible(isShown);
	const bool isLoud = !isPositive || emote == Emote::RESULT_HAPPY || emote == Emote::RESULT_VERY_HAPPY
		|| emote == Emote::NEED_HAPPY_SERVICE;
	if(isShown && isLoud)
		game.GetSoundManager()->PlayHeroSound(hero, isPositive);
}

void HeroUnitEmote::SetOpacity(float alpha) {
	bubble->GetSprite().SetAlpha(alpha);
	if(content)
		content->GetSprite().SetAlpha(alpha);
	if(alpha <= 0)
		ForceRemove();
}

void HeroUnitEmote::SetVisible(bool visible) {
	bubble->SetActive(visible);
}

void HeroUnitEmote::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager &game = Game();
	SetVisible(game.IsCityTabActive() && !game.IsOpen(ScreenKind::CHEST));
	if(game.IsPaused() || heroData->inBuilding)
		return;
	duration += seconds;
	if(duration > maxDuration) {
		object->Destroy();
		return;
	}
	const float scale = std::clamp(std::min(duration / GROWING, (maxDuration - duration) / SHRINKING), 0.f, 1.f);
	bubble->SetScale(scale, scale, 1);
	bubble->SetPosition(0, 10 * std::sin(duration * 2.5f) - 5, 0);
}
