#include "tutorial/TutorialManager.h"

#include "shell/LocalizationManager.h"
#include "town/CityMapManager.h"

#include <algorithm>
#include <optional>
#include <sstream>

// All lessons of the story.

using enum TutorialEvent;
using enum TutorialCondition;

// Whether the player gets something to do afterwards.
static constexpr bool MISSION = true, TALK = false;
static constexpr float PAUSE = TutorialManager::LEVEL_TUTORIAL_PAUSE_TIME;

struct Lesson {
	TutorialEvent event;
	// Its texts are numbered behind this key.
	const char *key;
	int minLevel;
	float pause;
	bool startsQuest;
	// Who speaks (the unicorn, the old man, the vampire), with his face on each page: "O01" is two pages of the old man,
	// "u" the unicorn at the left edge. A word is a place that the camera goes to.
	const char *script;
	std::optional<TutorialCondition> condition = {};
};

static constexpr Lesson LESSONS[] = {
	{TUTORIAL_BUILD_POTION_SHOP, "STORY_0", 1, 2, MISSION, "gate U0 dungeons O0 gate U0 O01 U0 O1 potions"},
	{TUTORIAL_SEND_UNICORN, "STORY_1", 1, 5.5f, MISSION, "U0 O0 U2 gate"},
	{TUTORIAL_PUT_RATS_INTO_DUNGEON, "STORY_2", 1, 2, MISSION, "U0 O0 U1 O1 rats"},
	{TUTORIAL_BUILD_GOBLIN_FARM, "STORY_3", 1, 2, MISSION, "U0 O0 U0 O1 goblins"},
	{TUTORIAL_BUILD_JUNK_FACTORY, "STORY_4", 1, 2, MISSION, "O0 U0 O0 U0 junk"},
	{TUTORIAL_BUILD_TAVERN, "STORY_5", 1, 2, MISSION, "U2 O0 U0 O1 tavern"},
	{TUTORIAL_EXPAND_TAVERN, "STORY_6", 1, 2, MISSION, "O0 U0"},
	{TUTORIAL_INVITE_MORE_HEROES, "STORY_7", 1, 4.5f, MISSION, "O01 U20 gate"},
	{TUTORIAL_REFILL_SLOTS, "STORY_8", 1, 1.5f, MISSION, "U0 O0 U0"},
	{TUTORIAL_EARN_GOLD, "STORY_9", 1, 1, MISSION, "U0 O0"},
	{TUTORIAL_BUILD_ARMOR_SMITH, "STORY_10", 1, 2, MISSION, "O0 U0 O0"},
	{TUTORIAL_COLLECT_XP, "STORY_11", 1, 1, MISSION, "U2 O0 U0 O1"},
	{TUTORIAL_OPEN_CHEST, "STORY_12", 1, 0.5f, MISSION, "V0 u1 V010 O0 V0"},
	{TUTORIAL_GET_QUEST, "STORY_13", 4, 0.5f, TALK, "O1 U02 O0 V10"},
	{TUTORIAL_LEVEL_5, "STORY_14", 5, PAUSE, TALK, "U0 O01 U02"},
	{TUTORIAL_LEVEL_6, "STORY_15", 6, PAUSE, TALK, "U0 O1 U2 O1"},
	{TUTORIAL_LEVEL_7, "STORY_16", 7, PAUSE, TALK, "V101 O0 U2"},
	{TUTORIAL_LEVEL_8, "STORY_17", 8, PAUSE, TALK, "O01 U101 O1"},
	{TUTORIAL_LEVEL_9, "STORY_18", 9, PAUSE, TALK, "O0 U0 O1 U2"},
	{TUTORIAL_LEVEL_10, "STORY_19", 10, PAUSE, TALK, "U1 O0 U1 O01"},
	{TUTORIAL_LEVEL_11, "STORY_20", 11, PAUSE, TALK, "O1 U0 O0 V1"},
	{TUTORIAL_LEVEL_12, "STORY_21", 12, PAUSE, TALK, "O0 U0 O0 U1"},
	{TUTORIAL_LEVEL_13, "STORY_22", 13, PAUSE, TALK, "O1 U0 O0 U2"},
	{TUTORIAL_LEVEL_14, "STORY_23", 14, PAUSE, TALK, "U1 O1 U0 O1"},
	{TUTORIAL_LEVEL_15, "STORY_24", 15, PAUSE, TALK, "U0 O1 U2 O1"},
	{TUTORIAL_LEVEL_16, "STORY_25", 16, PAUSE, TALK, "O1 U0 O0 U2"},
	{TUTORIAL_LEVEL_17, "STORY_26", 17, PAUSE, TALK, "O1 U2 O0 U0 O0 U2"},
	{TUTORIAL_LEVEL_18, "STORY_27", 18, PAUSE, TALK, "U01 O1 V10"},
	{TUTORIAL_LEVEL_19, "STORY_28", 19, PAUSE, TALK, "U2 O0 U2 O0 U0"},
	{TUTORIAL_LEVEL_20, "STORY_29", 20, PAUSE, TALK, "O0 U0 O0 U0 O1 U2"},
	{TUTORIAL_LEVEL_21, "STORY_30", 21, PAUSE, TALK, "O0 U0 O0 U2 O0"},
	{TUTORIAL_LEVEL_22, "STORY_31", 22, PAUSE, TALK, "O01 U2"},
	{TUTORIAL_LEVEL_23, "STORY_32", 23, PAUSE, TALK, "O0 U0 O1"},
	{TUTORIAL_LEVEL_24, "STORY_33", 24, PAUSE, TALK, "O1 U2 O0"},
	{TUTORIAL_LEVEL_25, "STORY_34", 25, PAUSE, TALK, "U0 O0 U0 O0"},
	{TUTORIAL_LEVEL_26, "STORY_35", 26, PAUSE, TALK, "O0 V01"},
	{TUTORIAL_LEVEL_27, "STORY_36", 27, PAUSE, TALK, "U0 O0 U0 O0"},
	{TUTORIAL_LEVEL_28, "STORY_37", 28, PAUSE, TALK, "O01 U0 O0"},
	{TUTORIAL_LEVEL_29, "STORY_38", 29, PAUSE, TALK, "U0 O01 U0 O0"},
	{TUTORIAL_LEVEL_30, "STORY_39", 30, PAUSE, TALK, "U1 O0 U0 O0 U0 O1 U2 O1 V01"},
	{TUTORIAL_STATUE_1, "STORY_S1", 14, PAUSE, TALK, "O0 U2 O0 U0 O1", TUTORIAL_CONDITON_PLACE_STATUE_1},
	{TUTORIAL_STATUE_2, "STORY_S2", 14, PAUSE, TALK, "O0 U2 O0 U0 O0", TUTORIAL_CONDITON_PLACE_STATUE_2},
	{TUTORIAL_STATUE_3, "STORY_S3", 14, PAUSE, TALK, "O0 U2 O01 U0 O0", TUTORIAL_CONDITON_PLACE_STATUE_3},
	{TUTORIAL_STATUE_4, "STORY_S4", 14, PAUSE, TALK, "O0 U0 O0 U02", TUTORIAL_CONDITON_PLACE_STATUE_4},
	{TUTORIAL_STATUE_5, "STORY_S5", 14, PAUSE, TALK, "V0 O0 V0 O0 U01 V01 O0 U0", TUTORIAL_CONDITON_PLACE_STATUE_5},
	{TUTORIAL_EMPLOYEE_79, "STORY_E79", 18, PAUSE, TALK, "U0 O0 U0 O1 U2", TUTORIAL_CONDITION_EMPLOYEE_79},
	{TUTORIAL_EMPLOYEE_80, "STORY_E80", 18, PAUSE, TALK, "U0 O0 U0 O01", TUTORIAL_CONDITION_EMPLOYEE_80},
	{TUTORIAL_EMPLOYEE_81, "STORY_E81", 18, PAUSE, TALK, "O01 U0 O01", TUTORIAL_CONDITION_EMPLOYEE_81},
	{TUTORIAL_EMPLOYEE_82, "STORY_E82", 18, PAUSE, TALK, "O0 U0 O10 U2", TUTORIAL_CONDITION_EMPLOYEE_82},
	{TUTORIAL_EMPLOYEE_83, "STORY_E83", 18, PAUSE, TALK, "U2 O0 U2 O0 U0", TUTORIAL_CONDITION_EMPLOYEE_83},
	{TUTORIAL_EMPLOYEE_84, "STORY_E84", 18, PAUSE, TALK, "U0 O010 U0 O0 U0 O0", TUTORIAL_CONDITION_EMPLOYEE_84},
	{TUTORIAL_EMPLOYEE_85, "STORY_E85", 18, PAUSE, TALK, "U0 O1 U0 O1 U0", TUTORIAL_CONDITION_EMPLOYEE_85},
};

