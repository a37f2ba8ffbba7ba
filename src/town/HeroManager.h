#pragma once

#include "engine/Handle.h"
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
	void PrepareSaveGame();
	void PostLoadGame();
	void PrepareForVerifyHeroes();
	void Dispose() {}

	void AddToSpawningQueue(HeroData *hd);
	void SpawnHero(HeroData *hd);
	HeroUnit *CreateHero(float x, float y, HeroData *hd, int direction);
	void RemoveHero(HeroData *hd);
	void RemoveAllHeroes();
	void ShowFinalResultEmote(HeroData *hd);
	void CheckLeaveVillageCondition(HeroData *hd);
	void ModifyHeroNeedsInTutorial(HeroNeed need, float value);
	HeroData *FindHeroById(int id) const;
	HeroData *FindHeroByPosition(float x, float y) const;
	NpcData *FindNpcByPosition(float x, float y) const;
	// Where the hero goes next.
	void FindDestination(HeroData *hd);
	void SpawnNpc(NPCStyle style, float x, float y);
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
	int mapSizeX = 0;
	int mapSizeY = 0;
	int tileSize = 0;
	float spawnT = 0;
	int spawnRequests = 0;
	int currentUniqueIDCount = 0;
	float freeSpawnTimer = 0;
	bool freeSpawnEnabled = false;
	float spawnForBossCheckDelay = 0;
	int currentCheckingUnitCounter = 0;
	bool bossMode = false;
};
