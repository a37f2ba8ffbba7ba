#pragma once

#include "ui/employees/RoyalProgressBar.h"
#include "ui/employees/TrainingCount.h"
#include "ui/toolkit/BaseItem.h"

#include <memory>

class EmployeeData;
class LevelPrefab;

// The tile of an employee among others: his portrait, level and unspent training cards. It can also stand for nobody.
class ItemEmployeeSelect : public BaseItem {
public:
	using BaseItem::Create;
	void Create(EmployeeData *employee, float width, float height, bool a, float touchDepth);
	void Update(float seconds) override;
	void SetSelectedIndicator(bool isSelected);
	// Dims somebody who would have to leave his work for this one.
	void MarkAsFromOtherBuilding();

	std::shared_ptr<EmployeeData> employeeData;

private:
	void AddLevel();
	void ShowAsHired();

	Handle<SceneObject> itemIcon, itemBackground, selectedIndicatorBar;
	Handle<LevelPrefab> levelPreviewText;
	TrainingCount training;
	RoyalProgressBar royalProgress;
	bool showCollected = false;
	int visualLevel = -1;
};
