#pragma once

#include "engine/Behaviour.h"

// Covers the game while it loads. Its bar is the brake of loading: the next step runs only when the bar has caught up.
// It also stands over a running game while another login is awaited; a tap tries a failed login again.
class LoadingScreen : public Behaviour {
public:
	void Init();
	void Update(float seconds) override;
	void StartFadeOver();
	// From the middle of the fade on the game can be seen and touched again.
	bool CoversGame() const { return !splashRemoved; }

private:
	Handle<SceneObject> Add(const char *picture, float x, float y, float z, float scaleX, float scaleY);
	void CreateSplash();
	void CreateNotice(float logoScale);
	void CreateBar();
	void CreateHint();
	void UpdateBar(float seconds);
	void UpdateFade(float seconds);
	void RetryLoginOnTap();

	Handle<SceneObject> contentHolder;
	// Everything but the fade itself; it goes while the screen is black.
	Handle<SceneObject> splash;
	Handle<SceneObject> backgroundBarFill;
	Handle<SceneObject> fadeOver;
	bool loadingHintCreated = false;
	bool isFadeOver = false;
	bool splashRemoved = false;
	float fadeOverState = 0;
	float scale = 1;
	float scaledWidth = 0;
	float scaledHeight = 0;
	float currentPerc = 0;
};
