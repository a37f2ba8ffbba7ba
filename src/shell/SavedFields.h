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
// name: the writer prints it, the reader fills it. Players' files keep the name: a field that is renamed in its record
// becomes visit("oldName", record.newName) here.

#define FIELD(name) visit(#name, record.name)
#define FIELD_OF(part, name) visit(#name, part.name)

template <class Visitor>
void VisitSavedFields(Vector2 &record, Visitor &&visit) {
	FIELD(x);
	FIELD(y);
}

template <class Visitor>
void VisitSavedFields(Vector3 &record, Visitor &&visit) {
	FIELD(x);
	FIELD(y);
	FIELD(z);
}

template <class Visitor>
void VisitSavedFields(Color &record, Visitor &&visit) {
	FIELD(r);
	FIELD(g);
	FIELD(b);
	FIELD(a);
}

template <class Visitor>
void VisitSavedFields(PaymentInProcess &record, Visitor &&visit) {
	FIELD(id);
	FIELD(orderId);
	FIELD(failCount);
}

template <class Visitor>
void VisitSavedFields(InventoryItemData &record, Visitor &&visit) {
	FIELD(uniqueID);
	FIELD(inventoryItem);
	FIELD(producedByUniqueID);
	FIELD(producedInUniqueID);
	FIELD(currentLocationUniqueID);
	FIELD(level);
	FIELD(productionTime);
	FIELD(isReady);
	FIELD(inProduction);
	FIELD(inProductionQueue);
	FIELD(deleteMe);
	FIELD(stackSize);
	FIELD(monsterHP);
	FIELD(monsterXP);
	FIELD(monsterDamage);
	FIELD(monsterSpecialDamage);
	FIELD(monsterSpecialDamageChance);
	FIELD(monsterKills);
	FIELD(lootAP);
	FIELD(reproduceMe);
}

template <class Visitor>
void VisitSavedFields(Skill &record, Visitor &&visit) {
	FIELD(skillPoints);
	FIELD(skillValue);
	FIELD(active);
}

template <class Visitor>
void VisitSavedFields(EmployeeData &record, Visitor &&visit) {
	FIELD(uniqueID);
	FIELD(skills);
	FIELD(lastServiceSkillActivated);
	FIELD(totalPointsCollected);
	FIELD(pointsAvailable);
	FIELD(level);
	FIELD(highestLevelReached);
	FIELD(levelProgress);
	FIELD(freeCards);
	FIELD(pointsBought);
	FIELD(employeeCollected);
	FIELD(workSpaceUniqueID);
	FIELD(workItemUniqueID);
	FIELD(isNewNotify);
	FIELD(isUpgradableNotify);
	FIELD(royalTotalCollect);
	FIELD(royalLevelCollect);
	FIELD(royalMicroCollect);
}

template <class Visitor>
void VisitSavedFields(HeroData &record, Visitor &&visit) {
	FIELD(heroRace);
	FIELD(heroGender);
	FIELD(heroClass);
	FIELD(uniqueID);
	FIELD(visualVariation);
	FIELD(miniPortrait);
	FIELD(cardPortrait);
	FIELD(cardBackgroundColor);
	FIELD(level);
	FIELD(health);
	FIELD(maxHealth);
	FIELD(mana);
	FIELD(maxMana);
	FIELD(stamina);
	FIELD(maxStamina);
	FIELD(weaponLevel);
	FIELD(weaponLevelMax);
	FIELD(armorLevel);
	FIELD(armorLevelMax);
	FIELD(healthPotions);
	FIELD(healthPotionsMax);
	FIELD(manaPotions);
	FIELD(manaPotionsMax);
	FIELD(staminaPotions);
	FIELD(staminaPotionsMax);
	FIELD(weaponDestructionChance);
	FIELD(armorDestructionChance);
	FIELD(xpBoost);
	FIELD(drinkNeedChance);
	FIELD(monsterBeaten);
	FIELD(treasuresLooted);
	FIELD(gold);
	FIELD(goldMax);
	FIELD(missingXP);
	FIELD(hasXpPotion);
	FIELD(xpPotionLevel);
	FIELD(needs);
	FIELD(needCount);
	FIELD(needModifier);
	FIELD(needFails);
	FIELD(busyTimer);
	FIELD(leaveAfterServiceDone);
	FIELD(leaveAfterServiceDoneCountdown);
	FIELD(serviceCounter);
	FIELD(lastServicedItem);
	FIELD(endurance);
	FIELD(motivationCut);
	FIELD(leaveCity);
	FIELD(forceRandomPositionForBadService);
	FIELD(forceRandomPositionAfterService);
	FIELD(firstEmoteDone);
	FIELD(nextWayPoint);
	FIELD(preDestinationPosition);
	FIELD(destinationPosition);
	FIELD(hasPreDestinationPosition);
	FIELD(destinationBuildingUniqueID);
	FIELD(lastDestinationBuildingUniqueID);
	FIELD(inBuilding);
	FIELD(enterBuildingTimer);
	FIELD(leaveBuildingTimer);
	FIELD(requestLeaveCity);
	FIELD(requestLeaveCityCountdown);
	FIELD(resultEmoteShown);
	FIELD(emoteDuration);
	FIELD(queuedEmote);
	FIELD(queuedEmotePosivite);
	FIELD(stolen);
	FIELD(positionX);
	FIELD(positionY);
	FIELD(direction);
	FIELD(pauseMovement);
}

