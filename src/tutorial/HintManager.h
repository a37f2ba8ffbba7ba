#pragma once

#include "tutorial/HintData.h"

#include <memory>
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

	std::vector<std::shared_ptr<HintData>> hints;
};
