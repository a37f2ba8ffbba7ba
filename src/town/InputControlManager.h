#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "town/InputControlElement.h"

#include <vector>

struct Touch;

// The touch dispatcher: the only one who tells taps from drags. Everybody who wants touches registers a rectangle with an
// input depth (smaller is nearer the player), and is asked from the front until somebody takes the touch.
class InputControlManager : public Behaviour {
public:
	static constexpr float HUD_INPUT_Z = 5;
	static constexpr float CONFIRM_SELECTION_Z = 10;
	static constexpr float CONFIG_LEGAL_Z = 10;
	static constexpr float CONFIG_SELECTION_Z = 15;
	static constexpr float EMPLOYEE_CARD_Z = 20;
	static constexpr float DAILY_CHALLENGE_REWARD_LIST_Z = 20.1f;
	static constexpr float DAILY_CHALLENGE_OVERVIEW_Z = 20.2f;
	static constexpr float EMPLOYEE_SELECTION_Z = 25;
	static constexpr float BOTTOM_BAR_Z = 30;
	static constexpr float BUILDING_SELECTION_Z = 40.1f;
	static constexpr float HERO_LIST_Z = 40.2f;
	static constexpr float QUEST_CHEST_Z = 40.3f;
	static constexpr float TUTORIAL_BLOCKING_LAYER_Z = 49;
	static constexpr float SCROLLABLE_MENU_Z = 50;
	static constexpr float TREASURE_COLLECT_Z = 50;
	static constexpr float SIMULATION_RESULT_Z = 50;
	static constexpr float HUD_HERO_SELECTION_Z = 60;
	static constexpr float CITY_MAP_INPUT_Z = 100;

	// How far a tap may stray, and how far a drag must go before a list scrolls.
	static constexpr float MAX_DIST_MOUSE = 16;
	static constexpr float MAX_DIST_TOUCH = 48;
	static constexpr float MAX_START_SCROLL_DISTANCE = 16;
	// Whoever taps again so soon hasn't seen yet what has come under his finger.
	static constexpr float HASTE_SECONDS = 0.5f;

	static bool invertYAxis;

	void InitControls();
	// Inside a chat platform a finger may stray further.
	void SetVorlindsMobileTouchScale();

	// A fixed rectangle. Registering an element twice changes nothing.
	void Register(InputControlElement *element, float x, float y, float width, float height, float z, float borderScale = 1);
	// A rectangle that follows an object, by its lower left corner or its centre.
	void Register(InputControlElement *element, SceneObject *follows, float width, float height, float z,
		bool isCenter = false, float borderScale = 1);
	void Unregister(InputControlElement *element);
	void SetSize(InputControlElement *element, float width, float height);
	void SetOffsetY(InputControlElement *element, float offsetY);
	// What it does has changed, and a quick next tap doesn't mean that.
	void Renew(const InputControlElement *element);

	void Update(float seconds) override;
	void OnFocus(bool focused) override;
	FrameStage Stage() const override { return FrameStage::TOUCH; }

private:
	struct InputListener {
		InputControlElement *inputControlElement;
		float x = 0, y = 0, z = 0;
		float offsetY = 0;
		float width = 0, height = 0;
		float border = 0;
		bool isDynamic = false;
		bool isCenter = false;
		Handle<SceneObject> dynamicPosition = {};
		// Since it came, or began to do what it does now.
		float seconds = 0;
		// A behaviour is not asked any more once its object is destroyed.
		bool isInScene = false;
		Handle<SceneObject> owner = {};
	};

	void Insert(InputListener listener);
	InputListener *Find(const InputControlElement *element);
	// Where the gesture began.
	template <class Call> bool Search(Call call);
	template <class Call> bool SearchAt(Vector2 place, Call call);
	const InputControlElement *FindFront();
	void FollowObjects();
	void ForgetPress();
	void HandleMouse(float seconds);
	void HandleTouch(const Touch &touch, float seconds);
	void Begin(Vector2 place);
	bool IsUnreadPrice(const InputControlElement &element, bool isSamePlace);
	void Press();
	void Click();
	void EndTouch(float seconds);
	void HandlePinch(const Touch &first, const Touch &second, float seconds);

	std::vector<InputListener> inputListener;
	Vector2 startInput;
	Vector2 lastInput;
	// Who the player has seen in front, and means with his tap. Nobody once that has gone, or does something else.
	const InputControlElement *target = nullptr;
	// Where a tap did something last, and how long ago.
	Vector2 lastTap;
	float secondsSinceTap = 0;
	// How deep the price lay that the last tap met; 0 if it met none.
	float buyingZ = 0;
	bool mousePressed = false;
	bool stillValidForMouseClick = false;
	bool stillValidForTouchClick = false;
	float defaultBorder = 12;
	float maxDistTouchScaled = MAX_DIST_TOUCH;
	float maxDistMouseScaled = MAX_DIST_MOUSE;
};
