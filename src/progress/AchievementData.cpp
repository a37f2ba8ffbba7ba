#include "progress/AchievementData.h"

#include "progress/AchievementTable.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"

// In the order of the rewards.
static constexpr const char *REWARD_TEXTS[static_cast<size_t>(AchievementReward::BONUS_MAX_VALUE)] = {
	"ACHIEVEMENTS_BONUS_MONSTER_RP", "ACHIEVEMENTS_BONUS_LOOT_RP", "ACHIEVEMENTS_BONUS_PRODUCTION_SPEED",
	"ACHIEVEMENTS_BONUS_PRODUCTION_MIN_LEVEL", "ACHIEVEMENTS_BONUS_PRODUCTION_REPRODUCTION", "ACHIEVEMENTS_BONUS_GOLD",
	"ACHIEVEMENTS_BONUS_HERO_MIN_LEVEL", "ACHIEVEMENTS_BONUS_HERO_MIN_GOLD", "ACHIEVEMENTS_BONUS_HERO_MOVEMENT_SPEED",
	"ACHIEVEMENTS_BONUS_TREASURE_SPEED", "ACHIEVEMENTS_BONUS_UNICORN_ENERGY",
	"ACHIEVEMENTS_BONUS_DAILY_CHALLENGE_TREASURE_CHANCE", "ACHIEVEMENTS_BONUS_SPECIAL_RANGE", "ACHIEVEMENTS_BONUS_DIAMONDS"};

AchievementData::AchievementData(const AchievementRow &row)
	: uniqueID(row.id), achievementType(row.type), amountRequirement(row.amountRequirement),
	levelRequirement(row.levelRequirement), statueLevel(row.statueLevel), honorPoints(row.honorPoints),
	rewardType(row.rewardType), rewardAmount(row.rewardAmount), gfx(row.gfx) {
	descriptionText = GetText("ACHIEVEMENT_" + std::to_string(uniqueID) + "_DESCRIPTION");
	descriptionText = Fill(std::move(descriptionText), "$NUMBER1", amountRequirement);
	descriptionText = Fill(std::move(descriptionText), "$NUMBER2", levelRequirement);
	rewardText = GetText(REWARD_TEXTS[static_cast<size_t>(rewardType)]);
	rewardText = Fill(std::move(rewardText), "$NUMBER", rewardAmount);
}
