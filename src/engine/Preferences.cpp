#include "engine/Preferences.h"

#include "engine/Folders.h"

#include <charconv>
#include <map>

static std::string file;
static std::map<std::string, std::string, std::less<>> values;

// One line for each entry; line breaks, tabs and backslashes inside are written as two characters.
static std::string Escape(std::string_view text) {
	std::string escaped;
	for(const char letter : text) {
		if(letter == '\\' || letter == '\n' || letter == '\t') {
			escaped += '\\';
			escaped += letter == '\n' ? 'n' : letter == '\t' ? 't' : '\\';
		} else
			escaped += letter;
	}
	return escaped;
}

static std::string Unescape(std::string_view escaped) {
	std::string text;
	for(size_t i = 0; i < escaped.size(); ++i) {
		if(escaped[i] != '\\' || i + 1 == escaped.size()) {
			text += escaped[i];
			continue;
		}
		const char letter = escaped[++i];
		text += letter == 'n' ? '\n' : letter == 't' ? '\t' : letter;
	}
	return text;
}

// A line that was cut off or damaged costs that entry only.
void Preferences::Open(const std::string &newFile) {
	file = newFile;
	values.clear();
	std::string content;
	if(!Folders::ReadFile(file, content))
		return;
	for(size_t start = 0, end; (end = content.find('\n', start)) != std::string::npos; start = end + 1) {
		const std::string_view line(content.data() + start, end - start);
		const size_t tab = line.find('\t');
		if(tab != std::string_view::npos && line.find('\0') == std::string_view::npos)
			values[Unescape(line.substr(0, tab))] = Unescape(line.substr(tab + 1));
	}
}

int Preferences::GetInt(std::string_view key, int missing) {
	const auto found = values.find(key);
	if(found == values.end())
		return missing;
	const std::string &text = found->second;
	int value = 0;
	const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
	return error == std::errc() && end == text.data() + text.size() ? value : missing;
}

std::string Preferences::GetText(std::string_view key, std::string_view missing) {
	const auto found = values.find(key);
	return std::string(found == values.end() ? missing : std::string_view(found->second));
}

void Preferences::SetInt(std::string_view key, int value) {
	SetText(key, std::to_string(value));
}

void Preferences::SetText(std::string_view key, std::string_view value) {
	values.insert_or_assign(std::string(key), std::string(value));
}

void Preferences::Delete(std::string_view key) {
	if(const auto found = values.find(key); found != values.end())
		values.erase(found);
}

bool Preferences::Save() {
	if(file.empty())
		return false;
	std::string content;
	for(const auto &[key, value] : values)
		content += Escape(key) + '\t' + Escape(value) + '\n';
	return Folders::WriteFile(file, content);
}
