#include "engine/Settings.h"

#include "engine/Folders.h"
#include "engine/Log.h"

#include <charconv>
#include <map>
#include <sstream>

static std::map<std::string, std::string, std::less<>> values;

static std::string_view Trim(std::string_view text) {
	constexpr std::string_view BLANKS = " \t\r";
	const size_t first = text.find_first_not_of(BLANKS);
	return first == std::string_view::npos ? "" : text.substr(first, text.find_last_not_of(BLANKS) + 1 - first);
}

// KEY = VALUE, one a line; # starts a comment line. Values may be secrets, so complaints name only the line.
// What the command line has set already stays.
void Settings::Load(const std::string &file) {
	std::string content;
	if(!Folders::ReadFile(file, content))
		return;
	std::istringstream lines(content);
	int number = 0;
	for(std::string line; std::getline(lines, line);) {
		++number;
		const std::string_view text = Trim(line);
		if(text.empty() || text[0] == '#')
			continue;
		const size_t equals = text.find('=');
		if(equals == std::string_view::npos)
			Log(file + ":" + std::to_string(number) + ": not a setting (KEY = VALUE)");
		else
			values.try_emplace(std::string(Trim(text.substr(0, equals))), Trim(text.substr(equals + 1)));
	}
}

void Settings::Set(std::string_view key, std::string_view value) {
	values.insert_or_assign(std::string(key), std::string(value));
}

void Settings::Clear() {
	values.clear();
}

std::string Settings::Text(std::string_view key, std::string_view missing) {
	const auto found = values.find(key);
	return std::string(found == values.end() ? missing : std::string_view(found->second));
}

template <class T>
static T Number(std::string_view key, T missing) {
	const auto found = values.find(key);
	if(found == values.end())
		return missing;
	const std::string &text = found->second;
	T value{};
	const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
	if(error == std::errc() && end == text.data() + text.size())
		return value;
	LogOnce("The setting " + std::string(key) + " is not a number");
	return missing;
}

int Settings::Int(std::string_view key, int missing) {
	return Number(key, missing);
}

float Settings::Real(std::string_view key, float missing) {
	return Number(key, missing);
}

bool Settings::Switch(std::string_view key, bool missing) {
	const std::string text = Text(key, missing ? "true" : "false");
	for(const std::string_view on : {"true", "1", "on", "yes"})
		if(text == on)
			return true;
	for(const std::string_view off : {"false", "0", "off", "no"})
		if(text == off)
			return false;
	LogOnce("The setting " + std::string(key) + " is neither on nor off");
	return missing;
}
