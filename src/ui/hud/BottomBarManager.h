#pragma once

#include "engine/Behaviour.h"
#include "shell/GameEventReceiver.h"

// The five tabs at the bottom of the screen. A tab opens its menu and closes all others, dialogs too.
class BottomBarManager : public Behaviour, public GameEventReceiver {
public:
	enum Tab { TAB_SHOP, TAB_EMPLOYEES, TAB_MY_CITY, TAB_QUESTS, TAB_SOCIAL };

	void InitBottomBar(int tab);
	void SwitchTab(int tab);
	// Opens the current tab once more, after the building menu has come or gone.
	void Refresh();
	int GetCurrentTab() const { return currentTab; }
	SceneObject *GetBottomBarHolder() const;
	float GetBottomBarHeight() const;
	// Modes 0 and 1 show the bar, 2 and 3 hide it.
	void SetDisplayMode(int mode, bool instant);
	void SetTargetHeightOffset(float offset);
	void AddNotification(int tab, int amount);
	void SetNotification(int tab, int amount);
	void AddTutorialPointer(int tab);
	void AddTutorialPointer(int tab, float delay);
	void RemoveTutorialPointer(int tab);
	void AddDailyHonor();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	int currentTab = TAB_MY_CITY;
	// The town's tab shows a building menu in place of the town.
	bool activeForgeOnCityTab = false;
};
