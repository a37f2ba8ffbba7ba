#include "shop/PurchaseRow.h"

#include "progress/TreasureData.h"

#include <algorithm>

using enum UniqueOfferType;
using enum PurchaseKind;

static constexpr int PLATINUM = TreasureData::PLATINUM, MEGA = TreasureData::MEGA, ULTRA = TreasureData::ULTRA;

static constexpr PurchaseRow ROWS[] = {
	{EventType::GAME_EVENT_START_BUY_TREASURESLOT, TREASURE_SLOT, NONE, 7.99f,
		{.hasSecondGoblin = true},
		"THANK_YOU_PURCHASE_TREASURE_GOBLIN", 3, 0.5f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_WITH_GOBLIN, UNIQUE, ONE_TIME_OFFER_WITH_GOBLIN, 5.99f,
		{.hasSecondGoblin = true, .diamonds = 500, .gold = 50'000, .sends = 50},
		"THANK_YOU_PURCHASE_SPECIAL_1", 3.5f, 0.5f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_WITHOUT_GOBLIN, UNIQUE, ONE_TIME_OFFER_WITHOUT_GOBLIN, 9.99f,
		{.diamonds = 1000, .gold = 100'000, .sends = 100, .chests = 1, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_SPECIAL_2", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_NON_PAYING, UNIQUE, ONE_TIME_OFFER_LEVEL_12_NON_PAYING, 1.99f,
		{.diamonds = 150, .gold = 50'000, .sends = 50, .chests = 1, .chestTier = PLATINUM},
		"THANK_YOU_PURCHASE_SPECIAL_3", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_MIX, UNIQUE, ONE_TIME_OFFER_LEVEL_12_MIX, 3.99f,
		{.diamonds = 250, .gold = 100'000, .sends = 100, .chests = 1, .chestTier = MEGA},
		"THANK_YOU_PURCHASE_SPECIAL_4", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_CHESTS, UNIQUE, ONE_TIME_OFFER_LEVEL_12_CHESTS, 9.99f,
		{.gold = 250'000, .chests = 3, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_SPECIAL_5", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_UNICORN_CHEST_B, BLITZ, BLITZ_OFFER_UNICORN_CHEST_B, 3.99f,
		{.chests = 1, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_1B", 2.5f, 0.75f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_ENERGY, BLITZ, BLITZ_OFFER_UNICORN_ENERGY_50, 0.99f,
		{.sends = 50},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_2", 2.5f, 0.5f},
	{EventType::GAME_EVENT_START_BUY_DIAMONDS_A, BLITZ, BLITZ_OFFER_DIAMONDS_400, 3.99f,
		{.diamonds = 400},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_3A", 2.5f, 0.5f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_4, BLITZ, BLITZ_OFFER_4, 2.99f,
		{.diamonds = 100, .sends = 50, .doubleGoldHours = 8, .chests = 1, .chestTier = PLATINUM},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_4", 3, 0.5f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_5, BLITZ, BLITZ_OFFER_5, 3.99f,
		{.diamonds = 150, .sends = 50, .doubleGoldHours = 8, .chests = 1, .chestTier = MEGA},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_5", 3, 0.5f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_6, BLITZ, BLITZ_OFFER_6, 4.99f,
		{.diamonds = 150, .sends = 50, .doubleGoldHours = 8, .chests = 1, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_6", 3, 0.5f},
	{EventType::GAME_EVENT_START_BUY_BLITZ_7, BLITZ, BLITZ_OFFER_7, 5.99f,
		{.hasSecondGoblin = true, .diamonds = 250},
		"THANK_YOU_PURCHASE_BLITZ_OFFER_7", 3, 0.5f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_20, UNIQUE, ONE_TIME_OFFER_LEVEL_20, 9.99f,
		{.diamonds = 1000, .sends = 100, .chests = 2, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_SPECIAL_6", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_25, UNIQUE, ONE_TIME_OFFER_LEVEL_25, 9.99f,
		{.diamonds = 1000, .sends = 100, .chests = 2, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_SPECIAL_6", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_SANTA_WINTER, SANTA, SANTA_WINTER_OFFER, 5.99f,
		{.diamonds = 250, .gold = 25'000},
		"THANK_YOU_PURCHASE_SPECIAL_7", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_STATUE_OFFER_1, STATUE, STATUE_OFFER_1, 2.99f,
		{.diamonds = 200, .sends = 50, .doubleGoldHours = 24, .chests = 1, .chestTier = PLATINUM},
		"THANK_YOU_PURCHASE_STATUE_1", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_STATUE_OFFER_2, STATUE, STATUE_OFFER_2, 4.99f,
		{.diamonds = 350, .sends = 75, .doubleGoldHours = 24, .chests = 1, .chestTier = MEGA},
		"THANK_YOU_PURCHASE_STATUE_2", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_STATUE_OFFER_3, STATUE, STATUE_OFFER_3, 7.99f,
		{.diamonds = 500, .sends = 100, .doubleGoldHours = 24, .chests = 1, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_STATUE_3", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_STATUE_OFFER_4, STATUE, STATUE_OFFER_4, 9.99f,
		{.chests = 4, .chestTier = ULTRA},
		"THANK_YOU_PURCHASE_STATUE_4", 3, 0.75f},
	{EventType::GAME_EVENT_START_BUY_SUPER_TRADER, SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_79, 4.99f,
		{.diamonds = 250, .doubleGoldHours = 24},
		"THANK_YOU_PURCHASE_SUPER_TRADER", 3, 0.75f},
	{EventType::GAME_EVENT_BUY_DIAMONDS_START, DIAMONDS, NONE, 0,
		{},
		"THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f},
};

// An offer is sold by one row. Whoever copies a row changes its offer, too.
static_assert(std::ranges::all_of(ROWS, [](const PurchaseRow &row) {
	return row.offer == NONE || std::ranges::count(ROWS, row.offer, &PurchaseRow::offer) == 1;
}));

const std::span<const PurchaseRow> PURCHASE_TABLE = ROWS;
