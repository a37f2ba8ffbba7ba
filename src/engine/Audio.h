#pragma once

#include <memory>
#include <string>

struct AudioClipData;

// A sound by its path ("Sound/sfx/klick_1"), loaded once. A missing one lasts 0 seconds and is logged once.
class AudioClip {
public:
	static const AudioClip *Find(const std::string &path);

private:
	friend class AudioSource;
	float seconds = 0;
	std::shared_ptr<AudioClipData> data;
};

// Plays one clip at a time. How long it plays is counted in game time, so a machine without a sound device behaves the
// same. Nothing loops.
class AudioSource {
public:
	AudioSource();
	AudioSource(const AudioSource &) = delete;
	AudioSource &operator=(const AudioSource &) = delete;
	~AudioSource();

	void SetClip(const AudioClip *newClip);
	void Play();
	void Stop();
	bool IsPlaying() const { return secondsLeft > 0; }
	// From 0 to 1, at once, also while it plays.
	void SetVolume(float newVolume);

	// Without a device everything goes on in silence.
	static bool OpenDevice();
	static void CloseDevice();
	// The device is gone. Another one, or the same, is taken as soon as there is one.
	static void LoseDevice();
	// Moves all sources on; called once a frame.
	static void Advance(float seconds);
	// Silences the device while the application is in the background.
	static void PauseAll(bool paused);

private:
	static void FindDevice();
	void Sound(bool plays);
	void ApplyVolume();

	const AudioClip *clip = nullptr;
	float volume = 1;
	float secondsLeft = 0;
	int channel;
};
