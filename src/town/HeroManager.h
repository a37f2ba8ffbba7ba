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

	void AddToSpawningQueue(HeroData *hd);
	void SpawnHero(HeroData *hd);
	// His walking figure.
	void CreateHero(float x, float y, HeroData *hd, int direction);
	// Takes him out of whatever building he is in, too.
	void RemoveHero(HeroData *hd);
	// He has left for good: the player's count of heroes falls as well.
	void SeeOff(HeroData *hd);
	void RemoveAllHeroes();
	void ShowFinalResultEmote(HeroData *hd);
	void CheckLeaveVillageCondition(HeroData *hd);
	void ModifyHeroNeedsInTutorial(HeroNeed need, float value);
	HeroData *FindHeroById(int id) const;
	HeroData *FindHeroByPosition(float x, float y) const;
	NpcData *FindNpcByPosition(float x, float y) const;
	// Where he goes next, and which way: to the next crossing on the way to it.
	void FindDestination(HeroData *hd);
	void FindDestination(NpcData *nd);
	void UpdateWaypoint(HeroData *hd);
	void UpdateWaypoint(NpcData *nd);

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
	static Emote GetPotionShopEmote(HeroData *hd);
	static Emote GetArmorEmote(HeroData *hd);
	static Emote GetTavernEmote(HeroData *hd);
	static Emote GetMagicEmote(HeroData *hd);
	static Emote GetWeaponEmote(HeroData *hd);
	static Emote GetTrainingEmote(HeroData *hd);
	static Emote GetTempleEmote(HeroData *hd);
	static Emote GetArmorEffectEmote(HeroData *hd);
	static Emote GetWeaponEffectEmote(HeroData *hd);
	static Emote GetTempleEffectEmote(HeroData *hd);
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
	void UpdateHero(HeroData *hd, float seconds);
	void UpdateNeeds(HeroData *hd, float seconds);
	void UpdateKittens();
	void UpdateThief(HeroData *victim);
	void CreateNpc(float x, float y, NpcData *nd, int direction);
	void RemoveNpc(NpcData *nd);
	void DestinationReached(HeroData *hd);
	static void TakeOutOfBuildings(HeroData *hd);
	void ServeAbsent(HeroData *hd, HeroNeed need, SimulationEarnings &earnings);
	void SimulateHero(HeroData *hd, float seconds, SimulationEarnings &earnings);

	// Picks the hero that traffic and the thief look at in this frame.
	int currentCheckingUnitCounter = 0;
};
