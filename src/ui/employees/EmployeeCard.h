#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <memory>

class BuildingData;
class EmployeeData;

// What the card of an employee offers: only a look, a place to work, or to hire him.
enum class EmployeeCardOption { NONE, SELECT, BUY };

// Shows one employee, and maybe a button that puts him to work or hires him. His skills and their training come later.
class EmployeeCard : public StaticOverlayMenu {
public:
	// One of them before the card is made.
	void SetBuyOption(EmployeeData *ed);
	void SetSelectOption(BuildingData *bd, int s);
	using StaticOverlayMenu::Create;
	void Create(EmployeeData *ed);

	void InitComponents() override;
	void Dispose() override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	// In front of the dialog that has opened it.
	float SinkDistance() const override { return 2; }

private:
	std::shared_ptr<EmployeeData> employeeData;
	std::shared_ptr<BuildingData> buildingData;
	int slot = -1;
	EmployeeCardOption option = EmployeeCardOption::NONE;
	bool isDisposed = false;
};
