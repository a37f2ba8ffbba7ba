#include "shell/SaveCodec.h"

#include "engine/Settings.h"
#include "shell/Base64.h"

#include <libdeflate.h>
#include <openssl/evp.h>

#include <cstdint>
#include <memory>
#include <vector>

// All lines hold UTF-16 text, so that files from every edition of the game can be read.

using Bytes = std::vector<uint8_t>;

static constexpr size_t KEY_SIZE = 8;
static constexpr const char *DEFAULT_KEY = "k33pv4l3";
// Fast: saving must not hold the game up.
static constexpr int COMPRESSION_LEVEL = 1;
// A full town takes about 2 MB; a line that claims more is not ours.
static constexpr size_t LARGEST_LINE = 64 << 20;
static constexpr char32_t REPLACEMENT = 0xfffd;

static Bytes ToUtf16(const std::string &text) {
	Bytes bytes;
	bytes.reserve(text.size() * 2);
	const auto add = [&](uint32_t unit) {
		bytes.push_back(static_cast<uint8_t>(unit));
		bytes.push_back(static_cast<uint8_t>(unit >> 8));
	};
	for(size_t i = 0; i < text.size();) {
		const uint8_t first = text[i++];
		const int more = first < 0x80 ? 0 : first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
		uint32_t letter = more ? first & (0x3f >> more) : first;
		for(int k = 0; k < more && i < text.size(); ++k)
			letter = letter << 6 | (text[i++] & 0x3f);
		if(letter < 0x10000) {
			add(letter);
			continue;
		}
		add(0xd800 + ((letter - 0x10000) >> 10));
		add(0xdc00 + ((letter - 0x10000) & 0x3ff));
	}
	return bytes;
}

static std::string FromUtf16(const Bytes &bytes) {
	std::string text;
	text.reserve(bytes.size() / 2);
	const auto unit = [&](size_t i) { return static_cast<char32_t>(bytes[i] | bytes[i + 1] << 8); };
	for(size_t i = 0; i + 1 < bytes.size(); i += 2) {
		char32_t letter = unit(i);
		if(letter >= 0xd800 && letter < 0xe000) {
			const bool isPair = letter < 0xdc00 && i + 3 < bytes.size() && unit(i + 2) >= 0xdc00 && unit(i + 2) < 0xe000;
			letter = isPair ? 0x10000 + ((letter - 0xd800) << 10) + (unit(i + 2) - 0xdc00) : REPLACEMENT;
			i += isPair ? 2 : 0;
		}
		if(letter < 0x80)
			text += static_cast<char>(letter);
		else if(letter < 0x800) {
			text += static_cast<char>(0xc0 | letter >> 6);
			text += static_cast<char>(0x80 | (letter & 0x3f));
		} else {
			if(letter < 0x10000)
				text += static_cast<char>(0xe0 | letter >> 12);
			else {
				text += static_cast<char>(0xf0 | letter >> 18);
				text += static_cast<char>(0x80 | (letter >> 12 & 0x3f));
			}
			text += static_cast<char>(0x80 | (letter >> 6 & 0x3f));
			text += static_cast<char>(0x80 | (letter & 0x3f));
		}
	}
	return text;
}

std::string SaveCodec::Compress(const std::string &text) {
	const Bytes plain = ToUtf16(text);
	const std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> compressor(
		libdeflate_alloc_compressor(COMPRESSION_LEVEL), libdeflate_free_compressor);
	Bytes packed(libdeflate_gzip_compress_bound(compressor.get(), plain.size()));
	packed.resize(libdeflate_gzip_compress(compressor.get(), plain.data(), plain.size(), packed.data(), packed.size()));
	return Base64::Encode(packed);
}

std::string SaveCodec::Decompress(const std::string &text) {
	const Bytes packed = Base64::Decode(text);
	// A gzip member ends with the size of what it holds.
	if(packed.size() < 18)
		return "";
	const uint8_t *end = packed.data() + packed.size() - 4;
	const size_t size = end[0] | end[1] << 8 | end[2] << 16 | static_cast<size_t>(end[3]) << 24;
	if(size > LARGEST_LINE)
		return "";
	Bytes plain(size);
	const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> decompressor(
		libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
	const libdeflate_result result = libdeflate_gzip_decompress(decompressor.get(), packed.data(), packed.size(),
		plain.data(), plain.size(), nullptr);
	return result == LIBDEFLATE_SUCCESS ? FromUtf16(plain) : "";
}

// Plain DES is no longer at hand everywhere; the triple one with the same key three times gives the same bytes.
static Bytes Cipher(const Bytes &input, bool encrypts) {
	std::string key = Settings::Text("SAVE_KEY", DEFAULT_KEY);
	key.resize(KEY_SIZE);
	const std::string tripleKey = key + key + key;
	const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
	const auto bytes = [](const std::string &text) { return reinterpret_cast<const uint8_t *>(text.data()); };
	Bytes output(input.size() + KEY_SIZE);
	int size = 0, last = 0;
	if(!EVP_CipherInit_ex(context.get(), EVP_des_ede3_cbc(), nullptr, bytes(tripleKey), bytes(key), encrypts)
			|| !EVP_CipherUpdate(context.get(), output.data(), &size, input.data(), static_cast<int>(input.size()))
			|| !EVP_CipherFinal_ex(context.get(), output.data() + size, &last))
		return {};
	output.resize(size + last);
	return output;
}

std::string SaveCodec::Encrypt(const std::string &text) {
	return Base64::Encode(Cipher(ToUtf16(text), true));
}

std::string SaveCodec::Decrypt(const std::string &text) {
	return FromUtf16(Cipher(Base64::Decode(text), false));
}