template <class Visitor>
void VisitSavedFields(NpcData &record, Visitor &&visit) {
	FIELD(npcStyle);
	FIELD(nextWayPoint);
	FIELD(preDestinationPosition);
	FIELD(destinationPosition);
	FIELD(hasPreDestinationPosition);
	FIELD(positionX);
	FIELD(positionY);
	FIELD(direction);
	FIELD(pauseMovement);
	FIELD(lastActionTime);
}

template <class Visitor>
void VisitSavedFields(BuildingData &record, Visitor &&visit) {
	FIELD(uniqueID);
	FIELD(bGroup);
	FIELD(bType);
	FIELD(cachedGold);
	FIELD(level);
	FIELD(levelXP);
	FIELD(minLevelPrio);
	FIELD(inventorySlotsSize);
	FIELD(customerSlotsSize);
	FIELD(employeeSlotsSize);
	FIELD(reproductionSlots);
	FIELD(reproductionSlotsUsed);
	FIELD(hasReproductionSlotUsed);
	FIELD(customersUniqueID);
	FIELD(rejectedUniqueID);
	FIELD(currentCustomerUniqueID);
	FIELD(maxCustomers);
	FIELD(employeesUniqueIDs);
	FIELD(inventoryList);
	FIELD(specialPurchased);
	FIELD(specialFunctionSelected);
	FIELD(specialFunctionCooldown);
	FIELD(specialFunctionMaxCooldown);
	FIELD(menuElementList);
	FIELD(currentServiceTime);
	FIELD(inService);
	FIELD(currentServiceMoneyBonus);
	FIELD(currentServiceCustomerSpeedBonus);
	FIELD(currentServiceProductionSpeedBonus);
	FIELD(noServiceDone);
	FIELD(noServiceCounter);
	FIELD(serviceTried);
	FIELD(startedVisualRemoveCustomer);
	FIELD(isProducing);
	FIELD(productionTimeMultiplier);
	FIELD(isStored);
	FIELD(isClosed);
	FIELD(bossCount);
	FIELD(positionX);
	FIELD(positionY);
	FIELD(offsetY);
	FIELD(buildingSlotID);
	FIELD(lastScrollPositionY);
	FIELD(combatHeroDataUniqueID);
	FIELD(combatMonsterDataUniqueID);
	FIELD(combatLootDataUniqueID);
	FIELD(monsterKilled);
	FIELD(monsterAttacked);
	FIELD(monsterLooted);
	FIELD(heroDown);
	FIELD(heroLostWeapon);
	FIELD(heroLostArmor);
	FIELD(heroNeedsTemple);
	FIELD(heroHasLevelUp);
	FIELD(combatCounter);
	FIELD(combatTimer);
	FIELD(maxCombatTime);
	FIELD(damageTaken);
	FIELD(damageMade);
	FIELD(combatPhase);
	FIELD(automoveFlags);
	FIELD(deleteBorder);
}

template <class Visitor>
void VisitSavedFields(QuestTask &record, Visitor &&visit) {
	FIELD(questParentSlot);
	FIELD(isSolved);
	FIELD(questTrigger);
	FIELD(tutorialPointer);
	FIELD(ammount);
	FIELD(maxAmmount);
	FIELD(description);
	FIELD(questItem);
	FIELD(questKind);
	FIELD(positiveTargetGroup);
	FIELD(negativeTargetGroup);
}

