#include "employees/EmployeeData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeeTable.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

// Gold for each training card, by the value that the skill has.
static constexpr int TRAINING_PRICE_ON_SKILL_LEVEL[] = {50, 50, 75, 75, 100, 100, 125, 125, 150, 150, 200, 200, 250, 250, 300, 300,
	400, 400, 500, 500, 750, 750, 1000, 1000, 1000, 1000, 1000};

// Card colours and the order of the lists, by workplace.
static constexpr struct {
	BuildingType type;
	int sortIndex;
	uint32_t color;
} PLACES[] = {
	{BuildingType::POTION_SHOP, 0, 0x01cfff}, {BuildingType::TAVERN, 10, 0xf0573b}, {BuildingType::ARMOR_SMITH, 20, 0xff9311},
	{BuildingType::WEAPON_SMITH, 30, 0xff042e}, {BuildingType::MAGIC_SHOP, 40, 0xd52bae}, {BuildingType::TEMPLE, 50, 0x2d2aff},
	{BuildingType::TRAINER, 60, 0x9600f3}, {BuildingType::JUNK_FACTORY, 100, 0x97c230}, {BuildingType::GOBLIN_FARM, 200, 0xd67443},
	{BuildingType::GRAVEYARD, 210, 0x8b4893}, {BuildingType::QUARRY, 220, 0x525cc7}, {BuildingType::FIRE_PIT, 230, 0xad3d3d},
	{BuildingType::CASTLE, 0, 0xffef40},
};
static constexpr int ALL_SHOPS_SORT_INDEX = 90;

// What a royal employee brings for each of his levels, and how it is told.
static constexpr struct {
	int employeeID;
	float effect;
	const char *text;
} ROYAL_EFFECTS[] = {
	{EmployeeManager::ROYAL_UNICORN_TRAINING, 2, "EMPLOYEE_ROYAL_BONUS"},
	{EmployeeManager::ROYAL_SUPER_HERO, 2, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_THIEF, 25, "EMPLOYEE_ROYAL_LOOT"},
	{EmployeeManager::ROYAL_SERVICE, 5, "EMPLOYEE_ROYAL_BONUS"},
	{EmployeeManager::ROYAL_COMBAT, 2, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_LOOT, 3.5f, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_TREASURE, 2, "EMPLOYEE_ROYAL_REDUCTION"},
	{EmployeeManager::ROYAL_TEMPLE, 10, "EMPLOYEE_ROYAL_CHANCE"},
};
static constexpr int KITTENS_WORTH_A_WORD = 4;

static Color ColorOf(uint32_t rgb) {
	return {static_cast<float>(rgb >> 16) / 255, static_cast<float>(rgb >> 8 & 255) / 255, static_cast<float>(rgb & 255) / 255, 1};
}

void EmployeeData::Create(const EmployeeRow &row) {
	uniqueID = row.id;
	minLevel = row.minLevel;
	qualityLevel = row.quality;
	gender = row.gender;
	freeCards = row.freeCards;
	skills.clear();
	for(const Skills skill : row.skills) {
		skills.push_back(std::make_shared<Skill>());
		skills.back()->Create(skill);
	}
	for(int i = static_cast<int>(skills.size()) - 1; i >= 0; --i)
		ToggleActiveSkill(i);

	if(row.worksIn == EmployeeRow::ALL_SHOPS)
		AddAllServiceQualification();
	else
		AddQualification(row.worksIn);
	const std::string portrait = std::string("portrait_employee_") + row.portrait;
	imageFileNameLarge = "EmployeeCardPortraits/" + portrait;
	imageFileNameSmall = "Employee/" + portrait + "_shop";
	name = "EMPLOYEE_" + std::to_string(row.id);
	description = name + "_DESC";
	if(qualityLevel == QUALITY_LEGENDARY || qualityLevel == QUALITY_LEGENDARY_PLUS)
		legendaryDescription = name + "_LEGENDARY";
	if(!IsRoyal())
		return;
	royalDescription = name + "_ROYAL";
	const bool hasOneLevel = uniqueID == EmployeeManager::ROYAL_AUTOMOVE || uniqueID == EmployeeManager::ROYAL_CAT_LADY
		|| uniqueID == EmployeeManager::ROYAL_UNICORN_GENDER;
	royalMaxLevel = hasOneLevel ? 1 : 10;
	if(!hasOneLevel)
		royalLevelMaxCollect = EmployeeManager::GetRoyalLevelMaxCollectValue(uniqueID, 1);
}

