#include "ui/chests/TreasureCollectScreen.h"

#include "employees/EmployeeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "progress/EmployeeReward.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "ui/chests/ChestStage.h"
#include "ui/chests/DailyPayout.h"
#include "ui/chests/RewardPanel.h"
#include "ui/toolkit/BaseItem.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TabToContinue.h"

#include <algorithm>

static const TemplateOf<TreasureCollectScreen> TEMPLATE(PrefabFactory::TREASURE_COLLECT_SCREEN);

static constexpr Color GROUND{0.251f, 0.164f, 0.106f, 1};
static constexpr float SPACE = 24;
static constexpr float COLUMN = ChestReward::CARD_WIDTH + SPACE, ROW = ChestReward::CARD_HEIGHT + SPACE;
static constexpr float PANEL_Y = 900;
static constexpr float WIDEST_NAME = 0.55f;
// After a payout it comes in from outside.
static constexpr float START_X = -48, START_AFTER_PAYOUT = -220;
static constexpr float TILE_SPEED = 1600;
static constexpr float PROMPT_DELAY = 4;
// The best reward lets the player wait for a moment.
static constexpr float SUSPENSE = 0.7f;
static constexpr size_t FEW_REWARDS = 2;

void TreasureCollectScreen::Create(TreasureData *chest) {
	treasureData = Share(chest);
	scale = GameManager::GetDefaultScale() - 1.875f * MissingHeight() * MissingHeight();
	scaledWidth = Screen::Width() / scale;
	scaledHeight = Screen::Height() / scale;
	contentHolder = SceneObject::Create("Content");
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);
	Elements::AddArea(contentHolder, {scaledWidth / 2, scaledHeight / 2, 10}, scaledWidth, scaledHeight, GROUND);
	TakeTouches(InputControlManager::TREASURE_COLLECT_Z);
	if(Player().dailyChallengeLootAvailable)
		ShowPayout();
	else if(treasureData)
		CreateChest();
}

// --- What the daily challenge has won

void TreasureCollectScreen::ShowPayout() {
	SceneObject *holder = SceneObject::Create("Payout");
	holder->SetParent(contentHolder);
	holder->SetScale(1, 1, 1);
	payout = holder->Add<DailyPayout>();
	payout->Create(scaledWidth, scaledHeight);
	AskToContinue(payout->GetDuration());
}

void TreasureCollectScreen::CollectPayout() {
	if(!payout->Collect())
		return;
	if(tabToContinue)
		tabToContinue->Remove();
	if(treasureData)
		CreateChest();
	else
		Game().DisposeTreasureCollect();
}

// --- What is in the chest

void TreasureCollectScreen::CreateChest() {
	ListRewards();
	panelHeight = PANEL_Y;
	PlanTiles();
	SceneObject *stage = SceneObject::Create("Chest");
	stage->SetParent(contentHolder);
	chest = stage->Add<ChestStage>();
	chest->Create(*treasureData, payout ? START_AFTER_PAYOUT : START_X, scaledWidth / 2);
}

// A chest that was left half paid shows the rest. Somebody who has joined the team since then is no news.
void TreasureCollectScreen::ListRewards() {
	if(treasureData->gold > 0)
		rewards.push_back({ChestReward::GOLD, treasureData->gold, nullptr});
	if(treasureData->unicornFood > 0)
		rewards.push_back({ChestReward::FOOD, treasureData->unicornFood, nullptr});
	for(const std::shared_ptr<EmployeeReward> &cards : treasureData->employeeRewards)
		if(!cards->isNew || !cards->employeeData->employeeCollected)
			rewards.push_back({ChestReward::CARDS, 0, cards});
}

// One row above the panel, or two. Where the screen is too low for that, panel and rows move apart.
void TreasureCollectScreen::PlanTiles() {
	const int total = static_cast<int>(rewards.size());
	const bool isOneRow = total <= static_cast<int>(scaledWidth / COLUMN);
	float top = scaledHeight - 4 * SPACE - 2 * ChestReward::CARD_HEIGHT;
	float needed = 4 * SPACE + 1.5f * ChestReward::CARD_HEIGHT;
	if(isOneRow) {
		top -= (ChestReward::CARD_HEIGHT - SPACE) / 2;
		needed -= ROW / 2;
	}
	const float shortfall = std::max(needed - (top - PANEL_Y), 0.f) / 2;
	panelHeight = PANEL_Y - shortfall;
	top += shortfall;
	const int upper = isOneRow ? total : total - total / 2;
	for(int i = 0; i < total; ++i) {
		const bool isUpper = i < upper;
		const int column = isUpper ? i : i - upper;
		const int columns = isUpper ? upper : total - upper;
		const float left = (scaledWidth - COLUMN * static_cast<float>(columns) + SPACE) / 2;
		places.push_back({left + COLUMN * static_cast<float>(column), isUpper ? top : top - ROW});
	}
}