template <class Visitor>
void VisitSavedFields(QuestData &record, Visitor &&visit) {
	FIELD(tasks);
	FIELD(xpReward);
	FIELD(goldReward);
	FIELD(treasureReward);
	FIELD(isActive);
	FIELD(isSolved);
	FIELD(isFailed);
	FIELD(isFinished);
	FIELD(isChanged);
	FIELD(difficulty);
	FIELD(startAutoCollect);
	FIELD(autoCollectTimer);
	FIELD(lifeTime);
	FIELD(hasTimeLimit);
	FIELD(timeLimitMax);
	FIELD(timeLeft);
	FIELD(randomRollID);
	FIELD(dailyChallengeEndTime);
	FIELD(headerString);
	FIELD(questType);
	FIELD(honorPointsReward);
}

template <class Visitor>
void VisitSavedFields(EmployeeReward &record, Visitor &&visit) {
	FIELD(employeeDataUniqueID);
	FIELD(ammount);
	FIELD(remainingPayouts);
	FIELD(isNew);
}

template <class Visitor>
void VisitSavedFields(TreasureData &record, Visitor &&visit) {
	FIELD(uniqueTreasureID);
	FIELD(level);
	FIELD(openingStartTime);
	FIELD(openingTime);
	FIELD(royalOpeningTimeEffect);
	FIELD(achievementOpeningTimeEffect);
	FIELD(isOpening);
	FIELD(isOpenedBy);
	FIELD(notified);
	FIELD(gold);
	FIELD(minGold);
	FIELD(maxGold);
	FIELD(goldPerLevel);
	FIELD(unicornFood);
	FIELD(cardStacks);
	FIELD(minCards);
	FIELD(maxCards);
	FIELD(cardQualityStacks);
	FIELD(cards);
	FIELD(bonus);
	FIELD(visualChest);
	FIELD(employeeRewards);
}

template <class Visitor>
void VisitSavedFields(Offer &record, Visitor &&visit) {
	FIELD(offerType);
	FIELD(offerSize);
	FIELD(offerPrice);
	FIELD(offerSlot);
	FIELD(offerDetail);
	FIELD(purchased);
	FIELD(removeTimer);
	FIELD(isSpecialOffer);
	FIELD(specialOfferDiscount);
	FIELD(hasAd);
	FIELD(adOfferPool);
}

