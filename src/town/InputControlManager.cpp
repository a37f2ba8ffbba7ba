#include "town/InputControlManager.h"

#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LoadingScreen.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<InputControlManager> TEMPLATE(PrefabFactory::INPUT_CONTROL_MANAGER);

static constexpr float DEFAULT_BORDER = 12;
static constexpr float MAX_WHEEL = 0.4f;
// How far a notch of the wheel scrolls.
static constexpr float NOTCH = 200;
static constexpr float CHAT_TOUCH_FACTOR = 1.4f;
static constexpr float PINCH_FACTOR = 0.1f;
static constexpr float PINCH_SCALE = 10;
static constexpr float LONGEST_SURE_STEP = 0.1f;

bool InputControlManager::invertYAxis = false;

static float SquaredDistance(Vector2 a, Vector2 b) {
	return (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);
}

InputControlElement::~InputControlElement() {
	if(GameManager::instance)
		if(InputControlManager *input = Game().GetInputControlManager())
			input->Unregister(this);
}

void InputControlManager::InitControls() {
	const float scale = GameManager::GetDefaultScale();
	inputListener.clear();
	defaultBorder = DEFAULT_BORDER * scale;
	maxDistTouchScaled = MAX_DIST_TOUCH * scale;
	maxDistMouseScaled = MAX_DIST_MOUSE * scale;
}

void InputControlManager::SetVorlindsMobileTouchScale() {
	maxDistTouchScaled = MAX_DIST_TOUCH * GameManager::GetDefaultScale() * CHAT_TOUCH_FACTOR;
}

void InputControlManager::Register(InputControlElement *element, float x, float y, float width, float height, float z,
		float borderScale) {
	Insert({.inputControlElement = element, .x = x, .y = y, .z = z, .width = width, .height = height,
		.border = defaultBorder * borderScale});
}

void InputControlManager::Register(InputControlElement *element, SceneObject *follows, float width, float height, float z,
		bool isCenter, float borderScale) {
	Insert({.inputControlElement = element, .z = z, .width = width, .height = height, .border = defaultBorder * borderScale,
		.isDynamic = true, .isCenter = isCenter, .dynamicPosition = follows});
}

// In front of everything that lies deeper. What lies deepest of all goes to the very front: the blocker of a running
// purchase lies as deep as the town and must still catch every touch.
void InputControlManager::Insert(InputListener listener) {
	if(Find(listener.inputControlElement))
		return;
	const Behaviour *behaviour = dynamic_cast<const Behaviour *>(listener.inputControlElement);
	listener.isInScene = behaviour != nullptr;
	listener.owner = behaviour ? behaviour->object : nullptr;
	const auto deeper = std::ranges::find_if(inputListener,
		[&](const InputListener &other) { return other.z > listener.z; });
	inputListener.insert(deeper == inputListener.end() ? inputListener.begin() : deeper, std::move(listener));
}

void InputControlManager::Unregister(InputControlElement *element) {
	// Nobody means it any more.
	Renew(element);
	if(const InputListener *listener = Find(element))
		inputListener.erase(inputListener.begin() + (listener - inputListener.data()));
}

void InputControlManager::SetSize(InputControlElement *element, float width, float height) {
	if(InputListener *listener = Find(element)) {
		listener->width = width;
		listener->height = height;
	}
}

void InputControlManager::SetOffsetY(InputControlElement *element, float offsetY) {
	if(InputListener *listener = Find(element))
		listener->offsetY = offsetY;
}

void InputControlManager::Renew(const InputControlElement *element) {
	if(target == element)
		target = nullptr;
	if(InputListener *listener = Find(element))
		listener->seconds = 0;
}

InputControlManager::InputListener *InputControlManager::Find(const InputControlElement *element) {
	const auto found = std::ranges::find(inputListener, element, &InputListener::inputControlElement);
	return found == inputListener.end() ? nullptr : &*found;
}

template <class Call>
bool InputControlManager::Search(Call call) {
	return SearchAt(startInput, call);
}

