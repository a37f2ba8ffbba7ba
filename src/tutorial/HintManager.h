#pragma once

#include "engine/Handle.h"
#include "shell/GameEventReceiver.h"
#include "tutorial/HintData.h"

#include <memory>
#include <vector>

class HintPrefab;
class InventoryItemData;

// Decides when the unicorn gives which tip: when the game asks for one, a moment after something has happened, or by itself
// when there was none for a while and one fits. There is one at a time.
class HintManager : public GameEventReceiver {
public:
	void InitHintManager();
	void PostLoadGame();
	void Dispose();
	void Update(float seconds);
	void OnEventReceived(const GameEvent &event) override;

	// Shows the tip if it is ready, the last one is some seconds ago, and the player sees his town.
	void RequestHint(HintType hint);
	// Shows it after this delay, as soon as the player sees his town; how often he has had it doesn't matter.
	void QueueHint(HintType hint, float delay);
	// What it says is no longer true.
	void UnqueueHint(HintType hint);
	// The player did what the tip teaches.
	void SolveHint(HintType hint) { ++Find(hint).done; }
	bool IsHintAvailable(HintType hint) { return Find(hint).IsOpen(); }
	// The same, and its pause is over.
	bool IsHintReady(HintType hint) { return Find(hint).MayShowHint(); }
	// Takes the tip off the screen.
	void RemoveHint();
	void ShowBossDefeatHint(const InventoryItemData *boss, int ap);
	void SetTriggerMultipleSpecialHint() { triggerMultipleSpecialHint = true; }

	// One record for each kind of tip, in the order of the catalogue.
	std::vector<std::shared_ptr<HintData>> hints;
	// A special with several functions was bought, and the player doesn't know yet how to choose.
	bool triggerMultipleSpecialHint = false;

private:
	void FillHintList();
	HintData &Find(HintType hint) const;
	void ShowHint(HintData &hint);
	void ShowFittingHint();

	Handle<HintPrefab> hintOnScreen;
	HintType typeOnScreen = HintType::HINT_MAX_HINT;
	// Since the last tip; it grows only while none is on screen.
	float requestNextHintTimer = 0;
	// The tip that waits, or none.
	HintType queuedHint = HintType::HINT_MAX_HINT;
	float queuedHintDelay = 0;
};
