#include "engine/Application.h"
#include "engine/Chance.h"
#include "engine/Settings.h"
#include "shell/Launch.h"

#include <csignal>
#include <cstdio>
#include <random>
#include <string_view>

static int ShowUsage() {
	std::fputs("keepvale [--language de|en|pt|ru|zh-hans|zh-hant|es] [--data FOLDER] [--set KEY=VALUE]...\n", stderr);
	return 2;
}

int main(int count, char **arguments) {
	LaunchOptions options;
	for(int i = 1; i < count; i += 2) {
		const std::string_view name = arguments[i];
		if(i + 1 == count)
			return ShowUsage();
		const std::string_view value = arguments[i + 1];
		if(name == "--language")
			options.language = value;
		else if(name == "--data")
			options.dataFolder = value;
		else if(const size_t equals = value.find('='); name == "--set" && equals != std::string_view::npos)
			Settings::Set(value.substr(0, equals), value.substr(equals + 1));
		else
			return ShowUsage();
	}
	Chance::Seed(std::random_device()());
	const std::unique_ptr<Application> application = Launch(options);
	if(!application)
		return 2;
	// Whoever closes the terminal quits, unless nohup keeps the game running.
	if(std::signal(SIGHUP, SIG_IGN) != SIG_IGN)
		std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });
	application->Run();
	return 0;
}
