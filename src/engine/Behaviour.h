#pragma once

#include "engine/Handle.h"

#include <functional>

class SceneObject;

// When in a frame a behaviour takes its step: events are handed out first, then touches, then everybody moves on.
enum class FrameStage { EVENTS, TOUCH, STEP };

// What makes a scene object do something. It belongs to its object and is gone when the object goes, whichever way that
// happens: release in the destructor what must not outlive it.
class Behaviour {
public:
	Behaviour() = default;
	Behaviour(const Behaviour &) = delete;
	Behaviour &operator=(const Behaviour &) = delete;
	virtual ~Behaviour() = default;

	// Called at once, inside the call that makes the object. The constructor itself can't reach the object yet.
	virtual void OnCreated() {}
	// Called right before the first step.
	virtual void OnFirstFrame() {}
	// The step of each frame. An override calls its base first.
	virtual void Update(float seconds);

	// The application went to the background (true) or came back (false). No frame runs in between.
	virtual void OnPause(bool paused);
	virtual void OnFocus(bool focused);
	virtual void OnQuit() {}

	// Which part of the frame the step belongs to; asked once, at creation.
	virtual FrameStage Stage() const { return FrameStage::STEP; }

	// The object that it belongs to.
	SceneObject *object = nullptr;

	LifeCell *Life() const;

protected:
	// Calls back once, after so many seconds of frame time; 0 means in the next frame. Dies with the object.
	// The number that it returns stops it.
	int After(float seconds, std::function<void()> action);
	void StopWaiting(int number);
};