void EmployeeData::CompleteFrom(const EmployeeData &row) {
	bgColor = row.bgColor;
	name = row.name;
	description = row.description;
	legendaryDescription = row.legendaryDescription;
	royalDescription = row.royalDescription;
	imageFileNameLarge = row.imageFileNameLarge;
	imageFileNameSmall = row.imageFileNameSmall;
	royalMaxLevel = row.royalMaxLevel;
	qualificationList = row.qualificationList;
	qualityLevel = row.qualityLevel;
	minLevel = row.minLevel;
	sortIndex = row.sortIndex;
	gender = row.gender;
	pointsAvailable = std::clamp(pointsAvailable, 0, GameManager::MAX_TRAINING);
	const int fullTraining = GameManager::instance->GetEmployeeManager()->GetTrainingTotal(&row);
	skills.resize(std::max(skills.size(), row.skills.size()));
	for(size_t i = 0; i < skills.size(); ++i) {
		if(!skills[i])
			skills[i] = std::make_shared<Skill>();
		Skill &skill = *skills[i];
		const bool isKnown = i < row.skills.size();
		const int points = std::clamp(skill.skillPoints, 0, isKnown ? fullTraining : 0);
		// Cards for what he can't learn any more can be spent on something else.
		pointsAvailable += std::clamp(skill.skillPoints - points, 0, GameManager::MAX_TRAINING);
		if(!isKnown)
			continue;
		skill.Create(row.skills[i]->skill);
		skill.SetSkillPoints(&row, points);
	}
	skills.resize(row.skills.size());
}

void EmployeeData::KeepInBounds() {
	pointsBought = std::max(pointsBought, 0);
	if(IsRoyal()) {
		level = std::clamp(level, employeeCollected ? 1 : 0, royalMaxLevel);
		royalLevelMaxCollect = EmployeeManager::GetRoyalLevelMaxCollectValue(uniqueID, level);
		royalLevelCollect = std::clamp(royalLevelCollect, 0, royalLevelMaxCollect);
		royalMicroCollect = std::clamp(royalMicroCollect, 0, 99);
	} else if(employeeCollected) {
		highestLevelReached = std::min(highestLevelReached, GetMaxLevel());
		UpdateLevel();
	}
}

void EmployeeData::AddQualification(BuildingType type) {
	qualificationList.push_back(type);
	for(const auto &place : PLACES)
		if(place.type == type) {
			sortIndex = place.sortIndex;
			bgColor = ColorOf(place.color);
		}
}

void EmployeeData::AddAllServiceQualification() {
	for(const BuildingType type : {BuildingType::POTION_SHOP, BuildingType::ARMOR_SMITH, BuildingType::TAVERN, BuildingType::TEMPLE,
			BuildingType::TRAINER, BuildingType::WEAPON_SMITH, BuildingType::MAGIC_SHOP})
		qualificationList.push_back(type);
	sortIndex = ALL_SHOPS_SORT_INDEX;
	bgColor = {1, 1, 1, 1};
}

int EmployeeData::GetSortIndex(EmployeeSortMode mode) const {
	if(mode == EmployeeSortMode::BY_QUALITY)
		return sortIndex * 100 + uniqueID - qualityLevel * 100'000 + 500'000;
	return uniqueID + (sortIndex - qualityLevel) * 10'000 + 50'000;
}

void EmployeeData::AddCollected(int cards) {
	const GameManager &game = *GameManager::instance;
	if(!employeeCollected) {
		employeeCollected = true;
		isNewNotify |= minLevel >= 4;
		level = 1;
		highestLevelReached = 1;
		game.GetEmployeeManager()->UpdateNotCollectedCount();
		WelcomeSpecialEmployee();
	}
	totalPointsCollected += cards;
	const bool hadNone = pointsAvailable <= 0;
	pointsAvailable = std::min(pointsAvailable + cards, GameManager::MAX_TRAINING);
	if(hadNone && pointsAvailable >= 1)
		isUpgradableNotify = true;
	game.GetAchievementManager()->AddValue(AchievementType::TOTAL_IMPROVEMENT_POINTS, cards);
	GameEventManager::SendEvent(EventType::GAME_EVENT_MODIFY_EMPLOYEE, this);
}

