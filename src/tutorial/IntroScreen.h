#pragma once

#include "ui/toolkit/TapScreen.h"

// How the story begins: four pages, white on black, before a new player sees his town. A tap hurries them.
class IntroScreen : public TapScreen {
public:
	void Create();
	void Update(float seconds) override;

	bool OnClick(float x, float y) override;

private:
	enum Phase { TEXT_FADE_IN, READING, TEXT_FADE_OUT, FADE_OUT };

	void NextPage();
	void Finish();

	Handle<SceneObject> background, introText;
	int introTextStep = 0;
	Phase phase = TEXT_FADE_IN;
	// How clearly the page shows, from 0 to 1; at the end the black behind it.
	float status = 0;
	float textReadDelay = 0;
};
