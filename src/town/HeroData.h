#pragma once

#include "buildings/InventoryItem.h"
#include "engine/Color.h"
#include "engine/Handle.h"
#include "engine/Record.h"
#include "engine/Vector.h"
#include "town/HeroTypes.h"

#include <array>
#include <string>
#include <vector>

class BuildingData;
class HeroUnit;

// One hero in town: his body and purse, what he wants, how he feels about the service, and where he is going.
class HeroData : public Record {
public:
	// Of the town: before, nobody minds a full building.
	static constexpr int FIRST_LEVEL_WITH_COMPLAINTS = 3;
	static constexpr size_t NEEDS = static_cast<size_t>(HeroNeed::MAX_NEEDS);
	static constexpr float LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN = 0.1f;

	// How strong a need is now: 0 if nothing is wanted, weak for a while after a service or a refusal.
	float GetNeed(HeroNeed need) const;
	float GetUnmodifiedNeed(HeroNeed need) const;
	void SetInBuilding(bool isInside);
	void RequestEmote(Emote emote, bool isPositive, bool buildingFull = false);
	HeroNeed GetHighestNeed() const;
	// All needs, the strongest first.
	std::vector<HeroNeed> GetHightestNeedsList() const;
	void RemoveNeed(HeroNeed need);
	// Drops what he can't pay, and what he was refused too often.
	void UpdateNeedsByGoldCheck();
	void UpdateNeedsByFailCheck();
	// After so many refusals a need is dropped. Beginners' heroes never do that.
	static int GetFailLimit();
	// Without a weapon he wants one.
	void UpdateWeaponNeed();
	void UpdateArmorNeed();
	// How a visit to a dungeon leaves him.
	void UpdateHappynessAfterVictoryAndLoot();
	void UpdateHappynessAfterNoCombatButLoot();
	void UpdateHappynessAfterFleeingInCombat();
	void UpdateHappynessAfterVictoryAndMissingLoot();
	void UpdateHappynessAfterNoCombatNoLoot();
	std::string GetClassAsString() const;
	std::string GetRaceAsString() const;
	// Mages and elven archers live on mana, the others on stamina.
	bool IsManaUser() const {
		return heroClass == HeroClass::MAGE || (heroClass == HeroClass::ARCHER && heroRace == HeroRace::ELF);
	}
	int &Count(HeroNeed need) { return needCount[static_cast<int>(need)]; }
	int &Fails(HeroNeed need) { return needFails[static_cast<int>(need)]; }
	float &Strength(HeroNeed need) { return needs[static_cast<int>(need)]; }
	float &Modifier(HeroNeed need) { return needModifier[static_cast<int>(need)]; }

