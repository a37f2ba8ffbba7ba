#include "buildings/ShopBehavior.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "town/HeroData.h"

bool ShopBehavior::ServiceCustomer(HeroData *hero) {
	const int position = GetBestItemPosition(hero);
	const std::shared_ptr<InventoryItemData> item = position >= 0 ? parent->inventoryList[position] : nullptr;
	const bool leaves = !item || Sell(hero, item.get());
	// Who has bought something before doesn't mind that there is no more. Bare shelves annoy everybody, but in the temple:
	// there the last cure leaves none.
	const bool isBare = parent->inventoryList.empty() && parent->bType != BuildingType::TEMPLE;
	parent->noServiceDone = !item && (isBare || hero->serviceCounter == 0);
	if(parent->noServiceDone) {
		SetNegativeEffect(hero, false);
		hero->forceRandomPositionForBadService = 2;
		++parent->noServiceCounter;
	} else if(leaves) {
		hero->forceRandomPositionAfterService = 1;
		SayGoodbye(hero);
	}
	WarnOfEmptyShelves();
	return leaves;
}

void ShopBehavior::SayGoodbye(HeroData *hero) {
	hero->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
}

int ShopBehavior::FindBest(HeroData *hero, const std::function<float(const InventoryItemData &)> &score) const {
	int best = -1;
	float bestScore = -1;
	for(int i = 0; i < static_cast<int>(parent->inventoryList.size()); ++i) {
		const InventoryItemData *item = parent->inventoryList[i].get();
		if(!item || !item->isReady || item->stackSize <= 0 || hero->gold <= 0)
			continue;
		const float value = score(*item);
		if(value < bestScore)
			continue;
		bestScore = value;
		best = i;
	}
	return best;
}

float ShopBehavior::Rate(const HeroData *hero, const InventoryItemData &item, float factor) {
	float score = factor * static_cast<float>(item.level) - STACK_SIZE_PENALTY * static_cast<float>(item.stackSize);
	if(hero->level < item.level)
		score *= 0.5f;
	if(hero->gold < item.price)
		score *= GetCantAffordPenalty(hero->gold, &item);
	return score;
}

bool ShopBehavior::WarnOfEmptyShelves() {
	const int items = static_cast<int>(parent->inventoryList.size());
	const bool isBad = parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT
		&& items < parent->inventorySlotsSize;
	if(!parent->IsStockLow() && !isBad && items > 0)
		return false;
	if(parent->building)
		parent->building->SetWarningLevel(items > 0 ? 1 : 2);
	return true;
}

void ShopBehavior::MaybeWantFight(HeroData *hero, int chance, int weakest) {
	if(hero->Count(HeroNeed::MONSTER) > 0 || Chance::Rules().Range(0, 100) >= chance)
		return;
	hero->Count(HeroNeed::MONSTER) = 1;
	hero->Fails(HeroNeed::MONSTER) = 0;
	hero->Strength(HeroNeed::MONSTER) = Chance::Rules().Whole(weakest, 100) * 0.01f;
}
