#include "town/HeroManager.h"

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "employees/EmployeeManager.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

// What heroes did while the player was away: each need takes its time, and nobody walks.

static constexpr float TILE = CityMapManager::TILESIZE;

static std::vector<QuestData *> RunningQuests() {
	const QuestManager &quests = Quests();
	std::vector<QuestData *> running{quests.GetTimedQuestRunning(), quests.GetDailyQuestRunning(),
		quests.GetSuperTraderQuestRunning()};
	std::erase_if(running, [](const QuestData *quest) { return !quest || quest->isNewerThanAbsence; });
	return running;
}

static void UseUp(BuildingData &building, InventoryItemData &item, int amount) {
	item.stackSize -= amount;
	if(item.stackSize <= 0)
		building.RemoveInventoryItem(&item);
}

// No fight is played: the hero gets the monster and the loot that the dungeon has chosen for him.
static void SimulateFight(HeroData *hero, BuildingData &dungeon, SimulationEarnings &earnings) {
	const size_t type = static_cast<size_t>(dungeon.bType);
	const auto earn = [&](int xp, AchievementType achievement, int royal) {
		++earnings.buildingAPCount[type];
		earnings.buildingAPSum[type] += xp;
		earnings.ap += xp;
		Achievements().AddValue(achievement, 1);
		Employees().UpdateRoyalProgress(royal, 1);
	};
	if(const std::shared_ptr<InventoryItemData> monster = dungeon.combatMonsterData;
			monster && IsMonsterKind(monster->inventoryItem)) {
		const int xp = static_cast<int>(monster->monsterXP);
		Quests().TriggerDefeatEvent(hero, monster.get(), xp);
		UseUp(dungeon, *monster, 1);
		earn(xp, AchievementType::DEFEAT_MONSTER, EmployeeManager::ROYAL_COMBAT);
		// His honour was promised when he was placed, and only the tip tells where he is.
		if(monster->IsBoss()) {
			if(Achievements().GetStatueLevel() > 0)
				Achievements().AddHonorPoints(monster->level);
			Hints().ShowBossDefeatHint(monster.get(), xp);
		}
	}
	if(const std::shared_ptr<InventoryItemData> loot = dungeon.combatLootData; loot && IsLootKind(loot->inventoryItem)) {
		const int xp = static_cast<int>(loot->lootAP);
		Quests().TriggerFindLootEvent(hero, loot.get(), xp);
		UseUp(dungeon, *loot, 1);
		earn(xp, AchievementType::COLLECT_LOOT, EmployeeManager::ROYAL_LOOT);
	}
}

// Potions, food and drink are bought by the dozen.
static int WantedAmount(HeroData &hero, HeroNeed need, BuildingType type) {
	const bool isMeal = type == BuildingType::TAVERN && (need == HeroNeed::DRINK || need == HeroNeed::EAT);
	const bool isPotion = type == BuildingType::POTION_SHOP
		&& (need == HeroNeed::HEALTH_POTION || need == HeroNeed::MANA_POTION || need == HeroNeed::STAMINA_POTION);
	return isMeal || isPotion ? hero.Count(need) : 1;
}

static void SimulateSale(HeroData *hero, HeroNeed need, BuildingData &shop, const std::shared_ptr<InventoryItemData> &item,
		SimulationEarnings &earnings) {
	EmployeeManager &employees = Employees();
	const size_t type = static_cast<size_t>(shop.bType);
	const bool isCure = need == HeroNeed::HEAL_DISEASE || need == HeroNeed::HEAL_BONE_FRACTURE
		|| need == HeroNeed::HEAL_BURN;
	if(isCure && shop.bType == BuildingType::TEMPLE)
		employees.UpdateRoyalProgress(EmployeeManager::ROYAL_TEMPLE, 1);
	int amount = std::max(std::min(WantedAmount(*hero, need, shop.bType), item->stackSize), 1);
	while(amount > 1 && amount * item->price > hero->gold)
		--amount;
	const int price = amount * item->price;
	if(2 * hero->gold <= price)
		return;
	const int paid = std::min(hero->gold, price);
	hero->gold -= paid;
	++earnings.buildingGoldCount[type];
	earnings.buildingGoldSum[type] += paid;
	earnings.gold += paid;
	earnings.ap += amount * static_cast<int>(item->lootAP);
	employees.UpdateRoyalProgress(EmployeeManager::ROYAL_SUPER_HERO, amount);
	employees.UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 1);
	Achievements().AddValue(AchievementType::TOTAL_HERO_GOLD, paid);
	Achievements().TriggerSellAchievement(item->inventoryItem, amount);
	shop.specialFunctionCooldown = std::max(shop.specialFunctionCooldown - amount, 0);
	for(int i = 0; i < amount; ++i)
		Quests().TriggerSellEvent(hero, item.get(), item->price);
	UseUp(shop, *item, amount);
}