// --- Showing and paying

void TreasureCollectScreen::Update(float seconds) {
	Behaviour::Update(seconds);
	for(Tile &tile : tiles) {
		if(tile.place == tile.target)
			continue;
		tile.place = ApproachInBend(tile.place, tile.target, TILE_SPEED * seconds);
		tile.item->object->SetPosition(tile.place.x, tile.place.y, tile.item->object->Position().z);
	}
	if(chest && chest->IsOpen() && !isOpen) {
		isOpen = true;
		StartRevealing();
	}
}

void TreasureCollectScreen::StartRevealing() {
	if(rewards.empty())
		return;
	SceneObject *holder = SceneObject::Create("Reward");
	holder->SetParent(contentHolder);
	panel = holder->Add<RewardPanel>();
	panel->Create({scaledWidth / 2, ChestStage::CHEST_Y}, panelHeight, WIDEST_NAME * scaledWidth);
	Reveal();
}

// The next reward is the first that hasn't become a tile.
void TreasureCollectScreen::Reveal() {
	panel->Show(rewards[tiles.size()]);
	chest->Bump();
	AskToContinue(PROMPT_DELAY);
}

void TreasureCollectScreen::CollectReward() {
	if(!panel || !panel->card)
		return;
	const size_t index = tiles.size();
	const Vector3 place = panel->card->object->WorldPosition();
	rewards[index].Collect(*treasureData);
	const Handle<BaseItem> tile = rewards[index].MakeCard(false);
	tile->object->SetParent(contentHolder);
	tiles.push_back({tile, {place.x / scale, place.y / scale}, places[index]});
	tile->object->SetPosition(tiles[index].place.x, tiles[index].place.y, -static_cast<float>(index));
	panel->Hide();
	const size_t left = rewards.size() - tiles.size();
	if(left == 0) {
		Play(SFX::BOOST_2);
		AskToContinue(PROMPT_DELAY);
	} else if(left == 1 && rewards.size() > FEW_REWARDS) {
		chest->Tremble(SUSPENSE);
		After(SUSPENSE, [this] { Reveal(); });
	} else
		Reveal();
}

void TreasureCollectScreen::AskToContinue(float delay) {
	if(tabToContinue)
		tabToContinue->Remove();
	tabToContinue = PrefabFactory::Create<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
	tabToContinue->Create(delay);
	tabToContinue->object->SetParent(contentHolder);
	tabToContinue->object->SetPosition(scaledWidth / 2, 64 * scale, -5);
}

// --- Touch

// A tap on somebody shows his card, and one on another collected tile does nothing. Nobody means a tile that flies past.
bool TreasureCollectScreen::TouchCard(float x, float y) const {
	for(size_t i = 0; i < rewards.size(); ++i) {
		const bool isCollected = i < tiles.size();
		if(isCollected && tiles[i].place != tiles[i].target)
			continue;
		const BaseItem *card = isCollected ? tiles[i].item : i == tiles.size() && panel ? panel->card : nullptr;
		if(!card || !Elements::Covers(*card->object, {}, {ChestReward::CARD_WIDTH, ChestReward::CARD_HEIGHT}, x, y))
			continue;
		if(EmployeeData *employee = rewards[i].GetEmployee())
			GameEventManager::SendEvent(EventType::GAME_EVENT_START_UPGRADE_EMPLOYEE, employee);
		else if(!isCollected)
			continue;
		return true;
	}
	return false;
}

bool TreasureCollectScreen::OnClick(float x, float y) {
	if(payout && !payout->IsCollected()) {
		CollectPayout();
		return true;
	}
	if(TouchCard(x, y))
		return true;
	if(chest && !chest->IsOpen())
		chest->Hurry();
	else if(tiles.size() < rewards.size())
		CollectReward();
	else
		Game().DisposeTreasureCollect();
	return true;
}
