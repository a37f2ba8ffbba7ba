#pragma once

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "progress/EmployeeReward.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shell/UserData.h"
#include "shop/ShopOffers.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

// What of each record goes into a save file, in the order in which it stands there. A visitor gets every field with its
// name: the writer prints it, the reader fills it, a test compares it.

template <class Visitor>
void VisitSavedFields(InventoryItemData &record, Visitor &&visit) {
	visit("uniqueID", record.uniqueID);
	visit("inventoryItem", record.inventoryItem);
	visit("producedByUniqueID", record.producedByUniqueID);
	visit("producedInUniqueID", record.producedInUniqueID);
	visit("currentLocationUniqueID", record.currentLocationUniqueID);
	visit("level", record.level);
	visit("productionTime", record.productionTime);
	visit("isReady", record.isReady);
	visit("inProduction", record.inProduction);
	visit("inProductionQueue", record.inProductionQueue);
	visit("deleteMe", record.deleteMe);
	visit("stackSize", record.stackSize);
	visit("monsterHP", record.monsterHP);
	visit("monsterXP", record.monsterXP);
	visit("monsterDamage", record.monsterDamage);
	visit("monsterSpecialDamage", record.monsterSpecialDamage);
	visit("monsterSpecialDamageChance", record.monsterSpecialDamageChance);
	visit("monsterKills", record.monsterKills);
	visit("lootAP", record.lootAP);
	visit("reproduceMe", record.reproduceMe);
}

template <class Visitor>
void VisitSavedFields(Skill &record, Visitor &&visit) {
	visit("skillPoints", record.skillPoints);
	visit("skillValue", record.skillValue);
	visit("active", record.active);
}

template <class Visitor>
void VisitSavedFields(EmployeeData &record, Visitor &&visit) {
	visit("uniqueID", record.uniqueID);
	visit("skills", record.skills);
	visit("lastServiceSkillActivated", record.lastServiceSkillActivated);
	visit("totalPointsCollected", record.totalPointsCollected);
	visit("pointsAvailable", record.pointsAvailable);
	visit("level", record.level);
	visit("highestLevelReached", record.highestLevelReached);
	visit("levelProgress", record.levelProgress);
	visit("freeCards", record.freeCards);
	visit("pointsBought", record.pointsBought);
	visit("employeeCollected", record.employeeCollected);
	visit("workSpaceUniqueID", record.workSpaceUniqueID);
	visit("workItemUniqueID", record.workItemUniqueID);
	visit("isNewNotify", record.isNewNotify);
	visit("isUpgradableNotify", record.isUpgradableNotify);
	visit("royalTotalCollect", record.royalTotalCollect);
	visit("royalLevelCollect", record.royalLevelCollect);
	visit("royalMicroCollect", record.royalMicroCollect);
}