// In tiles.
static constexpr struct {
	std::string_view name;
	float x, y;
} PLACES[] = {
	{"gate", 11, CityMapManager::HERO_ENTER_Y},
	{"potions", 5, CityMapManager::HERO_ENTER_Y + 10},
	{"tavern", 8, CityMapManager::HERO_ENTER_Y + 9},
	{"dungeons", 8, CityMapManager::HERO_DUNGEON_Y + 3},
	{"rats", 5, CityMapManager::HERO_DUNGEON_Y + 5},
	{"goblins", 5, CityMapManager::HERO_DUNGEON_Y + 12},
	{"junk", 8, CityMapManager::HERO_DUNGEON_Y + 12},
};

// The next pages of the lesson, all by one speaker.
static TutorialScriptDialog ReadDialog(std::string_view word, const char *key, int &page) {
	const char speaker = word.front();
	TutorialScriptDialog dialog;
	dialog.speaker = speaker == 'O' ? TutorialSpeaker::OLD_MAN
		: speaker == 'V' ? TutorialSpeaker::VAMPIRE : TutorialSpeaker::UNICORN;
	dialog.isLeft = speaker == 'O' || speaker == 'u';
	for(const char face : word.substr(1))
		dialog.dialogParts.push_back({face - '0', GetText(key + ("_" + std::to_string(++page)))});
	return dialog;
}

void TutorialManager::AddTutorials() {
	tutorials.clear();
	for(const Lesson &lesson : LESSONS) {
		const auto tutorial = std::make_shared<TutorialData>();
		tutorial->tutorialEvent = lesson.event;
		tutorial->startsQuest = lesson.startsQuest;
		tutorial->delayedNextTutorial = lesson.pause;
		tutorial->minLevel = lesson.minLevel;
		tutorial->hasMinCondition = lesson.condition.has_value();
		tutorial->minCondition = lesson.condition.value_or(tutorial->minCondition);
		int page = 0;
		std::istringstream script(lesson.script);
		for(std::string word; script >> word;) {
			const auto place = std::ranges::find(PLACES, word, [](const auto &known) { return known.name; });
			if(place != std::end(PLACES))
				tutorial->tutorialScript.emplace_back(
					TutorialScriptCameraAction{{place->x * CityMapManager::TILESIZE, place->y * CityMapManager::TILESIZE}});
			else
				tutorial->tutorialScript.emplace_back(ReadDialog(word, lesson.key, page));
		}
		tutorials.push_back(tutorial);
	}
}
