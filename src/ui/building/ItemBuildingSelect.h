#pragma once

#include "engine/Handle.h"
#include "ui/toolkit/BaseItem.h"

#include <memory>

class BuildingData;

// A building as a tile: to choose from, or to show that it can be built from now on.
class ItemBuildingSelect : public BaseItem {
public:
	using BaseItem::Create;
	// A building that the town is still too small for is shown faded, unless the level is ignored.
	void Create(BuildingData *building, float width, float height, float touchDepth, bool ignoreLevel);
	void SetSelectedIndicator(bool isSelected);

	std::shared_ptr<BuildingData> buildingData;

private:
	Handle<SceneObject> selectedIndicatorBar;
};
