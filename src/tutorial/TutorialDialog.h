#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "shell/GameEventReceiver.h"
#include "tutorial/TutorialScript.h"

#include <string>

class TabToContinue;
class TiledBox;

// A speaker of the story slides in at the edge of the screen and has his say in a speech bubble. Each tap brings his next
// page; after the last one he slides out again, and the tutorial goes on.
class TutorialDialog : public Behaviour, public GameEventReceiver {
public:
	void Create(const TutorialScriptDialog &tsd);
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	enum Phase { MOVE_IN, READING, MOVE_OUT };

	void AddSpeaker();
	void PlaceSpeaker();
	void AddBubble();
	void AddPrompt();
	void UpdateDialogPart();
	void NextDialogPart();
	void ShowBubble(bool isShown);

	TutorialScriptDialog dialog;
	size_t currentDialogPart = 0;
	Phase phase = MOVE_IN;
	// How far he has slid in, from 0 to 1.
	float status = 0;
	float scale = 1;
	float scaledWidth = 0;
	std::string speakerPicture;
	Vector2 speakerSize;
	Handle<SceneObject> contentHolder, speaker, speakerFaceOverlay, speechBubbleFinish, dialogText;
	Handle<TiledBox> speechBubbleBody;
	Handle<TabToContinue> tabToContinue;
};
