#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <array>
#include <string>

class ComponentEmployeeGrid;
class ComponentMultilineText;

// The super traders whom the player could hire, and how he gets them. It can be closed for a day.
class MenuComponentSuperEmployeeList : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	// Free picks, coaching and solved challenges.
	using Counts = std::array<int, 3>;
	Counts GetCounts() const;
	std::string GetDescString() const;

	Handle<ComponentEmployeeGrid> employeeList;
	Handle<ComponentMultilineText> descriptionText;
	// As the text tells them.
	Counts shownCounts{};
};
