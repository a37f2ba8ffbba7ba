#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <array>

class ComponentEmployeeGrid;
class ComponentTextPlusButton;
class EmployeeData;
class ItemEmployee;
class TutorialPointer;

// Everybody whom the player has hired, and below them those whom he could hire. Each grid has a button that changes its
// order. While the mystery box is being filled, taps put training cards into it.
class MenuComponentEmployeeList : public MenuBaseComponent, public GameEventReceiver {
public:
	// The levels of the town at which employees become available; set before the section is built.
	void SetEmployeeRange(int min, int max);
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnObjectPressed(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;
	void Show() override;

private:
	enum Team { NOT_HIRED, HIRED, TEAMS };
	struct Grid {
		Handle<ComponentEmployeeGrid> tiles;
		Handle<ComponentTextPlusButton> headline;
		// Sorted as soon as the player sees it.
		bool isSortDue = false;
	};
	static constexpr float HOLD_MAX_DELAY = 0.5f;

	void AddGrid(Team team, const std::vector<EmployeeData *> &employees);
	ItemEmployee *FindTile(Team team, const EmployeeData *employee) const;
	void AddEmployee(Team team, EmployeeData &employee);
	void RemoveNotHired(const EmployeeData &employee);
	void ToggleSort(Team team);
	bool CanSort(Team team) const;
	void UpdateSortButtons() const;

	void AddToMysteryBox(EmployeeData &employee, int amount);
	void HoldForMysteryBox(EmployeeData &employee);
	void UpdateHold();
	void UpdateTutorialPointer();

	std::array<Grid, TEAMS> grids;
	int employeeMinLevel = 1;
	int employeeMaxLevel = 1;
	Handle<TutorialPointer> tutorialPointer;

	// A finger that rests on somebody puts in his cards ever faster: the seconds to the next step and between two steps, the
	// further cards of a step, and the frames until the finger counts as lifted.
	float holdDelay = HOLD_MAX_DELAY;
	float holdMaxDelay = HOLD_MAX_DELAY;
	float holdItemSizeBonus = 0;
	int holdTick = 0;
	// The time of a frame, for steps between two updates.
	float frameSeconds = 0;
};
