#include "platform/net/Scrambler.h"

#include "engine/Log.h"
#include "shell/Base64.h"

#include <openssl/rand.h>

#include <charconv>

using namespace com::lumbrook::net;

static constexpr char LAST_PLAIN_LETTER = '~';

Scrambler::Scrambler(const std::string &markers) {
	int count = 0;
	const char *end = markers.data() + markers.size();
	if(markers.size() > 2 && markers[0] > ' ' && markers[1] == ' '
			&& std::from_chars(markers.data() + 2, end, count).ptr == end && count > 0
			&& count <= LAST_PLAIN_LETTER - markers[0] + 1) {
		firstMarker = markers[0];
		markerCount = count;
	} else if(!markers.empty())
		Log("ORDER_MARKERS is no letter with a number; the usual ones are taken");
}

// Below a limit, evenly spread. This has nothing to do with the chance in the game.
static int DrawNumber(int limit) {
	unsigned char byte = 0;
	do
		RAND_bytes(&byte, 1);
	while(byte >= 256 / limit * limit);
	return byte % limit;
}

// The marker stands in front, and once more as far inside as its own number.
std::string Scrambler::Scramble(std::string_view text) const {
	std::string body = Base64::Encode({reinterpret_cast<const uint8_t *>(text.data()), text.size()});
	const int number = DrawNumber(markerCount);
	const char marker = static_cast<char>(firstMarker + number);
	const size_t second = number + 1;
	if(body.size() > second)
		body.insert(second, 1, marker);
	return marker + body;
}

std::string Scrambler::Unscramble(std::string_view body) const {
	if(body.empty() || body[0] < firstMarker || body[0] >= firstMarker + markerCount)
		return "";
	const size_t second = body[0] - firstMarker + 1;
	std::string text(body.substr(1));
	if(text.size() > second)
		text.erase(second, 1);
	const std::vector<uint8_t> bytes = Base64::Decode(text);
	return {bytes.begin(), bytes.end()};
}
