#include "engine/Renderer.h"

#include "engine/Fonts.h"
#include "engine/LetterStrip.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Text.h"

#include <algorithm>
#include <bit>
#include <cmath>

// Letters are drawn once, for an em of this many world units, and shrunk or stretched from there.
static constexpr float LETTER_EM = 60;
// A page for letters alone takes what finds no place beside the pictures.
static constexpr int LETTER_PAGE_SIZE = 2048;
// In em, from the top of a line to the baseline: capitals stand in the middle of the line.
static constexpr float BASELINE = 0.965f;
// In a key: texts come after pictures.
static constexpr uint64_t TEXT_FLAG = 1u << 31;

Renderer::Renderer(SDL_Renderer *target, float scale) : target(target), letterScale(scale) {}

Renderer::~Renderer() {
	for(const Page &page : pages)
		SDL_DestroyTexture(page.texture);
}

SDL_Texture *Renderer::MakeTexture(int width, int height) {
	SDL_Texture *texture = SDL_CreateTexture(target, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, width, height);
	if(!texture) {
		Log(std::string("A page can't be made: ") + SDL_GetError());
		return nullptr;
	}
	const SDL_BlendMode premultiplied = SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
		SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
	// The plain way is all that a renderer without a graphics library knows; edges get a dark seam there.
	if(SDL_SetTextureBlendMode(texture, premultiplied) != 0)
		SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
	SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
	return texture;
}

Renderer::Page Renderer::MakePage(const PagePixels &page) {
	SDL_Texture *texture = MakeTexture(page.width, page.height);
	if(page.pixels && texture)
		SDL_UpdateTexture(texture, nullptr, page.pixels, page.width * 4);
	return {texture, page.stripTop < page.height && texture
		? std::make_unique<LetterStrip>(texture, page.width, page.height, page.stripTop, PixelsPerEm()) : nullptr, nullptr};
}

int Renderer::PixelsPerEm() const {
	return std::max(8, int(std::lround(LETTER_EM * letterScale)));
}

void Renderer::ClearLetters() {
	for(const Page &page : pages)
		if(page.letters)
			page.letters->Clear(PixelsPerEm());
}

void Renderer::SetScale(float scale) {
	letterScale = scale;
	ClearLetters();
}

void Renderer::AddPage(const PagePixels &page) {
	pages.push_back(MakePage(page));
}

void Renderer::AddLatePage(std::function<PagePixels()> load) {
	pages.push_back({nullptr, nullptr, std::move(load)});
}

void Renderer::Draw(const SceneObject *first, float left, float bottom, float scale) {
	items.clear();
	keys.clear();
	vertexCount = 0;
	runs.clear();
	if(letterPage >= 0 && pages[size_t(letterPage)].letters && pages[size_t(letterPage)].letters->IsFull())
		ClearLetters();

	// The window counts from its top.
	Transform view;
	view.xx = scale;
	view.yy = -scale;
	view.x = left;
	view.y = bottom;
	area = {left, bottom - Screen::Height() * scale, left + Screen::Width() * scale, bottom};
	Collect(first, view);
	std::sort(keys.begin(), keys.end(), [](const Key &a, const Key &b) { return a.order < b.order; });
	for(const Key &key : keys)
		if(key.order & TEXT_FLAG)
			DrawText(items[key.item]);
		else
			DrawSprite(items[key.item]);

	const SDL_Vertex *next = vertices.data();
	for(const Run &run : runs) {
		const int count = int(run.vertices);
		for(int quad = int(indices.size()) / 6; quad < count / 4; ++quad)
			for(const int corner : {0, 1, 2, 2, 1, 3})
				indices.push_back(quad * 4 + corner);
		SDL_RenderGeometry(target, pages[size_t(run.page)].texture, next, count, indices.data(), count / 4 * 6);
		next += count;
	}
}

void Renderer::Collect(const SceneObject *first, const Transform &above) {
	for(const SceneObject *object = first; object; object = object->nextSibling) {
		if(!object->activeSelf || object->destroyed || object->scale.x == 0 || object->scale.y == 0)
			continue;
		const Transform place = above.Child(object->position, object->scale, object->turn, object->flip);
		const Sprite &sprite = object->sprite;
		if(sprite.IsVisible() && sprite.GetPicture() && !sprite.GetPicture()->IsMissing() && sprite.GetColor().a > 0)
			AddItem(*object, place, 0);
		if(object->text && object->text->visible && !object->text->glyphs.empty())
			AddItem(*object, place, TEXT_FLAG);
		if(object->firstChild)
			Collect(object->firstChild, place);
	}
}

// One number says it all: what is deeper comes first, at the same depth pictures before texts, then the older before the
// newer.
void Renderer::AddItem(const SceneObject &object, const Transform &place, uint64_t flag) {
	const uint32_t bits = std::bit_cast<uint32_t>(place.z + 0.0f);
	const uint32_t nearness = bits >> 31 ? bits : ~bits & 0x7FFFFFFF;
	keys.push_back({uint64_t(nearness) << 32 | flag | (object.creationNumber & (TEXT_FLAG - 1)), uint32_t(items.size())});
	items.push_back({&object, place});
}

