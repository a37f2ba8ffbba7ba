#pragma once

#include "engine/Behaviour.h"

#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

// The text of a key in the language of this run, "Undefined" for a missing one. It holds placeholders like "$NUMBER"; see
// Placeholders.h.
const std::string &GetText(std::string_view key);

// Reads the texts, and knows what differs between languages. The language is chosen at start; a new choice counts from the
// next start on.
class LocalizationManager : public Behaviour {
public:
	enum Language { GERMAN, ENGLISH, PORTUGUESE, RUSSIAN, CHINESE_SIMPLIFIED, CHINESE_TRADITIONAL, SPANISH };

	static LocalizationManager *instance;

	// The language of this run; English before the game has started.
	static int CurrentLanguageID();

	void OnCreated() override;
	~LocalizationManager() override;

	// Keeps the choice for the next start; below 0 follows the system.
	static void SetLanguageID(int id);
	static const std::string &GetLanguageStringByID(int id);
	static bool IsChinese();
	// The marks between texts that are put together: "Costs: 20", "Quests (2/3)".
	static const char *GetColon();
	// The blank between words or sentences, where Chinese has none.
	static const char *GetGap();
	static std::string InBrackets(const std::string &note);
	// A text for the middle of a line, where most languages write it small.
	static std::string GetTextInside(std::string_view key);
	// A number with the word for what it counts: "20 slots". Russian has three of them, for 1, 2 and 5:
	// "место|места|мест".
	static std::string GetCount(int number, std::string_view key);
	// "Tilda, level 3".
	static std::string WithLevel(const std::string &name, int level);
	// "3x crown".
	static std::string WithCount(const std::string &name, int count);

	int currentLanguageID = ENGLISH;

private:
	friend const std::string &GetText(std::string_view key);

	struct Hash : std::hash<std::string_view> {
		using is_transparent = void;
	};

	void ReadFile(const std::string &path);

	std::unordered_map<std::string, std::string, Hash, std::equal_to<>> texts;
};
