#include "engine/Audio.h"

#include "engine/Folders.h"
#include "engine/Log.h"

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <memory>
#include <unordered_map>
#include <vector>

struct AudioClipData {
	std::string file;
};

static std::vector<AudioSource *> sources;

static std::string LowerCase(std::string text) {
	for(char &letter : text)
		if(letter >= 'A' && letter <= 'Z')
			letter += 'a' - 'A';
	return text;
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
	for(std::filesystem::recursive_directory_iterator entry(listed + "/Sound", error), end; entry != end; entry.increment(error))
		if(entry->path().extension() == ".ogg")
			files[LowerCase(std::filesystem::relative(entry->path(), listed, error).replace_extension().generic_string())]
				= entry->path().string();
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
	clip->path = path;
	const auto file = SoundFiles().find(LowerCase(path));
	std::string content;
	if(file == SoundFiles().end() || !Folders::ReadFile(file->second, content)) {
		Log("There is no sound " + path);
		return clip.get();
	}
	clip->seconds = SecondsOf(content);
	if(clip->seconds <= 0)
		Log("The sound " + path + " is damaged");
	else
		clip->data = new AudioClipData{file->second};
	return clip.get();
}

AudioSource::AudioSource() : channel(int(sources.size())) {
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
	secondsLeft = clip ? clip->seconds : 0;
}

void AudioSource::Stop() {
	secondsLeft = 0;
}

void AudioSource::SetVolume(float newVolume) {
	volume = std::clamp(newVolume, 0.0f, 1.0f);
}

void AudioSource::Advance(float seconds) {
	for(AudioSource *source : sources)
		source->secondsLeft = std::max(0.0f, source->secondsLeft - seconds);
}

void AudioSource::PauseAll(bool) {}
