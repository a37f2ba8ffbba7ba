#include "engine/Log.h"

#include <cstdio>
#include <mutex>
#include <unordered_set>

// The thread of the network logs as well.
static std::mutex guard;
static void (*currentListener)(std::string_view line) = nullptr;

static void Write(std::string_view line) {
	std::fprintf(stderr, "%.*s\n", int(line.size()), line.data());
	if(currentListener)
		currentListener(line);
}

void Log(std::string_view line) {
	const std::lock_guard lock(guard);
	Write(line);
}

void LogOnce(const std::string &line) {
	static std::unordered_set<std::string> written;
	const std::lock_guard lock(guard);
	if(written.insert(line).second)
		Write(line);
}

void ListenToLog(void (*listener)(std::string_view line)) {
	const std::lock_guard lock(guard);
	currentListener = listener;
}
