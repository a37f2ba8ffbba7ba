// What a quest pays: the right column of its card, built from the bottom up.

#include "ui/quests/ComponentQuest.h"

#include "buildings/InventoryItemData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/HonorSpawn.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

static constexpr float GAP = 16;
// The footer has dots, or the place on the ladder, which stands a little higher.
static constexpr float FOOTER = 48, DOTS_Y = 18, PLACE_Y = 28, DOT_DISTANCE = 36;
static constexpr float GOLD_SCALE = 0.55f, HONOR_SCALE = 0.8f;
static constexpr float ICON_GAP = 6;
static constexpr float CHEST_SCALE = 0.7f, CHEST_FOOT = 8, HONOR_LINE = 24;
static constexpr float BOSS_BOX = 160, BOSS_SCALE = 1.25f;
static constexpr float AWARD_PICTURE = 192;
static constexpr float CHEST_SWAP_SPEED = 6, HONOR_POP_SPEED = 9, CHEST_FADE_SPEED = 3;

// How much air is above a chest in its picture, and how far over the chest the honour stands.
struct ChestLayout {
	float air, lift;
};
static constexpr ChestLayout CHESTS[] = {{80, 4}, {64, 8}, {64, 20}, {64, 20}, {64, 20}, {56, 20}, {56, 16}};

static int TierOf(const QuestData &quest) {
	const TreasureData *chest = quest.GetTreasureReward();
	return chest ? chest->visualChest : 0;
}

static const ChestLayout &LayoutOf(int tier) {
	return CHESTS[std::clamp(tier, 1, static_cast<int>(std::size(CHESTS))) - 1];
}

static Elements::TextStyle PrizeStyle() {
	return {.size = LocalizationManager::IsChinese() ? 32.f : 38.f, .alignment = TextAlignment::CENTER};
}

static std::string Plus(int64_t amount) {
	return "+ " + GetNumberText(amount);
}

// A number and the icon after it stand in the middle together.
static void CenterPair(SceneObject &text, SceneObject &icon, float iconScale, float x, float y) {
	const float iconWidth = icon.GetSprite().Size().x * iconScale;
	text.SetPosition(x - (iconWidth + ICON_GAP) / 2, y, -0.4f);
	icon.SetPosition(x + (Elements::TextWidth(text) + ICON_GAP) / 2, y, -0.4f);
}

void ComponentQuest::AddPrizes() {
	const QuestManager &quests = Quests();
	visualDifficulty = prizeDifficulty = questData->difficulty;
	visualChest = TierOf(*questData);
	int gold = 0;
	if(questData->questType == QuestType::DAILY_CHALLENGE) {
		const DailyChallengePrices &prices = quests.ladder.dailyChallengePrices[visualRank];
		gold = prices.dailyChallengeGoldReward;
		visualChest = prices.dailyChallengeChestReward;
		visualBoss = prices.dailyChallengeBossKindReward;
		visualBossLevel = prices.dailyChallengeBossLevelReward;
		const std::string place
			= GetText("RANK") + LocalizationManager::GetColon() + std::to_string(visualRank + 1);
		Elements::AddText(object, place, {prizeX, PLACE_Y, -0.2f},
			{.alignment = TextAlignment::CENTER, .maxWidth = REWARD_WIDTH - 2 * spacer});
	} else if(questData->questType == QuestType::WITH_TIME_LIMIT)
		AddDifficultyDots();

	float y = questData->hasTimeLimit ? FOOTER : 0;
	if(questData->GetXpReward() > 0)
		y = AddXP(y);
	if(gold > 0)
		y = AddGold(gold, y);
	if(visualBoss != InventoryItem::NONE)
		y = AddBoss(y);
	if(visualChest > 0)
		y = AddChest(y);
	height = std::max(height, y - spacer / 2);
}

void ComponentQuest::AddDifficultyDots() {
	float x = prizeX - DOT_DISTANCE;
	for(Handle<ToggleSpritePrefab> &dot : difficultyDots) {
		dot = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
		dot->Create("GFX/HUD/white_dot_40");
		dot->AddVariation("GFX/HUD/white_dot_filled_40");
		dot->object->SetParent(object);
		dot->object->SetPosition(x, DOTS_Y, 0);
		x += DOT_DISTANCE;
	}
	difficultyDots[questData->difficulty]->SetVariation(1);
}

float ComponentQuest::AddXP(float y) {
	xpText = Elements::AddText(object, "", {0, 0, 0}, PrizeStyle());
	ShowXP();
	const float textHeight = Elements::TextHeight(*xpText);
	xpText->SetPosition(prizeX, y + GAP + textHeight / 2, 0);
	return y + GAP + textHeight;
}

