#include "buildings/BuildingBehaviorCastle.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"

// Each special lets one more hero into town.
static const SpecialRow EXTRA_HERO = {
	"SPECIAL_CASTLE_EXTRA_HERO", "", {{"SPECIAL_CASTLE_EXTRA_HERO_DESC", SpecialStyle::ADD_HERO, 1, {}, "hero_plus"}}};

static const BuildingTypeRow TYPE = {
	.type = BuildingType::CASTLE, .gfxFileName = "objects_buildings_schloss", .minLevel = 20, .priceFactor = 25,
	.offsetY = 8,
	.menu = {MenuElement::INFO_HEADER, MenuElement::EMPLOYEES, MenuElement::SPECIAL},
	.specials = {EXTRA_HERO, EXTRA_HERO, EXTRA_HERO, EXTRA_HERO, EXTRA_HERO},
};

void BuildingBehaviorCastle::Init() {
	BuildingBehavior::Init();
	ApplyTypeData(*parent, TYPE);
}

int BuildingBehaviorCastle::GetMaxEmployeeSlots() const {
	return BuildingData::EMPLOYEE_SLOTS_MAX + BuildingData::EMPLOYEE_SLOTS_CASTLE_ADDITIONAL;
}
