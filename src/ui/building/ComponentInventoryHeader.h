#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <string>

class BuildingData;
class DefaultButton;
class TiledBar;

// The row above a building's shelves: how many slots there are, how many of the marks for making things again are in use,
// and a button to clear the shelves. When the building gains marks, a hint unfolds that explains them.
class ComponentInventoryHeader : public BaseComponent {
public:
	void Create(MenuBaseComponent *section, const std::string &text, float letterSize, float spacer, float width,
		BuildingData *building);
	void SetText(const std::string &text);
	void UpdateReproductionInfo();
	void UpdateReproductionForNewBuildingData(BuildingData *building);
	void Update(float seconds) override;
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

private:
	bool IsUsingFirstMark() const;
	void CheckForAddingReproductionHint();
	void CheckForRemovingReproductionHint();
	void CheckForAddingDeleteButton();
	void AddReproductionHint(int marks);
	void RemoveReproductionHint();
	void Unfold(float status);
	void PlaceCounter();

	Handle<SceneObject> headerText, reproductionText, reproductionIcon;
	Handle<TiledBar> reproductionIntroBar;
	Handle<SceneObject> reproductionIntroText, reproductionIntroIcon;
	Handle<DefaultButton> deleteButton;
	std::shared_ptr<BuildingData> buildingData;
	float width = 0;
	float spacer = 0;
	float fontSize = 0;
	float height = 0;
	// Without the hint.
	float baseHeight = 0;
	float introBoxHeight = 0;
	// From 0, folded, to 1, open.
	float reproStatus = 0;
	// Degrees that the hint's icon has still to turn.
	float reproductionRotate = 0;
	bool showReproductionHint = false;
	// Marks that the player has been told about.
	int currentReproSlots = 0;
};
