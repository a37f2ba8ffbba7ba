#include "ui/chests/DailyPayout.h"

#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/chests/ChestReward.h"
#include "ui/quests/ItemDailyChallengeReward.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static constexpr float SPACE = 24;
static constexpr float TILE_WIDTH = ChestReward::CARD_WIDTH, TILE_HEIGHT = ChestReward::CARD_HEIGHT;
static constexpr float HEADLINE_SECONDS = 1, ALL_SECONDS = 1.5f;
static constexpr float FADE_OUT_SPEED = 4;
static constexpr float FIRST_TAP = 0.5f;
// A tile comes after this time, the next one a little later. Bonuses are told one after the other.
static constexpr float FIRST_TILE = 1, NEXT_TILE = 0.25f;
static constexpr float FIRST_LINE = 1, NEXT_LINE = 2;
static constexpr float PROMPT_DELAY = 2;

void DailyPayout::Create(float width, float height) {
	const float top = height / 2 + TILE_HEIGHT / 2 + 128;
	const auto addText = [&](const char *key, float y, float size, Color face) {
		return Elements::AddText(object, GetText(key), {width / 2, y, -0.1f},
			{.size = size, .alignment = TextAlignment::CENTER, .face = face, .maxWidth = width - 2 * SPACE});
	};
	headline = addText("DAILY_CHALLENGE", top, 65, {1, 1, 0, 1});
	subline = addText("YOUR_REWARDS", top - 112, 42, {1, 1, 1, 1});
	ShowTexts();

	PlayerData &player = Player();
	const bool hasBoss = player.dailyChallengeBossMonsterLevel > 0, hasChest = player.dailyChallengeTreasure > 0;
	const float count = 1.f + hasBoss + hasChest;
	nextX = (width - count * TILE_WIDTH - (count - 1) * SPACE) / 2;
	tileY = top - 112 - TILE_HEIGHT - 64;
	float lineDelay = FIRST_LINE;
	const Handle<ItemDailyChallengeReward> gold = AddTile();
	gold->CreateGold(TILE_WIDTH, TILE_HEIGHT, player.dailyChallengeGold, 0, FIRST_TILE);
	if(player.dailyChallengeGoldBonusPerc > 0) {
		gold->SetGoldInfo(player.dailyChallengeGoldBonusPerc, lineDelay);
		lineDelay += NEXT_LINE;
	}
	if(hasBoss)
		AddBoss(lineDelay);
	if(hasChest) {
		const Handle<ItemDailyChallengeReward> chest = AddTile();
		chest->CreateChest(TILE_WIDTH, TILE_HEIGHT, player.dailyChallengeTreasure, 0, FIRST_TILE + NEXT_TILE * (count - 1));
		if(player.dailyChallengeTreasureBonus > 0)
			chest->SetTreasureInfo(player.dailyChallengeTreasureBonus, lineDelay);
		player.dailyChallengeTreasure = 0;
		lineDelay += NEXT_LINE;
	}
	duration = lineDelay + PROMPT_DELAY;
}

Handle<ItemDailyChallengeReward> DailyPayout::AddTile() {
	const Handle<ItemDailyChallengeReward> tile
		= PrefabFactory::Create<ItemDailyChallengeReward>(PrefabFactory::ITEM_DAILY_CHALLENGE_REWARD);
	tile->object->SetParent(object);
	tile->object->SetPosition(nextX, tileY, -0.1f);
	nextX += TILE_WIDTH + SPACE;
	tiles.push_back(tile);
	return tile;
}

// One who finds no room is lost, and his tile says so.
void DailyPayout::AddBoss(float &lineDelay) {
	PlayerData &player = Player();
	const int bosses = static_cast<int>(player.monsterPool.size());
	const int bonus = player.dailyChallengeBossMonsterBonusLevel;
	const bool isPoolFull = bosses >= PlayerData::BOSS_MONSTER_POOL_MAX;
	const Handle<ItemDailyChallengeReward> boss = AddTile();
	boss->CreateBoss(TILE_WIDTH, TILE_HEIGHT, player.dailyChallengeBossMonsterKind, player.dailyChallengeBossMonsterLevel, 0,
		FIRST_TILE + NEXT_TILE);
	if(bonus > 0 || isPoolFull) {
		boss->SetBossInfo(bonus, bosses, lineDelay);
		lineDelay += isPoolFull ? NEXT_LINE + ItemDailyChallengeReward::LOSS_SECONDS : NEXT_LINE;
	}
	if(!isPoolFull)
		player.AddToMonsterPool(player.dailyChallengeBossMonsterKind, player.dailyChallengeBossMonsterLevel + bonus);
	player.dailyChallengeBossMonsterLevel = player.dailyChallengeBossMonsterBonusLevel = 0;
}

bool DailyPayout::Collect() {
	if(isCollected || shownSeconds <= FIRST_TAP)
		return false;
	isCollected = true;
	PlayerData &player = Player();
	const int64_t percent = 100 + player.dailyChallengeGoldBonusPerc;
	player.AddGold(static_cast<int>(player.dailyChallengeGold * percent / 100));
	player.dailyChallengeGold = 0;
	player.dailyChallengeLootAvailable = false;
	float delay = 0;
	for(size_t i = tiles.size(); i-- > 0; delay += 0.1f)
		tiles[i]->SetFadeOut(delay);
	Play(SFX::GOLD_GAIN);
	return true;
}

// The headline comes first, the line below it half a second later.
void DailyPayout::ShowTexts() {
	const auto setAlpha = [](SceneObject &line, float alpha) { line.GetText()->SetAlpha(std::clamp(alpha, 0.f, 1.f)); };
	setAlpha(*headline, shownSeconds / HEADLINE_SECONDS);
	setAlpha(*subline, shownSeconds - (ALL_SECONDS - HEADLINE_SECONDS));
}

void DailyPayout::Update(float seconds) {
	Behaviour::Update(seconds);
	shownSeconds = std::clamp(shownSeconds + (isCollected ? -FADE_OUT_SPEED * seconds : seconds), 0.f, ALL_SECONDS);
	ShowTexts();
}
