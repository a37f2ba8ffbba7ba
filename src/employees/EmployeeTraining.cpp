/*
 * Turns training cards and gold into skill values, and skill values into the employee's level.
 * UpgradeSkill leads the way: it checks and takes the payment, adds the cards to the skill, lets
 * UpdateLevel work out the level, pays the rewards of new levels and at last tells the listeners.
 * Prices depend on the state before the upgrade, so they are read first. The methods at the end
 * switch service skills on and off.
 */
#include "employees/EmployeeData.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"

#include <algorithm>
#include <cmath>
#include <functional>

// Cards make skills better, and skills make levels.

// Gold for each training card, by the value that the skill has.
static constexpr int TRAINING_PRICE_ON_SKILL_LEVEL[] = {50, 50, 75, 75, 100, 100, 125, 125, 150, 150, 200, 200, 250, 250,
	300, 300, 400, 400, 500, 500, 750, 750, 1000, 1000, 1000, 1000, 1000};

bool EmployeeData::UpgradeSkill(int skillSlot, int stackMultiplier) {
	PlayerData &player = Player();
	Skill &skill = *skills[skillSlot];
	const int missing = Employees().GetTrainingTotal(this) - skill.skillPoints;
	// The whole stack is priced at the skill's present value, even if it crosses into a dearer
	// step.
	const int price = GetPriceForUpgrade(skillSlot, stackMultiplier);
	if(stackMultiplier < 1 || stackMultiplier > std::min(missing, pointsAvailable) || player.gold < price)
		return false;
	pointsAvailable -= stackMultiplier;
	// Cards marked for the mystery box can't outnumber those he has. With 5 cards, 4 of them
	// marked, spending 3 leaves 2, so 2 are taken out of the box.
	if(markedForMysteryBox > pointsAvailable)
		Employees().RemoveFromMysteryBox(this, markedForMysteryBox - pointsAvailable);
	const float oldValue = skill.skillValue;
	skill.AddSkillPoints(this, stackMultiplier);
	player.RemoveGold(price);
	player.requestFasterAutosaveOnCityTab = true;

	const int oldLevel = level;
	// Has to be read before UpdateLevel, which raises highestLevelReached itself.
	int paid = highestLevelReached;
	UpdateLevel();
	if(workSpace)
		workSpace->UpdateServiceSkillBonus(nullptr, nullptr);
	// Each level passed is paid singly: going from 4 to 7 pays for 5, 6 and 7. Levels reached
	// before a reset pay nothing.
	while(paid < level)
		PayLevelReward(++paid);
	TellTraining(skillSlot, oldValue, oldLevel);
	return true;
}

// Lists and menus that show him refresh what has changed.
void EmployeeData::TellTraining(int skillSlot, float oldValue, int oldLevel) {
	// The figure changes when a level ending in 5 is crossed, as from 14 (19 / 10 = 1) to 15 (20 /
	// 10 = 2), which matches IsBoostLevel. All trainable skills are then announced, otherwise just
	// the trained one, and only if it gained a whole step.
	const bool isBoosted = (level + 5) / 10 != (oldLevel + 5) / 10;
	// The count serves as the end of the slots, so trainable skills have to stand before the
	// others.
	for(int slot = 0; slot < GetTrainableSkills(); ++slot)
		if(isBoosted || (slot == skillSlot && std::floor(skills[slot]->skillValue) > std::floor(oldValue)))
			GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_SKILL, this, slot);
	if(level != oldLevel)
		GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, this);
	GameEventManager::SendEvent(EventType::GAME_EVENT_FINISH_UPGRADE_EMPLOYEE, this);
}

int EmployeeData::GetTrainableSkills() const {
	return static_cast<int>(std::ranges::count_if(skills, [](const std::shared_ptr<Skill> &skill) {
		return skill->skillKind == SkillKind::PRODUCE || skill->skillKind == SkillKind::SERVICE;
	}));
}

LevelReward EmployeeData::GetLevelReward(int level) {
	// Tens and fives must be tested before odd and even, or they would get the ordinary reward.
	// Level 7 gives 3500 experience, level 8 gives 2000 and a diamond, level 20 gives 20000 and
	// the larger number of diamonds.
	if(level % 10 == 0)
		return {level * 1000, GameManager::REDUCED_FREE_PAYOUT ? 3 : 5};
	if(IsBoostLevel(level))
		return {0, GameManager::REDUCED_FREE_PAYOUT ? 2 : 3};
	return level % 2 ? LevelReward{level * 500, 0} : LevelReward{level * 250, 1};
}

void EmployeeData::PayLevelReward(int reached) {
	PlayerData &player = Player();
	const auto [xp, diamonds] = GetLevelReward(reached);
	player.GainXP(xp);
	player.diamonds += diamonds;
	player.diamondsFree += diamonds;
}

