#include "ui/hud/LevelUpScreen.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "ui/building/ItemBuildingSelect.h"
#include "ui/employees/ItemEmployeeSelect.h"
#include "ui/toolkit/DiamondSpawn.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/ItemDiamonds.h"
#include "ui/toolkit/ItemUnicornPower.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TabToContinue.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static const TemplateOf<LevelUpScreen> TEMPLATE(PrefabFactory::LEVEL_UP_SCREEN);

static constexpr float SPACE = 24;
static constexpr float CARD = 240, ITEM = 150, ITEM_BORDER = 8;
static constexpr float MOVE_SPEED = 3000, FADE_SPEED = 2;
static constexpr float CARD_INTERVAL = 0.15f;
static constexpr float HEADLINES = 360, LINE = 70;
// The title stays below the HUD, however much there is to show.
static constexpr float HUD_ROOM = 350;
static constexpr float VEIL = 0.5f;
static constexpr float NO_TOUCH = 999;
// At level 2 there is nothing new yet.
static constexpr int FIRST_LEVEL_WITH_NEWS = 3;

void LevelUpScreen::Create(int newLevel) {
	level = newLevel;
	scale = GameManager::GetDefaultScale() - 2 * MissingHeight() * MissingHeight();
	scaledWidth = Screen::Width() / scale;
	scaledHeight = Screen::Height() / scale;
	visualBlockingLayer = Elements::AddVeil(object, 0.1f);
	contentHolder = SceneObject::Create("Content");
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);
	if(level >= FIRST_LEVEL_WITH_NEWS)
		AddEmployees();
	AddRewards();
	if(level >= FIRST_LEVEL_WITH_NEWS)
		AddBuildings();
	LayOut();
	Fade(0);
	TakeTouches(InputControlManager::TREASURE_COLLECT_Z);
}

void LevelUpScreen::Dispose() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_LEVEL_UP_SCREEN);
	object->Destroy();
}

// --- The cards

// Some join at once, the others may be hired from now on. Whoever was bought before is no news.
void LevelUpScreen::AddEmployees() {
	const EmployeeManager &employees = Employees();
	for(const std::shared_ptr<EmployeeData> &employee : employees.GetEmployeeListForExactLevel(level)) {
		const bool isGift = employee->freeCards >= 1;
		if(employee->employeeCollected && !isGift)
			continue;
		if(isGift) {
			employee->AddCollected(employee->freeCards - 1);
			employee->freeCards = 0;
		}
		const auto item = PrefabFactory::Create<ItemEmployeeSelect>(PrefabFactory::ITEM_EMPLOYEE_SELECT);
		item->Create(employee.get(), ITEM, ITEM, false, NO_TOUCH);
		AddCard(item, isGift ? REWARDS : UNLOCKED, ITEM_BORDER, [employee](float, float) {
			GameEventManager::SendEvent(EventType::GAME_EVENT_START_UPGRADE_EMPLOYEE, employee);
		});
		if(!isGift)
			employee->SetAvailable();
	}
}

static void ShowInfo(const std::string &headline, const char *description, float x, float y) {
	PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)
		->Create(headline, GetText(description), x, y, InfoTouchText::FRONT);
}

void LevelUpScreen::AddRewards() {
	diamonds = PlayerData::GetDiamondsForLevel(level);
	diamondPosition = cards[REWARDS].size();
	const Handle<ItemDiamonds> gift = PrefabFactory::Create<ItemDiamonds>(PrefabFactory::ITEM_DIAMONDS);
	gift->Create(ITEM, ITEM, diamonds, 1, false, NO_TOUCH);
	AddCard(gift, REWARDS, ITEM_BORDER, [this](float x, float y) {
		const bool knowsChests = Player().cityLevel >= QuestManager::MIN_LEVEL;
		ShowInfo(Fill(GetText("NUMBER_OF_DIAMONDS"), "$NUMBER", diamonds),
			knowsChests ? "DIAMONDS_SHOP_DESCRIPTION" : "DIAMONDS_SHOP_DESCRIPTION_PRE_LEVEL_4", x, y);
	});
	const Handle<ItemUnicornPower> power = PrefabFactory::Create<ItemUnicornPower>(PrefabFactory::ITEM_UNICORN_POWER);
	power->Create(ITEM, ITEM, PlayerData::GetUnicornsForLevel(level), false, false, NO_TOUCH);
	AddCard(power, REWARDS, ITEM_BORDER,
		[](float x, float y) { ShowInfo(GetText("UNICORN_POWER"), "UNICORN_POWER_DESC", x, y); });
}

