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

float BuildingBehaviorTrainer::GetValueForHero(HeroData *hd) {
	const float need = hd->GetNeed(HeroNeed::TRAINING);
	const float stock = std::max(HasItem(TRAININGS[static_cast<int>(hd->heroClass)]), HasItem(TRAIN_UNIVERSAL));
	return need < hd->motivationCut ? 0 : need * stock;
}

int BuildingBehaviorTrainer::GetBestItemPosition(HeroData *hd) {
	return FindBest(hd, [&](const InventoryItemData &item) {
		if(item.inventoryItem == TRAIN_UNIVERSAL)
			return Rate(hd, item, UNIVERSAL_FACTOR);
		return item.inventoryItem == TRAININGS[static_cast<int>(hd->heroClass)] ? Rate(hd, item, 1) : NO_USE;
	});
}

bool BuildingBehaviorTrainer::ServiceCustomer(HeroData *hd) {
	const bool leaves = ShopBehavior::ServiceCustomer(hd);
	if(parent->noServiceDone)
		hd->UpdateArmorNeed();
	return leaves;
}

bool BuildingBehaviorTrainer::Sell(HeroData *hd, InventoryItemData *iid) {
	hd->Modifier(HeroNeed::TRAINING) = 0;
	--hd->Count(HeroNeed::TRAINING);
	parent->SellItemToHero(hd, iid);
	if(iid->inventoryItem == TRAIN_UNIVERSAL)
		MaybeWantFight(hd, FIGHT_CHANCE_AFTER_UNIVERSAL, WEAKEST_WISH_TO_FIGHT);
	return true;
}

void BuildingBehaviorTrainer::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	hd->RequestEmote(HeroManager::GetTrainingEmote(hd), false, fullBuilding);
	hd->Fails(HeroNeed::TRAINING) += fullBuilding ? 1 : 2;
	hd->Modifier(HeroNeed::TRAINING) = 0;
	hd->UpdateNeedsByFailCheck();
}
