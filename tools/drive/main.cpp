/*
 * Runs a script from a file or from standard input through one Driver and turns the outcome into
 * an exit code: 0 for success, 1 for a failure, 2 for wrong arguments.
 */
#include "drive/Driver.h"
#include "drive/Script.h"

#include <fstream>
#include <iostream>

static int ShowUsage() {
	std::cerr << "keepvale-drive [--data FOLDER] [--screen WIDTHxHEIGHT] [SCRIPT or -]\n";
	return 2;
}

// Does line by line what the script says. The first failure ends the run and names its line.
static int Play(std::istream &script, const std::string &name, const std::string &dataFolder, const std::string &screen) {
	int number = 0;
	try {
		Driver driver(dataFolder);
		// "1280x720" becomes the command screen 1280 720.
		if(!screen.empty())
			driver.Do({"screen", screen.substr(0, screen.find('x')), screen.substr(screen.find('x') + 1)});
		for(std::string line; std::getline(script, line);) {
			// Empty lines and comments count too, so the number matches the file.
			++number;
			if(const std::vector<std::string> words = WordsOf(line); !words.empty())
				driver.Do(words);
		}
		return 0;
	}
	catch(const std::exception &error) {
		std::cerr << name << ":" << number << ": " << error.what() << std::endl;
		return 1;
	}
}

int main(int count, char **arguments) {
	std::string dataFolder, screen, file = "-";
	bool hasFile = false;
	for(int i = 1; i < count; ++i) {
		const std::string argument = arguments[i];
		// An option without its value falls through to the usage text, as does a second script.
		if(argument == "--data" && i + 1 < count)
			dataFolder = arguments[++i];
		else if(argument == "--screen" && i + 1 < count)
			screen = arguments[++i];
		else if(!hasFile && (argument == "-" || !argument.starts_with("-"))) {
			file = argument;
			hasFile = true;
		}
		else
			return ShowUsage();
	}
	if(file == "-")
		return Play(std::cin, "-", dataFolder, screen);
	std::ifstream script(file);
	if(!script) {
		std::cerr << "can't read " << file << std::endl;
		return 1;
	}
	return Play(script, file, dataFolder, screen);
}
