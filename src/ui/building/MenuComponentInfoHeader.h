#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;
class LevelPrefab;
class PurchaseDefaultButton;
class TextFX;
class TiledBar;
class TutorialPointer;

// The top of a building's menu: its picture, name and level, its experience and a button to buy more of it, a lock to
// keep customers out, and the way back to the town. On the statue it counts honour.
class MenuComponentInfoHeader : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void UpdateHeight() override { targetHeight = totalHeight; }
	void Update(float seconds) override;
	void Show() override;
	void Hide() override;
	void OnEventReceived(const GameEvent &event) override;

private:
	bool IsStatue() const;
	// The statue has no further stage to reach.
	bool IsLastStatue() const;
	bool IsAtTopLevel() const;
	void AddPicture();
	void AddTexts();
	void AddBar();
	void AddButtons();
	void UpdateBuildingIcon();
	void UpdatePreviewIcon();
	void UpdateForLockedState();
	void UpdatePurchase();
	void UpdateBarText();
	void UpdateBarFill();
	void PlaceBarText();
	void CreditStoredHonor();

	void BuyXP(BuildingData *building);
	void CountUp(int points);
	void PopPicture();
	void UpdateXP(float seconds);
	void StepXP();
	void ReachLevel();
	void RemoveFinishedTexts();
	void UpdateTutorialPointer();
	void ToggleLock();

	Handle<DefaultButton> buildingButton, lockButton, exitButton;
	Handle<PurchaseDefaultButton> addButton;
	Handle<SceneObject> buildingBackground, buildingIcon, buildingLocked, buildingIconPreview;
	Handle<LevelPrefab> buildingLevel;
	Handle<SceneObject> buildingText, buildingSubText;
	Handle<TiledBar> outerBar, innerBar, addBar, lockButtonBar;
	Handle<TutorialPointer> tutorialPointer;
	Handle<SceneObject> xpText, xpTextIcon, addText, addPriceText;
	// Gains that float up from the purchase button.
	std::vector<Handle<TextFX>> xpFXList;

	int addValue = 0;
	int addPrice = 0;
	float totalHeight = 0;
	// Where the texts and the bar begin, right of the picture.
	float centerStartX = 0;
	float barWidth = 0;
	float frameWidth = 0;
	float additionalLockButtonOffset = 0;
	float buildingScale = 1;
	float iconScale = 1;
	float iconTargetScale = 1;
	// From 0, open, to 1, closed.
	float lockedStatus = 0;

	// What the bar shows now; it follows the building's real experience a little later.
	int visualXP = 0;
	int visualLevel = 0;
	int visualMaxXP = 0;
	// Still to be counted up.
	int addVisualXP = 0;
	bool refreshXPBar = false;
	// Stored honour counts slowly, after a moment, and shows what is still to come.
	bool showVisualChangeDif = false;
	bool visualCountdownRunning = false;
	float visualChangeDelay = 0;
};
