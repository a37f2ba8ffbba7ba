#include "platform/IAPManager.h"

#include <algorithm>

using enum EventType;

// Names and descriptions are what the payment service gets to see.
static constexpr IAPManager::ProductInfo PRODUCTS[] = {
	{IAPManager::IAP_DIAMOND_50, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		6, 0.99f, 50, "50钻", "50钻"},
	{IAPManager::IAP_DIAMOND_300, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		30, 4.99f, 300, "300钻", "300钻"},
	{IAPManager::IAP_DIAMOND_750, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		68, 9.99f, 750, "750钻", "750钻"},
	{IAPManager::IAP_DIAMOND_1600, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		128, 19.99f, 1600, "1600钻", "1600钻"},
	{IAPManager::IAP_DIAMOND_4500, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		328, 49.99f, 4500, "4500钻", "4500钻"},
	{IAPManager::IAP_DIAMOND_10000, "ACHIEVEMENTS_BONUS_DIAMONDS", GAME_EVENT_BUY_DIAMONDS_FINISH,
		648, 99.99f, 10000, "10000钻", "10000钻"},
	{IAPManager::IAP_EARLY_OFFER_2, "SPEICAL_OFFER_2_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_WITHOUT_GOBLIN,
		68, 9.99f, 1, "新手礼包2", "获取1只独角兽宝箱、1,000钻石、100,000块黄金和100只独角兽能量。该礼包限时供应!"},
	{IAPManager::IAP_SPECIAL_OFFER_3, "SPEICAL_OFFER_3_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_LEVEL_12_NON_PAYING,
		12, 1.99f, 1, "特供礼包1", "获取1只铂金宝箱、150颗钻石、50,000块黄金和50只独角兽能量。该礼包限时供应!"},
	{IAPManager::IAP_SPECIAL_OFFER_4, "SPEICAL_OFFER_4_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_LEVEL_12_MIX,
		25, 3.99f, 1, "特供礼包2", "获取1只恶魔宝箱、250颗钻石、100,000块黄金和100只独角兽能量。该礼包限时供应!"},
	{IAPManager::IAP_SPECIAL_OFFER_5, "SPEICAL_OFFER_5_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_LEVEL_12_CHESTS,
		68, 9.99f, 1, "特供礼包3", "获取3只特异独角兽宝箱和250,000块黄金。你可以立即打开宝箱，但该礼包限时供应!"},
	{IAPManager::IAP_BLITZ_OFFER_1B, "BLITZ_OFFER_1B_DESC", GAME_EVENT_FINISH_BUY_BLITZ_UNICORN_CHEST_B,
		25, 3.99f, 1, "限时礼包1", "独角兽宝箱3折优惠，可立即开箱。"},
	{IAPManager::IAP_BLITZ_OFFER_2, "BLITZ_OFFER_2_DESC", GAME_EVENT_FINISH_BUY_BLITZ_ENERGY,
		6, 0.99f, 1, "限时礼包2", "50独角兽能量5折优惠！"},
	{IAPManager::IAP_BLITZ_OFFER_3A, "BLITZ_OFFER_3A_DESC", GAME_EVENT_FINISH_BUY_DIAMONDS_A,
		25, 3.99f, 1, "限时礼包3", "400颗钻石6折优惠！"},
	{IAPManager::IAP_BLITZ_OFFER_4, "BLITZ_OFFER_4_DESC", GAME_EVENT_FINISH_BUY_BLITZ_4,
		18, 2.99f, 1, "白金礼包 ", "限时领取一个铂金宝箱, 100颗钻石, 50体力和8小时双倍黄金! 该福利限时供应。"},
	{IAPManager::IAP_BLITZ_OFFER_5, "BLITZ_OFFER_5_DESC", GAME_EVENT_FINISH_BUY_BLITZ_5,
		25, 3.99f, 1, "魔鬼礼包 ", "限时领取一个魔鬼宝箱, 150颗钻石, 50体力和8小时双倍黄金! 该福利限时供应。"},
	{IAPManager::IAP_BLITZ_OFFER_6, "BLITZ_OFFER_6_DESC", GAME_EVENT_FINISH_BUY_BLITZ_6,
		30, 4.99f, 1, "独角兽礼包 ", "限时领取一个独角兽宝箱, 150颗钻石, 50体力和8小时双倍黄金! 该福利限时供应。"},
	{IAPManager::IAP_SPECIAL_OFFER_6, "SPEICAL_OFFER_6_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_LEVEL_20,
		68, 9.99f, 1, "特供礼包4", "获取2只独角兽宝箱、1,000钻石和100只独角兽能量。该礼包限时供应!"},
	{IAPManager::IAP_SANTA_WINTER, "SPECIAL_OFFER_SANTA_NON_WINTER_DESC", GAME_EVENT_FINISH_BUY_SANTA_WINTER,
		40, 6.99f, 1, "冬日礼包", "收到圣诞老人的兄弟的25点传说级别提升，250钻石和25000黄金。此优惠只在冬季提供!"},
	{IAPManager::IAP_SPECIAL_OFFER_7, "SPEICAL_OFFER_7_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_LEVEL_25,
		68, 9.99f, 1, "特供礼包5", "获取2只独角兽宝箱、1,000钻石和100只独角兽能量。该礼包限时供应!"},
	{IAPManager::IAP_STATUE_OFFER_1, "SPEICAL_OFFER_STATUE_1_DESC", GAME_EVENT_FINISH_BUY_STATUE_OFFER_1,
		18, 2.99f, 1, "独角兽礼包1", "获取1个铂金宝箱，200钻，50独角兽能量和24小时双倍黄金"},
	{IAPManager::IAP_STATUE_OFFER_2, "SPEICAL_OFFER_STATUE_2_DESC", GAME_EVENT_FINISH_BUY_STATUE_OFFER_2,
		30, 4.99f, 1, "独角兽礼包2", "获取1个恶魔宝箱，350钻，75独角兽能量和24小时双倍黄金"},
	{IAPManager::IAP_STATUE_OFFER_3, "SPEICAL_OFFER_STATUE_3_DESC", GAME_EVENT_FINISH_BUY_STATUE_OFFER_3,
		50, 7.99f, 1, "独角兽礼包3", "获取1个独角兽宝箱，500钻，100独角兽能量和24小时双倍黄金"},
	{IAPManager::IAP_STATUE_OFFER_4, "SPEICAL_OFFER_STATUE_4_DESC", GAME_EVENT_FINISH_BUY_STATUE_OFFER_4,
		68, 9.99f, 1, "独角兽礼包4", "获取4个独角兽宝箱"},
	{IAPManager::IAP_SUPER_TRADER_1, "SUPER_TRADER_OFFER_DESC_79", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包1 ", "获得超级商人莫尔先生+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 79},
	{IAPManager::IAP_SUPER_TRADER_2, "SUPER_TRADER_OFFER_DESC_80", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包2 ", "获得超级商人柏林特+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 80},
	{IAPManager::IAP_SUPER_TRADER_3, "SUPER_TRADER_OFFER_DESC_81", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包3 ", "获得超级商人星象师+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 81},
	{IAPManager::IAP_SUPER_TRADER_4, "SUPER_TRADER_OFFER_DESC_82", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包4 ", "获得超级商人倔强的独角兽+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 82},
	{IAPManager::IAP_SUPER_TRADER_5, "SUPER_TRADER_OFFER_DESC_83", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包5 ", "获得超级商人奥托维斯+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 83},
	{IAPManager::IAP_SUPER_TRADER_6, "SUPER_TRADER_OFFER_DESC_84", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包6 ", "获得超级商人小艾米+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 84},
	{IAPManager::IAP_SUPER_TRADER_7, "SUPER_TRADER_OFFER_DESC_85", GAME_EVENT_FINISH_BUY_SUPER_TRADER,
		30, 4.99f, 1, "超级商人礼包7 ", "获得超级商人波波+ 25点技能点，250颗钻石和24小时双倍黄金。 该福利限时供应！", 85},
	{IAPManager::IAP_TREASUREGOBLIN, "SPECIAL_OFFER_TREASURE_GOBLIN_DESC", GAME_EVENT_FINISH_BUY_TREASURESLOT,
		50, 7.99f, 1, "地精礼包", "你会获得第二个宝藏地精和额外的三个宝藏格子"},
	{IAPManager::IAP_EARLY_OFFER_1, "SPEICAL_OFFER_1_DESC", GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_WITH_GOBLIN,
		40, 6.99f, 1, "新手礼包1", "获取第二个宝藏地精，500钻, 50,000金币和50独角兽能量"},
	{IAPManager::IAP_BLITZ_OFFER_7, "BLITZ_OFFER_7_DESC", GAME_EVENT_FINISH_BUY_BLITZ_7,
		40, 6.99f, 1, "五折抢购 ", "获得第二个宝藏地精，3个额外的宝箱位和250颗钻石。"},
};

// The shop asks for a pack by its number of diamonds. With two of one size it would sell the first for both prices.
static_assert(std::ranges::all_of(PRODUCTS, [](const IAPManager::ProductInfo &product) {
	return product.count == 1 || std::ranges::count(PRODUCTS, product.count, &IAPManager::ProductInfo::count) == 1;
}));

const std::span<const IAPManager::ProductInfo> IAPManager::productList = PRODUCTS;
