#include "engine/Audio.h"

#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Utf8.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <memory>
#include <unordered_map>
#include <vector>

static constexpr int SAMPLES_PER_SECOND = 44100;
static constexpr int BUFFERED_SAMPLES = 1024;
static constexpr int CHANNELS = 16;
// A lost device is looked for as often as this.
static constexpr float RETRY_SECONDS = 3;
static constexpr std::string_view EFFECTS_FOLDER = "sound/sfx/";

// What the device plays: effects lie decoded in memory, music is read while it plays.
struct AudioClipData {
	// Effects that are heard all the time have several takes, which are played in turn.
	std::vector<std::string> takes;
	bool isEffect;
	std::vector<Mix_Chunk *> effects{};
	size_t turn = 0;
	Mix_Music *music = nullptr;
	bool isBroken = false;

	bool Open();
	void Close();
};

static std::vector<AudioSource *> sources;
static std::vector<AudioClipData *> opened;
static bool hasDevice = false;
// 0 unless a device was lost.
static float secondsToRetry = 0;

bool AudioClipData::Open() {
	if(!effects.empty() || music)
		return true;
	if(isBroken)
		return false;
	if(isEffect) {
		for(const std::string &take : takes)
			if(Mix_Chunk *effect = Mix_LoadWAV(take.c_str()))
				effects.push_back(effect);
	} else
		music = Mix_LoadMUS(takes[0].c_str());
	isBroken = effects.empty() && !music;
	if(isBroken)
		Log("The sound " + takes[0] + " can't be played: " + Mix_GetError());
	else
		opened.push_back(this);
	return !isBroken;
}

void AudioClipData::Close() {
	for(Mix_Chunk *effect : effects)
		Mix_FreeChunk(effect);
	if(music)
		Mix_FreeMusic(music);
	effects.clear();
	music = nullptr;
}

// All sound files below the asset folder, by the path that the game uses. What isn't listed can't be opened.
static const std::unordered_map<std::string, std::string> &SoundFiles() {
	static std::unordered_map<std::string, std::string> files;
	static std::string listed;
	if(listed == Folders::Assets())
		return files;
	listed = Folders::Assets();
	files.clear();
	std::error_code error;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(listed + "/Sound", error))
		if(entry.path().extension() == ".ogg")
			files[LowerCase(entry.path().lexically_relative(listed).replace_extension().generic_string())]
				= entry.path().string();
	return files;
}

// An OGG file says at its start how many samples a second has, and at its last page how many there are.
static float SecondsOf(const std::string &ogg) {
	constexpr std::string_view START = "\x01vorbis";
	const size_t start = ogg.find(START);
	const size_t lastPage = ogg.rfind("OggS");
	if(start == std::string::npos || start + 16 > ogg.size() || lastPage == std::string::npos || lastPage + 14 > ogg.size())
		return 0;
	uint32_t samplesPerSecond = 0;
	int64_t samples = 0;
	std::memcpy(&samplesPerSecond, ogg.data() + start + 12, sizeof samplesPerSecond);
	std::memcpy(&samples, ogg.data() + lastPage + 6, sizeof samples);
	return samplesPerSecond > 0 && samples > 0 ? float(double(samples) / samplesPerSecond) : 0;
}

const AudioClip *AudioClip::Find(const std::string &path) {
	static std::unordered_map<std::string, std::unique_ptr<AudioClip>> clips;
	std::unique_ptr<AudioClip> &clip = clips[LowerCase(path)];
	if(clip)
		return clip.get();
	clip = std::make_unique<AudioClip>();
	const std::string name = LowerCase(path);
	std::vector<std::string> takes;
	// The second take of "klick_1" is called "klick_1.2". A clip lasts as long as its longest.
	for(auto file = SoundFiles().find(name); file != SoundFiles().end();
			file = SoundFiles().find(name + "." + std::to_string(takes.size() + 1))) {
		std::string content;
		if(Folders::ReadFile(file->second, content))
			clip->seconds = std::max(clip->seconds, SecondsOf(content));
		takes.push_back(file->second);
	}
	if(takes.empty())
		Log("There is no sound " + path);
	else if(clip->seconds <= 0)
		Log("The sound " + path + " is damaged");
	else
		clip->data = std::make_shared<AudioClipData>(
			AudioClipData{.takes = takes, .isEffect = name.starts_with(EFFECTS_FOLDER)});
	return clip.get();
}

