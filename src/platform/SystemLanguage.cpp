#include "platform/SystemLanguage.h"

#include <cstdlib>
#include <string_view>

// The first of the three variables that is set decides, as everywhere on the system.
static std::string_view Locale() {
	for(const char *variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
		if(const char *value = std::getenv(variable); value && *value)
			return value;
	return "C";
}

int SystemLanguage() {
	const std::string_view locale = Locale();
	static constexpr struct {
		std::string_view start;
		int language;
	} LANGUAGES[] = {{"de", 0}, {"en", 1}, {"C", 1}, {"POSIX", 1}, {"pt", 2}, {"ru", 3}, {"zh_TW", 5}, {"zh_HK", 5},
		{"zh", 4}, {"es", 6}};
	for(const auto &[start, language] : LANGUAGES)
		if(locale.starts_with(start))
			return language;
	return -1;
}
