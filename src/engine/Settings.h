#pragma once

#include <string>
#include <string_view>

// Switches and constants for this run: from the settings file, then from the command line (--set KEY=VALUE). Read once at
// start; secrets among them are never logged.
namespace Settings {
	// Adds what is not set yet.
	void Load(const std::string &file);
	void Set(std::string_view key, std::string_view value);
	void Clear();
	std::string Text(std::string_view key, std::string_view missing = "");
	int Int(std::string_view key, int missing);
	float Real(std::string_view key, float missing);
	bool Switch(std::string_view key, bool missing);
}