void ComponentQuest::ShowXP() {
	xpText->GetText()->SetText(Plus(questData->GetXpReward()) + " " + GetText("RP"));
	Elements::FitText(*xpText, PrizeStyle().size, REWARD_WIDTH - spacer);
}

float ComponentQuest::AddGold(int gold, float y) {
	SceneObject *text = Elements::AddText(object, Plus(gold), {0, 0, 0}, {.size = 38, .alignment = TextAlignment::CENTER});
	SceneObject *icon = Elements::AddSprite(object, "GFX/HUD/gold", {0, 0, 0}, GOLD_SCALE);
	const float iconHeight = icon->GetSprite().Size().y * GOLD_SCALE;
	CenterPair(*text, *icon, GOLD_SCALE, prizeX, y + GAP + iconHeight / 2);
	return y + GAP + iconHeight;
}

float ComponentQuest::AddBoss(float y) {
	y += spacer / 2;
	bossZone = {y, y + BOSS_BOX};
	InventoryItemData boss;
	boss.Create(visualBoss, nullptr, visualBossLevel, 0, -1);
	SceneObject *box = Elements::AddSprite(object, "GFX/HUD/shop_square_item_dungeon_128", {prizeX - BOSS_BOX / 2, y, 0},
		BOSS_SCALE);
	Elements::AddSprite(box, "GFX/" + boss.imageFileName, {64, 64, -0.1f});
	const Handle<LevelPrefab> level = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	level->Create(visualBossLevel);
	level->object->SetParent(box);
	level->object->SetPosition(120, 120, -0.15f);
	level->object->SetScale(1, 1, 1);
	return y + BOSS_BOX + GAP / 4;
}

// --- Chest and honour

float ComponentQuest::AddChest(float y) {
	chestZone.from = y;
	ShowChest();
	if(HasHonor()) {
		honorText = Elements::AddText(object, "", {0, 0, 0}, PrizeStyle());
		honorIcon = Elements::AddSprite(object, "GFX/HUD/honor_64", {0, 0, 0}, HONOR_SCALE);
		ShowHonor();
	}
	return chestZone.to;
}

// What can be won today lies open.
void ComponentQuest::ShowChest() {
	const bool isOpen = questData->questType == QuestType::DAILY_CHALLENGE;
	const std::string tier = std::to_string(visualChest);
	if(chestBottom)
		chestBottom->Destroy();
	chestBottom = Elements::AddSprite(object, "GFX/Chests/chest_bottom_" + tier, {0, 0, 0}, CHEST_SCALE);
	chestTop = Elements::AddSprite(chestBottom, (isOpen ? "GFX/Chests/chest_top_open_" : "GFX/Chests/chest_top_") + tier,
		{0, 0, isOpen ? 0.1f : -0.1f});
	const float chestHeight = chestBottom->GetSprite().Size().y * CHEST_SCALE;
	chestBottom->SetPosition(prizeX, chestZone.from + chestHeight / 2 - CHEST_FOOT, -0.2f);
	chestZone.to = chestZone.from + chestHeight - LayoutOf(visualChest).air + (HasHonor() ? HONOR_LINE : 0);
}

// Only a town with a statue has use for honour, and only where the hardest way earns some.
bool ComponentQuest::HasHonor() const {
	return questData->questType == QuestType::WITH_TIME_LIMIT && !questData->honorPointsReward.empty()
		&& questData->honorPointsReward.back() > 0 && Achievements().GetStatueLevel() >= 1;
}

void ComponentQuest::ShowHonor() {
	honorText->GetText()->SetText(Plus(questData->GetHonorPointsReward()));
	honorText->SetActive(questData->GetHonorPointsReward() > 0);
	honorIcon->SetActive(questData->GetHonorPointsReward() > 0);
	CenterPair(*honorText, *honorIcon, HONOR_SCALE, prizeX, chestZone.to - HONOR_LINE + LayoutOf(visualChest).lift);
}

void ComponentQuest::ShowDifficulty() {
	visualDifficulty = questData->difficulty;
	for(TaskLine &line : taskLines)
		line.text->GetText()->SetText(GetDescription(*line.task));
	for(size_t i = 0; i < difficultyDots.size(); ++i)
		if(difficultyDots[i])
			difficultyDots[i]->SetVariation(static_cast<int>(i) == visualDifficulty ? 1 : 0);
	if(xpText)
		ShowXP();
}