template <class Visitor>
void VisitSavedFields(HeroData &record, Visitor &&visit) {
	visit("heroRace", record.heroRace);
	visit("heroGender", record.heroGender);
	visit("heroClass", record.heroClass);
	visit("uniqueID", record.uniqueID);
	visit("visualVariation", record.visualVariation);
	visit("miniPortrait", record.miniPortrait);
	visit("cardPortrait", record.cardPortrait);
	visit("cardBackgroundColor", record.cardBackgroundColor);
	visit("level", record.level);
	visit("health", record.health);
	visit("maxHealth", record.maxHealth);
	visit("mana", record.mana);
	visit("maxMana", record.maxMana);
	visit("stamina", record.stamina);
	visit("maxStamina", record.maxStamina);
	visit("weaponLevel", record.weaponLevel);
	visit("weaponLevelMax", record.weaponLevelMax);
	visit("armorLevel", record.armorLevel);
	visit("armorLevelMax", record.armorLevelMax);
	visit("healthPotions", record.healthPotions);
	visit("healthPotionsMax", record.healthPotionsMax);
	visit("manaPotions", record.manaPotions);
	visit("manaPotionsMax", record.manaPotionsMax);
	visit("staminaPotions", record.staminaPotions);
	visit("staminaPotionsMax", record.staminaPotionsMax);
	visit("weaponDestructionChance", record.weaponDestructionChance);
	visit("armorDestructionChance", record.armorDestructionChance);
	visit("xpBoost", record.xpBoost);
	visit("drinkNeedChance", record.drinkNeedChance);
	visit("monsterBeaten", record.monsterBeaten);
	visit("treasuresLooted", record.treasuresLooted);
	visit("gold", record.gold);
	visit("goldMax", record.goldMax);
	visit("missingXP", record.missingXP);
	visit("hasXpPotion", record.hasXpPotion);
	visit("xpPotionLevel", record.xpPotionLevel);
	visit("needs", record.needs);
	visit("needCount", record.needCount);
	visit("needModifier", record.needModifier);
	visit("needFails", record.needFails);
	visit("busyTimer", record.busyTimer);
	visit("leaveAfterServiceDone", record.leaveAfterServiceDone);
	visit("leaveAfterServiceDoneCountdown", record.leaveAfterServiceDoneCountdown);
	visit("serviceCounter", record.serviceCounter);
	visit("lastServicedItem", record.lastServicedItem);
	visit("endurance", record.endurance);
	visit("motivationCut", record.motivationCut);
	visit("leaveCity", record.leaveCity);
	visit("forceRandomPositionForBadService", record.forceRandomPositionForBadService);
	visit("forceRandomPositionAfterService", record.forceRandomPositionAfterService);
	visit("firstEmoteDone", record.firstEmoteDone);
	visit("nextWayPoint", record.nextWayPoint);
	visit("preDestinationPosition", record.preDestinationPosition);
	visit("destinationPosition", record.destinationPosition);
	visit("hasPreDestinationPosition", record.hasPreDestinationPosition);
	visit("destinationBuildingUniqueID", record.destinationBuildingUniqueID);
	visit("lastDestinationBuildingUniqueID", record.lastDestinationBuildingUniqueID);
	visit("inBuilding", record.inBuilding);
	visit("enterBuildingTimer", record.enterBuildingTimer);
	visit("leaveBuildingTimer", record.leaveBuildingTimer);
	visit("requestLeaveCity", record.requestLeaveCity);
	visit("requestLeaveCityCountdown", record.requestLeaveCityCountdown);
	visit("resultEmoteShown", record.resultEmoteShown);
	visit("emoteDuration", record.emoteDuration);
	visit("queuedEmote", record.queuedEmote);
	visit("queuedEmotePosivite", record.queuedEmotePosivite);
	visit("stolen", record.stolen);
	visit("positionX", record.positionX);
	visit("positionY", record.positionY);
	visit("direction", record.direction);
	visit("pauseMovement", record.pauseMovement);
}

template <class Visitor>
void VisitSavedFields(NpcData &record, Visitor &&visit) {
	visit("npcStyle", record.npcStyle);
	visit("nextWayPoint", record.nextWayPoint);
	visit("preDestinationPosition", record.preDestinationPosition);
	visit("destinationPosition", record.destinationPosition);
	visit("hasPreDestinationPosition", record.hasPreDestinationPosition);
	visit("positionX", record.positionX);
	visit("positionY", record.positionY);
	visit("direction", record.direction);
	visit("pauseMovement", record.pauseMovement);
	visit("lastActionTime", record.lastActionTime);
}

