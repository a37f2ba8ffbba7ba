#include "shell/SaveText.h"

#include "shell/SavedFields.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <limits>
#include <memory>
#include <type_traits>
#include <vector>

template <class T>
concept HasSavedFields = requires(T &record) { VisitSavedFields(record, [](const char *, auto &) {}); };

// Longer lists than any game has are cut: a damaged file must not eat the memory.
static constexpr size_t LONGEST_LIST = 100'000;
// No level, price or count comes near this, so that there is always room to add to one.
static constexpr int HIGHEST_NUMBER = 1'000'000'000;

// --- Writing: printed straight from the lists of fields, which is many times faster than building a tree first

namespace {
	class Writer {
	public:
		std::string text;

		void Value(bool flag) { text += flag ? "true" : "false"; }
		void Value(int number) { Number(number); }
		void Value(int64_t number) { Number(number); }
		void Value(float number) { Number(std::isfinite(number) ? number : 0.f); }
		void Value(const std::string &value) {
			text += '"';
			for(const char letter : value) {
				if(letter == '"' || letter == '\\')
					text += '\\';
				if(static_cast<unsigned char>(letter) >= 0x20)
					text += letter;
				else {
					static constexpr char DIGITS[] = "0123456789abcdef";
					text += "\\u00";
					text += DIGITS[letter >> 4];
					text += DIGITS[letter & 15];
				}
			}
			text += '"';
		}
		template <class T> requires std::is_enum_v<T>
		void Value(T kind) { Number(static_cast<int>(kind)); }
		template <HasSavedFields T> void Value(T &record) {
			text += '{';
			bool isFirst = true;
			VisitSavedFields(record, [&](const char *name, auto &value) {
				text += isFirst ? "\"" : ",\"";
				isFirst = false;
				text += name;
				text += "\":";
				Value(value);
			});
			text += '}';
		}
		// The format has no word for none: a record of defaults stands in its place.
		template <class T> void Value(const std::shared_ptr<T> &record) { Value(record ? *record : *std::make_shared<T>()); }
		template <class T> void Value(std::vector<T> &list) { List(list); }
		template <class T, size_t SIZE> void Value(std::array<T, SIZE> &list) { List(list); }

	private:
		template <class T> void Number(T number) {
			char digits[32];
			text.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
		}
		template <class T> void List(T &list) {
			text += '[';
			for(size_t i = 0; i < list.size(); ++i) {
				if(i)
					text += ',';
				auto &&value = list[i];
				Value(value);
			}
			text += ']';
		}
	};

	// --- Reading

	using Json = nlohmann::json;

	// Members of one class, so that lists may hold records that hold lists.
	struct Reader {
		template <class T> requires std::is_integral_v<T>
		static bool Get(const Json &json, T &number) {
			if(!json.is_number())
				return false;
			const double value = json.get<double>();
			const double highest = sizeof(T) > sizeof(int) ? static_cast<double>(std::numeric_limits<T>::max()) / 2
				: HIGHEST_NUMBER;
			if(!(std::abs(value) <= highest))
				return false;
			number = json.is_number_integer() ? static_cast<T>(json.get<int64_t>()) : static_cast<T>(value);
			return true;
		}

		static bool Get(const Json &json, bool &flag) {
			if(!json.is_boolean())
				return false;
			flag = json.get<bool>();
			return true;
		}

		static bool Get(const Json &json, float &number) {
			if(!json.is_number())
				return false;
			const float value = json.get<float>();
			if(!std::isfinite(value))
				return false;
			number = value;
			return true;
		}

		static bool Get(const Json &json, std::string &text) {
			if(!json.is_string())
				return false;
			text = json.get<std::string>();
			return true;
		}

		template <class T> requires std::is_enum_v<T>
		static bool Get(const Json &json, T &kind) {
			int number;
			if(!Get(json, number))
				return false;
			kind = static_cast<T>(number);
			return true;
		}

		template <HasSavedFields T>
		static bool Get(const Json &json, T &record) {
			if(!json.is_object())
				return false;
			VisitSavedFields(record, [&](const char *name, auto &value) {
				if(const auto found = json.find(name); found != json.end())
					Get(*found, value);
			});
			return true;
		}

		template <class T>
		static bool Get(const Json &json, std::shared_ptr<T> &record) {
			auto read = std::make_shared<T>();
			if(!Get(json, *read))
				return false;
			record = std::move(read);
			return true;
		}

		// What can't be read costs only itself.
		template <class T>
		static bool Get(const Json &json, std::vector<T> &list) {
			if(!json.is_array() || json.size() > LONGEST_LIST)
				return false;
			list.clear();
			for(const Json &entry : json) {
				T value{};
				if(Get(entry, value))
					list.push_back(std::move(value));
			}
			return true;
		}

		template <class T, size_t SIZE>
		static bool Get(const Json &json, std::array<T, SIZE> &list) {
			if(!json.is_array())
				return false;
			for(size_t i = 0; i < std::min(SIZE, json.size()); ++i)
				Get(json[i], list[i]);
			return true;
		}
	};

	template <class T>
	std::string WriteObject(T &record) {
		Writer writer;
		writer.Value(record);
		return std::move(writer.text);
	}

	template <class T>
	bool ReadObject(const std::string &text, T &record) {
		const Json json = Json::parse(text, nullptr, false);
		return !json.is_discarded() && Reader::Get(json, record);
	}
}

std::string SaveText::Write(PlayerData &player) { return WriteObject(player); }
std::string SaveText::Write(BuildingManager &buildings) { return WriteObject(buildings); }
std::string SaveText::Write(EmployeeManager &employees) { return WriteObject(employees); }
std::string SaveText::Write(HeroManager &heroes) { return WriteObject(heroes); }
std::string SaveText::Write(TutorialManager &tutorial) { return WriteObject(tutorial); }
std::string SaveText::Write(QuestManager &quests) { return WriteObject(quests); }
std::string SaveText::Write(HintManager &hints) { return WriteObject(hints); }
std::string SaveText::Write(AchievementManager &achievements) { return WriteObject(achievements); }
std::string SaveText::Write(UserData &user) { return WriteObject(user); }

bool SaveText::Read(const std::string &text, PlayerData &player) { return ReadObject(text, player); }
bool SaveText::Read(const std::string &text, BuildingManager &buildings) { return ReadObject(text, buildings); }
bool SaveText::Read(const std::string &text, EmployeeManager &employees) { return ReadObject(text, employees); }
bool SaveText::Read(const std::string &text, HeroManager &heroes) { return ReadObject(text, heroes); }
bool SaveText::Read(const std::string &text, TutorialManager &tutorial) { return ReadObject(text, tutorial); }
bool SaveText::Read(const std::string &text, QuestManager &quests) { return ReadObject(text, quests); }
bool SaveText::Read(const std::string &text, HintManager &hints) { return ReadObject(text, hints); }
bool SaveText::Read(const std::string &text, AchievementManager &achievements) { return ReadObject(text, achievements); }
