/*
 * Lets a script look at the game's state and send it events. State and Expect read a fresh set of
 * save records through ReadState, so they see what would be saved, while Event turns words into
 * numbers or live records and hands them to the event manager. A word that names nothing ends in a
 * ScriptError before an event is sent.
 */
#include "drive/Driver.h"

#include "drive/EventNames.h"
#include "drive/Script.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/SaveGame.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <nlohmann/json.hpp>

#include <sstream>

using Json = nlohmann::ordered_json;

// In the order in which the save file has them.
static constexpr const char *RECORDS[] = {"buildings", "employees", "player", "heroes", "tutorial", "quests", "hints",
	"achievements"};

static Json ReadState() {
	Json state;
	const auto texts = SaveGame::WriteRecords();
	// Texts and names are paired by position alone, so RECORDS must change together with
	// SaveGame::WriteRecords.
	for(size_t i = 0; i < std::size(RECORDS); ++i)
		state[RECORDS[i]] = Json::parse(texts[i]);
	return state;
}

void Driver::State(const Words &words) {
	WriteOut(words.size() > 1 ? words[1] : "", ReadState().dump(1, '\t') + "\n");
}

// The path names a field by its steps: "buildings.buildingList.0.level".
void Driver::Expect(const Words &words) {
	const Json state = ReadState();
	const Json *value = &state;
	std::istringstream path(words[1]);
	for(std::string step; std::getline(path, step, '.');) {
		const Json *next = nullptr;
		// A const Json must not be asked for a key it lacks, hence contains first. In an array the
		// step has to be a number; -1 becomes a huge size_t and so fails the size check. A plain
		// value has no steps below it.
		if(value->is_object() && value->contains(step))
			next = &(*value)[step];
		else if(value->is_array() && size_t(WholeNumberOf(step)) < value->size())
			next = &(*value)[size_t(WholeNumberOf(step))];
		if(!next)
			throw ScriptError("the state has no " + words[1] + " (at \"" + step + "\")");
		value = next;
	}
	// ">5" passes for 6 but not for 5. The sign counts only for numbers; a string is compared with
	// it letter by letter.
	if(const std::string &wanted = words[2]; value->is_number() && wanted.starts_with('>')) {
		if(value->get<double>() <= NumberOf(wanted.substr(1)))
			throw ScriptError(words[1] + " is " + value->dump() + ", not " + wanted);
		return;
	}
	// Strings are compared without their JSON quotes, the rest as JSON writes it: true, null, or
	// 2.0, which doesn't match "2".
	const std::string text = value->is_string() ? value->get<std::string>() : value->dump();
	if(text != words[2])
		throw ScriptError(words[1] + " is " + text + ", not " + words[2]);
}

template <class T>
static EventPayload Known(T *record, const std::string &word) {
	if(!record)
		throw ScriptError("there is no " + word);
	return record;
}

// A whole number, a real one with a point, or a record by its kind and id.
static EventPayload PayloadOf(const std::string &word) {
	std::istringstream parts(word);
	// "skill:3:1" gives skill, 3 and 1. A plain "12" lands whole in kind and falls through to the
	// numbers at the end.
	std::string kind, id, detail;
	std::getline(parts, kind, ':');
	std::getline(parts, id, ':');
	std::getline(parts, detail);
	if(kind == "building")
		return Known(Buildings().FindBuildingByID(WholeNumberOf(id)), word);
	if(kind == "hero")
		return Known(Heroes().FindHeroById(WholeNumberOf(id)), word);
	if(kind == "employee")
		return Known(Employees().FindEmployeeById(WholeNumberOf(id)), word);
	if(kind == "skill") {
		EmployeeData *employee = Employees().FindEmployeeById(WholeNumberOf(id));
		const size_t index = size_t(WholeNumberOf(detail));
		// A missing employee and an index past his skills both become nullptr, so Known reports
		// both.
		return Known(employee && index < employee->skills.size() ? employee->skills[index].get() : nullptr, word);
	}
	// The point picks the type of the payload: "3.0" is sent as a float, "3" as an int.
	if(word.find('.') != std::string::npos)
		return float(NumberOf(word));
	return WholeNumberOf(word);
}

void Driver::Event(const Words &words) {
	const EventType type = EventByName(words[1]);
	if(type == EventType::NONE)
		throw ScriptError("there is no event " + words[1]);
	GameEventManager::SendEvent(type, words.size() > 2 ? PayloadOf(words[2]) : EventPayload(),
		words.size() > 3 ? PayloadOf(words[3]) : EventPayload());
}
