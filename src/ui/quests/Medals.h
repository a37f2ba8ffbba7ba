#pragma once

// The medals of the daily challenge, the first one for everybody. Pictures are named without "GFX/".
struct Medal {
	const char *name;
	const char *description;
	const char *picture;
	// Of its paragraph in the overview; the first one follows right after the title.
	const char *headline;
};

inline constexpr Medal MEDALS[] = {
	{"BRONZE_AWARD", "BRONZE_AWARD_DESC", "Items/challenge/league_bronze", nullptr},
	{"SILVER_AWARD", "SILVER_AWARD_DESC", "Items/challenge/league_silver", "SILVER_AWARD_OVERVIEW"},
	{"GOLD_AWARD", "GOLD_AWARD_DESC", "Items/challenge/league_gold", "GOLD_AWARD_OVERVIEW"},
	{"PLATINUM_AWARD", "PLATINUM_AWARD_DESC", "Items/challenge/league_platinum", "PLATINUM_AWARD_OVERVIEW"},
};
