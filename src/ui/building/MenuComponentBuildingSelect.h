#pragma once

#include "buildings/BuildingType.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class ComponentFullButton;
class ComponentMultilineText;
class ComponentText;
class ItemBuildingSelect;

// All buildings that may stand on the slot, with what the chosen one costs or why it can't be built yet. The button or a
// second tap on the tile builds it; one from the store comes back as it was.
class MenuComponentBuildingSelect : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

	void SelectBuilding(int i);
	void ConfirmSelection();
	std::string GetBuildingText(int i) const;
	std::string GetDescriptionText(int i) const;
	BuildingData *GetSelected() const;

private:
	void AddTiles();
	void AddTexts();
	std::shared_ptr<BuildingData> RecordFor(BuildingType type) const;
	void UpdateButton(BuildingData &building);
	void PlaceStored(BuildingData &building);
	void PlaceNew(const BuildingData &building);
	void FinishPlacing(BuildingType type);

	Handle<ComponentBaseItemList> itemListComponent;
	Handle<ComponentText> selectText;
	Handle<ComponentMultilineText> detailText;
	Handle<ComponentFullButton> buttonComponent;
	std::vector<Handle<ItemBuildingSelect>> tiles;
	int selectedId = -1;
	int firstSelection = -1;
	// Taps on the chosen tile, and the seconds since it was chosen.
	int sameClickCount = 0;
	float clickDifference = 0;
	// The dialog still fades out, and takes taps that must not build again.
	bool isPlaced = false;
};
