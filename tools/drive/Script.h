#pragma once

#include <istream>
#include <stdexcept>
#include <string>
#include <vector>

// What went wrong with a line of a script, in words for its writer.
struct ScriptError : std::runtime_error {
	using std::runtime_error::runtime_error;
};

// The words of a line. Quotes hold words together, with \" and \n in them; # starts a comment.
std::vector<std::string> WordsOf(const std::string &line);

// A whole word as a number; anything else is an error that names the word.
double NumberOf(const std::string &word);
int WholeNumberOf(const std::string &word);