template <class Visitor>
void VisitSavedFields(PlayerData &record, Visitor &&visit) {
	ShopOffers &offers = *record.offers;
	TreasureRoom &treasureRoom = *record.treasureRoom;
	FIELD(gold);
	FIELD(diamonds);
	FIELD(cityLevel);
	FIELD(cityLevelXP);
	FIELD(cityLevelXPLong);
	FIELD(totalCityXP);
	FIELD(totalCityXPLong);
	FIELD(checkSum);
	FIELD(diamondsPurchased);
	FIELD(diamondsFree);
	FIELD(diamondsSpent);
	FIELD(moneySpent);
	FIELD(sendUnicorn);
	FIELD(sendUnicornCooldown);
	FIELD(sendUnicornStartTime);
	FIELD(unicornFood);
	FIELD(unicornAvailable);
	FIELD(unicornReachedHerosTrigger);
	FIELD(unicornReturning);
	FIELD(unicornFirstHeroCall);
	FIELD(unicornAccelarating);
	FIELD(unicornWaitingForPlayerSelection);
	FIELD(unicornAccelaratingTimer);
	FIELD(unicornFetching);
	FIELD(uniconCurrentPosition);
	FIELD(heroCount);
	FIELD(bonusMaxHeroes);
	FIELD(heroGoldSpent);
	FIELD(heroMaxGold);
	FIELD(heroesLeft);
	FIELD(bonusGold);
	FIELD(bonusGoldStartTime);
	FIELD(bonusGoldTotalTime);
	FIELD(bonusGoldActive);
	FIELD(freeBuildingList);
	FIELD(freeInventoryList);
	FIELD(freeCustomerSlotList);
	FIELD_OF(treasureRoom, treasures);
	FIELD_OF(treasureRoom, treasureRoomSize);
	FIELD_OF(treasureRoom, treasureRoomUnlocker);
	FIELD_OF(treasureRoom, queuedTreasureCollect);
	FIELD_OF(treasureRoom, lastSuperHighRollCounter);
	FIELD_OF(treasureRoom, lastUnicornRollCounter);
	FIELD_OF(treasureRoom, treasureBonusCountdown);
	FIELD_OF(treasureRoom, lastDailyOfferTreasureBonus);
	FIELD_OF(treasureRoom, chestsOpened);
	FIELD_OF(treasureRoom, treasuresCreated);
	FIELD_OF(offers, freePromotionChest);
	FIELD_OF(treasureRoom, lastChestOpenTime);
	FIELD_OF(treasureRoom, chestCheatCount);
	FIELD_OF(treasureRoom, badChestCount);
	FIELD(dailyChallengeLootAvailable);
	FIELD(dailyChallengeGold);
	FIELD(dailyChallengeGoldBonusPerc);
	FIELD(dailyChallengeBossMonsterKind);
	FIELD(dailyChallengeBossMonsterLevel);
	FIELD(dailyChallengeBossMonsterBonusLevel);
	FIELD(dailyChallengeTreasure);
	FIELD(dailyChallengeTreasureBonus);
	FIELD(dailyChallengeChallengeScoreGain);
	FIELD(challengePoints);
	FIELD(challengeRank);
	FIELD(stFreePicksAvailable);
	FIELD(stImprovementsAvailable);
	FIELD(monsterPool);
	FIELD_OF(offers, offerList);
	FIELD_OF(offers, adOfferList);
	FIELD_OF(offers, offerStartTime);
	FIELD_OF(offers, offerMaxDuration);
	FIELD_OF(offers, offerDuration);
	FIELD_OF(offers, offerSpecialOffer);
	FIELD_OF(offers, freeOfferPool);
	FIELD_OF(offers, prerollDailyFreeVariation);
	FIELD_OF(offers, lastPurchaseTime);
	FIELD_OF(offers, lastBlitzPurchaseTime);
	FIELD_OF(offers, offersCreated);
	FIELD_OF(offers, freeOffersCollected);
	FIELD_OF(offers, offersBought);
	FIELD_OF(offers, specialUnlockOfferShowCount);
	FIELD_OF(offers, playTimeAtFirstUnlockOffer);
	FIELD_OF(offers, playTimeAtPurchaseTreasureRoomUnlocker);
	FIELD_OF(offers, uniqueSpecialOfferRunning);
	FIELD_OF(offers, uniqueSpecialOfferSelection);
	FIELD_OF(offers, uniqueSpecialOfferTimeTick);
	FIELD_OF(offers, uniqueSpecialOfferRemoveTimeTick);
	FIELD_OF(offers, uniqueSpecialOfferRunningAccepted);
	FIELD_OF(offers, uniqueSpecialOfferRunningOver);
	FIELD_OF(offers, uniqueSpecialOfferOfferList);
	FIELD_OF(offers, uniqueSpecialOfferPurchaseList);
	FIELD_OF(offers, uniqueSpecialOfferPlayTime);
	FIELD_OF(offers, lastSpecialOfferID);
	FIELD_OF(offers, santaSpecialOfferRunning);
	FIELD_OF(offers, santaSpecialOfferTimeTick);
	FIELD_OF(offers, santaSpecialOfferRunningOver);
	FIELD_OF(offers, santaSpecialOfferLastChanceUsed);
	FIELD_OF(offers, superTraderOfferRunning);
	FIELD_OF(offers, superTraderOfferTimeTick);
	FIELD_OF(offers, superTraderOfferRunningOver);
	FIELD_OF(offers, superTraderOfferRemoveTimeTick);
	FIELD_OF(offers, lastSuperTraderOffer);
	FIELD(showIntro);
	FIELD(rateMeShowCounter);
	FIELD(rated);
	FIELD(updateInterval);
	FIELD(secondsAhead);
	FIELD(lastSavegameTime);
	FIELD(askConnectForCloudsave);
	FIELD(gameServiceSaveGameDate);
	FIELD(sessionCount);
	FIELD(totalPlayTime);
	FIELD(startTime);
	FIELD(dayTracked);
	FIELD(notificationIDtreasure1);
	FIELD(notificationIDtreasure2);
	FIELD(notificationIDfree);
	FIELD(notificationIDlongTerm);
	FIELD(disableNotifications);
	FIELD(screenX);
	FIELD(screenY);
	FIELD(screenScale);
	FIELD(tabNotifications);
	FIELD(saveGameVersion);
	FIELD(saveGameCounter);
	FIELD(saveGamePaused);
	FIELD(saveGameTime);
	FIELD(saveGameSFXVolume);
	FIELD(saveGameMusicVolume);
	FIELD(catMaxCount);
	FIELD(paymentPendingList);
	visit("grantedOrders", record.orders.granted);
}