void LevelUpScreen::AddBuildings() {
	std::vector<BuildingType> types;
	BuildingManager::AddAllCityBuildingTypes(types);
	BuildingManager::AddAllDungeonBuildingTypes(types);
	BuildingManager::AddAllOutsideBuildingTypes(types);
	for(const BuildingType type : types) {
		const std::shared_ptr<BuildingData> building = BuildingManager::CreateBuildingDataByType(type);
		building->Init();
		if(building->minLevel != level)
			continue;
		const auto item = PrefabFactory::Create<ItemBuildingSelect>(PrefabFactory::ITEM_BUILDING_SELECT);
		item->Create(building.get(), ITEM, ITEM, NO_TOUCH, true);
		AddCard(item, UNLOCKED, 0,
			[building](float, float) { Game().CreateBuildingCard(building.get(), 0, false, false); });
		levelUpCommentText.push_back(
			GetText("NEW_BUILDING") + LocalizationManager::GetColon() + building->GetBuildingName());
	}
}

void LevelUpScreen::AddCard(BaseItem *item, Pool pool, float border, Explain explain) {
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/default_HUD_alpha_box"}, CARD, CARD);
	box->object->SetParent(contentHolder);
	item->object->SetParent(box->object);
	item->object->SetPosition(border, border, -0.1f);
	const float size = (CARD - 2 * border) / ITEM;
	item->object->SetScale(size, size, 1);
	const Vector2 outside{scaledWidth / 2 - CARD / 2, -CARD};
	box->object->SetPosition(outside.x, outside.y, -1);
	cards[pool].push_back({box->object, std::move(explain), outside, {}});
}

// --- The layout

// One row, or two if one is too short.
std::vector<int> LevelUpScreen::CardsPerRow(Pool pool) const {
	const int total = static_cast<int>(cards[pool].size());
	const int most = static_cast<int>(scaledWidth / (CARD + SPACE));
	return total > most ? std::vector{total - total / 2, total / 2} : std::vector{total};
}

Handle<SceneObject> LevelUpScreen::AddText(const std::string &text, float y, float size) {
	return Elements::AddText(contentHolder, text, {scaledWidth / 2, y, -0.1f},
		{.size = size, .alignment = TextAlignment::CENTER});
}

void LevelUpScreen::LayOut() {
	const bool hasNews = !cards[UNLOCKED].empty();
	float height = HEADLINES + LINE * static_cast<float>(levelUpCommentText.size())
		+ (CARD + SPACE) * static_cast<float>(CardsPerRow(REWARDS).size() + CardsPerRow(UNLOCKED).size());
	if(!hasNews)
		height -= CARD + SPACE + LINE;
	const float top = std::min(scaledHeight / 2 + height / 2, (Screen::Height() - HUD_ROOM) / scale);
	levelUpText = AddText(Fill(GetText("LEVEL_REACHED"), "$NUMBER", level), top, 65);
	levelUpReward = AddText(GetText("YOUR_REWARD"), top - 120, 48);

	float y = top - 190, delay = 0;
	for(const Pool pool : {REWARDS, UNLOCKED}) {
		size_t next = 0;
		for(const int count : CardsPerRow(pool)) {
			y -= count > 0 ? CARD + SPACE : 0;
			for(int i = 0; i < count; ++i, ++next, delay += CARD_INTERVAL) {
				const float column = static_cast<float>(i) - static_cast<float>(count) / 2;
				cards[pool][next].target = {scaledWidth / 2 + (CARD + SPACE) * column + SPACE / 2, y};
				cards[pool][next].delay = delay;
			}
		}
		y -= 100;
		if(pool == REWARDS && hasNews) {
			levelUpUnlock = AddText(GetText("NEW_IN_THIS_LEVEL"), y, 48);
			unlockTextDelay = delay;
			y -= LINE;
		}
	}
	for(const std::string &comment : levelUpCommentText) {
		levelUpComment.push_back(AddText(comment, y, 40));
		levelUpComment.back()->GetText()->SetColor({0.9f, 0.9f, 0.9f, 0});
		y -= LINE;
	}
	const Handle<TabToContinue> prompt = PrefabFactory::Create<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
	prompt->Create(4);
	prompt->object->SetParent(contentHolder);
	prompt->object->SetPosition(scaledWidth / 2, 64 * scale, -5);
	tabToContinue = prompt->object;
}