// Asks everybody under the place, from the front, until one takes it. Whoever goes meanwhile is asked no more, and nobody is
// passed over for him.
template <class Call>
bool InputControlManager::SearchAt(Vector2 place, Call call) {
	std::vector<InputControlElement *> touched;
	for(const InputListener &listener : inputListener)
		if(place.x >= listener.x - listener.border && place.x <= listener.x + listener.width + listener.border
				&& place.y >= listener.y - listener.border && place.y <= listener.y + listener.height + listener.border)
			touched.push_back(listener.inputControlElement);
	return std::ranges::any_of(touched, [&](InputControlElement *element) {
		const InputListener *listener = Find(element);
		return listener && (!listener->isInScene || listener->owner) && call(*element);
	});
}

// Nobody hears of touches while the game loads, or while a loading screen stands over it.
static bool IsSilent() {
	const GameManager *game = GameManager::instance;
	if(!game || game->IsOpen(ScreenKind::LEGAL))
		return false;
	return game->isLoading || (game->loadingScreen && game->loadingScreen->CoversGame());
}

static bool HasLeft(const Touch &touch) {
	return touch.phase == TouchPhase::ENDED || touch.phase == TouchPhase::CANCELLED;
}

void InputControlManager::Update(float seconds) {
	Behaviour::Update(seconds);
	// The tap that a slow frame brings may have come at its start.
	const float sure = std::min(seconds, LONGEST_SURE_STEP);
	secondsSinceTap += sure;
	for(InputListener &listener : inputListener)
		listener.seconds += sure;
	if(IsSilent()) {
		ForgetPress();
		return;
	}

	FollowObjects();
	const std::vector<Touch> &touches = Input::Get().Touches();
	if(touches.empty())
		HandleMouse(seconds);
	else if(touches.size() == 1)
		HandleTouch(touches[0], seconds);
	else if(touches.size() == 2)
		HandlePinch(touches[0], touches[1], seconds);
	// Several fingers may leave in the same frame, and then no last one is left to end the gesture.
	if(touches.size() > 1 && std::ranges::all_of(touches, HasLeft))
		EndTouch(seconds);
}

// A release that nobody hears of must not leave the button down, nor a drag without its end.
void InputControlManager::ForgetPress() {
	EndTouch(0);
	mousePressed = stillValidForMouseClick = false;
}

void InputControlManager::OnFocus(bool) {
	ForgetPress();
}

// A rectangle whose object is gone stays where it was.
void InputControlManager::FollowObjects() {
	for(InputListener &listener : inputListener) {
		if(!listener.isDynamic || !listener.dynamicPosition)
			continue;
		const Vector3 place = listener.dynamicPosition->WorldPosition();
		listener.x = place.x - (listener.isCenter ? listener.width * 0.5f : 0);
		listener.y = place.y + listener.offsetY - (listener.isCenter ? listener.height * 0.5f : 0);
	}
}

const InputControlElement *InputControlManager::FindFront() {
	const InputControlElement *front = nullptr;
	Search([&](const InputControlElement &element) {
		if(!element.IsSeenThrough())
			front = &element;
		return front != nullptr;
	});
	return front;
}

// A quick next tap at the same place is still meant for what lay there before the last one.
void InputControlManager::Begin(Vector2 place) {
	const bool isSamePlace = SquaredDistance(lastTap, place) < maxDistTouchScaled * maxDistTouchScaled;
	startInput = place;
	if(isSamePlace && secondsSinceTap < HASTE_SECONDS)
		return;
	const InputControlElement *front = FindFront();
	if(!front || !IsUnreadPrice(*front, isSamePlace))
		target = front;
}

// A price that has just come takes time to read, and more of it under a finger that is tapping already: what a tap has
// uncovered there has come with that tap. Whoever has just bought something goes on, but not in the question that his tap has
// opened.
bool InputControlManager::IsUnreadPrice(const InputControlElement &element, bool isSamePlace) {
	const InputListener &listener = *Find(&element);
	if(!element.HasPrice() || listener.z == buyingZ)
		return false;
	return isSamePlace ? std::min(listener.seconds, secondsSinceTap) < 2 * HASTE_SECONDS : listener.seconds < HASTE_SECONDS;
}

void InputControlManager::Press() {
	if(FindFront() == target)
		Search([&](InputControlElement &element) { return element.OnPress(startInput.x, startInput.y); });
}