void ComponentQuest::UpdatePrizes(float seconds) {
	if(!chestBottom)
		return;
	if(isChestLeaving && chestAlpha > 0) {
		chestAlpha = Approach(chestAlpha, 0, CHEST_FADE_SPEED * seconds);
		chestBottom->GetSprite().SetAlpha(chestAlpha);
		chestTop->GetSprite().SetAlpha(chestAlpha);
	}
	const bool isCurrent = prizeDifficulty == questData->difficulty;
	if(isCurrent && chestGrowth == 1 && honorGrowth == 1)
		return;
	chestGrowth = Approach(chestGrowth, isCurrent ? 1 : 0, CHEST_SWAP_SPEED * seconds);
	honorGrowth = Approach(honorGrowth, isCurrent && chestGrowth == 1 ? 1 : 0, HONOR_POP_SPEED * seconds);
	if(!isCurrent && chestGrowth == 0) {
		prizeDifficulty = questData->difficulty;
		visualChest = TierOf(*questData);
		ShowChest();
		if(honorText)
			ShowHonor();
	}
	chestBottom->SetScale(CHEST_SCALE * chestGrowth, CHEST_SCALE * chestGrowth, 1);
	if(!honorText)
		return;
	honorText->SetScale(Elements::TEXT_SCALE * honorGrowth, Elements::TEXT_SCALE * honorGrowth, 1);
	honorIcon->SetScale(HONOR_SCALE * honorGrowth, HONOR_SCALE * honorGrowth, 1);
}

void ComponentQuest::AddHonorPayoutFX() {
	if(!honorIcon || questData->GetHonorPointsReward() <= 0)
		return;
	const Vector3 text = honorText->WorldPosition(), icon = honorIcon->WorldPosition();
	const Handle<HonorSpawn> fountain = PrefabFactory::Create<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
	fountain->Create(nullptr, questData->GetHonorPointsReward(), GameManager::GetDefaultScale(), 1);
	fountain->object->SetPosition((text.x + icon.x) / 2, icon.y, -1);
	honorText->SetActive(false);
	honorIcon->SetActive(false);
}

// --- The super trader's award

void ComponentQuest::AddSuperTraderAward() {
	improvements = Quests().GetSuperTraderAward();
	Elements::AddSprite(object, improvements > 0 ? "GFX/HUD/supertrader_improvement_192" : "GFX/HUD/supertrader_choice_192",
		{prizeX, 0, 0});
	if(improvements > 0)
		Elements::AddText(object, Fill(GetText("TIMES"), "$NUMBER", improvements), {prizeX, FOOTER, -0.1f},
			{.size = 42, .alignment = TextAlignment::CENTER});
	height = std::max(height, AWARD_PICTURE);
}

// --- What a tap tells

std::string ComponentQuest::ChestInfo() const {
	// The day's chest is made when it is paid.
	const TreasureData *chest = questData->GetTreasureReward();
	const int townLevel = chest ? chest->level : Player().cityLevel;
	std::string text = TreasureRoom::GetTreasureDescriptionFull(visualChest, townLevel) + "\n\n";
	if(questData->questType == QuestType::DAILY_CHALLENGE)
		return text + GetText("YOU_GET_THE_CHEST_AS_REWARD_FOR_DAILY_CHALLENGE");
	text += GetText("YOU_GET_THE_CHEST_AS_REWARD_FOR_QUEST");
	if(HasHonor() && questData->GetHonorPointsReward() > 0)
		text += LocalizationManager::GetGap() + Fill(GetText("YOU_GET_HONOR_AS_REWARD_FOR_QUEST"),
			"$NUMBER", questData->GetHonorPointsReward());
	return text;
}

bool ComponentQuest::OnClick(float x, float y) {
	const Vector3 corner = object->WorldPosition();
	const float up = (y - corner.y) / scale;
	std::string title, text;
	if((x - corner.x) / scale <= width - REWARD_WIDTH)
		return false;
	if(visualChest > 0 && chestZone.Has(up)) {
		title = TreasureRoom::GetTreasureName(visualChest);
		text = ChestInfo();
	} else if(bossZone.Has(up)) {
		InventoryItemData boss;
		boss.Create(visualBoss, nullptr, visualBossLevel, 0, -1);
		boss.isReady = true;
		title = boss.GetItemName();
		text = boss.GetItemDescription();
	} else if(questData->questType == QuestType::SUPER_TRADER_CHALLENGE) {
		title = GetText("SUPER_TRADER");
		text = improvements == 0 ? GetText("QUEST_REWARD_FREE_PICK")
			: Fill(GetText("QUEST_REWARD_FREE_IMPROVEMENT"), "$NUMBER", improvements);
	} else
		return false;
	PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)->Create(title, text, x, y, InfoTouchText::FRONT);
	return true;
}
