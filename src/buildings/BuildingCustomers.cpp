#include "buildings/BuildingData.h"

#include "buildings/Building.h"
#include "buildings/InventoryItemData.h"
#include "buildings/SoldItemInformation.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"
#include "tutorial/HintManager.h"
#include "ui/building/AttackFX.h"

#include <algorithm>
#include <cmath>

// Heroes come in, buy and go.

static constexpr int KITTENS_AT_ONCE = 3;
static constexpr int FIRST_LEVEL_WITH_CAT_HINT = 30;

void BuildingData::CustomerArrived(HeroData *hero) {
	if(isStored || isClosed || static_cast<int>(customers.size()) >= customerSlotsSize) {
		rejected.push_back(Share(hero));
		return;
	}
	customers.push_back(Share(hero));
	hero->SetInBuilding(true);
	GameEventManager::SendEvent(EventType::GAME_EVENT_CUSTOMER_ENTERED_BUILDING, this);
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 1);
	if(Game().IsCityTabActive())
		Play(SFX::DOOR_OPEN);
}

void BuildingData::ReleaseCustomers(HeroData *hero) {
	GameEventManager::SendEvent(EventType::GAME_EVENT_CUSTOMER_LEFT_BUILDING, this);
	std::erase_if(customers, [&](const std::shared_ptr<HeroData> &customer) { return customer.get() == hero; });
}

void BuildingData::ReleaseRejectedCustomers(HeroData *hero) {
	std::erase_if(rejected, [&](const std::shared_ptr<HeroData> &customer) { return customer.get() == hero; });
}

void BuildingData::RemoveAllCustomers() {
	std::vector<std::shared_ptr<HeroData>> leaving;
	leaving.swap(customers);
	leaving.insert(leaving.end(), rejected.begin(), rejected.end());
	rejected.clear();
	for(const std::shared_ptr<HeroData> &hero : leaving) {
		if(!hero)
			continue;
		Heroes().FindDestination(hero.get());
		hero->SetInBuilding(false);
	}
}

void BuildingData::EndCombat() {
	static constexpr int LAST_PHASE = 5;
	combatHeroData = nullptr;
	combatMonsterData = combatLootData = nullptr;
	monsterKilled = monsterAttacked = monsterLooted = heroDown = heroLostWeapon = heroLostArmor = heroNeedsTemple =
		heroHasLevelUp = false;
	combatPhase = LAST_PHASE;
}

float BuildingData::GetServiceSpeedModifier() const {
	return 1 + currentServiceCustomerSpeedBonus + specialEffectServiceSpeed + royalSpeedEffect;
}

// The hero pays the price with all bonuses, or what he has.
void BuildingData::SellItemToHero(HeroData *hero, InventoryItemData *item, float salesBonus) {
	const int bonus = static_cast<int>(static_cast<float>(item->price) * salesBonus);
	const int extra = static_cast<int>(std::nearbyint(currentServiceMoneyBonus * static_cast<float>(item->price + bonus)));
	const int gold = std::min(hero->gold, item->price + bonus + extra);
	AddGold(gold);
	hero->gold -= gold;
	hero->serviceCounter += 1;
	hero->lastServicedItem = item->inventoryItem;
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SUPER_HERO, 1);
	Achievements().AddValue(AchievementType::TOTAL_HERO_GOLD, gold);
	noServiceCounter = 0;
	specialFunctionCooldown = std::max(specialFunctionCooldown - 1, 0);

	HintManager &hints = Hints();
	if(building && building->canSpecialActivateTimerCheck && GetModifiedSpecialCooldown() == 0) {
		if(hints.IsHintAvailable(HintType::HINT_BUILDING_SPECIAL_ACTION))
			hints.RequestHint(HintType::HINT_BUILDING_SPECIAL_ACTION);
		else if(hints.IsHintAvailable(HintType::HINT_BUILDING_LONG_PRESS))
			hints.RequestHint(HintType::HINT_BUILDING_LONG_PRESS);
	}
	Quests().TriggerSellEvent(hero, item, gold);
	Achievements().TriggerSellAchievement(item->inventoryItem, 1);

	auto sold = std::make_shared<SoldItemInformation>();
	sold->buildingData = Share(this);
	sold->heroData = Share(hero);
	sold->itemSold = Share(item);
	sold->goldGained = item->price;
	sold->bonusGold = bonus;
	GameEventManager::SendEvent(EventType::GAME_EVENT_ITEM_SOLD, sold);
	AttackFX::Fly(item, hero, 0.5f);

	--item->stackSize;
	if(item->stackSize > 0)
		GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_STACK_REDUCED, item);
}

void BuildingData::AddGold(int gold) {
	if(Game().IsCityTabActive())
		cachedGold += gold;
	else
		Player().AddGold(gold);
}

void BuildingData::SpawnCats(int wanted) {
	const PlayerData &player = Player();
	if(player.catTotalCount > 0)
		return;
	for(int i = 0; i < std::max(wanted, KITTENS_AT_ONCE); ++i)
		Heroes().SpawnNpc(NPCStyle::CAT_BABY, positionX - 0.5f, positionY - 1);
	if(player.cityLevel >= FIRST_LEVEL_WITH_CAT_HINT && player.catMaxCount <= KITTENS_AT_ONCE)
		Hints().QueueHint(HintType::HINT_CATS, 1);
}