// --- Each frame

void LevelUpScreen::Update(float seconds) {
	Behaviour::Update(seconds);
	shownSeconds += seconds;
	statusValue = std::clamp(statusValue + (closing ? -FADE_SPEED : FADE_SPEED) * seconds, 0.f, 1.f);
	Fade(seconds);
	if(closing && statusValue <= 0) {
		Dispose();
		return;
	}
	for(std::vector<Card> &pool : cards)
		for(Card &card : pool)
			MoveCard(card, seconds);
	if(diamondSpawner)
		diamondSpawner->object->SetWorldPosition(DiamondPlace());
}

void LevelUpScreen::Fade(float seconds) {
	visualBlockingLayer->GetSprite().SetColor({0, 0, 0, VEIL * statusValue});
	levelUpText->GetText()->SetColor({1, 1, 0, statusValue});
	levelUpText->GetText()->SetOutlineColor({0, 0, 0, statusValue});
	levelUpReward->GetText()->SetAlpha(statusValue);
	if(shownSeconds > unlockTextDelay)
		unlockStatus = std::min(unlockStatus + seconds, 1.f);
	if(shownSeconds > unlockTextDelay + 0.5f)
		commentStatus = std::min(commentStatus + seconds, 1.f);
	// They leave before the headlines do.
	if(closing) {
		unlockStatus = std::max(1 - 1.5f * (1 - statusValue), 0.f);
		commentStatus = std::max(1 - 2 * (1 - statusValue), 0.f);
	}
	if(levelUpUnlock)
		levelUpUnlock->GetText()->SetAlpha(unlockStatus);
	for(const Handle<SceneObject> &comment : levelUpComment)
		comment->GetText()->SetAlpha(commentStatus);
}

void LevelUpScreen::MoveCard(Card &card, float seconds) {
	card.delay -= seconds;
	if(card.delay > 0 || card.place == card.target)
		return;
	card.place = ApproachInBend(card.place, card.target, MOVE_SPEED * seconds);
	card.box->SetPosition(card.place.x, card.place.y, -1);
}

Vector3 LevelUpScreen::DiamondPlace() const {
	const Vector3 corner = cards[REWARDS][diamondPosition].box->WorldPosition();
	return {corner.x + CARD / 2 * scale, corner.y + CARD / 2 * scale, corner.z - 1};
}

// --- Touch

// Nobody means a card that flies past.
bool LevelUpScreen::OnClick(float x, float y) {
	if(closing)
		return true;
	for(const std::vector<Card> &pool : cards)
		for(const Card &card : pool)
			if(Elements::Covers(*card.box, {}, {CARD, CARD}, x, y)) {
				card.explain(x, y);
				return true;
			}
	if(statusValue >= 1)
		FinishLevelUp();
	return true;
}

// The level counts from now on; the cards leave while the diamonds spill out.
void LevelUpScreen::FinishLevelUp() {
	closing = true;
	for(std::vector<Card> &pool : cards)
		for(Card &card : pool)
			card.target = {scaledWidth / 2 - CARD / 2, -CARD};
	if(tabToContinue)
		tabToContinue->Get<TabToContinue>()->Remove();
	Player().DoLevelUp();
	diamondSpawner = PrefabFactory::Create<DiamondSpawn>(PrefabFactory::DIAMOND_SPAWN);
	diamondSpawner->Create(nullptr, diamonds, 0.66f * scale, 0.1f);
	diamondSpawner->object->SetWorldPosition(DiamondPlace());
	Play(SFX::GOLD_GAIN);
}
