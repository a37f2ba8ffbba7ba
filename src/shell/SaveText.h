#pragma once

#include <string>

class AchievementManager;
class BuildingManager;
class EmployeeManager;
class HeroManager;
class HintManager;
class PlayerData;
class QuestManager;
class TutorialManager;
class UserData;

// Records as JSON and back. Reading keeps the default of every field that is missing or of the wrong kind, and gives false
// only for a text that is no JSON object at all.
namespace SaveText {
	std::string Write(PlayerData &player);
	std::string Write(BuildingManager &buildings);
	std::string Write(EmployeeManager &employees);
	std::string Write(HeroManager &heroes);
	std::string Write(TutorialManager &tutorial);
	std::string Write(QuestManager &quests);
	std::string Write(HintManager &hints);
	std::string Write(AchievementManager &achievements);
	std::string Write(UserData &user);

	bool Read(const std::string &text, PlayerData &player);
	bool Read(const std::string &text, BuildingManager &buildings);
	bool Read(const std::string &text, EmployeeManager &employees);
	bool Read(const std::string &text, HeroManager &heroes);
	bool Read(const std::string &text, TutorialManager &tutorial);
	bool Read(const std::string &text, QuestManager &quests);
	bool Read(const std::string &text, HintManager &hints);
	bool Read(const std::string &text, AchievementManager &achievements);
}
