#pragma once

#include "buildings/MenuElement.h"
#include "ui/toolkit/ScrollableMenu.h"

#include <memory>

class BuildingData;

// The menu of a building. There is one, with one section of each kind; it turns to whichever building the player taps.
class MenuForge : public ScrollableMenu {
public:
	void InitComponents() override;
	void Update(float seconds) override;
	void Hide() override;

	// Shows another building, with the sections that it has.
	void UpdateComponents(BuildingData *building);
	// Only remembers the building; needed before the menu is made.
	void SetBuildingData(BuildingData *building);

private:
	void AddSection(MenuElement kind);
	bool ShowsSection(int element) const;
	void UpdateStatueOffer();

	std::shared_ptr<BuildingData> data;
	// The number of the statue's offer on the screen, or 0.
	int shownStatueOffer = 0;
};
