#include "ui/quests/ItemDailyChallengeReward.h"

#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ItemDailyChallengeReward> TEMPLATE(PrefabFactory::ITEM_DAILY_CHALLENGE_REWARD);

static constexpr float POP_SPEED = 6;
static constexpr float CHEST_SCALE = 1.8f;
static constexpr float NUMBER_SIZE = 35, NUMBER_BORDER = 18;
static constexpr float LINE_FADE_SPEED = 2;
// In tiles. The tile in the middle has one on each side.
static constexpr float LINE_WIDTH = 3;
static constexpr Color WHITE{1, 1, 1, 1}, YELLOW{1, 1, 0, 1}, RED{0.85f, 0.32f, 0.25f, 1};
// A boss gains its extra levels one by one, the last one when the line goes.
static constexpr float SECONDS_PER_LEVEL = 0.1f;

static std::string ChestIcon(int tier) {
	return "GFX/Chests/icon_daily_chest_" + std::to_string(tier) + "_112";
}

void ItemDailyChallengeReward::CreateBox(float width, float height, float touchDepth, float newDelay) {
	BaseItem::Create(width, height, touchDepth);
	delay = newDelay;
	const Handle<TiledBox> frame = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	frame->Create({"HUD/default_HUD_alpha_box"}, width, height);
	box = frame->object;
	box->SetParent(object);
	ApplyScale();
}

