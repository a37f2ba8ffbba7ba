#pragma once

#include "engine/Vector.h"
#include "tutorial/TutorialTypes.h"

#include <string>
#include <variant>
#include <vector>

// One speaker has the word. Each tap brings his next page.
struct TutorialScriptDialog {
	struct DialogPart {
		// 0 is the speaker's plain face.
		int frame = 0;
		std::string text;
	};

	TutorialSpeaker speaker = TutorialSpeaker::UNICORN;
	std::vector<DialogPart> dialogParts;
	// At which edge of the screen he stands.
	bool isLeft = false;
};

// The camera glides to a place on the map, while the next speaker already talks.
struct TutorialScriptCameraAction {
	Vector2 targetPosition;
};

using TutorialScript = std::variant<TutorialScriptDialog, TutorialScriptCameraAction>;