// Sources share the device's channels by number; a source that goes leaves its own to the next.
AudioSource::AudioSource() {
	for(channel = 0; std::ranges::find(sources, channel, &AudioSource::channel) != sources.end();)
		++channel;
	sources.push_back(this);
}

AudioSource::~AudioSource() {
	Stop();
	std::erase(sources, this);
}

void AudioSource::SetClip(const AudioClip *newClip) {
	Stop();
	clip = newClip;
}

void AudioSource::Play() {
	Stop();
	secondsLeft = clip ? clip->seconds : 0;
	if(IsPlaying())
		Sound(true);
}

void AudioSource::Stop() {
	if(IsPlaying())
		Sound(false);
	secondsLeft = 0;
}

void AudioSource::SetVolume(float newVolume) {
	volume = std::clamp(newVolume, 0.0f, 1.0f);
	if(IsPlaying())
		ApplyVolume();
}

void AudioSource::Advance(float seconds) {
	for(AudioSource *source : sources)
		source->secondsLeft = std::max(0.0f, source->secondsLeft - seconds);
	if(secondsToRetry > 0 && (secondsToRetry -= seconds) <= 0)
		FindDevice();
}

bool AudioSource::OpenDevice() {
	if(SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudio(SAMPLES_PER_SECOND, AUDIO_S16SYS, 2, BUFFERED_SAMPLES) != 0)
		return false;
	Mix_AllocateChannels(CHANNELS);
	hasDevice = true;
	return true;
}

void AudioSource::CloseDevice() {
	if(!hasDevice)
		return;
	hasDevice = false;
	for(AudioClipData *data : opened)
		data->Close();
	opened.clear();
	Mix_CloseAudio();
}

void AudioSource::LoseDevice() {
	CloseDevice();
	secondsToRetry = RETRY_SECONDS;
}

// Music goes on where it would be by now.
void AudioSource::FindDevice() {
	if(!OpenDevice()) {
		secondsToRetry = RETRY_SECONDS;
		return;
	}
	for(AudioSource *source : sources)
		if(source->IsPlaying() && source->clip->data && !source->clip->data->isEffect) {
			source->Sound(true);
			Mix_SetMusicPosition(double(source->clip->seconds - source->secondsLeft));
		}
}

void AudioSource::PauseAll(bool paused) {
	if(!hasDevice)
		return;
	if(paused) {
		Mix_Pause(-1);
		Mix_PauseMusic();
	} else {
		Mix_Resume(-1);
		Mix_ResumeMusic();
	}
}

// What can be heard. The game goes by its own count of the time, so a failure here costs only the sound.
void AudioSource::Sound(bool plays) {
	if(!hasDevice || !clip->data || !clip->data->Open())
		return;
	if(clip->data->music && plays)
		Mix_PlayMusic(clip->data->music, 0);
	else if(clip->data->music)
		Mix_HaltMusic();
	else if(plays)
		Mix_PlayChannel(channel, clip->data->effects[clip->data->turn++ % clip->data->effects.size()], 0);
	else
		Mix_HaltChannel(channel);
	ApplyVolume();
}

void AudioSource::ApplyVolume() {
	if(!hasDevice || !clip->data)
		return;
	const int level = int(std::lround(volume * MIX_MAX_VOLUME));
	if(clip->data->music)
		Mix_VolumeMusic(level);
	else
		Mix_Volume(channel, level);
}
