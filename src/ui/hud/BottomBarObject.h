#pragma once

#include "engine/Behaviour.h"

#include <string>

class TiledBar;
class ToggleSpritePrefab;
class TutorialPointer;

// One tab of the bottom bar. The current one is wider and shows its name; the others may carry a badge.
class BottomBarObject : public Behaviour {
public:
	void Create(float width, float height, int icon, const std::string &text, bool isSelected);
	void SetWidthRange(float min, float max);
	void SetSelected(bool isSelected);
	// One step towards the look that it should have; true when it has arrived.
	bool UpdateSelectedVisualState(float seconds);
	void AddNotification(int amount) { notificationCount += amount; }
	void SetNotification(int amount) { notificationCount = amount; }
	int GetNotification() const { return notificationCount; }
	void AddTutorialPointer();
	void RemoveTutorialPointer();
	// The icon shrinks while a finger rests on the tab.
	void OnTouchHold() { onTouchCount = 2; }
	void Update(float seconds) override;

	float GetWidth() const { return width; }

private:
	void AddIcon(int icon);
	void ApplyState();
	void UpdateBadge(float seconds);
	void FlipTownIcon(float seconds);

	Handle<TiledBar> bottomBarTile;
	Handle<SceneObject> iconHolder, bottomBarText, notificationBadge;
	Handle<TutorialPointer> tutorialPointer;
	Handle<ToggleSpritePrefab> icon, iconBackground;
	bool isTown = false;
	bool selected = false;
	float width = 0, height = 0;
	float minWidth = 0, maxWidth = 0;
	// From 0, not selected, to 1.
	float selectedVisualState = 0;
	float pressShrink = 0;
	int onTouchCount = 0;
	int notificationCount = 0;
	float notificationStatus = 0;
	double animT = 0;
	// The town's icon turns over while a building's menu is open there: 0 shows the town, 1 the menu.
	float flip = 0;
};
