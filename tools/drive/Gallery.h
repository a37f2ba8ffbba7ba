#pragma once

#include <span>

// A widget, dialog or screen that can be looked at by itself.
struct GalleryPiece {
	// The name of its class.
	const char *name;
	// Shows it in the running game.
	void (*show)();
};

extern const std::span<const GalleryPiece> GALLERY;
