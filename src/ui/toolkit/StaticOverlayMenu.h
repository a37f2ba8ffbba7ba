#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/BaseMenu.h"

class BlockingLayer;
class DefaultButton;

// A dialog: a panel in the middle of the screen over a dark veil. It zooms in and out, keeps every touch from what lies
// behind, and is closed by events that name its depth.
class StaticOverlayMenu : public BaseMenu, public GameEventReceiver {
public:
	void Create(float touchDepth) override;
	// Without a close button; a tap outside doesn't close it either.
	void CreateWithNoExit(float touchDepth);
	void Update(float seconds) override;
	void Hide() override;
	void Show() override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	// Of a section's box, before it has its rows.
	static constexpr float INITIAL_HEIGHT = 256;

	// How far behind the dialog's depth its touch sink lies. Sections have their touch areas in between.
	virtual float SinkDistance() const { return 6; }
	// Starts to fade out.
	void Close();

	bool closing = false;
	// From 0, closed, to 1, fully open.
	float statusValue = 0;

private:
	void ApplyFade(float status);

	Handle<SceneObject> visualBlockingLayer;
	Handle<BlockingLayer> outerBlockingLayer;
	Handle<BlockingLayer> innerBlockingLayer;
	Handle<DefaultButton> exitButton;
	bool dontShowExit = false;
};
