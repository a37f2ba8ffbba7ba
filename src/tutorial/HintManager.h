#pragma once

#include "tutorial/HintType.h"

#include <vector>

class InventoryItemData;

// The unicorn's tips. Until they are built none is to be had.
class HintManager {
public:
	void InitHintManager() {}
	void PrepareSaveGame() {}
	void PostLoadGame() {}
	void Dispose() {}
	void Update(float) {}

	void RequestHint(HintType) {}
	void QueueHint(HintType, float) {}
	void SolveHint(HintType) {}
	bool IsHintAvailable(HintType) const { return false; }
	void RemoveHint() {}
	void ShowBossDefeatHint(InventoryItemData *, int) {}
	void SetTriggerMultipleSpecialHint() {}

	// Nothing is remembered yet.
	std::vector<int> hints;
};
