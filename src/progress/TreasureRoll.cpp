#include "progress/TreasureData.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "progress/EmployeeReward.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"

#include <algorithm>
#include <numeric>
#include <ranges>

// What is in a chest: gold, a few stacks of cards for different people, and sometimes a treat for the unicorn.

static constexpr int QUALITIES = 3;
static constexpr int LOWEST_LEVEL = 4;

// More than this doesn't fit on the chest's screen. Somebody new takes a place for himself and one for his cards.
static constexpr int MOST_ENTRIES = 7;
// Rolls that break a rule are repeated, but not for ever.
static constexpr int MOST_ATTEMPTS = 1000;

// Chance in percent, tier by tier, that cards go to somebody who isn't hired yet.
static constexpr int CHANCE_OF_NEW[] = {0, 25, 25, 25, 25, 50, 70, 100, 0};

// From so many cards of a quality on they come in so many stacks; fewer cards make one.
static constexpr struct {
	int cards, fewest, most;
} STACKS[QUALITIES][3] = {{{50, 2, 3}, {10, 1, 3}, {4, 1, 2}}, {{10, 1, 3}, {3, 1, 2}}, {{10, 1, 3}, {2, 1, 2}}};

// What a card is worth, so that the best stack can come last.
static constexpr int WORTH[] = {1, 20, 400, 400};

// From this level on an employee of that quality learns little more, and cards go past him now and then.
static constexpr int HIGH_LEVEL[QUALITIES] = {30, 30, 40};
static constexpr int HIGH_LEVEL_STEPS = 15;

static constexpr int MOST_FOOD_OWNED = 29, FOOD_PERCENT = 20, FOOD_IN_ULTRA_CHEST = 5;
// Better chests hold more of it.
static constexpr int MORE_FOOD[] = {0, 0, 0, 0, 1, 1, 2};

namespace {
	// Those whom cards of each quality can go to.
	using People = std::array<std::vector<EmployeeData *>, QUALITIES>;
}

static People FindPeople() {
	People people;
	for(const std::shared_ptr<EmployeeData> &employee :
			Employees().GetEmployeeListForLevel(std::max(Player().cityLevel, LOWEST_LEVEL))) {
		if(employee->qualityLevel < QUALITIES)
			people[employee->qualityLevel].push_back(employee.get());
		else if(employee->qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS && employee->employeeCollected)
			people[EmployeeData::QUALITY_LEGENDARY].push_back(employee.get());
	}
	return people;
}

static bool IsAnybodyNew(const People &people) {
	return std::ranges::any_of(people, [](const std::vector<EmployeeData *> &list) {
		return std::ranges::any_of(list, [](const EmployeeData *employee) { return !employee->employeeCollected; });
	});
}

// Everybody hired has the same chance, those who aren't a smaller one. Where nobody can take cards of this quality they are
// of the next lower one.
static EmployeeData *Draw(const People &people, int quality, int chanceOfNew) {
	const auto weight = [&](const EmployeeData *employee) { return employee->employeeCollected ? 100 : chanceOfNew; };
	for(; quality >= 0; --quality) {
		int total = 0;
		for(const EmployeeData *employee : people[quality])
			total += weight(employee);
		int drawn = Chance::Rules().Range(0, total);
		for(EmployeeData *employee : people[quality])
			if((drawn -= weight(employee)) < 0)
				return employee;
	}
	return nullptr;
}

// Passes over those who have nothing left to learn, as long as the patience lasts. The mystery box has a little more of it
// and spends that on people who have learned much.
static EmployeeData *PickEmployee(const People &people, int quality, int tier) {
	const int chanceOfNew = CHANCE_OF_NEW[tier];
	for(int patience = tier == TreasureData::MYSTERY ? 4 : 3;; --patience) {
		EmployeeData *employee = Draw(people, quality, chanceOfNew);
		if(!employee || patience <= 1)
			return employee;
		if(employee->level == employee->GetMaxLevel())
			continue;
		const int over = employee->level - HIGH_LEVEL[quality];
		if(patience < 4 || over <= 0 || Chance::Rules().Range(0, HIGH_LEVEL_STEPS) >= over)
			return employee;
	}
}

static void AddStack(TreasureData &chest, EmployeeData *employee, int cards) {
	auto &rewards = chest.employeeRewards;
	const auto known = std::ranges::find_if(rewards,
		[&](const std::shared_ptr<EmployeeReward> &reward) { return reward->employeeData == employee && !reward->isNew; });
	if(known != rewards.end()) {
		(*known)->ammount += cards;
		(*known)->remainingPayouts += cards;
		return;
	}
	if(!employee->employeeCollected)
		rewards.push_back(std::make_shared<EmployeeReward>(employee, 0));
	rewards.push_back(std::make_shared<EmployeeReward>(employee, cards));
}

