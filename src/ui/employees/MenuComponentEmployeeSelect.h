#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <string>

class ComponentBaseItemList;
class ComponentFullButton;
class ComponentMultilineText;
class ComponentText;
class EmployeeData;
class ItemEmployeeSelect;

// Everybody who may take the slot, the one who has it first and nobody last. The button puts the chosen one to work; a
// second tap on a tile opens the employee's card.
class MenuComponentEmployeeSelect : public MenuBaseComponent, public GameEventReceiver {
public:
	void SetData(BuildingData *building, int slotNumber, int selection);
	void AddComponents() override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

	void SelectEmployee(int i);
	void ConfirmSelection();
	// None for the tile that stands for nobody.
	EmployeeData *GetSelected() const;
	std::string GetNameText(const EmployeeData *employee) const;
	std::string GetDescriptionText(const EmployeeData *employee) const;

private:
	void AddTiles();
	void AddTile(EmployeeData *employee, bool worksElsewhere);
	void AddTexts();
	EmployeeData *GetCurrent() const;
	void ShowSelected();
	void Close();

	Handle<ComponentBaseItemList> itemListComponent;
	Handle<ComponentText> selectText;
	Handle<ComponentMultilineText> detailText;
	Handle<ComponentFullButton> buttonComponent;
	// By their places in the grid.
	std::vector<Handle<ItemEmployeeSelect>> tiles;
	int selectedId = -1;
	int slot = 0;
	int preSelect = 0;
	// A long list on a short screen leaves no room for the description.
	bool reduceHeight = false;
	// The dialog still fades out, and takes taps that must not count again.
	bool isConfirmed = false;
};