template <class Visitor>
void VisitSavedFields(BuildingManager &record, Visitor &&visit) {
	FIELD(buildingList);
	FIELD(currentUniqueItemIDCount);
	FIELD(currentUniqueBuildingIDCount);
	FIELD(castleEmployeeSlotsBought);
}

template <class Visitor>
void VisitSavedFields(EmployeeManager &record, Visitor &&visit) {
	FIELD(employeeList);
	FIELD(skillsUnlocked);
	FIELD(mysteryBoxTimeTick);
	FIELD(mysteryBoxNotified);
	FIELD(sortModeCollected);
	FIELD(sortModeUncollected);
}

template <class Visitor>
void VisitSavedFields(HeroManager &record, Visitor &&visit) {
	FIELD(heroList);
	FIELD(spawningQueue);
	FIELD(npcList);
	FIELD(spawnT);
	FIELD(currentUniqueIDCount);
	FIELD(freeSpawnTimer);
	FIELD(freeSpawnEnabled);
	FIELD(spawnForBossCheckDelay);
}

template <class Visitor>
void VisitSavedFields(TutorialData &record, Visitor &&visit) {
	FIELD(tutorialEvent);
	FIELD(startsQuest);
	FIELD(questStarted);
	FIELD(delayedNextTutorial);
	FIELD(scriptCounter);
	FIELD(minLevel);
	FIELD(minCondition);
	FIELD(hasMinCondition);
}

template <class Visitor>
void VisitSavedFields(TutorialManager &record, Visitor &&visit) {
	FIELD(tutorialsSolved);
	FIELD(tutorialConditionReached);
	FIELD(currentTutorial);
}

template <class Visitor>
void VisitSavedFields(QuestManager &record, Visitor &&visit) {
	DailyLadder &ladder = record.ladder;
	FIELD(slots);
	FIELD(questsSolvedRandomIDs);
	FIELD(questsSolvedIndex);
	FIELD(delayedNextQuest);
	FIELD(lastSolvedUntimed);
	FIELD(lastSolvedTimed);
	FIELD(lastSolvedGold);
	FIELD(lastSolvedNumber);
	FIELD(totalQuestsSolved);
	FIELD_OF(ladder, dailyChallengeCurrentRank);
	FIELD_OF(ladder, dailyChallengeBestScore);
	FIELD(dailyChallengeTryCount);
	FIELD(dailyChallengeEndedNotified);
	FIELD_OF(ladder, dailyChallengePersonalBest);
	FIELD(stopQuestTime);
	FIELD(superTraderChallengesSolved);
	FIELD(superTraderMicroProgress);
	FIELD(superTraderChallengeTimeTick);
	FIELD(superTraderChallengeNotified);
	FIELD(dailyChallengeLeague);
	FIELD_OF(ladder, dailyChallengeHonorPointsCollected);
	FIELD_OF(ladder, dailyChallengeRewardDay);
	FIELD(bonusTimeTicker);
	FIELD(lastChangeQuestTimeTick);
}

template <class Visitor>
void VisitSavedFields(HintData &record, Visitor &&visit) {
	FIELD(hintType);
	FIELD(showCount);
	FIELD(done);
	FIELD(cooldownTime);
}

template <class Visitor>
void VisitSavedFields(HintManager &record, Visitor &&visit) {
	FIELD(hints);
}

template <class Visitor>
void VisitSavedFields(AchievementData &record, Visitor &&visit) {
	FIELD(levelRequirement);
	FIELD(achieved);
	FIELD(collected);
	FIELD(amount);
	FIELD(uniqueID);
}

template <class Visitor>
void VisitSavedFields(AchievementManager &record, Visitor &&visit) {
	FIELD(achievementList);
	FIELD(questStartTimeTick);
	FIELD(goldInQuest);
	FIELD(statueSelected);
	FIELD(statueSelectionHighlight);
	FIELD(rewardTypeBonus);
	FIELD(storedHonorPoints);
	FIELD(donationsCompleted);
	FIELD(currentDonationGold);
	FIELD(currentDonationMaxGold);
	FIELD(lastStatueOffer);
	FIELD(statueOfferTimeTick);
	FIELD(statueOfferRunning);
}

template <class Visitor>
void VisitSavedFields(UserData &record, Visitor &&visit) {
	FIELD(useruid);
	FIELD(username);
	// The token never leaves the memory.
	std::string noToken;
	visit("token", noToken);
	FIELD(errMsg);
}

#undef FIELD
#undef FIELD_OF
