#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Bytes as letters that pass everywhere, with padding and without line breaks.
namespace Base64 {
	std::string Encode(std::span<const uint8_t> bytes);
	// Nothing for what is no such text.
	std::vector<uint8_t> Decode(std::string_view text);
}
