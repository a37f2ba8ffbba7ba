#include "town/HeroManager.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"

#include <algorithm>
#include <cmath>

// Kittens and the thief.

// How long a tapped kitten counts for the game of colours.
static constexpr float TAP_SECONDS = 4;
static constexpr float NOT_TAPPED = 99;
static constexpr Color CAT_COLORS[] = {{1, 1, 1, 1}, {1, 0.7f, 0.7f, 1}, {0.5f, 1, 1, 1}, {1, 0.5f, 1, 1}, {1, 1, 0.5f, 1},
	{0.7f, 0.7f, 1, 1}, {0.7f, 1, 0.7f, 1}};

static void CountKitten(int change) {
	PlayerData &player = Player();
	player.catTotalCount += change;
	player.catMaxCount = std::max(player.catMaxCount, player.catTotalCount);
	Achievements().UpdateSpecialCatsAchievementResult();
}

void HeroManager::SpawnNpc(NPCStyle style, float x, float y) {
	if(style == NPCStyle::CAT_BABY && Player().catTotalCount >= GameManager::MAX_CATS)
		return;
	const auto npc = std::make_shared<NpcData>();
	npc->npcStyle = style;
	CreateNpc(CityMapManager::TILESIZE * x, CityMapManager::TILESIZE * y, npc.get(), HeroUnit::RIGHT);
	npcList.push_back(npc);
	FindDestination(npc.get());
	UpdateWaypoint(npc.get());
}

void HeroManager::CreateNpc(float x, float y, NpcData *npc, int direction) {
	const Handle<HeroUnit> unit = PrefabFactory::Create<HeroUnit>(PrefabFactory::HERO_OBJECT);
	unit->SetNpc(npc);
	unit->Enter(x, y, direction);
	if(npc->npcStyle == NPCStyle::CAT_BABY) {
		npc->lastActionTime = NOT_TAPPED;
		CountKitten(1);
	}
}

void HeroManager::RemoveNpc(NpcData *npc) {
	const std::shared_ptr<NpcData> leaving = Share(npc);
	std::erase(npcList, leaving);
	if(npc->unit)
		npc->unit->object->Destroy();
	if(npc->npcStyle == NPCStyle::CAT_BABY)
		CountKitten(-1);
}

void HeroManager::RemoveNpcs(NPCStyle style) {
	const std::vector<std::shared_ptr<NpcData>> characters = npcList;
	for(const std::shared_ptr<NpcData> &npc : characters)
		if(npc->npcStyle == style)
			RemoveNpc(npc.get());
}

void HeroManager::UpdateCatColor(NpcData *npc) {
	if(npc->npcStyle != NPCStyle::CAT_BABY || !npc->unit)
		return;
	npc->unit->SetKittenSheet(npc->catColor);
	if(npc->catColor >= 0 && npc->catColor < static_cast<int>(std::size(CAT_COLORS)))
		npc->unit->object->GetSprite().SetColor(CAT_COLORS[npc->catColor]);
}

void HeroManager::ResetCatColors() {
	for(const std::shared_ptr<NpcData> &npc : npcList) {
		if(npc->npcStyle != NPCStyle::CAT_BABY || npc->catColor == 0)
			continue;
		npc->catColor = 0;
		UpdateCatColor(npc.get());
	}
}

bool HeroManager::HasCatProgression() const {
	return std::ranges::none_of(
		npcList, [](const auto &npc) { return npc->npcStyle == NPCStyle::CAT_BABY && npc->lastActionTime > TAP_SECONDS; });
}

void HeroManager::ResetCatProgression() {
	for(const std::shared_ptr<NpcData> &npc : npcList)
		if(npc->npcStyle == NPCStyle::CAT_BABY)
			npc->lastActionTime = NOT_TAPPED;
}

// Who isn't tapped again in time falls back to the colour before.
void HeroManager::UpdateKittens() {
	const int touched = Player().catTouchCount;
	for(const std::shared_ptr<NpcData> &npc : npcList)
		if(npc->npcStyle == NPCStyle::CAT_BABY && npc->lastActionTime > TAP_SECONDS && npc->catColor == touched + 1) {
			npc->catColor = touched;
			UpdateCatColor(npc.get());
		}
}

// --- The thief

// He robs whoever comes close, each hero once, and brings the player what he takes.
void HeroManager::UpdateThief(HeroData *victim) {
	EmployeeData *master = Employees().FindEmployeeById(EmployeeManager::ROYAL_THIEF);
	if(!master)
		return;
	for(const std::shared_ptr<NpcData> &thief : npcList) {
		if(thief->npcStyle != NPCStyle::THIEF || !thief->unit || thief->pauseMovement > 0)
			continue;
		const float distance = std::abs(thief->unit->GetPositionX() - victim->unit->GetPositionX())
			+ std::abs(thief->unit->GetPositionY() - victim->unit->GetPositionY());
		const int loot = std::min(static_cast<int>(master->GetRoyalEffect(master->level)), victim->gold);
		if(distance >= 24 || loot < 1)
			continue;
		thief->pauseMovement = 2.25f;
		victim->stolen = true;
		victim->gold -= loot;
		Player().AddGold(loot);
		Play(SFX::KACHING_1);
		Employees().AddRoyalValue(master, 1);
		thief->unit->SetTargetGold(loot);
		return;
	}
}