// Screens come and go, also under a resting finger. Whoever lies there only now is not tapped.
void InputControlManager::Click() {
	if(FindFront() != target)
		return;
	// Counted from the last tap that did something, or steady tapping would never get through.
	secondsSinceTap = 0;
	lastTap = startInput;
	buyingZ = target && target->HasPrice() ? Find(target)->z : 0;
	Search([&](InputControlElement &element) { return element.OnClick(startInput.x, startInput.y); });
}

void InputControlManager::HandleMouse(float seconds) {
	const Input &input = Input::Get();
	const Vector2 mouse = input.MousePlace();
	const float reach = maxDistMouseScaled * maxDistMouseScaled;

	if(const float wheel = std::clamp(input.Wheel(), -MAX_WHEEL, MAX_WHEEL); wheel != 0)
		SearchAt(mouse, [&](InputControlElement &element) { return element.OnPinchZoom(wheel, seconds, 1); });
	// A turn that has moved a list mustn't go on in the town when the player closes the list.
	if(const float scroll = input.Scroll(); scroll != 0
			&& SearchAt(mouse, [&](InputControlElement &element) { return element.OnScroll(-scroll * NOTCH, seconds); }))
		Input::Get().EndZoom();
	if(input.MousePressed()) {
		mousePressed = true;
		stillValidForMouseClick = true;
		Begin(mouse);
		lastInput = mouse;
	}
	if(input.MouseReleased()) {
		mousePressed = false;
		if(SquaredDistance(startInput, mouse) < reach && stillValidForMouseClick)
			Click();
		Search([&](InputControlElement &element) { return element.OnMoveStop(0, seconds); });
		stillValidForMouseClick = false;
	}
	if(mousePressed) {
		const Vector2 movement{mouse.x - lastInput.x, mouse.y - lastInput.y};
		Search([&](InputControlElement &element) { return element.OnMove(movement.x, movement.y, seconds); });
		if(SquaredDistance(startInput, lastInput) < reach && stillValidForMouseClick)
			Press();
		else {
			stillValidForMouseClick = false;
			Search([&](InputControlElement &element) { return element.OnPressCanceled(startInput.x, startInput.y); });
		}
	}
	lastInput = mouse;
}

void InputControlManager::HandleTouch(const Touch &touch, float seconds) {
	const float reach = maxDistTouchScaled * maxDistTouchScaled;
	const bool moved = touch.phase == TouchPhase::MOVED;

	if(moved) {
		if(SquaredDistance(startInput, lastInput) >= reach && stillValidForTouchClick
				&& Search([&](InputControlElement &element) { return element.OnPressCanceled(startInput.x, startInput.y); }))
			stillValidForTouchClick = false;
		Search([&](InputControlElement &element) { return element.OnMove(touch.movement.x, touch.movement.y, seconds); });
	}
	if((moved || touch.phase == TouchPhase::STATIONARY) && SquaredDistance(startInput, lastInput) < reach
			&& stillValidForTouchClick)
		Press();
	lastInput = touch.place;
	if(touch.phase == TouchPhase::BEGAN) {
		stillValidForTouchClick = true;
		Begin(touch.place);
	}
	if(HasLeft(touch)) {
		if(SquaredDistance(startInput, lastInput) < reach && stillValidForTouchClick)
			Click();
		EndTouch(seconds);
	}
}

void InputControlManager::EndTouch(float seconds) {
	Search([&](InputControlElement &element) { return element.OnMoveStop(0, seconds); });
	stillValidForTouchClick = false;
}

// Of two fingers, the last one to leave doesn't tap.
void InputControlManager::HandlePinch(const Touch &first, const Touch &second, float seconds) {
	if(stillValidForTouchClick)
		Search([&](InputControlElement &element) { return element.OnPressCanceled(startInput.x, startInput.y); });
	stillValidForTouchClick = false;
	if(first.phase == TouchPhase::BEGAN || second.phase == TouchPhase::BEGAN)
		Begin(first.place);
	const Vector2 firstBefore{first.place.x - first.movement.x, first.place.y - first.movement.y};
	const Vector2 secondBefore{second.place.x - second.movement.x, second.place.y - second.movement.y};
	const float spread = (std::sqrt(SquaredDistance(first.place, second.place))
		- std::sqrt(SquaredDistance(firstBefore, secondBefore))) * PINCH_FACTOR;
	Search([&](InputControlElement &element) { return element.OnPinchZoom(spread, seconds, PINCH_SCALE); });
}
