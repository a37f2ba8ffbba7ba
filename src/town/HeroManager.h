#pragma once

#include "town/HeroTypes.h"
#include "town/SimulationEarnings.h"

#include <memory>
#include <vector>

class HeroData;
class HeroUnit;
class NpcData;
enum class NPCStyle;

// Owns all heroes and street characters: lets them in, moves their needs and moods on, and sees them out.
class HeroManager {
public:
	static constexpr float SIMULATION_SERVICE_TIME = 45;

	HeroManager();
	~HeroManager();

	void Init();
	void Update(float seconds);
	// Heroes in town and on their way in.
	int GetHeroCount() const { return static_cast<int>(heroList.size() + spawningQueue.size()); }
	void PrepareSaveGame();
	void PostLoadGame();
	void PrepareForVerifyHeroes();

	void AddToSpawningQueue(HeroData *hero);
	void SpawnHero(HeroData *hero);
	// His walking figure.
	void CreateHero(float x, float y, HeroData *hero, int direction);
	// Takes him out of whatever building he is in, too.
	void RemoveHero(HeroData *hero);
	// He has left for good: the player's count of heroes falls as well.
	void SeeOff(HeroData *hero);
	void RemoveAllHeroes();
	void ShowFinalResultEmote(HeroData *hero);
	void CheckLeaveVillageCondition(HeroData *hero);
	void ModifyHeroNeedsInTutorial(HeroNeed need, float value);
	HeroData *FindHeroById(int id) const;
	HeroData *FindHeroByPosition(float x, float y) const;
	NpcData *FindNpcByPosition(float x, float y) const;
	// Where he goes next, and which way: to the next crossing on the way to it.
	void FindDestination(HeroData *hero);
	void FindDestination(NpcData *npc);
	void UpdateWaypoint(HeroData *hero);
	void UpdateWaypoint(NpcData *npc);

	// In tiles.
	void SpawnNpc(NPCStyle style, float x, float y);
	void UpdateCatColor(NpcData *npc);
	void ResetCatColors();
	// Every kitten was tapped a moment ago.
	bool HasCatProgression() const;
	void ResetCatProgression();
	void RemoveNpcs(NPCStyle style);
	void UpdateHeroMovementSpeed();
	void SetVisible(bool visible);
	// What a hero asks for in each kind of building, and what has happened to him.
	static Emote GetPotionShopEmote(HeroData *hero);
	static Emote GetArmorEmote(HeroData *hero);
	static Emote GetTavernEmote(HeroData *hero);
	static Emote GetMagicEmote(HeroData *hero);
	static Emote GetWeaponEmote(HeroData *hero);
	static Emote GetTrainingEmote(HeroData *hero);
	static Emote GetTempleEmote(HeroData *hero);
	static Emote GetArmorEffectEmote(HeroData *hero);
	static Emote GetWeaponEffectEmote(HeroData *hero);
	static Emote GetTempleEffectEmote(HeroData *hero);
	// Serves and fights in one go what would have happened in this time.
	SimulationEarnings StartOfflineSimulation(float seconds);

	std::vector<std::shared_ptr<HeroData>> heroList;
	std::vector<std::shared_ptr<HeroData>> spawningQueue;
	std::vector<std::shared_ptr<NpcData>> npcList;
	float spawnT = 0;
	int currentUniqueIDCount = 0;
	float freeSpawnTimer = 0;
	bool freeSpawnEnabled = false;
	float spawnForBossCheckDelay = 0;
	// The last look into the dungeons found a boss, and sent for a hero.
	bool bossMode = false;

private:
	void UpdateQueue(float seconds);
	void CheckForBoss(float seconds);
	void UpdateFreeHero(float seconds);
	void UpdateHero(HeroData *hero, float seconds);
	void UpdateNeeds(HeroData *hero, float seconds);
	void UpdateKittens();
	void UpdateThief(HeroData *victim);
	void CreateNpc(float x, float y, NpcData *npc, int direction);
	void RemoveNpc(NpcData *npc);
	void DestinationReached(HeroData *hero);
	static void TakeOutOfBuildings(HeroData *hero);
	void ServeAbsent(HeroData *hero, HeroNeed need, SimulationEarnings &earnings);
	void SimulateHero(HeroData *hero, float seconds, SimulationEarnings &earnings);

	// Picks the hero that traffic and the thief look at in this frame.
	int currentCheckingUnitCounter = 0;
};