// With the colour multiplied by its alpha, as the pages are.
static SDL_Color Tint(const Color &color) {
	const float alpha = std::clamp(color.a, 0.0f, 1.0f);
	const auto part = [&](float value) { return Uint8(std::clamp(value, 0.0f, 1.0f) * alpha * 255 + 0.5f); };
	return {part(color.r), part(color.g), part(color.b), Uint8(alpha * 255 + 0.5f)};
}

void Renderer::DrawSprite(const Item &item) {
	const Sprite &sprite = item.object->sprite;
	const Picture &picture = *sprite.GetPicture();
	if(size_t(picture.page) >= pages.size())
		return;
	if(Page &page = pages[size_t(picture.page)]; page.load)
		page = MakePage(page.load());
	const Vector2 size = picture.size, pivot = picture.pivot;
	const Edges &shown = picture.shown;
	AddQuad(picture.page, item.place, {(shown.left - pivot.x) * size.x, (shown.bottom - pivot.y) * size.y,
		(shown.right - pivot.x) * size.x, (shown.top - pivot.y) * size.y},
		{picture.left, picture.bottom, picture.right, picture.top}, Tint(sprite.GetColor()));
}

void Renderer::AddQuad(int page, const Transform &place, const Edges &edges, const Edges &source, SDL_Color color) {
	const float leftX = place.xx * edges.left + place.x;
	const float leftY = place.yx * edges.left + place.y;
	const float rightX = place.xx * edges.right + place.x;
	const float rightY = place.yx * edges.right + place.y;
	const float bottomX = place.xy * edges.bottom;
	const float bottomY = place.yy * edges.bottom;
	const float topX = place.xy * edges.top;
	const float topY = place.yy * edges.top;
	const float xs[] = {leftX + bottomX, rightX + bottomX, leftX + topX, rightX + topX};
	const float ys[] = {leftY + bottomY, rightY + bottomY, leftY + topY, rightY + topY};
	const auto [minX, maxX] = std::minmax({xs[0], xs[1], xs[2], xs[3]});
	const auto [minY, maxY] = std::minmax({ys[0], ys[1], ys[2], ys[3]});
	if(!(maxX > area.left && minX < area.right && maxY > area.bottom && minY < area.top))
		return;

	if(runs.empty() || runs.back().page != page)
		runs.push_back({page, 0});
	runs.back().vertices += 4;
	if(vertexCount + 4 > vertices.size())
		vertices.resize(std::max<size_t>(4096, vertices.size() * 2));
	SDL_Vertex *corner = &vertices[vertexCount];
	vertexCount += 4;
	corner[0] = {{xs[0], ys[0]}, color, {source.left, source.bottom}};
	corner[1] = {{xs[1], ys[1]}, color, {source.right, source.bottom}};
	corner[2] = {{xs[2], ys[2]}, color, {source.left, source.top}};
	corner[3] = {{xs[3], ys[3]}, color, {source.right, source.top}};
}

// Whether the strip holds all letters of the text now.
bool Renderer::Holds(LetterStrip *letters, const Text &text) {
	return letters && std::ranges::all_of(text.glyphs, [&](const Text::Glyph &glyph) {
		return letters->Find(*glyph.letter, false) && (text.outline.a <= 0 || letters->Find(*glyph.letter, true));
	});
}

// The page that is in use already, or else the one for letters alone. None if that is full as well: it is cleared before
// the next frame.
int Renderer::PageFor(const Text &text) {
	if(!runs.empty() && Holds(pages[size_t(runs.back().page)].letters.get(), text))
		return runs.back().page;
	if(letterPage < 0) {
		letterPage = int(pages.size());
		AddPage({LETTER_PAGE_SIZE, LETTER_PAGE_SIZE, 0, nullptr});
		// What its memory held before would show at the edges of letters.
		if(pages.back().letters)
			pages.back().letters->Clear(PixelsPerEm());
	}
	return Holds(pages[size_t(letterPage)].letters.get(), text) ? letterPage : -1;
}

void Renderer::DrawText(const Item &item) {
	const Text &text = *item.object->text;
	const int page = PageFor(text);
	if(page < 0)
		return;

	const float em = text.fontSize * Text::EM_PER_FONT_SIZE;
	const Vector2 start = text.TopLeft();
	const float indent = text.Indent();
	for(const bool isOutline : {true, false}) {
		const Color &color = isOutline ? text.outline : text.color;
		if(color.a <= 0)
			continue;
		const SDL_Color tint = Tint(color);
		for(const Text::Glyph &glyph : text.glyphs) {
			const LetterStrip::Place &letter = *pages[size_t(page)].letters->Find(*glyph.letter, isOutline);
			const float x = start.x + indent * (text.measured.x - text.lineWidths[size_t(glyph.line)] * em) + glyph.x * em;
			const float y = start.y - (float(glyph.line) * Text::LINE_HEIGHT + BASELINE) * em;
			AddQuad(page, item.place, {x + letter.corners.left * em, y + letter.corners.bottom * em,
				x + letter.corners.right * em, y + letter.corners.top * em}, letter.source, tint);
		}
	}
}