template <class Visitor>
void VisitSavedFields(BuildingData &record, Visitor &&visit) {
	visit("uniqueID", record.uniqueID);
	visit("bGroup", record.bGroup);
	visit("bType", record.bType);
	visit("cachedGold", record.cachedGold);
	visit("level", record.level);
	visit("levelXP", record.levelXP);
	visit("minLevelPrio", record.minLevelPrio);
	visit("inventorySlotsSize", record.inventorySlotsSize);
	visit("customerSlotsSize", record.customerSlotsSize);
	visit("employeeSlotsSize", record.employeeSlotsSize);
	visit("reproductionSlots", record.reproductionSlots);
	visit("reproductionSlotsUsed", record.reproductionSlotsUsed);
	visit("hasReproductionSlotUsed", record.hasReproductionSlotUsed);
	visit("customersUniqueID", record.customersUniqueID);
	visit("rejectedUniqueID", record.rejectedUniqueID);
	visit("currentCustomerUniqueID", record.currentCustomerUniqueID);
	visit("maxCustomers", record.maxCustomers);
	visit("employeesUniqueIDs", record.employeesUniqueIDs);
	visit("inventoryList", record.inventoryList);
	visit("specialPurchased", record.specialPurchased);
	visit("specialFunctionSelected", record.specialFunctionSelected);
	visit("specialFunctionCooldown", record.specialFunctionCooldown);
	visit("specialFunctionMaxCooldown", record.specialFunctionMaxCooldown);
	visit("menuElementList", record.menuElementList);
	visit("currentServiceTime", record.currentServiceTime);
	visit("inService", record.inService);
	visit("currentServiceMoneyBonus", record.currentServiceMoneyBonus);
	visit("currentServiceCustomerSpeedBonus", record.currentServiceCustomerSpeedBonus);
	visit("currentServiceProductionSpeedBonus", record.currentServiceProductionSpeedBonus);
	visit("noServiceDone", record.noServiceDone);
	visit("noServiceCounter", record.noServiceCounter);
	visit("serviceTried", record.serviceTried);
	visit("startedVisualRemoveCustomer", record.startedVisualRemoveCustomer);
	visit("isProducing", record.isProducing);
	visit("productionTimeMultiplier", record.productionTimeMultiplier);
	visit("isStored", record.isStored);
	visit("isClosed", record.isClosed);
	visit("bossCount", record.bossCount);
	visit("positionX", record.positionX);
	visit("positionY", record.positionY);
	visit("offsetY", record.offsetY);
	visit("buildingSlotID", record.buildingSlotID);
	visit("lastScrollPositionY", record.lastScrollPositionY);
	visit("combatHeroDataUniqueID", record.combatHeroDataUniqueID);
	visit("combatMonsterDataUniqueID", record.combatMonsterDataUniqueID);
	visit("combatLootDataUniqueID", record.combatLootDataUniqueID);
	visit("monsterKilled", record.monsterKilled);
	visit("monsterAttacked", record.monsterAttacked);
	visit("monsterLooted", record.monsterLooted);
	visit("heroDown", record.heroDown);
	visit("heroLostWeapon", record.heroLostWeapon);
	visit("heroLostArmor", record.heroLostArmor);
	visit("heroNeedsTemple", record.heroNeedsTemple);
	visit("heroHasLevelUp", record.heroHasLevelUp);
	visit("combatCounter", record.combatCounter);
	visit("combatTimer", record.combatTimer);
	visit("maxCombatTime", record.maxCombatTime);
	visit("damageTaken", record.damageTaken);
	visit("damageMade", record.damageMade);
	visit("combatPhase", record.combatPhase);
	visit("automoveFlags", record.automoveFlags);
	visit("deleteBorder", record.deleteBorder);
}

template <class Visitor>
void VisitSavedFields(QuestTask &record, Visitor &&visit) {
	visit("questParentSlot", record.questParentSlot);
	visit("isSolved", record.isSolved);
	visit("questTrigger", record.questTrigger);
	visit("tutorialPointer", record.tutorialPointer);
	visit("ammount", record.ammount);
	visit("maxAmmount", record.maxAmmount);
	visit("description", record.description);
	visit("questItem", record.questItem);
	visit("questKind", record.questKind);
	visit("positiveTargetGroup", record.positiveTargetGroup);
	visit("negativeTargetGroup", record.negativeTargetGroup);
}

template <class Visitor>
void VisitSavedFields(QuestData &record, Visitor &&visit) {
	visit("tasks", record.tasks);
	visit("xpReward", record.xpReward);
	visit("goldReward", record.goldReward);
	visit("treasureReward", record.treasureReward);
	visit("isActive", record.isActive);
	visit("isSolved", record.isSolved);
	visit("isFailed", record.isFailed);
	visit("isFinished", record.isFinished);
	visit("isChanged", record.isChanged);
	visit("difficulty", record.difficulty);
	visit("startAutoCollect", record.startAutoCollect);
	visit("autoCollectTimer", record.autoCollectTimer);
	visit("lifeTime", record.lifeTime);
	visit("hasTimeLimit", record.hasTimeLimit);
	visit("timeLimitMax", record.timeLimitMax);
	visit("timeLeft", record.timeLeft);
	visit("randomRollID", record.randomRollID);
	visit("dailyChallengeEndTime", record.dailyChallengeEndTime);
	visit("headerString", record.headerString);
	visit("questType", record.questType);
	visit("honorPointsReward", record.honorPointsReward);
}

template <class Visitor>
void VisitSavedFields(EmployeeReward &record, Visitor &&visit) {
	visit("employeeDataUniqueID", record.employeeDataUniqueID);
	visit("ammount", record.ammount);
	visit("remainingPayouts", record.remainingPayouts);
	visit("isNew", record.isNew);
}

