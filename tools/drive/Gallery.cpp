#include "drive/Gallery.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "shell/GameManager.h"

static GameManager &Game() {
	return *GameManager::instance;
}

static BuildingData *Dungeon() {
	return Game().GetBuildingManager()->FindBuildingByType(BuildingType::DUNGEON_1);
}

static EmployeeData *Employee() {
	return Game().GetEmployeeManager()->FindEmployeeById(0);
}

static constexpr GalleryPiece PIECES[] = {
	{"MenuConfig", [] { Game().CreateConfigMenu(); }},
	{"MenuHeroList", [] { Game().CreateHeroListMenu(nullptr); }},
	{"LevelUpScreen", [] { Game().CreateLevelUpScreen(); }},
	{"HeroSelectOverlay", [] { Game().CreateHeroSelectOverlay(); }},
	{"MenuBuildingSelect", [] {
		if(BuildingData *place = Game().GetBuildingManager()->GetFreeCitySpace())
			Game().CreateBuildingSelectMenu(0, 0, place);
	}},
	{"BuildingCard", [] { Game().CreateBuildingCard(Dungeon(), 0, false, true); }},
	{"EmployeeCard", [] { Game().CreateEmployeeCard(Employee()); }},
	{"MenuLegal", [] { Game().CreateLegalMenu(); }},
	{"ConfirmRateMe", [] { Game().CreateMenuConfirmRateMe(); }},
	{"ConfirmBuyEmployee", [] { Game().CreateMenuConfirmBuyEmployeeFromCard(Employee()); }},
	{"ConfirmReskillEmployee", [] { Game().CreateMenuConfirmReskillEmployee(Employee()); }},
	{"ConfirmRefillUnicorns", [] { Game().CreateMenuRefillUnicorns(); }},
	{"ConfirmLanguage", [] { Game().CreateLanguageConfirmMenu(0); }},
	{"ConfirmDeleteItems", [] { Game().CreateDeleteItemMenu(Dungeon()); }},
};

const std::span<const GalleryPiece> GALLERY = PIECES;
