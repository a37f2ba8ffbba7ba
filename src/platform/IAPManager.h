#pragma once

#include "engine/Behaviour.h"
#include "shell/EventType.h"

#include <span>
#include <string>

// What the game sells for money, and the door through which a purchase begins. The goods themselves are Purchases' matter.
class IAPManager : public Behaviour {
public:
	// The names by which shop, payment and order server know the products. They stay, whatever changes about a product:
	// somebody may have paid and still wait for his goods.
	static constexpr const char *IAP_DIAMOND_50 = "diamond50";
	static constexpr const char *IAP_DIAMOND_300 = "diamond300";
	static constexpr const char *IAP_DIAMOND_750 = "diamond750";
	static constexpr const char *IAP_DIAMOND_1600 = "diamond1600";
	static constexpr const char *IAP_DIAMOND_4500 = "diamond4500";
	static constexpr const char *IAP_DIAMOND_10000 = "diamond10000";
	static constexpr const char *IAP_EARLY_OFFER_1 = "earlyoffer1";
	static constexpr const char *IAP_EARLY_OFFER_2 = "earlyoffer2";
	static constexpr const char *IAP_SPECIAL_OFFER_3 = "specialoffer3";
	static constexpr const char *IAP_SPECIAL_OFFER_4 = "specialoffer4";
	static constexpr const char *IAP_SPECIAL_OFFER_5 = "specialoffer5";
	static constexpr const char *IAP_SPECIAL_OFFER_6 = "specialoffer6b";
	static constexpr const char *IAP_SPECIAL_OFFER_7 = "specialoffer7";
	static constexpr const char *IAP_BLITZ_OFFER_1B = "blitz1b";
	static constexpr const char *IAP_BLITZ_OFFER_2 = "blitz2";
	static constexpr const char *IAP_BLITZ_OFFER_3A = "blitz3a";
	static constexpr const char *IAP_BLITZ_OFFER_4 = "blitz4";
	static constexpr const char *IAP_BLITZ_OFFER_5 = "blitz5";
	static constexpr const char *IAP_BLITZ_OFFER_6 = "blitz6";
	static constexpr const char *IAP_BLITZ_OFFER_7 = "blitz7";
	static constexpr const char *IAP_SANTA_WINTER = "winteroffer1";
	static constexpr const char *IAP_STATUE_OFFER_1 = "statueoffer1";
	static constexpr const char *IAP_STATUE_OFFER_2 = "statueoffer2";
	static constexpr const char *IAP_STATUE_OFFER_3 = "statueoffer3";
	static constexpr const char *IAP_STATUE_OFFER_4 = "statueoffer4";
	static constexpr const char *IAP_SUPER_TRADER_1 = "supertrader1";
	static constexpr const char *IAP_SUPER_TRADER_2 = "supertrader2";
	static constexpr const char *IAP_SUPER_TRADER_3 = "supertrader3";
	static constexpr const char *IAP_SUPER_TRADER_4 = "supertrader4";
	static constexpr const char *IAP_SUPER_TRADER_5 = "supertrader5";
	static constexpr const char *IAP_SUPER_TRADER_6 = "supertrader6";
	static constexpr const char *IAP_SUPER_TRADER_7 = "supertrader7";
	static constexpr const char *IAP_TREASUREGOBLIN = "treasuregoblin";

	struct ProductInfo {
		const char *id;
		// What the player gets, in words: the key of a text.
		const char *goods;
		// Brings the goods, once the order is confirmed.
		EventType grantEvent;
		// In yuan.
		float price;
		// The list price in dollars.
		float otherPrice;
		// Diamonds in a pack, 1 for an offer.
		int count;
		const char *name;
		const char *desc;
		// The super trader who comes with it.
		int employeeID = 0;
	};
	static const std::span<const ProductInfo> productList;

	// There is something to buy, so offers may begin to run out.
	bool IsInitialized() const { return true; }
	// None for an unknown id.
	static const ProductInfo *GetProduct(const std::string &pid);
	// What the player gets, in his language, such as "Diamonds: 300".
	static std::string GetGoodsText(const std::string &pid);
	// What stands on a button, such as "¥6".
	static std::string GetPriceString(const std::string &pID);
	// Whole yuan; 0 for an unknown id.
	static float GetPriceForOrder(const std::string &pID);

	// Starts a purchase. Whoever calls this has locked the screen with SetPurchasePending; every end takes the lock off.
	void BuyProductID(const std::string &p);
	// The same, after the age check.
	void BuyProductIDChecked(const std::string &p);
	// Starts one of the payments anew that a save remembers as open.
	void CheckPendingPurchases();
	// The order of this product is paid: sends the event that brings the goods.
	void ProcessPurchaseWithID(const std::string &id);

private:
	// Whose turn it is among the open payments.
	int pendingCheck = 0;
};
