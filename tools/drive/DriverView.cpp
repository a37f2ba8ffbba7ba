/*
 * Reports what is on the screen: it checks for texts, saves pictures, lists the visible objects
 * and opens single pieces of the gallery. Lists go through WriteOut, with an empty name when the
 * script gives none.
 */
#include "drive/Driver.h"

#include "drive/Gallery.h"
#include "drive/Script.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "support/SceneView.h"

#include <cstdio>

void Driver::ExpectText(const Words &words) {
	if(!FindText(words[1]))
		throw ScriptError("no text \"" + words[1] + "\" is on the screen");
}

void Driver::ExpectNoText(const Words &words) {
	if(const auto seen = FindText(words[1]))
		throw ScriptError("\"" + words[1] + "\" is on the screen: " + seen->path);
}

void Driver::Screenshot(const Words &words) {
	// This failure is a plain runtime_error, so a handler for ScriptError alone would miss it.
	if(!game.Screenshot(words[1]))
		throw std::runtime_error("can't make the picture " + words[1]);
}

// One line for each object: path, class, place, depth, size, and its picture or text.
void Driver::Tree(const Words &words) {
	std::string text;
	for(const SeenObject &seen : SeenObjects()) {
		const SceneObject &object = *seen.object;
		const Vector3 place = object.WorldPosition();
		char numbers[128];
		// Numbers too long for the buffer are cut off, not written past its end.
		std::snprintf(numbers, sizeof numbers, "%.1f %.1f\t%.4f\t%.0f x %.0f", place.x, place.y, place.z,
			seen.upperRight.x - seen.lowerLeft.x, seen.upperRight.y - seen.lowerLeft.y);
		text += seen.path + "\t" + ClassOf(object) + "\t" + numbers + "\t";
		// An invisible sprite names no picture, even if it has one.
		if(const Picture *picture = object.GetSprite().GetPicture(); picture && object.GetSprite().IsVisible())
			text += picture->path + (picture->IsMissing() ? " (missing)" : "");
		// Line breaks are written as \n, so that each object stays on one line.
		if(object.GetText())
			for(const char letter : "\"" + object.GetText()->GetText() + "\"")
				text += letter == '\n' ? "\\n" : std::string(1, letter);
		text += "\n";
	}
	WriteOut(words.size() > 1 ? words[1] : "", text);
}

void Driver::Gallery(const Words &words) {
	// Listing the names needs no running game, showing a piece does.
	if(words.size() == 1) {
		std::string names;
		for(const GalleryPiece &piece : GALLERY)
			names += std::string(piece.name) + "\n";
		WriteOut("", names);
		return;
	}
	if(!game.IsRunning())
		throw ScriptError("the game is not running");
	for(const GalleryPiece &piece : GALLERY)
		if(words[1] == piece.name) {
			piece.show();
			// Gives the piece a second to build and settle before the next command looks at it.
			game.Run(1);
			return;
		}
	throw ScriptError("the gallery has no \"" + words[1] + "\"");
}
