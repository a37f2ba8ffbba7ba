#include "buildings/BuildingBehaviorTrainer.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

// By class.
static constexpr InventoryItem TRAININGS[] = {TRAIN_MELEE, TRAIN_RANGED, TRAIN_MAGIC};
static constexpr float UNIVERSAL_FACTOR = 1.05f;
static constexpr int FIGHT_CHANCE_AFTER_UNIVERSAL = 75, WEAKEST_WISH_TO_FIGHT = 80;

float BuildingBehaviorTrainer::GetValueForHero(HeroData *hero) {
	const float need = hero->GetNeed(HeroNeed::TRAINING);
	const float stock = std::max(HasItem(TRAININGS[static_cast<int>(hero->heroClass)]), HasItem(TRAIN_UNIVERSAL));
	return need < hero->motivationCut ? 0 : need * stock;
}

int BuildingBehaviorTrainer::GetBestItemPosition(HeroData *hero) {
	return FindBest(hero, [&](const InventoryItemData &item) {
		if(item.inventoryItem == TRAIN_UNIVERSAL)
			return Rate(hero, item, UNIVERSAL_FACTOR);
		return item.inventoryItem == TRAININGS[static_cast<int>(hero->heroClass)] ? Rate(hero, item, 1) : NO_USE;
	});
}

bool BuildingBehaviorTrainer::ServiceCustomer(HeroData *hero) {
	const bool leaves = ShopBehavior::ServiceCustomer(hero);
	if(parent->noServiceDone)
		hero->UpdateArmorNeed();
	return leaves;
}

bool BuildingBehaviorTrainer::Sell(HeroData *hero, InventoryItemData *item) {
	hero->Modifier(HeroNeed::TRAINING) = 0;
	--hero->Count(HeroNeed::TRAINING);
	parent->SellItemToHero(hero, item);
	if(item->inventoryItem == TRAIN_UNIVERSAL)
		MaybeWantFight(hero, FIGHT_CHANCE_AFTER_UNIVERSAL, WEAKEST_WISH_TO_FIGHT);
	return true;
}

void BuildingBehaviorTrainer::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	hero->RequestEmote(HeroManager::GetTrainingEmote(hero), false, fullBuilding);
	hero->Fails(HeroNeed::TRAINING) += fullBuilding ? 1 : 2;
	hero->Modifier(HeroNeed::TRAINING) = 0;
	hero->UpdateNeedsByFailCheck();
}
