#pragma once

#include "shell/Currency.h"
#include "ui/toolkit/DefaultButton.h"

#include <memory>
#include <string>

class AchievementData;
class EmployeeData;

// A button with a price or another condition. It turns grey while the player can't pay, and then tells him what is missing
// instead of sending its event.
class PurchaseDefaultButton : public DefaultButton {
public:
	void SetCosts(int value, Currency newCurrency);
	// Paid with the training cards of an employee.
	void SetTrainingCosts(int value, EmployeeData *employee);
	void SetAchievementCondition(AchievementData *achievement);
	void Update(float seconds) override;
	bool HasPrice() const override;
	void UpdateVisibleAffordable();
	// Applies the look again, after the button's parts have changed.
	void ForceRefreshVisibleAffordable() { gfxSetUsed = -1; }

protected:
	void Click() override;

private:
	bool IsAffordable() const;
	// What is missing, and how long the notice shows.
	std::string MissingText(float &seconds) const;

	int costs = 0;
	Currency currency = Currency::NONE;
	int trainingCosts = 0;
	std::shared_ptr<EmployeeData> employeeData;
	std::shared_ptr<AchievementData> achievementData;
	// 0 affordable, 1 not, -1 to be applied anew.
	int gfxSetUsed = 0;
};
