#include "platform/AnalyticsManager.h"

#include "engine/Settings.h"
#include "platform/IAPManager.h"
#include "shell/GameManager.h"

#include <algorithm>
#include <cstdio>

// What stands here is charged in yuan; everything else is reckoned from its list price.
static constexpr struct {
	std::string_view key;
	const char *product;
} PRODUCTS[] = {
	{"diamonds50", IAPManager::IAP_DIAMOND_50},
	{"diamonds300", IAPManager::IAP_DIAMOND_300},
	{"diamonds750", IAPManager::IAP_DIAMOND_750},
	{"diamonds1600", IAPManager::IAP_DIAMOND_1600},
	{"diamonds4500", IAPManager::IAP_DIAMOND_4500},
	{"diamonds10000", IAPManager::IAP_DIAMOND_10000},
	{"treasure_slots", IAPManager::IAP_TREASUREGOBLIN},
	{"unique_offer_with_treasure_slots", IAPManager::IAP_EARLY_OFFER_1},
	{"unique_offer_without_treasure_slots", IAPManager::IAP_EARLY_OFFER_2},
	{"unique_offer_level12_mix", IAPManager::IAP_SPECIAL_OFFER_3},
	{"unique_offer_level12_non_paying", IAPManager::IAP_SPECIAL_OFFER_4},
	{"unique_offer_level12_chests", IAPManager::IAP_SPECIAL_OFFER_5},
	{"unique_offer_level20", IAPManager::IAP_SPECIAL_OFFER_6},
	{"unique_offer_level25", IAPManager::IAP_SPECIAL_OFFER_7},
	{"blitz_offer_unicorn_chest_b", IAPManager::IAP_BLITZ_OFFER_1B},
	{"blitz_offer_energy", IAPManager::IAP_BLITZ_OFFER_2},
	{"blitz_offer_diamonds_a", IAPManager::IAP_BLITZ_OFFER_3A},
	{"unique_offer_santa_winter", IAPManager::IAP_SANTA_WINTER},
	{"unique_offer_statue_1", IAPManager::IAP_STATUE_OFFER_1},
	{"unique_offer_statue_2", IAPManager::IAP_STATUE_OFFER_2},
	{"unique_offer_statue_3", IAPManager::IAP_STATUE_OFFER_3},
	{"unique_offer_statue_4", IAPManager::IAP_STATUE_OFFER_4},
};
static constexpr float YUAN_PER_EURO = 6;

void AnalyticsManager::Init() {
	isUsed = Settings::Switch("USE_ATTRIBUTION", false) && !GameManager::DEBUG_GOD_MODE;
}

void AnalyticsManager::SendEventPurchaseDiamonds(float price, int diamonds) {
	TrackAttributionPurchase("diamonds" + std::to_string(diamonds), price);
}

void AnalyticsManager::SendEventPurchaseItem(const std::string &item, float price) {
	TrackAttributionPurchase(item, price);
}

void AnalyticsManager::SendEventPurchaseStatueOffer(float price, int statue) {
	TrackAttributionPurchase("unique_offer_statue_" + std::to_string(statue), price);
}

void AnalyticsManager::TrackAttributionReEngage() {
	if(isUsed)
		events.push_back({{"param_1", "CB1"}});
}

static float PriceInYuan(const std::string &key, float value) {
	const auto found = std::ranges::find(PRODUCTS, key, [](const auto &row) { return row.key; });
	const float price = found == std::end(PRODUCTS) ? 0 : IAPManager::GetPriceForOrder(found->product);
	return price > 0 ? price : value * YUAN_PER_EURO;
}

void AnalyticsManager::TrackAttributionPurchase(const std::string &key, float value) {
	if(!isUsed)
		return;
	char revenue[32];
	std::snprintf(revenue, sizeof revenue, "%.2f", GameManager::CHINESE_VERSION ? PriceInYuan(key, value) : value);
	events.push_back({{"content_id", "purchase"}, {"content_type", key}, {"revenue", revenue},
		{"currency", GameManager::CHINESE_VERSION ? "CNY" : "EUR"}});
}
