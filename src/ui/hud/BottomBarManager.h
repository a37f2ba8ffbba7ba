#pragma once

#include "engine/Behaviour.h"
#include "town/InputControlElement.h"

#include <array>
#include <vector>

class BottomBarObject;

// The five tabs at the bottom of the screen. A tab opens its menu and closes all others, dialogs too.
class BottomBarManager : public Behaviour, public InputControlElement {
public:
	enum Tab { TAB_SHOP, TAB_EMPLOYEES, TAB_MY_CITY, TAB_QUESTS, TAB_SOCIAL, BOTTOM_BAR_COUNT };

	void InitBottomBar(int tab);
	void SwitchTab(int tab);
	// Opens the current tab once more, after the building menu has come or gone.
	void Refresh() { SwitchTab(currentTab); }
	// A full screen takes the place of what the tab shows. Refresh brings it back.
	void LeaveTab();
	int GetCurrentTab() const { return currentTab; }
	float GetBottomBarHeight() const;
	// Modes 0 and 1 show the bar, 2 and 3 hide it.
	void SetDisplayMode(int mode, bool instant);
	void AddNotification(int tab, int amount);
	void SetNotification(int tab, int amount);
	// What is new on each tab; on the open one nothing is.
	std::vector<int> GetNotifications() const;
	void SetNotifications(const std::vector<int> &amounts);
	void AddTutorialPointer(int tab);
	void RemoveTutorialPointer(int tab);
	void AddDailyHonor();
	void Update(float seconds) override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return true; }

	int currentTab = TAB_MY_CITY;
	// The town's tab shows a building menu in place of the town.
	bool activeForgeOnCityTab = false;

private:
	void RegisterTouch();
	void CloseMenu(int tab);
	void OpenMenu(int tab);
	void ShowTown(bool isShown);
	int TabAt(float x) const;
	void PlaceTabs();

	Handle<SceneObject> bottomBarHolder;
	std::array<Handle<BottomBarObject>, BOTTOM_BAR_COUNT> tabs;
	float scale = 1;
	float currentHeightOffset = 0;
	float targetHeightOffset = 0;
	bool tabSwitchDone = false;
};
