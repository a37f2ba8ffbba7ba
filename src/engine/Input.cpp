#include "engine/Input.h"

#include <algorithm>
#include <cmath>

// The wheel stands in for two fingers: a notch is a pinch that lasts a while.
static constexpr float FRAMES_PER_NOTCH = 15;
// A list goes this part of its way in each frame, and the last bit at once.
static constexpr float SCROLL_PART = 0.2f;
static constexpr float LAST_SCROLL = 0.001f;

Input &Input::Get() {
	static Input input;
	return input;
}

void Input::TouchDown(int id, Vector2 place) {
	reports.push_back({Report::DOWN, id, place});
}

void Input::TouchMove(int id, Vector2 place) {
	reports.push_back({Report::MOVE, id, place});
}

void Input::TouchUp(int id, Vector2 place) {
	reports.push_back({Report::UP, id, place});
}

// The button, too, may be let go where nobody reports it.
void Input::CancelTouches() {
	mouseReports.clear();
	mouseDown = false;
	reports.clear();
	for(const Touch &touch : touches)
		if(touch.phase != TouchPhase::ENDED && touch.phase != TouchPhase::CANCELLED)
			reports.push_back({Report::CANCEL, touch.id, touch.place});
}

void Input::MoveMouse(Vector2 place) {
	mouseReports.push_back({Report::MOVE, 0, place});
}

void Input::PressMouse(bool down) {
	mouseReports.push_back({down ? Report::DOWN : Report::UP, 0, {}});
}

void Input::TurnWheel(float notches) {
	if(notches * wheelLeft < 0)
		wheelLeft = 0;
	wheelLeft += notches * FRAMES_PER_NOTCH;
	if(notches * scrollLeft < 0)
		scrollLeft = 0;
	scrollLeft += notches;
}

void Input::PressBack() {
	backPressed = true;
}

void Input::BeginFrame() {
	TakeTouches();
	TakeMouse();

	wheel = 0;
	if(wheelLeft >= 1 || wheelLeft <= -1) {
		wheel = wheelLeft > 0 ? 1 : -1;
		wheelLeft -= wheel;
	}
	scroll = std::abs(scrollLeft) > LAST_SCROLL ? scrollLeft * SCROLL_PART : scrollLeft;
	scrollLeft -= scroll;
	back = backPressed;
	backPressed = false;
}

// A finger does one thing a frame; what else was reported waits, and all that follows from that finger with it.
void Input::TakeTouches() {
	std::erase_if(touches, [](const Touch &touch) {
		return touch.phase == TouchPhase::ENDED || touch.phase == TouchPhase::CANCELLED;
	});
	for(Touch &touch : touches) {
		touch.phase = TouchPhase::STATIONARY;
		touch.movement = {};
	}

	std::vector<Report> later;
	for(const Report &report : reports) {
		const auto touch = std::ranges::find(touches, report.id, &Touch::id);
		const bool known = touch != touches.end();
		const bool waits = std::ranges::find(later, report.id, &Report::id) != later.end();
		if(waits || (known && touch->phase != TouchPhase::STATIONARY
				&& !(touch->phase == TouchPhase::MOVED && report.kind == Report::MOVE))) {
			later.push_back(report);
			continue;
		}
		if(!known) {
			if(report.kind == Report::DOWN)
				touches.push_back({report.id, TouchPhase::BEGAN, report.place, {}});
			continue;
		}
		if(report.kind == Report::DOWN)
			continue;
		touch->movement.x += report.place.x - touch->place.x;
		touch->movement.y += report.place.y - touch->place.y;
		touch->place = report.place;
		touch->phase = report.kind == Report::MOVE ? TouchPhase::MOVED
			: report.kind == Report::UP ? TouchPhase::ENDED : TouchPhase::CANCELLED;
	}
	reports = std::move(later);
}

// The same for the button: down and up never fall into one frame.
void Input::TakeMouse() {
	mousePressed = false;
	mouseReleased = false;
	size_t taken = 0;
	for(; taken < mouseReports.size(); ++taken) {
		const Report &report = mouseReports[taken];
		if(mousePressed || mouseReleased)
			break;
		if(report.kind == Report::MOVE) {
			mouse = report.place;
			continue;
		}
		const bool down = report.kind == Report::DOWN;
		if(down == mouseDown)
			continue;
		mouseDown = down;
		(down ? mousePressed : mouseReleased) = true;
	}
	mouseReports.erase(mouseReports.begin(), mouseReports.begin() + long(taken));
}
