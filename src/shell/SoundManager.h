#pragma once

#include "engine/Audio.h"
#include "engine/Behaviour.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <memory>
#include <vector>

class HeroData;

// Effects by their use; low, middle and high importance begin at the marks.
enum class SFX {
	LOW_PRIO = 0, DOOR_OPEN, DOOR_CLOSE, DWARF_1A, DWARF_1B, DWARF_2, ELF_1A, ELF_1B, ELF_2, HUMAN_MALE_1A, HUMAN_MALE_1B,
	HUMAN_MALE_2, HUMAN_FEMALE_1A, HUMAN_FEMALE_1B, HUMAN_FEMALE_2, KACHING_1,
	MID_PRIO, PLOPP_1, PLOPP_2, BLING_2, WUUSCH_1, WUUSCH_2, SPLASH_1, KILL_SPLASH, KACHING_2, RASCHEL_1, BOOST_1,
	KLICK_1, WUUMP_1, UNLOCK, LOCK, KOBOLD_1, KOBOLD_2, KOBOLD_3, KOBOLD_4, UNICORN_2, UNICORN_3, UNICORN_4, PLOPP_DOWN,
	CAT_1,
	HIGH_PRIO, BOOST_2, BOOST_LVL_UP, UNICORN_1, STONE_RAIN, GOLD_GAIN, TREASURE_SMALL, TREASURE_MEDIUM, TREASURE_BIG,
	TREASURE_NEW, QUEST_START, QUEST_FINISH,
	MAX_SFX,
};

// Silent before the game has loaded.
void Play(SFX sound);

// Plays the music, one piece after the other as the game goes, and the effects on the sources that their importance allows.
class SoundManager : public Behaviour, public GameEventReceiver {
public:
	// Loads one piece a call, while the game loads; the last step starts the music.
	void Init(int step);
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	void PlaySFX(SFX sfx);
	void PlayHeroSound(HeroData *hero, bool isPositive);
	void PlayLevelUp();
	void PlayTreasureCollect();
	void StopMusic();
	void FadeOutMusic();
	void SetVolume(float music, float sfx);
	// Another game takes the place of this one, whatever it was playing.
	void LeaveGame();
	void Mute();
	void Unmute();
	// Quest jingles are heard over quieter music.
	void CheckForUpdateBGMVolume(SFX sfx);
	// What the player has chosen, also while everything is muted.
	float MusicVolume() const { return isMuted ? musicDefaultVolumeBeforeMute : musicDefaultVolume; }
	float SFXVolume() const { return isMuted ? sfxDefaultVolumeBeforeMute : sfxDefaultVolume; }

	float musicDefaultVolume = 0.5f;
	float sfxDefaultVolume = 0.75f;

private:
	void PlayMusic(const AudioClip *clip);
	void StartNextMusic();
	void FillMusicPool();
	void UpdateMusicVolume(float seconds);

	std::vector<const AudioClip *> bgmMusicList;
	std::array<const AudioClip *, static_cast<int>(SFX::MAX_SFX)> sfxList{};
	// Seconds since each effect was last begun.
	std::array<float, static_cast<int>(SFX::MAX_SFX)> sfxAges{};
	std::unique_ptr<AudioSource> bgmAudioSource;
	std::vector<std::unique_ptr<AudioSource>> sfxAudioSource;
	const AudioClip *bgmIntro = nullptr;
	const AudioClip *dialog = nullptr;
	const AudioClip *treasureJingle = nullptr;
	const AudioClip *treasureLoop = nullptr;
	const AudioClip *levelUp = nullptr;
	int musicSelection = 0;
	std::vector<int> musicPool;
	bool introPlayed = false;
	bool standardLoopPlaying = false;
	bool mayContinueMusic = false;
	bool delayedContinueMusic = false;
	float continueMusicDelay = 0;
	float musicVolumeMultiplier = 1;
	bool fadeOutMusic = false;
	// What plays in the music's place is heard in full, also beside the sound of a quest.
	bool isJingle = false;
	float musicVolumeReduceValue = 1;
	float musicVolumeReduceTimer = 0;
	bool isMuted = false;
	float musicDefaultVolumeBeforeMute = 0;
	float sfxDefaultVolumeBeforeMute = 0;
};