template <class Visitor>
void VisitSavedFields(TreasureData &record, Visitor &&visit) {
	visit("uniqueTreasureID", record.uniqueTreasureID);
	visit("level", record.level);
	visit("openingStartTime", record.openingStartTime);
	visit("openingTime", record.openingTime);
	visit("royalOpeningTimeEffect", record.royalOpeningTimeEffect);
	visit("achievementOpeningTimeEffect", record.achievementOpeningTimeEffect);
	visit("isOpening", record.isOpening);
	visit("isOpenedBy", record.isOpenedBy);
	visit("notified", record.notified);
	visit("gold", record.gold);
	visit("minGold", record.minGold);
	visit("maxGold", record.maxGold);
	visit("goldPerLevel", record.goldPerLevel);
	visit("unicornFood", record.unicornFood);
	visit("cardStacks", record.cardStacks);
	visit("minCards", record.minCards);
	visit("maxCards", record.maxCards);
	visit("cardQualityStacks", record.cardQualityStacks);
	visit("cards", record.cards);
	visit("bonus", record.bonus);
	visit("visualChest", record.visualChest);
	visit("employeeRewards", record.employeeRewards);
}

template <class Visitor>
void VisitSavedFields(Offer &record, Visitor &&visit) {
	visit("offerType", record.offerType);
	visit("offerSize", record.offerSize);
	visit("offerPrice", record.offerPrice);
	visit("offerSlot", record.offerSlot);
	visit("offerDetail", record.offerDetail);
	visit("purchased", record.purchased);
	visit("removeTimer", record.removeTimer);
	visit("isSpecialOffer", record.isSpecialOffer);
	visit("specialOfferDiscount", record.specialOfferDiscount);
	visit("hasAd", record.hasAd);
	visit("adOfferPool", record.adOfferPool);
}

