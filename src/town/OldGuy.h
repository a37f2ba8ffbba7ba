#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"
#include "engine/Picture.h"
#include "shell/GameEventReceiver.h"

// The old man who tells the unicorn where to run. His niece may take his place.
class OldGuy : public Behaviour, public GameEventReceiver {
public:
	// She works in town, and has brought her own unicorn.
	static bool IsNieceWorking();

	void Create();
	void UpdateSprites();
	void SetVisible(bool visible);
	void OnEventReceived(const GameEvent &event) override;
	void Update(float seconds) override;

private:
	void SetDirectedToUnicorn(bool directed);

	Handle<SceneObject> head;
	const PictureSheet *tileSpritesBody = nullptr;
	const PictureSheet *tileSpritesHead = nullptr;
	bool unicornDirectied = false;
	bool unicornAtMySide = true;
	bool talking = false;
	float talkCountdown = 0;
	// He looks after it for a moment.
	bool talkingFinished = false;
	float talkingFinishedCountdown = 0;
	bool tutorialEventStarted = false;
};
