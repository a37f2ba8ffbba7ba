#include "ui/quests/ComponentDailyChallengeRewardList.h"

#include "buildings/ItemTable.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<ComponentDailyChallengeRewardList> TEMPLATE(PrefabFactory::COMPONENT_DAILY_CHALLENGE_REWARD_LIST);

// So many places on each side of the player are filled before the list opens.
static constexpr int FILLED_AT_ONCE = 10;
static constexpr size_t LONGEST_NAME = 26;
static constexpr float TILE = 112;
static constexpr float COIN = 56, COIN_GAP = 6;
// Its picture has air above and below the chest.
static constexpr float CHEST = 125, CHEST_SCALE = 1.2f, CHEST_FOOT = -6;
static constexpr float BOSS_SCALE = 0.8f, BOSS = 128 * BOSS_SCALE;

void ComponentDailyChallengeRewardList::Create(float width, float scale) {
	CreateWindow(width, scale, InputControlManager::DAILY_CHALLENGE_REWARD_LIST_Z + 2);
	AddTitle();
	AddFooter();
	const int places = static_cast<int>(Quests().ladder.dailyChallenges.size());
	for(int i = 0; i < places; ++i)
		AddElement(SceneObject::Create("Place"));
	// Who has no result yet sees what can be won.
	const int player = Quests().ladder.dailyChallengeCurrentRank;
	const int focus = Quests().ladder.dailyChallengeBestScore > 0 ? player : 0;
	firstFilled = std::max(focus - FILLED_AT_ONCE, 0);
	lastFilled = std::min(focus + FILLED_AT_ONCE, places - 1);
	for(int place = firstFilled; place <= lastFilled; ++place)
		FillPlace(place);
	Highlight(elementList.size() - 1 - static_cast<size_t>(player));
	ScrollTo(elementList.size() - 1 - static_cast<size_t>(focus));
	ComponentScrollList::Update(0);
}

void ComponentDailyChallengeRewardList::Update(float seconds) {
	ComponentScrollList::Update(seconds);
	if(firstFilled > 0)
		FillPlace(--firstFilled);
	if(lastFilled + 1 < static_cast<int>(elementList.size()))
		FillPlace(++lastFilled);
}

void ComponentDailyChallengeRewardList::AddTitle() {
	Elements::AddText(object, GetText("DAILY_CHALLENGE_WINS"), {0, GetHeight() - 22, -0.1f},
		{.size = 34, .maxWidth = width - 80});
	const auto add = [&](const char *key, float x) {
		Elements::AddText(object, GetText(key), {x, GetHeight() - BAND + 24, -0.1f},
			{.size = 28, .alignment = TextAlignment::CENTER, .maxWidth = 2 * x});
	};
	add("RANK", ROW / 2);
	add("POINTS", STEP + ScoreWidth() / 2);
	add("PRICES", STEP + ScoreWidth() + GAP + PRIZES / 2);
}

void ComponentDailyChallengeRewardList::AddFooter() {
	const DailyLadder &ladder = Quests().ladder;
	const int best = ladder.dailyChallengeBestScore, record = ladder.GetDailyChallengeTodaysPersonalBest();
	const auto add = [&](const std::string &text, float y) {
		Elements::AddText(object, text, {0, y, -0.1f}, {.size = 32, .maxWidth = width});
	};
	add(Fill(Fill(GetText("YOUR_BEST_TRY_AND_RANK"), "$NUMBER1", best), "$NUMBER2", ladder.dailyChallengeCurrentRank + 1),
		BAND - 34);
	std::string personal = Fill(GetText("YOUR_PERSONAL_BEST"), "$NUMBER", std::max(best, record));
	if(record > 0 && record < best)
		personal += LocalizationManager::InBrackets("+" + GetNumberText(best - record));
	add(personal, BAND - 84);
}

// Letters, not bytes: a name may be Chinese.
static std::string Shortened(const std::string &name) {
	size_t letters = 0;
	for(size_t i = 0; i < name.size(); ++i)
		if((name[i] & 0xC0) != 0x80 && letters++ == LONGEST_NAME)
			return name.substr(0, i);
	return name;
}

void ComponentDailyChallengeRewardList::FillPlace(int place) {
	SceneObject *row = elementList[elementList.size() - 1 - static_cast<size_t>(place)];
	const DailyChallenge &entry = Quests().ladder.dailyChallenges[place];
	const Elements::TextStyle style{.size = 34, .alignment = TextAlignment::CENTER};
	Elements::AddSprite(row, "GFX/HUD/shop_employee_skill_112", {0, 0, -0.1f}, ROW / TILE);
	Elements::AddText(row, std::to_string(place + 1) + ".", {ROW / 2, ROW / 2, -0.2f}, style);
	const float x = STEP + ScoreWidth() / 2;
	const float nameLift = entry.dailyChallengeDisplayName.empty() ? 0 : 24;
	Elements::AddText(row, GetNumberText(entry.dailyChallengeScore), {x, ROW / 2 - nameLift, -0.1f}, style);
	if(nameLift > 0)
		Elements::AddText(row, Shortened(entry.dailyChallengeDisplayName), {x, ROW / 2 + nameLift, -0.1f},
			{.size = 24, .alignment = TextAlignment::CENTER, .maxWidth = ScoreWidth()});
	AddPrizes(row, Quests().ladder.dailyChallengePrices[place]);
}

// Boss, chest and gold stand in the middle of their column, side by side.
void ComponentDailyChallengeRewardList::AddPrizes(SceneObject *row, const DailyChallengePrices &prices) const {
	const bool hasBoss = prices.dailyChallengeBossLevelReward > 0, hasChest = prices.dailyChallengeChestReward > 0;
	SceneObject *gold = Elements::AddText(row, "+" + GetNumberText(prices.dailyChallengeGoldReward), {0, 0, 0},
		{.size = 34});
	const float goldWidth = Elements::TextWidth(*gold) + COIN_GAP + COIN;
	const float used = (hasBoss ? BOSS + GAP : 0) + (hasChest ? CHEST + GAP : 0) + goldWidth;
	float x = STEP + ScoreWidth() + GAP + (PRIZES - used) / 2;
	if(hasBoss) {
		SceneObject *box = Elements::AddSprite(row, "GFX/HUD/shop_square_item_dungeon_128", {x, (ROW - BOSS) / 2, -0.1f},
			BOSS_SCALE);
		const std::string picture = GetItemConstants(prices.dailyChallengeBossKindReward).image;
		Elements::AddSprite(box, "GFX/" + picture, {64, 64, -0.1f});
		Elements::AddSprite(box, "GFX/HUD/level_button_64_dark_alpha", {120, 120, -0.2f}, 0.6f);
		Elements::AddText(box, std::to_string(prices.dailyChallengeBossLevelReward), {100, 100, -0.3f},
			{.size = 22, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
		x += BOSS + GAP;
	}
	if(hasChest) {
		const int tier = prices.dailyChallengeChestReward;
		Elements::AddSprite(row, "GFX/Chests/icon_daily_chest_" + std::to_string(tier) + "_112",
			{x + CHEST / 2, CHEST_FOOT, -0.1f}, CHEST_SCALE);
		x += CHEST + GAP;
	}
	gold->SetPosition(x, ROW / 2, -0.1f);
	Elements::FitSprite(*Elements::AddSprite(row, "GFX/HUD/gold", {x + goldWidth - COIN / 2, ROW / 2, -0.1f}), COIN);
}
