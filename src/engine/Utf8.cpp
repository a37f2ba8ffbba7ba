#include "engine/Utf8.h"

static constexpr char32_t DAMAGED = 0xFFFD;

char32_t NextCharacter(std::string_view utf8, size_t &position) {
	const unsigned char first = static_cast<unsigned char>(utf8[position++]);
	if(first < 0x80)
		return first;
	const int following = first < 0xC2 || first >= 0xF5 ? 0 : first < 0xE0 ? 1 : first < 0xF0 ? 2 : 3;
	if(following == 0)
		return DAMAGED;
	char32_t character = first & (0x3F >> following);
	for(int i = 0; i < following; ++i) {
		if(position >= utf8.size() || (static_cast<unsigned char>(utf8[position]) & 0xC0) != 0x80)
			return DAMAGED;
		character = (character << 6) | (static_cast<unsigned char>(utf8[position++]) & 0x3F);
	}
	constexpr char32_t SMALLEST[] = {0, 0x80, 0x800, 0x10000};
	const bool isHalf = character >= 0xD800 && character < 0xE000;
	return character < SMALLEST[following] || isHalf || character > 0x10FFFF ? DAMAGED : character;
}

int CountCharacters(std::string_view utf8) {
	int count = 0;
	for(size_t position = 0; position < utf8.size(); ++count)
		NextCharacter(utf8, position);
	return count;
}

std::string LowerCase(std::string text) {
	for(char &letter : text)
		if(letter >= 'A' && letter <= 'Z')
			letter += 'a' - 'A';
	return text;
}
