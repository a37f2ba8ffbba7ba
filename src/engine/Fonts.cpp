#include "engine/Fonts.h"

#include "engine/Folders.h"
#include "engine/Log.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <algorithm>
#include <array>
#include <cmath>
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
static constexpr size_t QUICK_LETTERS = 128;

// In em. Only the Latin letters are made bolder: it would fill up the Chinese ones.
static constexpr float OUTLINE_RADIUS = 0.115f;
static constexpr float SHADOW_DROP = 0.05f;
static constexpr float EXTRA_WEIGHT = 0.0225f;

static FT_Library Library() {
	static FT_Library library = nullptr;
	if(!library && FT_Init_FreeType(&library) != 0)
		library = nullptr;
	return library;
}

static FT_Face OpenFace(const std::string &path, std::string_view family) {
	if(!Library())
		return nullptr;
	FT_Face face = nullptr;
	for(FT_Long index = 0; FT_New_Face(Library(), path.c_str(), index, &face) == 0; ++index) {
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

static size_t lettersMade = 0;

static Letter Make(TextFont font, char32_t character) {
	for(const TextFont source : {font, font == TextFont::LATIN ? TextFont::CHINESE_SIMPLIFIED : TextFont::LATIN}) {
		const FT_Face face = FaceOf(source);
		const FT_UInt glyph = face ? FT_Get_Char_Index(face, character) : 0;
		FT_Fixed advance = 0;
		if(glyph != 0 && FT_Get_Advance(face, glyph, FT_LOAD_NO_SCALE, &advance) == 0)
			return {character, float(advance) / float(face->units_per_EM), source, glyph, lettersMade++};
	}
	return {character, character < FIRST_CHINESE_CHARACTER ? ROUGH_ADVANCE : 1, font, 0, lettersMade++};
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

// Puts a copy a little lower behind the picture.
static void AddShadow(LetterImage &image, int drop) {
	const size_t row = size_t(image.width);
	const std::vector<unsigned char> above = image.alpha;
	image.height += drop;
	image.alpha.resize(row * size_t(image.height));
	for(size_t i = 0; i < above.size(); ++i) {
		unsigned char &below = image.alpha[i + row * size_t(drop)];
		below = std::max(below, above[i]);
	}
}

LetterImage Fonts::Draw(const Letter &letter, int pixelsPerEm, bool isOutline) {
	LetterImage image;
	const FT_Face face = letter.glyph ? FaceOf(letter.font) : nullptr;
	if(!face || FT_Set_Pixel_Sizes(face, 0, FT_UInt(pixelsPerEm)) != 0
			|| FT_Load_Glyph(face, letter.glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0)
		return image;
	// FreeType counts in 64ths of a pixel.
	const float em = float(pixelsPerEm) * 64;
	if(letter.font == TextFont::LATIN) {
		const FT_Pos weight = FT_Pos(EXTRA_WEIGHT * em);
		FT_Outline_Embolden(&face->glyph->outline, weight);
		FT_Outline_Translate(&face->glyph->outline, -weight / 2, -weight / 2);
	}
	FT_Glyph glyph = nullptr;
	if(FT_Get_Glyph(face->glyph, &glyph) != 0)
		return image;
	FT_Stroker stroker = nullptr;
	if(isOutline && FT_Stroker_New(Library(), &stroker) == 0) {
		FT_Stroker_Set(stroker, FT_Fixed(OUTLINE_RADIUS * em), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
		FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
		FT_Stroker_Done(stroker);
	}
	if(FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true) == 0) {
		const FT_BitmapGlyph picture = reinterpret_cast<FT_BitmapGlyph>(glyph);
		image.width = int(picture->bitmap.width);
		image.height = int(picture->bitmap.rows);
		image.left = picture->left;
		image.top = picture->top;
		for(int row = 0; row < image.height; ++row) {
			const unsigned char *pixels = picture->bitmap.buffer + row * picture->bitmap.pitch;
			image.alpha.insert(image.alpha.end(), pixels, pixels + image.width);
		}
		if(isOutline)
			AddShadow(image, int(std::lround(SHADOW_DROP * float(pixelsPerEm))));
	}
	FT_Done_Glyph(glyph);
	return image;
}
