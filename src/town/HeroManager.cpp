#include "town/HeroManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/SceneObject.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

// Heroes come, grow tired, and leave.

static constexpr float TILE = CityMapManager::TILESIZE;
static constexpr float BOSS_CHECK_INTERVAL = 12;
static constexpr float PATIENCE_PER_SECOND = 0.03333f;
static constexpr float TIRED_INSIDE = 0.025f, TIRED_OUTSIDE = 0.125f;
// After this long on his way out a hero is gone, wherever he stands.
static constexpr float LONGEST_FAREWELL = -120;
static constexpr float FINAL_EMOTE = -5;

HeroManager::HeroManager() = default;
HeroManager::~HeroManager() = default;

void HeroManager::Init() {
	heroList.clear();
	spawningQueue.clear();
	npcList.clear();
}

// --- Arrival

void HeroManager::AddToSpawningQueue(HeroData *hero) {
	spawningQueue.push_back(Share(hero));
}

void HeroManager::SpawnHero(HeroData *hero) {
	CreateHero(-TILE, TILE * (CityMapManager::HERO_ENTER_Y + 0.5f), hero, HeroUnit::RIGHT);
	heroList.push_back(Share(hero));
	FindDestination(hero);
	UpdateWaypoint(hero);
	Quests().TriggerInviteHeroesEvent();
}

void HeroManager::CreateHero(float x, float y, HeroData *hero, int direction) {
	const Handle<HeroUnit> unit = PrefabFactory::Create<HeroUnit>(PrefabFactory::HERO_OBJECT);
	unit->SetHero(hero);
	unit->Enter(x, y, direction);
}

// One hero a second, once the cards have gone: the welcome waits for them, and tells of an absence in which none was here.
void HeroManager::UpdateQueue(float seconds) {
	if(spawningQueue.empty() || Game().IsOpen(ScreenKind::HERO_SELECT))
		return;
	spawnT -= seconds;
	if(spawnT >= 0)
		return;
	spawnT = 1;
	const std::shared_ptr<HeroData> hero = spawningQueue.front();
	spawningQueue.erase(spawningQueue.begin());
	SpawnHero(hero.get());
	Player().AddHero();
}

// A boss in a dungeon draws heroes.
void HeroManager::CheckForBoss(float seconds) {
	spawnForBossCheckDelay -= seconds;
	if(spawnForBossCheckDelay > 0)
		return;
	spawnForBossCheckDelay = BOSS_CHECK_INTERVAL;
	bossMode = GetHeroCount() < Player().GetMaxHeroCount()
		&& std::ranges::any_of(Buildings().buildingList,
			[](const auto &building) { return building->bGroup == BuildingGroup::DUNGEON && building->bossCount >= 1; });
	if(bossMode)
		spawningQueue.push_back(HeroFactory().CreateHero());
}

// Who has run out of energy for the unicorn and has nobody in town gets a hero for nothing.
void HeroManager::UpdateFreeHero(float seconds) {
	const int sendUnicorn = Player().sendUnicorn;
	if(sendUnicorn > 2 || GetHeroCount() > 0) {
		freeSpawnEnabled = false;
		return;
	}
	if(!freeSpawnEnabled) {
		freeSpawnEnabled = true;
		freeSpawnTimer = static_cast<float>(10 + 30 * sendUnicorn);
	}
	freeSpawnTimer -= seconds;
	if(freeSpawnTimer >= 0)
		return;
	freeSpawnEnabled = false;
	spawningQueue.push_back(HeroFactory().CreateHero());
}

// --- Each frame

// Two heroes who walk into each other: the one behind slows down.
static void KeepDistance(const HeroData &first, const HeroData &second) {
	HeroUnit *a = first.unit, *b = second.unit;
	if(!a || !b || &first == &second || a->GetDirection() != b->GetDirection() || first.inBuilding || second.inBuilding
			|| a->IsSlowedDown() || b->IsSlowedDown() || second.pauseMovement > 0)
		return;
	const bool isVertical = a->GetDirection() == HeroUnit::DOWN || a->GetDirection() == HeroUnit::UP;
	const float dx = a->GetPositionX() - b->GetPositionX(), dy = a->GetPositionY() - b->GetPositionY();
	if(std::abs(dx) + std::abs(dy) >= (isVertical ? 16 : 48))
		return;
	bool isFirstBehind = false;
	switch(a->GetDirection()) {
		case HeroUnit::DOWN: isFirstBehind = dy > 0; break;
		case HeroUnit::UP: isFirstBehind = dy <= 0; break;
		case HeroUnit::RIGHT: isFirstBehind = dx < 0; break;
		case HeroUnit::LEFT: isFirstBehind = dx >= 0; break;
	}
	HeroUnit &rear = isFirstBehind ? *a : *b;
	if(isVertical)
		rear.SlowDown(0.8f, 1);
	else
		rear.SlowDown(0.7f, 1.5f);
}

