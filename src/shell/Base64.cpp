#include "shell/Base64.h"

#include <openssl/evp.h>

// Nothing that the game packs comes near this.
static constexpr size_t LONGEST_TEXT = 64 << 20;

std::string Base64::Encode(std::span<const uint8_t> bytes) {
	std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
	text.resize(EVP_EncodeBlock(reinterpret_cast<uint8_t *>(text.data()), bytes.data(), static_cast<int>(bytes.size())));
	return text;
}

std::vector<uint8_t> Base64::Decode(std::string_view text) {
	if(text.empty() || text.size() % 4 != 0 || text.size() > LONGEST_TEXT)
		return {};
	std::vector<uint8_t> bytes(text.size() / 4 * 3);
	const int size = EVP_DecodeBlock(bytes.data(), reinterpret_cast<const uint8_t *>(text.data()),
		static_cast<int>(text.size()));
	const int padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
	bytes.resize(size < padding ? 0 : size - padding);
	return bytes;
}
