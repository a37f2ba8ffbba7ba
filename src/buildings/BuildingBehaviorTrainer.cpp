#include "buildings/BuildingBehaviorTrainer.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "shell/LocalizationManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

static const BuildingTypeRow TYPE = {
	.type = BuildingType::TRAINER, .gfxFileName = "objects_buildings_trainer", .minLevel = 9, .priceFactor = 3,
	.timeFactor = 2, .serviceTime = 8, .menu = SHOP_MENU,
	.specials = {
		MoreReproduction(2, "SPECIAL_ITEMS_2X_PRODUCTION_DESC"),
		{"SPECIAL_TRAINER_S2", "", {{"SPECIAL_TRAINER_S2_DESC", SpecialStyle::IMPROVE_SERVICE_TIME, 0.5f, {},
			"service_speed"}}},
		{"SPECIAL_TRAINER_S3", "", {{"SPECIAL_TRAINER_S3_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
			"production_speed"}}},
		{"SPECIAL_TRAINER_S4", "", {{"SPECIAL_TRAINER_S4_DESC", SpecialStyle::EVENT_XP_BOOST, 0, {}, "XP_2"}}},
		MoreReproduction(10, "SPECIAL_ITEMS_10X_PRODUCTION_DESC"),
	},
};

// By class.
static constexpr InventoryItem TRAININGS[] = {TRAIN_MELEE, TRAIN_RANGED, TRAIN_MAGIC};
static constexpr float UNIVERSAL_FACTOR = 1.05f;
static constexpr int FIGHT_CHANCE_AFTER_UNIVERSAL = 75, WEAKEST_WISH_TO_FIGHT = 80;

void BuildingBehaviorTrainer::Init() {
	ShopBehavior::Init();
	ApplyTypeData(*parent, TYPE);
}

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

std::string BuildingBehaviorTrainer::GetInventoryUseDescription() const {
	return GetText("FOR_TRAINING");
}
