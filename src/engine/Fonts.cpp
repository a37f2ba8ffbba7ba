#include "engine/Fonts.h"

#include "engine/Folders.h"
#include "engine/Log.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H

#include <array>
#include <filesystem>
#include <memory>
#include <unordered_map>

// By font: the file, where the packages put it, and the name of the face inside.
static constexpr struct {
	const char *file;
	const char *folder;
	const char *family;
} FILES[] = {
	{"DejaVuSansCondensed-Bold.ttf", "/usr/share/fonts/truetype/dejavu", "DejaVu Sans"},
	{"NotoSansCJK-Bold.ttc", "/usr/share/fonts/opentype/noto", "Noto Sans CJK SC"},
	{"NotoSansCJK-Bold.ttc", "/usr/share/fonts/opentype/noto", "Noto Sans CJK TC"},
};
static constexpr float ROUGH_ADVANCE = 0.65f;
static constexpr char32_t FIRST_WIDE_CHARACTER = 0x2E80;
static constexpr size_t QUICK_LETTERS = 128;

static FT_Face OpenFace(const std::string &path, std::string_view family) {
	static FT_Library library = nullptr;
	if(!library && FT_Init_FreeType(&library) != 0)
		return nullptr;
	FT_Face face = nullptr;
	for(FT_Long index = 0; FT_New_Face(library, path.c_str(), index, &face) == 0; ++index) {
		if(face->family_name == family && FT_IS_SCALABLE(face))
			return face;
		const bool isLast = index + 1 >= face->num_faces;
		FT_Done_Face(face);
		if(isLast)
			break;
	}
	return nullptr;
}

// Opened at the first use: most players never need the large Chinese file.
static FT_Face FaceOf(TextFont font) {
	static std::array<FT_Face, std::size(FILES)> faces{};
	static std::array<bool, std::size(FILES)> tried{};
	if(!tried[size_t(font)]) {
		tried[size_t(font)] = true;
		const auto &[file, folder, family] = FILES[size_t(font)];
		const std::string own = Folders::Assets() + "/fonts/" + file;
		faces[size_t(font)] = OpenFace(std::filesystem::exists(own) ? own : std::string(folder) + "/" + file, family);
		if(!faces[size_t(font)])
			Log("The font \"" + std::string(family) + "\" (" + file + ") is missing");
	}
	return faces[size_t(font)];
}

static Letter Make(TextFont font, char32_t character) {
	for(const TextFont source : {font, font == TextFont::LATIN ? TextFont::CHINESE_SIMPLIFIED : TextFont::LATIN}) {
		const FT_Face face = FaceOf(source);
		const FT_UInt glyph = face ? FT_Get_Char_Index(face, character) : 0;
		FT_Fixed advance = 0;
		if(glyph != 0 && FT_Get_Advance(face, glyph, FT_LOAD_NO_SCALE, &advance) == 0)
			return {character, float(advance) / float(face->units_per_EM), source, glyph};
	}
	return {character, character < FIRST_WIDE_CHARACTER ? ROUGH_ADVANCE : 1, font, 0};
}

const Letter &Fonts::Find(TextFont font, char32_t character) {
	// Numbers change all the time, so the common letters are found without a search.
	static const Letter *quick[std::size(FILES)][QUICK_LETTERS];
	static std::unordered_map<char32_t, std::unique_ptr<Letter>> letters[std::size(FILES)];
	if(character < QUICK_LETTERS && quick[size_t(font)][character])
		return *quick[size_t(font)][character];
	std::unique_ptr<Letter> &letter = letters[size_t(font)][character];
	if(!letter)
		letter = std::make_unique<Letter>(Make(font, character));
	if(character < QUICK_LETTERS)
		quick[size_t(font)][character] = letter.get();
	return *letter;
}
