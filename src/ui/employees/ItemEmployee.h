#pragma once

#include "ui/employees/ItemEmployeeBase.h"

class LevelPrefab;
class ToggleSpritePrefab;

// The tile of an employee among all others: level, unspent training cards, and whether he works. It can show cards that he
// has just got, and takes part when the player fills the mystery box.
class ItemEmployee : public ItemEmployeeBase {
public:
	using ItemEmployeeBase::Create;
	void Create(EmployeeData *employee, float width, float height, float touchScale, int stackGain, float touchDepth);
	void Update(float seconds) override;
	// After a change of stackSizeGain.
	void UpdateStackSize();
	void UpdateLevel();
	void AddNewBadge(bool reallyNew);
	void RemoveNewBadge();
	// Called in each frame in which a finger rests on the tile.
	void OnTouchHold() { onTouchCount = 2; }

	// Cards that he has just got.
	int stackSizeGain = 0;
	// Set before it is made: only where the player fills the mystery box does the tile join in.
	bool joinsMysteryBox = false;

private:
	void AddWorkMarker();
	void CreateProgressBar();
	void UpdateProgressBar();
	void ShowTrainingPoints(int shown);
	void UpdateRoyalBar();
	void CreateStackSize();
	void PlaceStackSize();
	void RemoveStackSize();
	void AddPlusOverlay();
	void UpdateTouch(float seconds);
	void UpdateWorkMarker();
	void UpdateMysteryBox(float seconds);
	void UpdatePlus(float seconds);
	void Dim(float part);

	Handle<LevelPrefab> levelPreviewText;
	Handle<ToggleSpritePrefab> inWorkIndicator;
	Handle<SceneObject> newBadge;
	Handle<SceneObject> stackSizeRecievedBox, stackSizeRecievedText, stackSizeRecievedIcon;
	Handle<SceneObject> progressBarOuter, progressText, progressIcon, royalProgressBarInner;
	Handle<SceneObject> plusOverlay;
	float plusScale = 0;
	// -1 draws everything anew.
	int visibleTrainingPoints = -1;
	bool visibleInWorkIndicator = false;
	bool visualMysteryBoxMode = false;
	// Then the card dims, from 0 to 1.
	bool hasNothingForBox = false;
	float boxModeVisualStatus = 0;
	int onTouchCount = 0;
	// So much smaller is a card under a finger.
	float iconScaleTouchAdd = 0;
};
