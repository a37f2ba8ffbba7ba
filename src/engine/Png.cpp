#include "engine/Png.h"

#include <libdeflate.h>

static constexpr int COMPRESSION = 6;

static void AddNumber(std::string &file, uint32_t number) {
	for(int shift = 24; shift >= 0; shift -= 8)
		file += char(number >> shift);
}

static void AddChunk(std::string &file, const char *name, const std::string &content) {
	const std::string checked = name + content;
	AddNumber(file, uint32_t(content.size()));
	file += checked;
	AddNumber(file, libdeflate_crc32(0, checked.data(), checked.size()));
}

std::string EncodePng(int width, int height, const std::vector<uint8_t> &pixels) {
	const size_t row = size_t(width) * 3;
	std::string rows;
	rows.reserve((row + 1) * size_t(height));
	for(size_t y = 0; y < size_t(height); ++y) {
		// Each row starts with its filter: none.
		rows += '\0';
		rows.append(reinterpret_cast<const char *>(pixels.data()) + y * row, row);
	}
	libdeflate_compressor *compressor = libdeflate_alloc_compressor(COMPRESSION);
	std::string data(libdeflate_zlib_compress_bound(compressor, rows.size()), '\0');
	data.resize(libdeflate_zlib_compress(compressor, rows.data(), rows.size(), data.data(), data.size()));
	libdeflate_free_compressor(compressor);

	std::string header;
	AddNumber(header, uint32_t(width));
	AddNumber(header, uint32_t(height));
	// 8 bits, red green blue, the only compression and filters there are, not interlaced.
	header.append({8, 2, 0, 0, 0});
	std::string file = "\x89PNG\r\n\x1a\n";
	AddChunk(file, "IHDR", header);
	AddChunk(file, "IDAT", data);
	AddChunk(file, "IEND", "");
	return file;
}