void HeroManager::Update(float seconds) {
	if(Game().IsPaused())
		return;
	UpdateQueue(seconds);
	CheckForBoss(seconds);
	UpdateFreeHero(seconds);

	++currentCheckingUnitCounter;
	const std::vector<std::shared_ptr<HeroData>> heroes = heroList;
	const std::shared_ptr<HeroData> focus = heroes.size() < 2 ? nullptr : heroes[currentCheckingUnitCounter % heroes.size()];
	for(const std::shared_ptr<HeroData> &hero : heroes) {
		if(focus)
			KeepDistance(*focus, *hero);
		UpdateHero(hero.get(), seconds);
	}

	UpdateKittens();
	if(focus && focus->unit && !focus->inBuilding && !focus->stolen)
		UpdateThief(focus.get());
}

// Before, nobody tires of the town.
static bool IsTavernBuilt() {
	return Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_TAVERN);
}

static void DecideToLeave(HeroData &hero, float countdown) {
	hero.requestLeaveCity = true;
	hero.requestLeaveCityCountdown = countdown;
}

void HeroManager::UpdateHero(HeroData *hero, float seconds) {
	const bool isTavernBuilt = IsTavernBuilt();
	if(hero->gold == 0 && !hero->requestLeaveCity) {
		DecideToLeave(*hero, 1);
		hero->Count(HeroNeed::MONSTER) = 0;
		hero->Modifier(HeroNeed::MONSTER) = 0;
	}
	if(hero->endurance >= 10 || isTavernBuilt)
		hero->endurance -= (hero->inBuilding ? TIRED_INSIDE : TIRED_OUTSIDE) * seconds;
	if(hero->endurance <= 0 && !hero->requestLeaveCity && isTavernBuilt)
		DecideToLeave(*hero, 0);
	if(!hero->requestLeaveCity)
		UpdateNeeds(hero, seconds);
	if(!hero->inBuilding) {
		hero->health = std::min(hero->health + seconds, hero->maxHealth);
		hero->mana = std::min(hero->mana + seconds, hero->maxMana);
		hero->stamina = std::min(hero->stamina + seconds, hero->maxStamina);
	}
	if(hero->requestLeaveCity) {
		hero->requestLeaveCityCountdown -= seconds;
		if(hero->requestLeaveCityCountdown <= LONGEST_FAREWELL) {
			SeeOff(hero);
			return;
		}
		if(hero->requestLeaveCityCountdown <= FINAL_EMOTE)
			ShowFinalResultEmote(hero);
	}
	if(hero->busyTimer > 0)
		hero->busyTimer -= seconds;
	if(hero->leaveAfterServiceDoneCountdown > 0)
		hero->leaveAfterServiceDoneCountdown -= seconds;
	hero->endurance = std::clamp(hero->endurance, 0.f, 100.f);
}

// Patience comes back, wishes grow. Who has none left goes home.
void HeroManager::UpdateNeeds(HeroData *hero, float seconds) {
	int wishes = 0;
	for(int i = 0; i < static_cast<int>(HeroNeed::MAX_NEEDS); ++i) {
		const HeroNeed need = static_cast<HeroNeed>(i);
		hero->Modifier(need) = std::min(hero->Modifier(need) + PATIENCE_PER_SECOND * seconds, 1.f);
		if(hero->Count(need) < 1)
			continue;
		if(hero->GetNeed(need) > 0)
			wishes += hero->Count(need);
		if(hero->Strength(need) < hero->motivationCut)
			hero->Strength(need) += PATIENCE_PER_SECOND * 0.25f * seconds;
	}
	if(wishes == 0 && !hero->inBuilding && IsTavernBuilt())
		DecideToLeave(*hero, 1);
}

// --- Departure

