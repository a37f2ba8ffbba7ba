#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/ItemTable.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeeTable.h"
#include "employees/Skill.h"
#include "employees/SkillTable.h"
#include "engine/Picture.h"
#include "platform/IAPManager.h"
#include "shell/Game.h"
#include "shell/Screens.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <algorithm>

// Whoever adds something to the game and forgets a part of it reads here what is missing.
class Complete : public testing::Test {
protected:
	void SetUp() override { run.Start(); }

	static void ExpectPicture(const std::string &path) {
		EXPECT_FALSE(Pictures::Find("GFX/" + path)->IsMissing()) << "assets/pictures/ draws no GFX/" << path;
	}

	GameRun run;
};

TEST_F(Complete, Buildings) {
	for(const BuildingTypeRow &row : GetBuildingTypeRows()) {
		if(row.group == BuildingGroup::EMPTY || row.type == BuildingType::STATUE)
			continue;
		ExpectPicture(std::string("Buildings/common/") + row.gfxFileName);
		EXPECT_TRUE(row.group == BuildingGroup::DUNGEON || std::ranges::count(EMPLOYEES, row.type, &EmployeeRow::worksIn))
			<< "EmployeeTable.cpp has nobody who works in " << row.name;
		EXPECT_TRUE(!std::ranges::count(row.menu, MenuElement::SPECIAL)
			|| row.specials.size() == BuildingData::SPECIAL_SLOTS_MAX)
			<< "BuildingTypeTable.cpp must give " << row.name << ' ' << BuildingData::SPECIAL_SLOTS_MAX << " specials";
	}
}

TEST_F(Complete, PeopleAndWhatTheyMake) {
	for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList) {
		ExpectPicture(employee->imageFileNameSmall);
		ExpectPicture(employee->imageFileNameLarge);
		for(const std::shared_ptr<Skill> &skill : employee->skills) {
			EXPECT_EQ(GetSkillConstants(skill->skill).skill, skill->skill)
				<< "SkillTable.cpp lacks a skill of " << employee->name;
			ExpectPicture(skill->imageFileName);
			const InventoryItem goods = skill->associatedItem;
			if(goods == InventoryItem::NONE)
				continue;
			EXPECT_EQ(GetItemConstants(goods).kind, goods) << "ItemTable.cpp lacks what " << employee->name << " makes";
			ExpectPicture(GetItemConstants(goods).image);
		}
	}
}

TEST_F(Complete, PacksOfDiamonds) {
	const auto packs = std::ranges::count(IAPManager::productList, EventType::GAME_EVENT_BUY_DIAMONDS_FINISH,
		&IAPManager::ProductInfo::grantEvent);
	for(int number = 1; number <= packs; ++number)
		ExpectPicture("Items/diamonds/diamond_bundle" + std::to_string(number));
}

TEST_F(Complete, Screens) {
	Screens &screens = Game().GetScreens();
	for(int kind = 0; kind < static_cast<int>(ScreenKind::COUNT); ++kind) {
		screens.CloseAll();
		EXPECT_TRUE(screens.Make<Behaviour>(static_cast<ScreenKind>(kind)))
			<< "no class registers the template of screen " << kind << " (TemplateOf)";
	}
}
