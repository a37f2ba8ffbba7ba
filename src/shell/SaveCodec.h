#pragma once

#include <string>

// The ways in which a line of a save file is packed. Each gives an empty text for input that is not its own.
namespace SaveCodec {
	std::string Compress(const std::string &text);
	std::string Decompress(const std::string &text);
	// With the key from the settings.
	std::string Encrypt(const std::string &text);
	std::string Decrypt(const std::string &text);
}
