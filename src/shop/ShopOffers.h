#pragma once

#include "shell/OfferType.h"

#include <cstdint>
#include <memory>
#include <vector>

class EmployeeData;
class Offer;
class PlayerData;

// What the shop offers: a list that is renewed every eight hours, gifts for watching adverts, and special offers that run
// for a time. Part of the player's record.
class ShopOffers {
public:
	static constexpr float STATUE_OFFER_TIME = 259200;
	static constexpr float UNIQUE_SPECIAL_OFFER_TIME = 259200;
	static constexpr int SANTA_MIN_LEVEL = 11;
	static constexpr float SANTA_OFFER_TIME = 259200;
	static constexpr float SUPER_TRADER_OFFER_TIME = 259200;
	static constexpr float BLITZ_OFFER_TIME = 3600;
	static constexpr float OFFER_MAX_DURATION = 28800;

	// The player's level and playing time decide what he is offered.
	explicit ShopOffers(PlayerData &player) : player(player) {}
	void PostLoadGame();

	// --- The list. Called each frame; a bought slot is filled again after some seconds, counted by the second one.
	void RenewOffers();
	void RefillBoughtOffers();

	// --- Special offers
	void ScheduleSpecialOffers();
	void AddSpecialOffer(UniqueOfferType offer);
	void SetUniqueOfferAccepted();
	bool IsTimedOfferRunning(UniqueOfferType offer) const;
	// Whoever has come to the town has no offer any more.
	void EndOfferOf(int employee);
	// The offer for the super trader whose turn it is.
	UniqueOfferType GetSuperTraderOffer() const;

	// The static offer list of the shop.
	std::vector<std::shared_ptr<Offer>> offerList;
	// The advert offer list.
	std::vector<std::shared_ptr<Offer>> adOfferList;
	// Time stamp at which the current static offer list was made.
	int64_t offerStartTime = 0;
	// Life of one static offer list in seconds.
	float offerMaxDuration = OFFER_MAX_DURATION;
	// Seconds left of the current static offer list, recomputed every frame.
	float offerDuration = 0;
	// State of the offer-list generator.
	int offerSpecialOffer = 0;
	std::vector<int> freeOfferPool;
	int prerollDailyFreeVariation = 0;
	// State of the free promotion chest of the shop.
	int freePromotionChest = 0;
	// Time stamp of the last real-money purchase.
	int64_t lastPurchaseTime = 0;
	// Time stamp of the last purchase of a one-hour offer.
	int64_t lastBlitzPurchaseTime = 0;
	// Offer lists made so far.
	int offersCreated = 0;
	// Free offers taken and offers bought.
	int freeOffersCollected = 0;
	int offersBought = 0;

	// Inputs of the special-offer scheduler.
	int specialUnlockOfferShowCount = 0;
	float playTimeAtFirstUnlockOffer = 0;
	float playTimeAtPurchaseTreasureRoomUnlocker = 0;
	// The timed special offer.
	bool uniqueSpecialOfferRunning = false;
	UniqueOfferType uniqueSpecialOfferSelection = UniqueOfferType::TREASURE_GOBLIN;
	int64_t uniqueSpecialOfferTimeTick = 0;
	int64_t uniqueSpecialOfferRemoveTimeTick = 0;
	bool uniqueSpecialOfferRunningAccepted = false;
	bool uniqueSpecialOfferRunningOver = false;
	std::vector<UniqueOfferType> uniqueSpecialOfferOfferList;
	std::vector<UniqueOfferType> uniqueSpecialOfferPurchaseList;
	float uniqueSpecialOfferPlayTime = 0;
	int lastSpecialOfferID = 0;
	// Per-session state of the second-goblin teaser of the quests tab.
	bool disableSpecialUnlockOffer = false;
	int disableSpecialUnlockOfferCount = 0;
	bool showSpecialOfferBecauseOfTreasureLostReason = false;
	int specialUnlockOfferSessionShowCount = 0;
	// The winter offer: running, start, ended, last chance given.
	bool santaSpecialOfferRunning = false;
	int64_t santaSpecialOfferTimeTick = 0;
	bool santaSpecialOfferRunningOver = false;
	bool santaSpecialOfferLastChanceUsed = false;
	// The super-trader employee offer: running, start, ended, end time, employee id of the last one.
	bool superTraderOfferRunning = false;
	int64_t superTraderOfferTimeTick = 0;
	bool superTraderOfferRunningOver = false;
	int64_t superTraderOfferRemoveTimeTick = 0;
	int lastSuperTraderOffer = 0;

private:
	void CreateOfferListStatic();
	std::shared_ptr<Offer> MakeFreeGift();
	std::shared_ptr<Offer> MakeOffer(int slot, bool platinIsFree) const;
	static void Discount(Offer &offer);
	int RollNewOfferSlot() const;
	bool IsPlatinPromoted() const;
	void CreateAdOfferList();
	std::shared_ptr<Offer> MakeAdOffer(int pool) const;
	EmployeeData *FindEmployeeForCards(int quality) const;
	void CheckSpecialOfferRunning();
	void RememberOneTimeOffer();
	void EndOldOffers();
	void StartSantaOffer();
	void StartSuperTraderOffer();
	void StartTimedOffer();
	// Gets the seconds since the last special offer ended, and how long was played since it began.
	bool MayStartBlitzOffer(int64_t sinceEnd, float played) const;
	void StartBlitzOffer();

	PlayerData &player;
};
