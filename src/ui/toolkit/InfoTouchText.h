#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "town/InputControlElement.h"

#include <string>

class TiledBox;

// A small box with a headline, and maybe a few words more, that pops up and closes at the next touch or after a while.
// At most two show at once; a third is dropped.
class InfoTouchText : public Behaviour, public InputControlElement {
public:
	// In front of everything that takes touches.
	static constexpr float FRONT = -20;

	// A notice that closes by itself.
	static void ShowNotice(const std::string &headline, float x, float y, float seconds);

	// Closes the oldest box if the next one would find no room.
	static void MakeRoom();

	static void CloseAll();

	// Centred on a place of the screen, but always whole on it. The width is a part of the screen's.
	void Create(const std::string &headline, const std::string &description, float x, float y, float touchDepth,
		float maxWidth = 0.45f);
	void SetAutoTimeout(float delay);
	void SetMaxScale(float newMaxScale) { maxScale = newMaxScale; }
	void PrepareDispose();
	// It goes on showing but takes no touch any more.
	void RemoveTouch();
	void Dispose();
	void Update(float seconds) override;
	~InfoTouchText() override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float x, float y) override;
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return false; }
	bool IsSeenThrough() const override { return true; }

private:
	bool IsOnBox(float x, float y) const;

	Handle<TiledBox> textBox;
	float scale = 1;
	Vector2 center;
	float boxWidth = 0;
	float boxHeight = 0;
	float status = 0;
	float maxScale = 1;
	bool fadeOut = false;
	float sumDX = 0;
	float sumDY = 0;
	int tickCounter = 0;
	// The press that opened the box is still going on, and belongs to somebody else.
	bool firstStateIsPressed = false;
	bool autoTimeOut = false;
	float autoTimeOutDelay = 0;
	// The screens that were open when the box came: it explains something there.
	unsigned openKinds = 0;
};