void ItemDailyChallengeReward::CreateGold(float width, float height, int amount, float touchDepth, float delay) {
	CreateBox(width, height, touchDepth, delay);
	gold = amount;
	icon = Elements::AddSprite(box, "GFX/HUD/gold_128", {width / 2, height / 2 + 24, -0.05f}, 1.25f);
	numberText = Elements::AddText(box, "0", {width / 2, 48, -0.1f},
		{.size = NUMBER_SIZE, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	CountGold();
}

// Red where there is no room for him.
void ItemDailyChallengeReward::CreateBoss(float width, float height, InventoryItem kind, int level, float touchDepth,
		float delay) {
	CreateBox(width, height, touchDepth, delay);
	bossLevel = level;
	InventoryItemData boss;
	boss.Create(kind, nullptr, level, 0, -1);
	icon = Elements::AddSprite(box, "GFX/" + boss.imageFileName, {width / 2, height / 2 + 32, -0.05f}, 1.5f);
	levelBadge = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	levelBadge->Create(level);
	levelBadge->object->SetParent(box);
	levelBadge->object->SetPosition(width - 8, height - 8, -0.05f);
	levelBadge->object->SetScale(2, 2, 1);

	constexpr int MAX = PlayerData::BOSS_MONSTER_POOL_MAX;
	const int bosses = static_cast<int>(Player().monsterPool.size());
	isMonsterPoolFull = bosses >= MAX;
	const std::string count = std::to_string(std::min(bosses + 1, MAX)) + "/" + std::to_string(MAX);
	numberText = Elements::AddText(box, count, {width / 2, 48, -0.1f},
		{.size = NUMBER_SIZE, .alignment = TextAlignment::CENTER,
		.face = isMonsterPoolFull ? RED : WHITE, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
}

void ItemDailyChallengeReward::CreateChest(float width, float height, int tier, float touchDepth, float delay) {
	CreateBox(width, height, touchDepth, delay);
	chestTier = tier;
	icon = Elements::AddSprite(box, ChestIcon(tier), {width / 2, height / 2 - 104, -0.05f}, CHEST_SCALE);
}

// --- Bonus lines

void ItemDailyChallengeReward::SetGoldInfo(int percent, float delay) {
	goldBonus = static_cast<int>(static_cast<int64_t>(percent) * gold / 100);
	AddLine(Fill(GetText("GOLD_REWARD_BONUS"), "$NUMBER", percent), true, delay);
}

void ItemDailyChallengeReward::SetBossInfo(int levels, int poolSize, float delay) {
	if(poolSize >= PlayerData::BOSS_MONSTER_POOL_MAX) {
		AddLine(GetText("BOSS_REWARD_ERROR"), false, delay);
		lineSeconds += LOSS_SECONDS;
		return;
	}
	bossBonus = levels;
	AddLine(Fill(GetText("BOSS_REWARD_BONUS"), "$NUMBER", levels), true, delay);
}

void ItemDailyChallengeReward::SetTreasureInfo(int tiers, float delay) {
	chestBonus = tiers;
	hasChestBonus = true;
	AddLine(GetText("TREASURE_REWARD_BONUS"), true, delay);
}

void ItemDailyChallengeReward::AddLine(const std::string &text, bool isGood, float delay) {
	lineDelay = delay;
	line = Line::FADE_IN;
	lineText = Elements::AddText(box, text, {width / 2, -4, -0.1f}, {.size = 42, .alignment = TextAlignment::TOP,
		.face = isGood ? YELLOW : RED, .prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB,
		.wrapWidth = LINE_WIDTH * width});
	lineText->GetText()->SetAlpha(0);
}

void ItemDailyChallengeReward::SetFadeOut(float delay) {
	isFadingOut = true;
	fadeOutDelay = delay;
	if(line != Line::NONE)
		line = Line::FADE_OUT;
}

// --- Frame by frame

// It grows from its middle.
void ItemDailyChallengeReward::ApplyScale() {
	box->SetScale(scale, scale, 1);
	box->SetPosition(width / 2 * (1 - scale), height / 2 * (1 - scale), 0);
}

void ItemDailyChallengeReward::Update(float seconds) {
	BaseItem::Update(seconds);
	if(delay > 0) {
		if(isFadingOut)
			return;
		delay -= seconds;
		if(delay <= 0)
			Play(SFX::WUUSCH_1);
		return;
	}
	if(!isFadingOut && scale < 1) {
		scale = std::min(scale + POP_SPEED * seconds, 1.f);
		ApplyScale();
	}
	CountGold();
	if(isFadingOut && (fadeOutDelay -= seconds) < 0 && scale > 0) {
		if(scale >= 1)
			Play(SFX::WUUMP_1);
		scale = std::max(scale - POP_SPEED * seconds, 0.f);
		ApplyScale();
	}
	if(line != Line::NONE && (lineDelay -= seconds) <= 0)
		UpdateLine(seconds);
}

// Fast at first, and slower towards the end.
void ItemDailyChallengeReward::CountGold() {
	if(gold <= visualGold)
		return;
	visualGold = std::min(visualGold + (gold > 50 ? 3 : 1) + (gold - visualGold) / 8, gold);
	numberText->GetText()->SetText(GetNumberText(visualGold));
	Elements::FitText(*numberText, NUMBER_SIZE, width - 2 * NUMBER_BORDER);
}

void ItemDailyChallengeReward::UpdateLine(float seconds) {
	if(line == Line::SHOWN) {
		lineSeconds = std::max(lineSeconds - seconds, 0.f);
		ShowBossBonus();
		ShowChestBonus();
		if(lineSeconds == 0)
			line = Line::FADE_OUT;
		return;
	}
	const float step = LINE_FADE_SPEED * seconds;
	lineAlpha = std::clamp(lineAlpha + (line == Line::FADE_IN ? step : -step), 0.f, 1.f);
	Text &letters = *lineText->GetText();
	Color face = letters.GetColor();
	face.a = lineAlpha;
	letters.SetColor(face);
	letters.SetOutlineColor({0, 0, 0, lineAlpha});
	if(line == Line::FADE_OUT || lineAlpha < 1)
		return;
	line = Line::SHOWN;
	if(goldBonus > 0) {
		gold += goldBonus;
		Play(SFX::KACHING_2);
	}
	if(isMonsterPoolFull)
		Play(SFX::DWARF_2);
}

void ItemDailyChallengeReward::ShowBossBonus() {
	if(bossBonus < 1 || lineSeconds > SECONDS_PER_LEVEL * static_cast<float>(bossBonus))
		return;
	const int levels = lineSeconds == 0 ? bossBonus : 1;
	bossBonus -= levels;
	bossLevel += levels;
	levelBadge->SetLevel(bossLevel);
	Play(bossBonus > 0 ? SFX::KLICK_1 : SFX::BOOST_1);
}

// The chest shrinks to nothing, and the better one grows in its place.
void ItemDailyChallengeReward::ShowChestBonus() {
	if(!hasChestBonus)
		return;
	if(lineSeconds <= 0.5f && chestBonus > 0) {
		chestTier += chestBonus;
		chestBonus = 0;
		icon->GetSprite().SetPicture(SpriteResourceManager::Load(ChestIcon(chestTier)));
		Play(SFX::BOOST_2);
	}
	const float size = CHEST_SCALE * 2 * std::abs(lineSeconds - 0.5f);
	icon->SetScale(size, size, 1);
}
