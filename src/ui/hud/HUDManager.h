#pragma once

#include "engine/Behaviour.h"
#include "shell/GameEventReceiver.h"

#include <cstdint>
#include <string>

// The strip at the top of the screen: level, gold, diamonds, heroes, the unicorn and the settings.
class HUDManager : public Behaviour, public GameEventReceiver {
public:
	void Create();
	void Dispose();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	// 0 the town, 1 a menu over it, 2 and 3 hide more of the panels. Slides unless it is instant.
	void SetDisplayMode(int mode, bool instant);
	// What is left for dialogs, and the height of the strip above the tab menus.
	float GetHudHeight() const;
	float GetMinimizedHudHeight() const;
	void UpdateHeroes();
	void UpdateUnicornBox();
	void UpdateUnicornCountdown();

	// Numbers as players read them, with separators, and seconds as "m:ss" or "h:mm:ss".
	static std::string GetNumberText(int64_t number);
	// A real number in its shortest form, with a point: "7", "17.5".
	static std::string GetFloatText(float number);
	static std::string CountdownToString(int seconds);
	static std::string CountdownToLongString(int seconds);

	int displayMode = 0;
	int targetDisplayMode = 0;
	// Experience that the bar has still to count up.
	int64_t visualXPMissing = 0;
};
