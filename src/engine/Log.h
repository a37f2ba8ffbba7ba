#pragma once

#include <string>
#include <string_view>

// Writes a line to the log.
void Log(std::string_view line);
// The same, but each line only once in a run.
void LogOnce(const std::string &line);
// Somebody who hears each line as well, or none.
void ListenToLog(void (*listener)(std::string_view line));