	// Race (fixed by gender and class).
	HeroRace heroRace = HeroRace::HUMAN;
	HeroGender heroGender = HeroGender::MALE;
	HeroClass heroClass = HeroClass::WARRIOR;
	// Hero id, unique within the save.
	int uniqueID = 0;
	// The walking sprite.
	Handle<HeroUnit> unit;
	// Portrait variant 0 to 3.
	int visualVariation = 0;
	// Resource path of the small portrait.
	std::string miniPortrait;
	// Resource path of the card portrait.
	std::string cardPortrait;
	Color cardBackgroundColor;
	int level = 0;
	// Hit points and their maximum.
	float health = 0;
	float maxHealth = 0;
	// Mana (mana users).
	float mana = 0;
	float maxMana = 0;
	// Stamina (stamina users).
	float stamina = 0;
	float maxStamina = 0;
	// Level of the carried weapon (0 = none) and the highest weapon level the hero uses.
	int weaponLevel = 0;
	int weaponLevelMax = 0;
	// The same for armour.
	int armorLevel = 0;
	int armorLevelMax = 0;
	// Carried health potions and the hero's capacity.
	int healthPotions = 0;
	int healthPotionsMax = 0;
	// The same for mana potions.
	int manaPotions = 0;
	int manaPotionsMax = 0;
	// The same for stamina potions.
	int staminaPotions = 0;
	int staminaPotionsMax = 0;
	// Chance that the weapon breaks in a fight, which comes with the item bought.
	float weaponDestructionChance = 0;
	// The same for armour.
	float armorDestructionChance = 0;
	// Experience boost for the next fight.
	float xpBoost = 0;
	// Chance that a potion used in a fight makes the hero thirsty.
	float drinkNeedChance = 0;
	// Won dungeon fights of this hero.
	int monsterBeaten = 0;
	// Loot items the hero has taken during its current dungeon visit (set to 0 when a visit begins).
	int treasuresLooted = 0;
	// The hero's purse.
	int gold = 0;
	// Purse on arrival (statistics when the hero leaves).
	int goldMax = 0;
	// Experience still needed for the next hero level.
	float missingXP = 0;
	// A bought experience potion waiting to be used in the next fight, and its level.
	bool hasXpPotion = false;
	int xpPotionLevel = 0;
	// For each need: its strength, how much is wanted, how far he is ready to act on it, and how often he was refused.
	std::array<float, NEEDS> needs{};
	std::array<int, NEEDS> needCount{};
	std::array<float, NEEDS> needModifier{};
	std::array<int, NEEDS> needFails{};
	// Seconds the hero stays busy inside a building before it can be served again.
	float busyTimer = 0;
	// Result of the last service: the hero leaves the building when the service ends.
	bool leaveAfterServiceDone = false;
	// Set to LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN when a service that lets the hero leave is about to end.
	float leaveAfterServiceDoneCountdown = 0;
	// Items bought during the current visit.
	float serviceCounter = 0;
	// Kind of the last item bought during the current visit (NONE outside a building).
	InventoryItem lastServicedItem = InventoryItem::NONE;
	// How long the hero is willing to stay (100 on arrival).
	float endurance = 0;
	// Strength from which a need makes the hero act.
	float motivationCut = 0;
	// The hero is walking to the town exit.
	bool leaveCity = false;
	// Number of coming destination choices that send the hero to a random street after a bad or refused service.
	int forceRandomPositionForBadService = 0;
	// The same after a good service.
	int forceRandomPositionAfterService = 0;
	// The first thought bubble (which lives longer) was shown.
	bool firstEmoteDone = false;
	// Tile the sprite walks to now (tile units).
	Vector2 nextWayPoint;
	// Intermediate target (tile units), used when hasPreDestinationPosition.
	Vector2 preDestinationPosition;
	// Final target (tile units).
	Vector2 destinationPosition;
	// The intermediate target comes first.
	bool hasPreDestinationPosition = false;
	// Building the hero walks to or is in.
	Link<BuildingData> destinationBuilding;
	// Its id, −1 for none, filled when saving.
	int destinationBuildingUniqueID = 0;
	// Building of the previous visit (the destination choice avoids it).
	Link<BuildingData> lastDestinationBuilding;
	// Its id, −1 for none.
	int lastDestinationBuildingUniqueID = 0;
	// The hero is inside a building (sprite hidden).
	bool inBuilding = false;
	// Fade timers of entering and leaving (0.5 s).
	float enterBuildingTimer = 0;
	float leaveBuildingTimer = 0;
	// The hero has decided to leave town.
	bool requestLeaveCity = false;
	// Time left before the hero heads for the exit.
	float requestLeaveCityCountdown = 0;
	// The final mood bubble was shown.
	bool resultEmoteShown = false;
	// Seconds the current thought bubble still shows.
	float emoteDuration = 0;
	// Bubble waiting to be shown (NONE 0 when empty).
	Emote queuedEmote = Emote::NONE;
	// Whether the queued bubble is a positive one.
	bool queuedEmotePosivite = false;
	bool isSuperHero = false;
	// The thief already robbed this hero.
	bool stolen = false;
	// Sprite position in the map's local space (design pixels), copied when saving.
	float positionX = 0;
	float positionY = 0;
	// Sprite facing, copied when saving: 0 down, 1 up, 2 right, 3 left.
	int direction = 0;
	// Seconds the sprite stands still.
	float pauseMovement = 0;
};
