#pragma once

#include "engine/Vector.h"

#include <vector>

enum class TouchPhase { BEGAN, MOVED, STATIONARY, ENDED, CANCELLED };

// One finger in one frame. A resting finger is reported in every frame.
struct Touch {
	int id = 0;
	TouchPhase phase = TouchPhase::BEGAN;
	Vector2 place;
	// Since the last frame.
	Vector2 movement;
};

// What the player's fingers, mouse and back key did since the last frame, in world units. The window fills it, and so does
// a script. Once the game is loaded, only the touch dispatcher reads single touches.
class Input {
public:
	static Input &Get();

	const std::vector<Touch> &Touches() const { return touches; }
	// The mouse counts only in frames without touches.
	Vector2 MousePlace() const { return mouse; }
	// By a finger or the mouse.
	bool IsHeld() const { return mouseDown || !touches.empty(); }
	// The left button went down or up in this frame.
	bool MousePressed() const { return mousePressed; }
	bool MouseReleased() const { return mouseReleased; }
	// Notches of the wheel, spread over some frames: above 0 is away from the player.
	float Wheel() const { return wheel; }
	// The same for lists, in parts of a notch: fast at first, and soon over however far the wheel was turned.
	float Scroll() const { return scroll; }
	// The back key was released in this frame.
	bool Back() const { return back; }

	// Reported by the window or by a script, between frames.
	void TouchDown(int id, Vector2 place);
	void TouchMove(int id, Vector2 place);
	void TouchUp(int id, Vector2 place);
	void CancelTouches();
	void MoveMouse(Vector2 place);
	void PressMouse(bool down);
	void TurnWheel(float notches);
	// What is left of the turn zooms nothing any more.
	void EndZoom() { wheelLeft = 0; }
	void PressBack();

	// Makes the reports into this frame's state. A tap between two frames still shows as down and up, in two frames.
	void BeginFrame();

private:
	void TakeTouches();
	void TakeMouse();

	struct Report {
		enum Kind { DOWN, MOVE, UP, CANCEL } kind;
		int id;
		Vector2 place;
	};
	std::vector<Touch> touches;
	std::vector<Report> reports;
	std::vector<Report> mouseReports;
	Vector2 mouse;
	bool mouseDown = false;
	bool mousePressed = false;
	bool mouseReleased = false;
	float wheel = 0;
	float wheelLeft = 0;
	float scroll = 0;
	float scrollLeft = 0;
	bool back = false;
	bool backPressed = false;
};
