#pragma once

#include "engine/Edges.h"
#include "engine/Transform.h"

#include <SDL_render.h>

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

class LetterStrip;
class SceneObject;
class Text;

// Draws the scene with as few calls as its pages allow: everything is sorted by depth, and neighbours on the same page go
// out together. Letters stand on strips that the pages keep free for them, beside the pictures that they are drawn on.
class Renderer {
public:
	// Letters are drawn for this many pixels per world unit.
	Renderer(SDL_Renderer *target, float scale);
	~Renderer();
	Renderer(const Renderer &) = delete;
	Renderer &operator=(const Renderer &) = delete;

	struct PagePixels {
		int width, height;
		// Below this line the page is free for letters.
		int stripTop;
		// Premultiplied; none for a page of nothing but letters.
		const uint32_t *pixels;
	};
	// Pages are numbered in the order of their adding. A late one is asked for when it is first drawn.
	void AddPage(const PagePixels &page);
	void AddLatePage(std::function<PagePixels()> load);
	// The window has another size: letters are drawn anew for it.
	void SetScale(float scale);
	// Draws all visible objects below this one and its siblings, with the world's lower left corner at (left, bottom).
	void Draw(const SceneObject *first, float left, float bottom, float scale);

	// What the last frame handed to SDL, to measure this layer against. Each batch is a call.
	size_t Batches() const { return runs.size(); }
	std::vector<SDL_Vertex> Vertices() const { return {vertices.begin(), vertices.begin() + long(vertexCount)}; }
	const std::vector<int> &Indices() const { return indices; }
	SDL_Texture *PageTexture(size_t page) const { return pages[page].texture; }

private:
	struct Page {
		SDL_Texture *texture;
		std::unique_ptr<LetterStrip> letters;
		std::function<PagePixels()> load;
	};
	// Something to draw, and its place in the world.
	struct Item {
		const SceneObject *object;
		Transform place;
	};
	struct Key {
		uint64_t order;
		uint32_t item;
	};
	// Neighbours in depth on one page.
	struct Run {
		int page;
		size_t vertices;
	};

	void Collect(const SceneObject *first, const Transform &above);
	void AddItem(const SceneObject &object, const Transform &place, uint64_t flag);
	void DrawSprite(const Item &item);
	void DrawText(const Item &item);
	void AddQuad(int page, const Transform &place, const Edges &edges, const Edges &source, SDL_Color color);
	SDL_Texture *MakeTexture(int width, int height);
	Page MakePage(const PagePixels &page);
	int PixelsPerEm() const;
	void ClearLetters();
	static bool Holds(LetterStrip *letters, const Text &text);
	int PageFor(const Text &text);

	SDL_Renderer *target;
	float letterScale;
	std::vector<Page> pages;
	std::vector<Item> items;
	std::vector<Key> keys;
	// Grows and is never emptied: the first vertexCount count.
	std::vector<SDL_Vertex> vertices;
	size_t vertexCount = 0;
	std::vector<int> indices;
	std::vector<Run> runs;
	// The page for letters alone, once it is needed.
	int letterPage = -1;
	// The part of the window that the world fills, in pixels.
	Edges area;
};
