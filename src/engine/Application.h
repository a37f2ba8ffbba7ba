#pragma once

#include <string>

class Scene;

// Window, drawing and the main loop. A script runs the same frames without a window.
class Application {
public:
	struct Options {
		std::string title;
		int windowWidth = 540;
		int windowHeight = 960;
		// Without a visible window: frames are drawn only for screenshots.
		bool hidden = false;
		bool sound = true;
	};

	explicit Application(const Options &options);
	~Application();
	static Application *Get();

	// Runs frames until somebody quits.
	void Run();
	// One frame: reported input, the scene, sound; drawing where there is a window.
	void Frame(float seconds);
	// Leaves after this frame; behaviours hear of it first.
	void Quit();
	bool IsQuitting() const { return quitting; }
	void SetFrameRate(int framesPerSecond);
	// What lies behind everything.
	void SetBackground(float r, float g, float b);

	bool Screenshot(const std::string &file);
	// Opens a web page in the player's browser; http and https only, nothing for an empty address.
	void OpenPage(const std::string &address);

private:
	struct Window;
	Window *window;
	bool quitting = false;
	int frameRate = 60;
};
