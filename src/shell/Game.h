#pragma once

#include "shell/GameManager.h"

// The short way to the running game. A loaded save replaces most of this: ask anew at each use.

inline GameManager &Game() {
	return *GameManager::instance;
}

inline PlayerData &Player() {
	return *Game().GetPlayerData();
}

inline BuildingManager &Buildings() {
	return *Game().GetBuildingManager();
}

inline EmployeeManager &Employees() {
	return *Game().GetEmployeeManager();
}

inline HeroManager &Heroes() {
	return *Game().GetHeroManager();
}

inline QuestManager &Quests() {
	return *Game().GetQuestManager();
}

inline AchievementManager &Achievements() {
	return *Game().GetAchievementManager();
}

inline TutorialManager &Tutorial() {
	return *Game().GetTutorialManager();
}

inline HintManager &Hints() {
	return *Game().GetHintManager();
}