void HeroManager::ServeAbsent(HeroData *hero, HeroNeed need, SimulationEarnings &earnings) {
	BuildingData *building = Buildings().FindBuildingForHero(hero);
	if(!building)
		return;
	building->inService = false;
	building->EndCombat();
	const int position = building->behavior->GetBestItemPosition(hero);
	if(position < 0 || position >= static_cast<int>(building->inventoryList.size()))
		return;
	if(building->bGroup == BuildingGroup::DUNGEON)
		SimulateFight(hero, *building, earnings);
	else
		SimulateSale(hero, need, *building, building->inventoryList[position], earnings);
	building->EndCombat();
}

// --- Where everybody stands when the player comes back

template <class T> static void PutOnRandomStreet(T &walker) {
	const CityMapManager &map = *Game().GetCityMapManager();
	const Vector2 place = map.PickStreet(false);
	if(walker.unit)
		walker.unit->SetPosition((place.x + 0.5f) * TILE, (place.y + 0.5f) * TILE);
	walker.hasPreDestinationPosition = false;
	walker.destinationPosition = map.PickStreet(false);
}

void HeroManager::SimulateHero(HeroData *hero, float seconds, SimulationEarnings &earnings) {
	const std::vector<QuestData *> quests = RunningQuests();
	std::vector<float> questTime;
	for(QuestData *quest : quests) {
		questTime.push_back(quest->timeLeft);
		quest->lockedForProgress = false;
	}
	hero->UpdateNeedsByGoldCheck();
	hero->forceRandomPositionAfterService = hero->forceRandomPositionForBadService = 0;
	std::vector<HeroNeed> wishes = hero->GetHightestNeedsList();
	std::erase_if(wishes, [&](HeroNeed need) { return hero->GetNeed(need) < hero->motivationCut; });

	float left = seconds;
	size_t served = 0;
	for(; served < wishes.size() && left >= SIMULATION_SERVICE_TIME; ++served, left -= SIMULATION_SERVICE_TIME) {
		for(size_t i = 0; i < quests.size(); ++i) {
			questTime[i] -= SIMULATION_SERVICE_TIME;
			quests[i]->lockedForProgress |= questTime[i] < 0;
		}
		ServeAbsent(hero, wishes[served], earnings);
		hero->RemoveNeed(wishes[served]);
	}

	static constexpr float PATIENCE_WITHOUT_WISHES = 30;
	const bool isDone = wishes.empty() ? seconds > PATIENCE_WITHOUT_WISHES : served == wishes.size();
	if(isDone && Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_TAVERN)) {
		CheckLeaveVillageCondition(hero);
		SeeOff(hero);
	} else if(seconds > 0.3f * SIMULATION_SERVICE_TIME) {
		TakeOutOfBuildings(hero);
		if(hero->inBuilding)
			hero->SetInBuilding(false);
		hero->destinationBuilding = nullptr;
		// Who was on his way home sets out again: he ends at the gate, not in mid-street.
		hero->leaveCity = false;
		PutOnRandomStreet(*hero);
		UpdateWaypoint(hero);
	}
}

SimulationEarnings HeroManager::StartOfflineSimulation(float seconds) {
	static constexpr int ENERGY_WITHOUT_HELP = 4;
	PlayerData &player = Player();
	SimulationEarnings earnings;
	const size_t heroes = heroList.size();
	if(player.sendUnicorn <= ENERGY_WITHOUT_HELP && ((seconds > 600 && heroes == 0) || (seconds > 1200 && heroes == 1))) {
		const std::shared_ptr<HeroData> newcomer = HeroFactory().CreateHero();
		CreateHero(-TILE, TILE * (CityMapManager::HERO_ENTER_Y + 0.5f), newcomer.get(), HeroUnit::RIGHT);
		heroList.push_back(newcomer);
		player.AddHero();
	}
	std::vector<std::shared_ptr<HeroData>> everybody = heroList;
	std::ranges::reverse(everybody);
	for(const std::shared_ptr<HeroData> &hero : everybody)
		SimulateHero(hero.get(), seconds, earnings);
	if(seconds > 0.25f * SIMULATION_SERVICE_TIME)
		for(const std::shared_ptr<NpcData> &npc : npcList) {
			PutOnRandomStreet(*npc);
			UpdateWaypoint(npc.get());
		}
	for(QuestData *quest : RunningQuests()) {
		quest->timeLeft = std::max(quest->timeLeft - seconds, 0.f);
		quest->lockedForProgress = false;
	}
	return earnings;
}
