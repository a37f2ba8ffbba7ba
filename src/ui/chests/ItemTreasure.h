#pragma once

#include "ui/toolkit/BaseItem.h"

#include <memory>
#include <string>

class DefaultButton;
class TreasureData;
class TutorialPointer;

// A place in the treasure room: empty, or a chest with its time and a button that opens it, sends a goblin, or saves the
// rest of the wait for diamonds.
class ItemTreasure : public BaseItem {
public:
	using BaseItem::Create;
	void Create(TreasureData *chest, float width, float height, float touchScale, float touchDepth);
	void Update(float seconds) override;

	std::shared_ptr<TreasureData> treasureData;

private:
	void AddChest();
	void AddButton(float touchScale);
	void ShowTime();
	void SetButton(const std::string &text, bool hasPrice);
	void AddSparkles(float size);
	void AddTutorialPointer();
	void UpdateTutorialPointer(float seconds);

	// What pops up when a chest arrives.
	Handle<SceneObject> chestHolder;
	float chestGrowth = 0.5f;
	Handle<DefaultButton> button;
	Handle<SceneObject> buttonBar, buttonText, diamond, timeText;
	float timeGrowth = 0;
	// Below 0 until the first time is shown.
	int visualSeconds = -1;
	bool wasOpening = false;

	Handle<TutorialPointer> tutorialPointer;
	// The hand goes away when the goblin is sent, and comes back a moment later.
	float pointerDelay = 0;
};
