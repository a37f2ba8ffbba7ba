#include "employees/EmployeeManager.h"

#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/SoundManager.h"

#include <algorithm>

// The player puts spare training cards into the box, and a chest with gold and other cards comes out.

static constexpr int MOST_CARDS = 999;
// What a card is worth, by its employee.
static constexpr int RARE_VALUE = 6, LEGENDARY_VALUE = 50;
static constexpr int GOLD_FOR_POINT = 20;
// Points for each card that comes out, and how many of those it really gets.
static constexpr int LEGENDARY_PRICE = 100, RARE_PRICE = 12, COMMON_PRICE = 2;
static constexpr float LEGENDARY_SHARE = 0.5555f, SHARE = 0.3333f;

// Royal employees have no cards of their own kind.
static int *InputOf(EmployeeManager &box, const EmployeeData &employee) {
	switch(employee.qualityLevel) {
		case EmployeeData::QUALITY_COMMON: return &box.mysteryBoxInputNormal;
		case EmployeeData::QUALITY_RARE: return &box.mysteryBoxInputExpert;
		case EmployeeData::QUALITY_LEGENDARY:
		case EmployeeData::QUALITY_LEGENDARY_PLUS: return &box.mysteryBoxInputLegendary;
		default: return nullptr;
	}
}

static void MoveCards(EmployeeManager &box, EmployeeData &employee, int amount) {
	employee.markedForMysteryBox += amount;
	box.mysteryBoxInputTotal += amount;
	if(int *input = InputOf(box, employee))
		*input += amount;
	box.UpdateMysteryBoxOutput();
}

void EmployeeManager::AddToMysteryBox(EmployeeData *employee, int amount) {
	amount = std::min(amount, MOST_CARDS - mysteryBoxInputTotal);
	if(amount <= 0)
		return;
	MoveCards(*this, *employee, amount);
	Play(SFX::PLOPP_1);
}

void EmployeeManager::RemoveFromMysteryBox(EmployeeData *employee, int amount) {
	MoveCards(*this, *employee, -amount);
}

static int PartOf(int points, int price, float share) {
	return static_cast<int>(static_cast<float>(points / price) * share);
}

void EmployeeManager::UpdateMysteryBoxOutput() {
	int points = mysteryBoxInputNormal + RARE_VALUE * mysteryBoxInputExpert + LEGENDARY_VALUE * mysteryBoxInputLegendary;
	int &gold = mysteryBoxOutputGold;
	gold = GOLD_FOR_POINT * points;
	for(const int round : {100, 1000})
		if(gold > 10 * round)
			gold -= gold % round;
	mysteryBoxOutputLegendary = PartOf(points, LEGENDARY_PRICE, LEGENDARY_SHARE);
	points -= LEGENDARY_PRICE * mysteryBoxOutputLegendary;
	mysteryBoxOutputExpert = PartOf(points, RARE_PRICE, SHARE);
	points -= RARE_PRICE * mysteryBoxOutputExpert;
	mysteryBoxOutputNormal = PartOf(points, COMMON_PRICE, SHARE);
}

void EmployeeManager::ResetMysteryBox() {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		employee->markedForMysteryBox = 0;
	mysteryBoxInputTotal = mysteryBoxInputNormal = mysteryBoxInputExpert = mysteryBoxInputLegendary = 0;
	UpdateMysteryBoxOutput();
}

void EmployeeManager::CollectMysteryBox() {
	const std::shared_ptr<TreasureData> chest = TreasureData::CreateMysteryChest(
		mysteryBoxOutputGold, mysteryBoxOutputNormal, mysteryBoxOutputExpert, mysteryBoxOutputLegendary);
	Game().CreateTreasureCollect(chest.get());
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		employee->pointsAvailable -= employee->markedForMysteryBox;
	mysteryBoxTimeTick = GameManager::Now();
	mysteryBoxMode = mysteryBoxNotified = false;
	ResetMysteryBox();
}

int EmployeeManager::GetMysteryBoxSecondsLeft() {
	const int64_t left = MYSTERY_BOX_TIME - GameManager::SecondsSince(mysteryBoxTimeTick);
	return static_cast<int>(std::clamp<int64_t>(left, 0, MYSTERY_BOX_TIME));
}

std::string EmployeeManager::GetMysteryBoxOutputString() const {
	if(mysteryBoxInputTotal <= 0)
		return GetText("MYSTERY_BOX_FILL_START");
	std::string text = GetText(mysteryBoxOutputNormal <= 0 ? "MYSTERY_BOX_FILL_0"
		: mysteryBoxOutputExpert <= 0 ? "MYSTERY_BOX_FILL_1"
		: mysteryBoxOutputLegendary <= 0 ? "MYSTERY_BOX_FILL_2" : "MYSTERY_BOX_FILL_3");
	const std::pair<const char *, int> numbers[] = {{"$NR1", mysteryBoxInputTotal}, {"$NR2", mysteryBoxOutputNormal},
		{"$NR3", mysteryBoxOutputGold}, {"$NR4", mysteryBoxOutputExpert}, {"$NR5", mysteryBoxOutputLegendary}};
	for(const auto &[placeholder, number] : numbers)
		text = Fill(std::move(text), placeholder, number);
	return text;
}
