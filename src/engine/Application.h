#pragma once

#include <cstddef>
#include <functional>
#include <memory>
#include <string>

class Scene;

// The scene, its window and the main loop. A script runs the same frames without a window.
class Application {
public:
	struct Options {
		std::string title;
		// Without a visible window: frames are drawn only for screenshots.
		bool hidden = false;
		bool sound = true;
		// Whoever turns to another window while the game loads finds it ready when he comes back.
		std::function<bool()> isLoading;
	};

	explicit Application(const Options &options);
	~Application();
	static Application *Get();
	// None could be opened if no screen answers.
	bool HasWindow() const { return window != nullptr; }
	// Says something before there is a window to say it in.
	static void Tell(const std::string &title, const std::string &message);

	// Runs frames until somebody quits.
	void Run();
	// One frame: reported input, the scene, sound; drawing where there is a window.
	void Frame(float seconds);
	// Leaves after this frame; behaviours hear of it first, as they do of a pause before it.
	void Quit();
	// The game lies in the background: no frame runs until it comes back.
	void Pause(bool paused);
	bool IsQuitting() const { return quitting; }
	// What lies behind everything.
	void SetBackground(float r, float g, float b);

	bool Screenshot(const std::string &file);
	// How many calls the last picture took; 0 before the first.
	size_t Batches() const;
	// Opens a web page in the player's browser; http and https only, nothing for an empty address.
	void OpenPage(const std::string &address);

	Application(const Application &) = delete;
	Application &operator=(const Application &) = delete;

private:
	struct Window;
	void Leave();
	void TakeEvents();
	bool OpenWindow();
	void SetUpRenderer();
	void FollowResize();
	void Draw();
	void Show();

	Options options;
	std::unique_ptr<Scene> scene;
	std::unique_ptr<Window> window;
	float background[3]{};
	bool isPaused = false;
	// The player is at another window.
	bool hasNoFocus = false;
	bool isInFrame = false;
	bool quitting = false;
	bool hasLeft = false;
};