template <class Visitor>
void VisitSavedFields(PlayerData &record, Visitor &&visit) {
	visit("gold", record.gold);
	visit("diamonds", record.diamonds);
	visit("cityLevel", record.cityLevel);
	visit("cityLevelXP", record.cityLevelXP);
	visit("cityLevelXPLong", record.cityLevelXPLong);
	visit("totalCityXP", record.totalCityXP);
	visit("totalCityXPLong", record.totalCityXPLong);
	visit("checkSum", record.checkSum);
	visit("diamondsPurchased", record.diamondsPurchased);
	visit("diamondsFree", record.diamondsFree);
	visit("diamondsSpent", record.diamondsSpent);
	visit("moneySpent", record.moneySpent);
	visit("sendUnicorn", record.sendUnicorn);
	visit("sendUnicornCooldown", record.sendUnicornCooldown);
	visit("sendUnicornStartTime", record.sendUnicornStartTime);
	visit("unicornFood", record.unicornFood);
	visit("unicornAvailable", record.unicornAvailable);
	visit("unicornReachedHerosTrigger", record.unicornReachedHerosTrigger);
	visit("unicornReturning", record.unicornReturning);
	visit("unicornFirstHeroCall", record.unicornFirstHeroCall);
	visit("unicornAccelarating", record.unicornAccelarating);
	visit("unicornWaitingForPlayerSelection", record.unicornWaitingForPlayerSelection);
	visit("unicornAccelaratingTimer", record.unicornAccelaratingTimer);
	visit("unicornFetching", record.unicornFetching);
	visit("uniconCurrentPosition", record.uniconCurrentPosition);
	visit("heroCount", record.heroCount);
	visit("bonusMaxHeroes", record.bonusMaxHeroes);
	visit("heroGoldSpent", record.heroGoldSpent);
	visit("heroMaxGold", record.heroMaxGold);
	visit("heroesLeft", record.heroesLeft);
	visit("bonusGold", record.bonusGold);
	visit("bonusGoldStartTime", record.bonusGoldStartTime);
	visit("bonusGoldTotalTime", record.bonusGoldTotalTime);
	visit("bonusGoldActive", record.bonusGoldActive);
	visit("freeBuildingList", record.freeBuildingList);
	visit("freeInventoryList", record.freeInventoryList);
	visit("freeCustomerSlotList", record.freeCustomerSlotList);
	visit("treasures", record.treasureRoom->treasures);
	visit("treasureRoomSize", record.treasureRoom->treasureRoomSize);
	visit("treasureRoomUnlocker", record.treasureRoom->treasureRoomUnlocker);
	visit("queuedTreasureCollect", record.treasureRoom->queuedTreasureCollect);
	visit("lastSuperHighRollCounter", record.treasureRoom->lastSuperHighRollCounter);
	visit("lastUnicornRollCounter", record.treasureRoom->lastUnicornRollCounter);
	visit("treasureBonusCountdown", record.treasureRoom->treasureBonusCountdown);
	visit("lastDailyOfferTreasureBonus", record.treasureRoom->lastDailyOfferTreasureBonus);
	visit("chestsOpened", record.treasureRoom->chestsOpened);
	visit("treasuresCreated", record.treasureRoom->treasuresCreated);
	visit("freePromotionChest", record.offers->freePromotionChest);
	visit("lastChestOpenTime", record.treasureRoom->lastChestOpenTime);
	visit("chestCheatCount", record.treasureRoom->chestCheatCount);
	visit("badChestCount", record.treasureRoom->badChestCount);
	visit("dailyChallengeLootAvailable", record.dailyChallengeLootAvailable);
	visit("dailyChallengeGold", record.dailyChallengeGold);
	visit("dailyChallengeGoldBonusPerc", record.dailyChallengeGoldBonusPerc);
	visit("dailyChallengeBossMonsterKind", record.dailyChallengeBossMonsterKind);
	visit("dailyChallengeBossMonsterLevel", record.dailyChallengeBossMonsterLevel);
	visit("dailyChallengeBossMonsterBonusLevel", record.dailyChallengeBossMonsterBonusLevel);
	visit("dailyChallengeTreasure", record.dailyChallengeTreasure);
	visit("dailyChallengeTreasureBonus", record.dailyChallengeTreasureBonus);
	visit("dailyChallengeChallengeScoreGain", record.dailyChallengeChallengeScoreGain);
	visit("challengePoints", record.challengePoints);
	visit("challengeRank", record.challengeRank);
	visit("stFreePicksAvailable", record.stFreePicksAvailable);
	visit("stImprovementsAvailable", record.stImprovementsAvailable);
	visit("monsterPool", record.monsterPool);
	visit("offerList", record.offers->offerList);
	visit("adOfferList", record.offers->adOfferList);
	visit("offerStartTime", record.offers->offerStartTime);
	visit("offerMaxDuration", record.offers->offerMaxDuration);
	visit("offerDuration", record.offers->offerDuration);
	visit("offerSpecialOffer", record.offers->offerSpecialOffer);
	visit("freeOfferPool", record.offers->freeOfferPool);
	visit("prerollDailyFreeVariation", record.offers->prerollDailyFreeVariation);
	visit("lastPurchaseTime", record.offers->lastPurchaseTime);
	visit("lastBlitzPurchaseTime", record.offers->lastBlitzPurchaseTime);
	visit("offersCreated", record.offers->offersCreated);
	visit("freeOffersCollected", record.offers->freeOffersCollected);
	visit("offersBought", record.offers->offersBought);
	visit("specialUnlockOfferShowCount", record.offers->specialUnlockOfferShowCount);
	visit("playTimeAtFirstUnlockOffer", record.offers->playTimeAtFirstUnlockOffer);
	visit("playTimeAtPurchaseTreasureRoomUnlocker", record.offers->playTimeAtPurchaseTreasureRoomUnlocker);
	visit("uniqueSpecialOfferRunning", record.offers->uniqueSpecialOfferRunning);
	visit("uniqueSpecialOfferSelection", record.offers->uniqueSpecialOfferSelection);
	visit("uniqueSpecialOfferTimeTick", record.offers->uniqueSpecialOfferTimeTick);
	visit("uniqueSpecialOfferRemoveTimeTick", record.offers->uniqueSpecialOfferRemoveTimeTick);
	visit("uniqueSpecialOfferRunningAccepted", record.offers->uniqueSpecialOfferRunningAccepted);
	visit("uniqueSpecialOfferRunningOver", record.offers->uniqueSpecialOfferRunningOver);
	visit("uniqueSpecialOfferOfferList", record.offers->uniqueSpecialOfferOfferList);
	visit("uniqueSpecialOfferPurchaseList", record.offers->uniqueSpecialOfferPurchaseList);
	visit("uniqueSpecialOfferPlayTime", record.offers->uniqueSpecialOfferPlayTime);
	visit("lastSpecialOfferID", record.offers->lastSpecialOfferID);
	visit("santaSpecialOfferRunning", record.offers->santaSpecialOfferRunning);
	visit("santaSpecialOfferTimeTick", record.offers->santaSpecialOfferTimeTick);
	visit("santaSpecialOfferRunningOver", record.offers->santaSpecialOfferRunningOver);
	visit("santaSpecialOfferLastChanceUsed", record.offers->santaSpecialOfferLastChanceUsed);
	visit("superTraderOfferRunning", record.offers->superTraderOfferRunning);
	visit("superTraderOfferTimeTick", record.offers->superTraderOfferTimeTick);
	visit("superTraderOfferRunningOver", record.offers->superTraderOfferRunningOver);
	visit("superTraderOfferRemoveTimeTick", record.offers->superTraderOfferRemoveTimeTick);
	visit("lastSuperTraderOffer", record.offers->lastSuperTraderOffer);
	visit("showIntro", record.showIntro);
	visit("rateMeShowCounter", record.rateMeShowCounter);
	visit("rated", record.rated);
	visit("updateInterval", record.updateInterval);
	visit("lastSavegameTime", record.lastSavegameTime);
	visit("askConnectForCloudsave", record.askConnectForCloudsave);
	visit("gameServiceSaveGameDate", record.gameServiceSaveGameDate);
	visit("sessionCount", record.sessionCount);
	visit("totalPlayTime", record.totalPlayTime);
	visit("startTime", record.startTime);
	visit("dayTracked", record.dayTracked);
	visit("notificationIDtreasure1", record.notificationIDtreasure1);
	visit("notificationIDtreasure2", record.notificationIDtreasure2);
	visit("notificationIDfree", record.notificationIDfree);
	visit("notificationIDlongTerm", record.notificationIDlongTerm);
	visit("disableNotifications", record.disableNotifications);
	visit("screenX", record.screenX);
	visit("screenY", record.screenY);
	visit("screenScale", record.screenScale);
	visit("saveGameVersion", record.saveGameVersion);
	visit("saveGameCounter", record.saveGameCounter);
	visit("saveGamePaused", record.saveGamePaused);
	visit("saveGameTime", record.saveGameTime);
	visit("saveGameSFXVolume", record.saveGameSFXVolume);
	visit("saveGameMusicVolume", record.saveGameMusicVolume);
	visit("catMaxCount", record.catMaxCount);
	visit("paymentPendingList", record.paymentPendingList);
	visit("grantedOrders", record.orders.granted);
}