// He may stand anywhere: no building keeps him, and his fight is over.
void HeroManager::TakeOutOfBuildings(HeroData *hero) {
	for(const std::shared_ptr<BuildingData> &building : Buildings().buildingList) {
		if(building->currentCustomer.get() == hero) {
			building->currentCustomer = nullptr;
			building->inService = building->serviceTried = false;
		}
		if(building->combatHeroData.get() == hero)
			building->EndCombat();
		if(std::ranges::find(building->customers, hero, &std::shared_ptr<HeroData>::get) != building->customers.end())
			building->ReleaseCustomers(hero);
		building->ReleaseRejectedCustomers(hero);
	}
}

void HeroManager::RemoveHero(HeroData *hero) {
	const std::shared_ptr<HeroData> leaving = Share(hero);
	TakeOutOfBuildings(hero);
	std::erase(heroList, leaving);
	if(hero->unit)
		hero->unit->object->Destroy();
	hero->unit = nullptr;
}

void HeroManager::SeeOff(HeroData *hero) {
	const std::shared_ptr<HeroData> leaving = Share(hero);
	RemoveHero(hero);
	// Counts who is left.
	Player().RemoveHero(hero);
}

void HeroManager::RemoveAllHeroes() {
	while(!heroList.empty())
		RemoveHero(heroList.front().get());
	while(!npcList.empty())
		RemoveNpc(npcList.front().get());
}

// The last word on his stay.
void HeroManager::ShowFinalResultEmote(HeroData *hero) {
	if(hero->resultEmoteShown)
		return;
	hero->resultEmoteShown = true;
	hero->emoteDuration = 0;
	if(hero->unit)
		hero->unit->RemoveEmote();
	const int cityLevel = Player().cityLevel;
	const int limit = cityLevel < 4 ? 4 : 2;
	int major = static_cast<int>(std::ranges::count_if(hero->needFails, [&](int fails) { return fails >= limit; }));
	int minor = static_cast<int>(std::ranges::count_if(hero->needFails,
		[&](int fails) { return fails >= 1 && fails < limit; }));
	if(cityLevel <= 2) {
		minor = std::min(minor, 2);
		major = std::min(major, 1);
	}
	hero->RequestEmote(minor == 0 && major == 0 ? Emote::RESULT_VERY_HAPPY
		: major <= 1 && minor <= 2 ? Emote::RESULT_HAPPY
		: major <= 2 && minor <= 4 ? Emote::RESULT_OKAY : Emote::RESULT_ANGRY, true);
}

void HeroManager::CheckLeaveVillageCondition(HeroData *hero) {
	QuestManager &quests = Quests();
	if(std::ranges::all_of(hero->needFails, [](int fails) { return fails == 0; }))
		quests.TriggerLeaveHappyEvent(hero);
	if(hero->gold < 100)
		quests.TriggerLeavePoorEvent(hero);
}

void HeroManager::ModifyHeroNeedsInTutorial(HeroNeed need, float value) {
	for(const std::shared_ptr<HeroData> &hero : heroList) {
		if(hero->Strength(need) <= 0)
			continue;
		hero->Strength(need) = std::min(hero->Strength(need) + value, 1.f);
		hero->Modifier(need) = 1;
	}
}

// --- Finding

HeroData *HeroManager::FindHeroById(int id) const {
	const auto found = std::ranges::find(heroList, id, [](const auto &hero) { return hero->uniqueID; });
	return found == heroList.end() ? nullptr : found->get();
}

static bool IsOnStreet(const HeroData &hero) { return !hero.inBuilding; }
static bool IsOnStreet(const NpcData &) { return true; }

// The nearest within reach of a finger; height is that of his middle.
template <class T>
static T *FindByPosition(const std::vector<std::shared_ptr<T>> &list, float x, float y, float height) {
	T *nearest = nullptr;
	float best = 64;
	for(const std::shared_ptr<T> &someone : list) {
		if(!someone->unit || !IsOnStreet(*someone))
			continue;
		const float distance = std::hypot(x - someone->unit->GetPositionX(), y - someone->unit->GetPositionY() - height);
		if(distance >= best)
			continue;
		best = distance;
		nearest = someone.get();
	}
	return nearest;
}

HeroData *HeroManager::FindHeroByPosition(float x, float y) const { return FindByPosition(heroList, x, y, 64); }
NpcData *HeroManager::FindNpcByPosition(float x, float y) const { return FindByPosition(npcList, x, y, 8); }