// Some change the town on the day they are hired.
void EmployeeData::WelcomeSpecialEmployee() {
	const GameManager &game = *GameManager::instance;
	if(uniqueID == EmployeeManager::CAT_BABIES) {
		BuildingData *castle = game.GetBuildingManager()->FindBuildingByType(BuildingType::CASTLE);
		if(castle && castle->FindEmployeeByID(EmployeeManager::ROYAL_CAT_LADY))
			castle->SpawnCats();
	}
	if(uniqueID < EmployeeManager::SPECIAL_START_SUPER_TRADERS)
		return;
	const int condition = static_cast<int>(TutorialCondition::TUTORIAL_CONDITION_EMPLOYEE_79);
	game.GetTutorialManager()->AddTutorialCondition(
		static_cast<TutorialCondition>(condition + uniqueID - EmployeeManager::SPECIAL_START_SUPER_TRADERS));
}

void EmployeeData::SetAvailable() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, this);
}

// --- Training

bool EmployeeData::UpgradeSkill(int skillSlot, int stackMultiplier) {
	const GameManager &game = *GameManager::instance;
	PlayerData &player = *game.GetPlayerData();
	Skill &skill = *skills[skillSlot];
	const int missing = game.GetEmployeeManager()->GetTrainingTotal(this) - skill.skillPoints;
	const int price = GetPriceForUpgrade(skillSlot, stackMultiplier);
	if(stackMultiplier < 1 || stackMultiplier > std::min(missing, pointsAvailable) || player.gold < price)
		return false;
	pointsAvailable -= stackMultiplier;
	if(markedForMysteryBox > pointsAvailable)
		game.GetEmployeeManager()->RemoveFromMysteryBox(this, markedForMysteryBox - pointsAvailable);
	const float oldValue = skill.skillValue;
	skill.AddSkillPoints(this, stackMultiplier);
	player.RemoveGold(price);
	player.requestFasterAutosaveOnCityTab = true;

	const int oldLevel = level;
	int paid = highestLevelReached;
	UpdateLevel();
	if(workSpace)
		workSpace->UpdateServiceSkillBonus(nullptr, nullptr);
	while(paid < level)
		PayLevelReward(++paid);
	TellTraining(skillSlot, oldValue, oldLevel);
	return true;
}

// Lists and menus that show him refresh what has changed.
void EmployeeData::TellTraining(int skillSlot, float oldValue, int oldLevel) {
	const bool isBoosted = (level + 5) / 10 != (oldLevel + 5) / 10;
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
	if(level % 10 == 0)
		return {level * 1000, GameManager::REDUCED_FREE_PAYOUT ? 3 : 5};
	if(IsBoostLevel(level))
		return {0, GameManager::REDUCED_FREE_PAYOUT ? 2 : 3};
	return level % 2 ? LevelReward{level * 500, 0} : LevelReward{level * 250, 1};
}

void EmployeeData::PayLevelReward(int reached) {
	const GameManager &game = *GameManager::instance;
	PlayerData &player = *game.GetPlayerData();
	const auto [xp, diamonds] = GetLevelReward(reached);
	player.GainXP(xp);
	player.diamonds += diamonds;
	player.diamondsFree += diamonds;
	if(uniqueID == 0)
		game.GetQuestManager()->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2);
}

int EmployeeData::GetPriceForUpgrade(int skillSlot, int stackMultiplier) const {
	return stackMultiplier * TRAINING_PRICE_ON_SKILL_LEVEL[static_cast<int>(skills[skillSlot]->skillValue)];
}

int EmployeeData::GetCardStackMultiplier(int skillSlot) const {
	return std::min(GameManager::instance->GetEmployeeManager()->GetTrainingTotal(this) - skills[skillSlot]->skillPoints, 1);
}

bool EmployeeData::IsSuperTrader() const {
	return qualityLevel == QUALITY_LEGENDARY_PLUS && uniqueID != EmployeeManager::SPECIAL_LEGENDARY_SANTA;
}

bool EmployeeData::IsFreePick() const {
	return IsSuperTrader() && GameManager::instance->GetPlayerData()->stFreePicksAvailable > 0;
}

int EmployeeData::GetInstantUnlockCost() const {
	if(uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA)
		return 750;
	return qualityLevel <= QUALITY_LEGENDARY ? 100 + 50 * qualityLevel : 500;
}

int EmployeeData::GetInstantBuyCost() const {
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
	std::ranges::sort(values, std::greater());
	values.resize(3);

	float part;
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
	GameManager::instance->GetAchievementManager()->IncreateValueWithConditionalLevel(AchievementType::LEVEL_EMPLOYEES, level);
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
	if(std::ranges::count_if(skills, isOn) > (hasMany ? 2 : 1)) {
		const auto other = std::ranges::find_if(skills, [&](const std::shared_ptr<Skill> &skill) {
			return isOn(skill) && skill != toggled && (!hasMany || skill != lastServiceSkillActivated);
		});
		if(other != skills.end())
			(*other)->active = false;
	}
	lastServiceSkillActivated = toggled;
}

