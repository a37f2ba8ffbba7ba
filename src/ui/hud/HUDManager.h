#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <cstdint>
#include <vector>

class DefaultButton;
class GoldFX;
class ShinyFX;
class TiledBar;
class TiledBox;
class TutorialPointer;

// The strip at the top of the screen: level, gold, diamonds, heroes, the unicorn and the settings. It follows the player's
// record a little later, so that he sees what he gains.
class HUDManager : public Behaviour, public GameEventReceiver {
public:
	void Create();
	void OnFirstFrame() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	// 0 the town, 1 a menu over it, 2 and 3 hide more of the panels. Slides unless it is instant.
	void SetDisplayMode(int mode, bool instant);
	// What is left for dialogs, and the height of the strip above the tab menus.
	float GetHudHeight() const;
	float GetMinimizedHudHeight() const;
	// The story's hand under the unicorn box.
	void AddTutorialPointer();
	void RemoveTutorialPointer();

	// What recruiting is up to: a call is possible, the town is full, or the unicorn is on its way.
	enum class UnicornFetchStatus { READY, FULL, AWAY };

	int displayMode = 0;
	int targetDisplayMode = 0;
	// Experience that the bar has still to count up.
	int64_t visualXPMissing = 0;
	// What the bar and its number show now. A loaded game sets them.
	int64_t visualXPBar = 0;
	int64_t visualXPNumber = 0;
	UnicornFetchStatus unicornFetchStatus = UnicornFetchStatus::READY;

private:
	static constexpr int MODES = 4;
	static constexpr float SMALL_TEXT = 35, INVITE_TEXT = 28;
	enum Group { CITY, HEROES, DIAMONDS, GOLD, UNICORN_BOX, GROUPS };
	// What the bar below the unicorn says. Before anybody can be invited it is hidden.
	struct Invitation {
		bool isShown = false;
		UnicornFetchStatus status = UnicornFetchStatus::AWAY;
		std::array<int, 2> heroes{};
		bool operator==(const Invitation &) const = default;
	};
	// A text that swells for a moment when its number grows.
	struct Pulse {
		Handle<SceneObject> text;
		float timer = 0;
		void Start();
		void Update(float seconds);
	};

	void PlaceGroups();
	void AddCityBox();
	void AddHeroBox();
	void AddCurrencies();
	void AddUnicornBox();
	void AddBonusBars();
	Handle<DefaultButton> AddButton(SceneObject *parent, Vector3 place, float scale, const char *icon, float size,
		float border);
	void SetCityElementsVisible(bool visible);
	void SlideDisplayMode(float seconds);
	void ApplyMode(int from, int to, float progress);

	bool CountTowards(int &shown, int real, int cap, Pulse &pulse) const;
	void UpdateGoldCount();
	void UpdateDiamondCount();
	void UpdateHeroes();
	void UpdateUnicornSends();
	void UpdateUnicornBox();
	void UpdateUnicornCountdown();
	void UpdateExperience(float seconds);
	void UpdateLevelText();
	void UpdateLevelBar();
	void UpdateBonusBars(float seconds);
	void UpdateInviteBar();
	void UpdateHeroListButton(float seconds);
	void UpdateBossMode(float seconds);
	void CreateGoldFX(int value);

	Handle<SceneObject> hudHolder;
	float hudScale = 1;
	float hudWidth = 0;
	float hudHeight = 0;
	std::array<Handle<SceneObject>, GROUPS> groups;
	std::array<std::array<Vector3, MODES>, GROUPS> places{};
	float toggleDisplayModeStatus = 0;

	Handle<TiledBox> cityBox;
	Handle<SceneObject> heroBox, diamondBar, goldBar, unicornBox;
	Handle<DefaultButton> configButton, cityPanelButton, heroListButton, heroPanelButton, addDiamondsButton, unicornButton;
	Handle<SceneObject> cityHeaderText, levelInnerBar, cityVisitorMaxText;
	Pulse gold, diamonds, heroes, unicorns, experience;
	Handle<ShinyFX> bossModeIcon;
	Handle<SceneObject> unicornImage, unicornFoodImage, unicornCooldownText, unicornZeroText;
	Handle<TiledBar> unicornInviteBar;
	Handle<SceneObject> unicornInviteIcon, unicornInviteText;
	Handle<TutorialPointer> tutorialPointer;

	int visualGold = 0;
	int visualDiamonds = 0;
	int visualUnicorns = 0;
	// Heroes and their most; calls, their most, and candy: what the two boxes show now.
	std::array<int, 2> visualHeroes{};
	std::array<int, 3> visualEnergy{};
	Invitation visualInvitation;
	int visualCooldown = -1;
	int visualLevel = 1;
	// How far the experience bar has turned orange while it grows.
	float innerBarColorStatus = 0;
	float heroListScale = 0;
	float bossModeStatus = 0;

	// Time and earnings of the bonus gold, at the right edge.
	Handle<TiledBar> doubleGoldBar, doubleGoldEarnBar;
	Handle<SceneObject> doubleGoldText, doubleGoldEarnText, doubleGoldEarnIcon;
	int visualDoubleGold = -1;
	int visualDoubleTimer = -1;
	float doubleGoldStatus = 0;
	float doubleGoldEarnStatus = 0;
	std::vector<Handle<GoldFX>> goldFXList;
	int poolUsed = 0;
	// Paid out and not yet turned into coins.
	int goldCreationCount = 0;

	Handle<SceneObject> fpsShow;
	std::array<float, 30> fpsData{};
	size_t fpsCounter = 0;
};
