#include "buildings/BuildingTypeData.h"

#include "buildings/BuildingData.h"
#include "buildings/Special.h"
#include "shell/LocalizationManager.h"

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