static void RollStackCounts(TreasureData &chest) {
	Chance &chance = Chance::Rules();
	for(int quality = 0; quality < QUALITIES; ++quality) {
		const int cards = chest.cards[quality] = chance.Range(chest.minCards[quality], chest.maxCards[quality] + 10) / 10;
		chest.cardQualityStacks[quality] = cards > 0;
		for(const auto &row : STACKS[quality])
			if(row.cards > 0 && cards >= row.cards) {
				chest.cardQualityStacks[quality] = chance.Range(row.fewest, row.most + 1);
				break;
			}
	}
	const auto total = [&] { return std::accumulate(chest.cardQualityStacks.begin(), chest.cardQualityStacks.end(), 0); };
	while(total() >= MOST_ENTRIES)
		if(int &stacks = chest.cardQualityStacks[chance.Range(0, QUALITIES)]; stacks > 1)
			--stacks;
	chest.cardStacks = total();
}

// Hands out all cards, and tells how many stacks went to people who aren't hired yet.
static int RollCards(TreasureData &chest, const People &people) {
	Chance &chance = Chance::Rules();
	chest.employeeRewards.clear();
	RollStackCounts(chest);
	int newcomers = 0;
	for(int open = chest.cardStacks; open > 0; --open) {
		int quality = 0;
		for(int drawn = chance.Range(0, open); drawn >= chest.cardQualityStacks[quality]; ++quality)
			drawn -= chest.cardQualityStacks[quality];
		int &left = chest.cards[quality];
		const int cards = --chest.cardQualityStacks[quality] == 0 ? left : chance.Range(left / 4 + 1, left - left / 4);
		left -= cards;
		if(EmployeeData *employee = PickEmployee(people, quality, chest.visualChest)) {
			newcomers += !employee->employeeCollected;
			AddStack(chest, employee, cards);
		}
	}
	return newcomers;
}

// The best comes last, behind the news that its owner joins the team.
static void MoveBestToEnd(std::vector<std::shared_ptr<EmployeeReward>> &rewards) {
	const auto worth = [](const std::shared_ptr<EmployeeReward> &reward) {
		return reward->ammount * WORTH[reward->employeeData->qualityLevel];
	};
	const auto behindBest = std::ranges::max_element(rewards | std::views::reverse, {}, worth).base();
	const bool isNew = behindBest - rewards.begin() > 1 && behindBest[-2]->isNew;
	std::rotate(behindBest - (isNew ? 2 : 1), behindBest, rewards.end());
}

static int RollFood(const TreasureData &chest) {
	const PlayerData &player = Player();
	if(chest.visualChest > TreasureData::ULTRA || chest.employeeRewards.size() >= MOST_ENTRIES
			|| player.cityLevel < PlayerData::UNICORN_FOOD_MIN_LEVEL || player.unicornFood > MOST_FOOD_OWNED
			|| Chance::Rules().Range(0, 100) >= FOOD_PERCENT)
		return 0;
	return chest.visualChest == TreasureData::ULTRA ? FOOD_IN_ULTRA_CHEST
		: Chance::Rules().Range(1, 3) + MORE_FOOD[chest.visualChest];
}

void TreasureData::LetsRoll() {
	if(cardStacks > 0)
		return;
	gold = Chance::Rules().Range(minGold, maxGold);
	const People people = FindPeople();
	const bool needsNew = visualChest == ULTRA && IsAnybodyNew(people);
	for(int attempt = 0; attempt < MOST_ATTEMPTS; ++attempt) {
		const int newcomers = RollCards(*this, people);
		if(newcomers <= MOST_ENTRIES - cardStacks && (newcomers > 0 || !needsNew))
			break;
	}
	// A few cards in the mystery box only give gold.
	if(employeeRewards.empty())
		return;
	MoveBestToEnd(employeeRewards);
	if(const int food = RollFood(*this))
		unicornFood = food;
}

// Only a full chest: gold is the first thing that is paid.
void TreasureData::KeepPromise() {
	const auto isNew = [](const auto &reward) { return !reward->employeeData->employeeCollected; };
	if(visualChest != ULTRA || gold == 0 || std::ranges::any_of(employeeRewards, isNew) || !IsAnybodyNew(FindPeople()))
		return;
	cardStacks = 0;
	LetsRoll();
}
