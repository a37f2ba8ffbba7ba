#include "buildings/BuildingTypeData.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "shell/LocalizationManager.h"

#include <algorithm>

SpecialRow MoreReproduction(int slots, const char *description) {
	static constexpr struct {
		int slots;
		const char *name, *icon;
	} SIZES[] = {{2, "SPECIAL_2X_PRODUCTION", "reproduce_plus_2"}, {4, "SPECIAL_4X_PRODUCTION", "reproduce_plus_4"},
		{10, "SPECIAL_10X_PRODUCTION", "reproduce_plus_10"}};
	const auto &size = *std::ranges::find(SIZES, slots, [](const auto &known) { return known.slots; });
	return {size.name, "", {{description, SpecialStyle::ADD_REPRODUCTION_SLOTS, static_cast<float>(slots), {}, size.icon}}};
}

void ApplyTypeData(BuildingData &building, const BuildingTypeRow &row) {
	const auto text = [](const char *key) { return *key ? GetText(key) : std::string(); };
	building.bType = row.type;
	building.bGroup = row.group;
	building.gfxFileNameUnlocked = row.gfxFileName;
	building.cloudFxFileName = row.cloudFileName;
	building.cloudFxVariations = row.cloudVariations;
	building.cloudFxSpawnEnabled = row.cloudVariations > 0;
	building.minLevel = row.minLevel;
	building.SetDefaultData(row.priceFactor, row.timeFactor);
	building.maxServiceTime = row.serviceTime;
	building.offsetY = row.offsetY;
	building.menuElementList = row.menu;
	for(size_t i = 0; i < building.specials.size(); ++i) {
		building.specials[i] = nullptr;
		if(i >= row.specials.size())
			continue;
		building.specials[i] = std::make_shared<Special>();
		building.specials[i]->Create(&building, text(row.specials[i].name), text(row.specials[i].description));
		for(const SpecialFunctionRow &function : row.specials[i].functions)
			building.specials[i]->AddFunction(text(function.description), function.style, function.value, function.items,
				std::string("Items/specials/icons_specials_") + function.icon);
	}
}