int EmployeeData::GetPriceForUpgrade(int skillSlot, int stackMultiplier) const {
	// The fraction is cut off: 3 cards at value 4.5 cost 3 * 100 = 300 gold. The table reaches
	// beyond value 24, so a fully trained skill still finds a price when UpgradeSkill asks before
	// checking.
	return stackMultiplier * TRAINING_PRICE_ON_SKILL_LEVEL[static_cast<int>(skills[skillSlot]->skillValue)];
}

int EmployeeData::GetCardStackMultiplier(int skillSlot) const {
	// Gives 1 while the skill lacks cards and 0 when it is full, which UpgradeSkill refuses. The
	// cards he has play no part.
	return std::min(Employees().GetTrainingTotal(this) - skills[skillSlot]->skillPoints, 1);
}

int EmployeeData::GetInstantBuyCost() const {
	// The price rises with each purchase or every second one, and reaches its limit of 5, 20 or
	// 100 after eight bought cards.
	if(qualityLevel == QUALITY_COMMON)
		return std::min(pointsBought / 2 + 1, 5);
	return qualityLevel == QUALITY_RARE ? std::min(2 * pointsBought + 4, 20) : std::min(10 * pointsBought + 20, 100);
}

int EmployeeData::GetMaxLevel() const {
	if(qualityLevel == QUALITY_LEGENDARY || qualityLevel == QUALITY_LEGENDARY_PLUS)
		return 50;
	return qualityLevel == QUALITY_RARE ? 40 : 30;
}

// The best skill counts most. The special skill of legendary employees is never trained and doesn't count.
void EmployeeData::UpdateLevel() {
	std::vector<float> values;
	for(const std::shared_ptr<Skill> &skill : skills)
		if(values.size() < 3)
			values.push_back(skill->skillValue);
	// Sorting comes before filling up with zeros, so that the weights below meet the best skill
	// first and find three values even if he has fewer skills.
	std::ranges::sort(values, std::greater());
	values.resize(3);

	float part;
	// The divisors are the weighted sums of a full training: 24 * (1 + 0.67 + 0.33) = 48, and 19 *
	// 1.5 = 28.5 for two common skills. A common employee with his one skill at 12 gets 0.5 * 29 +
	// 1 = 15.5, which is level 15 and half of the next.
	if(qualityLevel != QUALITY_COMMON)
		part = (values[0] + 0.67f * values[1] + 0.33f * values[2]) / 48;
	else
		part = skills.size() == 2 ? (values[0] + 0.5f * values[1]) / 28.5f : values[0] / 24;
	const float figure = part * static_cast<float>(GetMaxLevel() - 1) + 1;
	level = static_cast<int>(figure);
	levelProgress = figure - std::floor(figure);
	if(highestLevelReached >= level)
		return;
	highestLevelReached = level;
	AchievementManager &achievements = Achievements();
	achievements.IncreateValueWithConditionalLevel(AchievementType::LEVEL_EMPLOYEES, level);
}

// At most one service skill is on, or two of three.
void EmployeeData::ToggleActiveSkill(int skillSlot) {
	if(skillSlot < 0 || skillSlot >= static_cast<int>(skills.size()) || skills[skillSlot]->skillKind != SkillKind::SERVICE)
		return;
	const std::shared_ptr<Skill> toggled = skills[skillSlot];
	toggled->active = !toggled->active;
	if(!toggled->active)
		return;
	const auto isService = [](const std::shared_ptr<Skill> &skill) { return skill->skillKind == SkillKind::SERVICE; };
	const auto isOn = [&](const std::shared_ptr<Skill> &skill) { return isService(skill) && skill->active; };
	const bool hasMany = std::ranges::count_if(skills, isService) >= 3;
	// The skill just switched on is already counted. With three service skills, A and then B on,
	// switching on C turns A off, because B was the last one. With two, the other one goes.
	if(std::ranges::count_if(skills, isOn) > (hasMany ? 2 : 1)) {
		const auto other = std::ranges::find_if(skills, [&](const std::shared_ptr<Skill> &skill) {
			return isOn(skill) && skill != toggled && (!hasMany || skill != lastServiceSkillActivated);
		});
		if(other != skills.end())
			(*other)->active = false;
	}
	// Stored only now, since the search above needs the former one.
	lastServiceSkillActivated = toggled;
}

// A skill that isn't among his own changes nothing.
void EmployeeData::ToggleActiveSkill(const Skill *skill) {
	const auto found = std::ranges::find(skills, skill, &std::shared_ptr<Skill>::get);
	if(found != skills.end())
		ToggleActiveSkill(static_cast<int>(found - skills.begin()));
}
