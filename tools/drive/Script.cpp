/*
 * Splits script lines into words and reads words as numbers, with a ScriptError for whatever
 * doesn't fit completely.
 */
#include "drive/Script.h"

#include <charconv>
#include <cmath>

std::vector<std::string> WordsOf(const std::string &line) {
	std::vector<std::string> words;
	bool inWord = false;
	bool quoted = false;
	for(size_t i = 0; i < line.size(); ++i) {
		char letter = line[i];
		// Only a # between words starts a comment; a#b is one word.
		if(!quoted && (letter == '#' && !inWord))
			break;
		if(!quoted && (letter == ' ' || letter == '\t' || letter == '\r')) {
			inWord = false;
			continue;
		}
		// The word begins before its quote is looked at, so "" gives an empty word, and a"b c"d
		// gives the single word ab cd.
		if(!inWord)
			words.emplace_back();
		inWord = true;
		if(letter == '"') {
			quoted = !quoted;
			continue;
		}
		// Outside quotes a backslash is an ordinary letter.
		if(quoted && letter == '\\' && i + 1 < line.size()) {
			letter = line[++i];
			if(letter == 'n')
				letter = '\n';
		}
		words.back() += letter;
	}
	if(quoted)
		throw ScriptError("a quote is not closed");
	return words;
}

template <class Number>
static Number Parse(const std::string &word, const char *kind) {
	Number number{};
	const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
	// Rejects an empty word, a number out of range, and leftovers as in "12abc".
	if(error != std::errc() || end != word.data() + word.size())
		throw ScriptError("\"" + word + "\" is no " + kind);
	return number;
}

double NumberOf(const std::string &word) {
	const double number = Parse<double>(word, "number");
	// from_chars also accepts "inf" and "nan".
	if(!std::isfinite(number))
		throw ScriptError("\"" + word + "\" is no number");
	return number;
}

int WholeNumberOf(const std::string &word) {
	return Parse<int>(word, "whole number");
}
