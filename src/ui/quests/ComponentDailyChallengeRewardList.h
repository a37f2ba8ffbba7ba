#pragma once

#include "ui/toolkit/ComponentScrollList.h"

struct DailyChallengePrices;

// The hundred places of the ladder, the first one at the top. Those near the player are there at once, the others a moment
// later.
class ComponentDailyChallengeRewardList : public ComponentScrollList {
public:
	void Create(float width, float scale);
	void Update(float seconds) override;

private:
	// Of the prizes, and of the score before them.
	static constexpr float PRIZES = 520;
	float ScoreWidth() const { return width - PRIZES - STEP - GAP; }

	void AddTitle();
	void AddFooter();
	void FillPlace(int place);
	void AddPrizes(SceneObject *row, const DailyChallengePrices &prices) const;

	// The places above and below these are still empty.
	int firstFilled = 0, lastFilled = 0;
};
