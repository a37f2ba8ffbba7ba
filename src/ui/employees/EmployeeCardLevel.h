#pragma once

#include "ui/employees/EmployeeCardBadge.h"

#include <memory>

class DefaultButton;
class EmployeeData;
class TiledBar;

// How far an employee has come: his level, and a bar with the reward that the next one brings. The bar runs after his
// record and celebrates each level on its way.
class EmployeeCardLevel {
public:
	// The badge hangs by its upper right corner, and the bar fills the portrait's width beside it.
	void Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 badgeCorner, float scale,
		float touchZ);
	// Tells whether a level shows now that improves all skills.
	bool Update(float seconds);

private:
	void AddResetButton(float scale, float touchZ);
	void ReachLevel(int level);
	void ShowReward(int level);
	void UpdateProgressText();
	void UpdateBar();

	std::shared_ptr<EmployeeData> employeeData;
	EmployeeCardBadge badge;
	Handle<TiledBar> progressBarOuter, progressBarInner;
	Handle<SceneObject> rewardText, rewardIcon;
	Handle<DefaultButton> reskillButton;
	// Whole levels, and the part of the bar that is full.
	float visibleLevel = 0;
	// Levels up to this one have paid.
	int highestLevelShown = 0;
};