void EmployeeData::ToggleActiveSkill(const Skill *skill) {
	const auto found = std::ranges::find(skills, skill, &std::shared_ptr<Skill>::get);
	if(found != skills.end())
		ToggleActiveSkill(static_cast<int>(found - skills.begin()));
}

// --- What he makes

int EmployeeData::GetProductionSkillMinLevel(float skillValue) const {
	return static_cast<int>((skillValue + 2) / 3) + (level + 5) / 10 + 1;
}

int EmployeeData::GetProductionSkillMaxLevel(float skillValue) const {
	return skillValue == 0 ? 1 : static_cast<int>(skillValue + 1);
}

std::pair<int, int> EmployeeData::GetItemLevels(const Skill &skill) const {
	const auto [lower, upper]
		= std::minmax({GetProductionSkillMinLevel(skill.skillValue), GetProductionSkillMaxLevel(skill.skillValue)});
	if(skill.associatedItem == InventoryItem::UNICORN_FOOD)
		return {lower + upper - 1, lower + upper - 1};
	const AchievementManager &achievements = *GameManager::instance->GetAchievementManager();
	const int bonus = achievements.GetAchievementReward(AchievementReward::BONUS_PRODUCTION_MIN_LEVEL);
	return std::minmax({lower + bonus, upper});
}

std::string EmployeeData::GetSkillRangeAsText(int skillSlot) const {
	const auto [lower, upper] = GetItemLevels(*skills[skillSlot]);
	return lower == upper ? std::to_string(lower) : std::to_string(lower) + "-" + std::to_string(upper);
}

std::string EmployeeData::GetSkillNameWithLevels(const Skill &skill) const {
	const auto [lower, upper] = GetItemLevels(skill);
	return skill.GetSkillName(this) + (lower == upper ? " " : "  ") + "<nobr>(" + LocalizationManager::GetTextInside("LEVEL") + " "
		+ (lower == upper ? "" : std::to_string(lower) + " - ") + std::to_string(upper) + ")</nobr>";
}

// --- Texts

const std::string &EmployeeData::GetName() const {
	return LocalizationManager::GetText(name);
}

const std::string &EmployeeData::GetDescription() const {
	return LocalizationManager::GetText(description);
}

const std::string &EmployeeData::GetLegendaryDescription() const {
	return LocalizationManager::GetText(legendaryDescription);
}

std::string EmployeeData::GetRoyalDescription(bool newline) const {
	std::string text = LocalizationManager::GetText(royalDescription);
	const int kittens = GameManager::instance->GetPlayerData()->catMaxCount;
	if(uniqueID == EmployeeManager::ROYAL_CAT_LADY && kittens >= KITTENS_WORTH_A_WORD)
		text = kittens >= GameManager::MAX_CATS ? LocalizationManager::GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL_MAX")
			: Fill(LocalizationManager::GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL"), "$NUMBER", kittens);
	const float effect = GetRoyalEffect(level);
	return effect > 0 ? text + (newline ? "\n\n" : " ") + GetTextualRoyalEffect(effect) : text;
}

float EmployeeData::GetRoyalProgress() const {
	if(level >= royalMaxLevel || royalLevelMaxCollect <= 0)
		return 1;
	return static_cast<float>(royalLevelCollect) / static_cast<float>(royalLevelMaxCollect);
}

float EmployeeData::GetRoyalEffect(int royalLevel) const {
	for(const auto &royal : ROYAL_EFFECTS)
		if(royal.employeeID == uniqueID)
			return royal.effect * static_cast<float>(royalLevel);
	return 0;
}

std::string EmployeeData::GetTextualRoyalEffect(float effect) const {
	const auto royal = std::ranges::find_if(ROYAL_EFFECTS, [&](const auto &entry) { return entry.employeeID == uniqueID; });
	if(royal == std::end(ROYAL_EFFECTS))
		return "";
	const std::string text = LocalizationManager::GetText(royal->text) + " ";
	if(uniqueID == EmployeeManager::ROYAL_THIEF)
		return text + std::to_string(static_cast<int>(effect)) + " " + LocalizationManager::GetText("GOLD");
	return text + GetFloatText(effect) + "%";
}