void HeroManager::UpdateHeroMovementSpeed() {
	for(const std::shared_ptr<HeroData> &hero : heroList)
		if(hero->unit)
			hero->unit->UpdateHeroMovementSpeed();
}

void HeroManager::SetVisible(bool visible) {
	for(const std::shared_ptr<HeroData> &hero : heroList)
		if(hero->unit)
			hero->unit->SetVisible(visible);
	for(const std::shared_ptr<NpcData> &npc : npcList)
		if(npc->unit)
			npc->unit->SetVisible(visible);
}

// --- Saving and loading

template <class T> static void KeepPosition(T &someone) {
	if(!someone.unit)
		return;
	someone.positionX = someone.unit->GetPositionX();
	someone.positionY = someone.unit->GetPositionY();
	someone.direction = someone.unit->GetDirection();
}

void HeroManager::PrepareSaveGame() {
	const auto idOf = [](const Link<BuildingData> &building) { return building ? building->uniqueID : -1; };
	for(const std::shared_ptr<HeroData> &hero : heroList) {
		KeepPosition(*hero);
		hero->destinationBuildingUniqueID = idOf(hero->destinationBuilding);
		hero->lastDestinationBuildingUniqueID = idOf(hero->lastDestinationBuilding);
	}
	for(const std::shared_ptr<NpcData> &npc : npcList)
		KeepPosition(*npc);
}

template <class T> static T Within(T value, int highest) {
	return static_cast<T>(std::clamp(static_cast<int>(value), 0, highest));
}

// A damaged save may hold anything. Whoever it puts out of the world stands at its edge.
template <class T> static void RepairWalker(T &walker) {
	const CityMapManager &map = *Game().GetCityMapManager();
	const float width = static_cast<float>(map.sizeX + 1), height = static_cast<float>(map.sizeY);
	const auto keep = [&](float &x, float &y, float unit) {
		x = std::clamp(x, -2 * unit, width * unit);
		y = std::clamp(y, 0.f, height * unit);
	};
	keep(walker.positionX, walker.positionY, TILE);
	for(Vector2 *place : {&walker.nextWayPoint, &walker.preDestinationPosition, &walker.destinationPosition})
		keep(place->x, place->y, 1);
	walker.direction = std::clamp<int>(walker.direction, HeroUnit::DOWN, HeroUnit::LEFT);
}

static void Repair(HeroData &hero) {
	static constexpr int LAST_FACE = 3, MOST_WISHES = 99;
	hero.heroGender = Within(hero.heroGender, static_cast<int>(HeroGender::FEMALE));
	hero.heroClass = Within(hero.heroClass, static_cast<int>(HeroClass::MAGE));
	hero.visualVariation = Within(hero.visualVariation, LAST_FACE);
	HeroFactory::ApplyKind(hero);
	hero.gold = std::max(hero.gold, 0);
	for(int &count : hero.needCount)
		count = std::clamp(count, -MOST_WISHES, MOST_WISHES);
	for(int &fails : hero.needFails)
		fails = Within(fails, MOST_WISHES);
	RepairWalker(hero);
}

void HeroManager::PostLoadGame() {
	const BuildingManager &buildings = Buildings();
	std::erase_if(npcList, [](const auto &npc) {
		return npc->npcStyle != NPCStyle::CAT_BABY && npc->npcStyle != NPCStyle::THIEF;
	});
	for(const auto *heroes : {&heroList, &spawningQueue})
		for(const std::shared_ptr<HeroData> &hero : *heroes)
			Repair(*hero);
	for(const std::shared_ptr<NpcData> &npc : npcList)
		RepairWalker(*npc);
	for(const std::shared_ptr<HeroData> &hero : heroList) {
		CreateHero(hero->positionX, hero->positionY, hero.get(), hero->direction);
		hero->destinationBuilding = buildings.FindBuildingByID(hero->destinationBuildingUniqueID);
		hero->lastDestinationBuilding = buildings.FindBuildingByID(hero->lastDestinationBuildingUniqueID);
	}
	for(const std::shared_ptr<NpcData> &npc : npcList)
		CreateNpc(npc->positionX, npc->positionY, npc.get(), npc->direction);
}

void HeroManager::PrepareForVerifyHeroes() {
	for(const std::shared_ptr<HeroData> &hero : heroList)
		hero->inBuilding = false;
}
