#pragma once

#include <memory>

class QuestData;
enum class TutorialEvent;

// Builds every quest of the game from the tables. The catalogue id of a quest tells its kind and its row.
class QuestFactory {
public:
	static constexpr int TIMED_QUEST_OFFSET = 1000;
	static constexpr int DAILY_CHALLENGE_OFFSET = 2000;
	static constexpr int TUTORIAL_QUEST_OFFET = 3000;
	static constexpr int SUPER_TRADER_CHALLENGE_OFFER = 4000;

	static std::shared_ptr<QuestData> CreateRandomCollect();
	static std::shared_ptr<QuestData> CreateRandomTimed();
	static std::shared_ptr<QuestData> CreateDailyChallenge(int day);
	static std::shared_ptr<QuestData> CreateSuperTraderChallenge();
	// Without tasks where that step of the story brings no mission.
	static std::shared_ptr<QuestData> CreateTutorialQuest(TutorialEvent lesson);
};
