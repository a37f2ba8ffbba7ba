#pragma once

#include <memory>
#include <string>

class Application;

// The whole game without a visible window, with a clock of its own, frame by frame and as fast as the machine can. The
// same steps from the same seed give the same game.
class GameRun {
public:
	static constexpr int FRAMES_PER_SECOND = 60;

	// Saves and preferences go to this folder; without one, to a fresh folder that goes with this object.
	explicit GameRun(const std::string &dataFolder = "");
	GameRun(const GameRun &) = delete;
	GameRun &operator=(const GameRun &) = delete;
	~GameRun();

	// Starts the game and runs it until play begins. A failure throws std::runtime_error.
	void Start(const std::string &user = "", const std::string &language = "");
	bool IsRunning() const { return application != nullptr; }
	void Frame();
	void Run(double seconds);
	// The application lies in the background for so long.
	void Away(double seconds);
	bool Screenshot(const std::string &file);
	// Leaves as a player does, saving.
	void Quit();
	// Ends at once, saving nothing.
	void Kill();

private:
	std::string folder;
	bool ownsFolder;
	std::unique_ptr<Application> application;
};
