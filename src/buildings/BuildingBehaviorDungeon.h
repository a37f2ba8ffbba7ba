#pragma once

#include "buildings/BuildingBehavior.h"
#include "town/HeroTypes.h"

#include <memory>

enum class AchievementReward;
enum class EventType;

// Heroes fight monsters here, one hero at a time, blow by blow, and take the loot. The fight itself stands in the building's
// record, so that it goes on after a save.
class BuildingBehaviorDungeon : public BuildingBehavior {
public:
	void Init() override;
	void Update(float seconds) override;
	bool ServiceCustomer(HeroData *hero) override;
	// Also chooses monster and loot for the hero.
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullDungeon) override;

private:
	// The steps of a bout.
	enum Phase { ARMED, HERO_SWINGS, HERO_HAS_STRUCK, MONSTER_SWINGS, MONSTER_HAS_STRUCK, OVER };

	void HeroStrikes();
	void BreakEquipment();
	void InflictAilment();
	void KillMonster();
	// Returns what the player gains, and has the menu show it.
	int ReportGain(
		const std::shared_ptr<InventoryItemData> &item, float experience, AchievementReward bonus, EventType news) const;
	void GiveExperience(int monsterLevel, float monsterXP);
	void HonourBossKill(int ap);
	void MonsterStrikes();
	void ChooseMonster(HeroData *hero);
	void Disappoint(HeroData *hero);
	// These return whether the hero leaves.
	bool TakeTurn(HeroData *hero);
	bool CloseVisit(HeroData *hero);
	bool TakeLoot(HeroData *hero, int &ap);
	bool LeaveWithoutLoot(HeroData *hero);
	// Another fight, with another monster.
	bool StayForAnotherFight();
	void WarnAfterVisit();
	void WarnOfShortage();
	Emote GetEmoteAfterFight() const;
};
