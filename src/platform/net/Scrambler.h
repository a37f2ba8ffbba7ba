#pragma once

#include <string>
#include <string_view>

namespace com::lumbrook::net {
	// Makes messages to and from the order server unreadable at a glance. What protects them is the connection.
	class Scrambler {
	public:
		// The letters that mark a message, as agreed with the server: the first one and how many, such as "A 16".
		explicit Scrambler(const std::string &markers);

		std::string Scramble(std::string_view text) const;
		// An empty text for what was not scrambled like this.
		std::string Unscramble(std::string_view body) const;

	private:
		char firstMarker = 'A';
		int markerCount = 16;
	};
}