template <class Visitor>
void VisitSavedFields(BuildingManager &record, Visitor &&visit) {
	visit("buildingList", record.buildingList);
	visit("currentUniqueItemIDCount", record.currentUniqueItemIDCount);
	visit("currentUniqueBuildingIDCount", record.currentUniqueBuildingIDCount);
	visit("castleEmployeeSlotsBought", record.castleEmployeeSlotsBought);
}

template <class Visitor>
void VisitSavedFields(EmployeeManager &record, Visitor &&visit) {
	visit("employeeList", record.employeeList);
	visit("skillsUnlocked", record.skillsUnlocked);
	visit("mysteryBoxTimeTick", record.mysteryBoxTimeTick);
	visit("mysteryBoxNotified", record.mysteryBoxNotified);
	visit("sortModeCollected", record.sortModeCollected);
	visit("sortModeUncollected", record.sortModeUncollected);
}

template <class Visitor>
void VisitSavedFields(HeroManager &record, Visitor &&visit) {
	visit("heroList", record.heroList);
	visit("spawningQueue", record.spawningQueue);
	visit("npcList", record.npcList);
	visit("spawnT", record.spawnT);
	visit("currentUniqueIDCount", record.currentUniqueIDCount);
	visit("freeSpawnTimer", record.freeSpawnTimer);
	visit("freeSpawnEnabled", record.freeSpawnEnabled);
	visit("spawnForBossCheckDelay", record.spawnForBossCheckDelay);
}

template <class Visitor>
void VisitSavedFields(TutorialData &record, Visitor &&visit) {
	visit("tutorialEvent", record.tutorialEvent);
	visit("startsQuest", record.startsQuest);
	visit("questStarted", record.questStarted);
	visit("delayedNextTutorial", record.delayedNextTutorial);
	visit("scriptCounter", record.scriptCounter);
	visit("minLevel", record.minLevel);
	visit("minCondition", record.minCondition);
	visit("hasMinCondition", record.hasMinCondition);
}

template <class Visitor>
void VisitSavedFields(TutorialManager &record, Visitor &&visit) {
	visit("tutorialsSolved", record.tutorialsSolved);
	visit("tutorialConditionReached", record.tutorialConditionReached);
	visit("currentTutorial", record.currentTutorial);
}

template <class Visitor>
void VisitSavedFields(QuestManager &record, Visitor &&visit) {
	visit("slots", record.slots);
	visit("questsSolvedRandomIDs", record.questsSolvedRandomIDs);
	visit("questsSolvedIndex", record.questsSolvedIndex);
	visit("delayedNextQuest", record.delayedNextQuest);
	visit("lastSolvedUntimed", record.lastSolvedUntimed);
	visit("lastSolvedTimed", record.lastSolvedTimed);
	visit("lastSolvedGold", record.lastSolvedGold);
	visit("lastSolvedNumber", record.lastSolvedNumber);
	visit("totalQuestsSolved", record.totalQuestsSolved);
	visit("dailyChallengeCurrentRank", record.ladder.dailyChallengeCurrentRank);
	visit("dailyChallengeBestScore", record.ladder.dailyChallengeBestScore);
	visit("dailyChallengeTryCount", record.dailyChallengeTryCount);
	visit("dailyChallengeEndedNotified", record.dailyChallengeEndedNotified);
	visit("dailyChallengePersonalBest", record.ladder.dailyChallengePersonalBest);
	visit("stopQuestTime", record.stopQuestTime);
	visit("superTraderChallengesSolved", record.superTraderChallengesSolved);
	visit("superTraderMicroProgress", record.superTraderMicroProgress);
	visit("superTraderChallengeTimeTick", record.superTraderChallengeTimeTick);
	visit("superTraderChallengeNotified", record.superTraderChallengeNotified);
	visit("dailyChallengeLeague", record.dailyChallengeLeague);
	visit("dailyChallengeHonorPointsCollected", record.ladder.dailyChallengeHonorPointsCollected);
	visit("dailyChallengeRewardDay", record.ladder.dailyChallengeRewardDay);
	visit("bonusTimeTicker", record.bonusTimeTicker);
	visit("lastChangeQuestTimeTick", record.lastChangeQuestTimeTick);
}

template <class Visitor>
void VisitSavedFields(HintData &record, Visitor &&visit) {
	visit("hintType", record.hintType);
	visit("showCount", record.showCount);
	visit("done", record.done);
	visit("cooldownTime", record.cooldownTime);
}

template <class Visitor>
void VisitSavedFields(HintManager &record, Visitor &&visit) {
	visit("hints", record.hints);
}

template <class Visitor>
void VisitSavedFields(AchievementData &record, Visitor &&visit) {
	visit("levelRequirement", record.levelRequirement);
	visit("achieved", record.achieved);
	visit("collected", record.collected);
	visit("amount", record.amount);
	visit("uniqueID", record.uniqueID);
}

template <class Visitor>
void VisitSavedFields(AchievementManager &record, Visitor &&visit) {
	visit("achievementList", record.achievementList);
	visit("questStartTimeTick", record.questStartTimeTick);
	visit("goldInQuest", record.goldInQuest);
	visit("statueSelected", record.statueSelected);
	visit("statueSelectionHighlight", record.statueSelectionHighlight);
	visit("rewardTypeBonus", record.rewardTypeBonus);
	visit("storedHonorPoints", record.storedHonorPoints);
	visit("donationsCompleted", record.donationsCompleted);
	visit("currentDonationGold", record.currentDonationGold);
	visit("currentDonationMaxGold", record.currentDonationMaxGold);
	visit("lastStatueOffer", record.lastStatueOffer);
	visit("statueOfferTimeTick", record.statueOfferTimeTick);
	visit("statueOfferRunning", record.statueOfferRunning);
}

template <class Visitor>
void VisitSavedFields(UserData &record, Visitor &&visit) {
	visit("useruid", record.useruid);
	visit("username", record.username);
	// The token never leaves the memory.
	std::string noToken;
	visit("token", noToken);
	visit("errMsg", record.errMsg);
}
