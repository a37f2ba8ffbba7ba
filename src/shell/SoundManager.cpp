#include "shell/SoundManager.h"

#include "engine/Chance.h"
#include "engine/Log.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "town/HeroData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <string>

static constexpr float MUSIC_FADE_OUT_SPEED = 1;
static constexpr int MAX_HIGH_PRIO_SFX = 2;
static constexpr int MAX_MID_PRIO_SFX = 2;
static constexpr int MAX_LOW_PRIO_SFX = 2;
static constexpr int SOURCES = MAX_HIGH_PRIO_SFX + MAX_MID_PRIO_SFX + MAX_LOW_PRIO_SFX;
static constexpr int MUSIC_TRACKS = 3;
// Two of the same in one moment would only be louder, or stutter.
static constexpr float ONE_MOMENT = 0.05f;
static constexpr float JINGLE_MUSIC_VOLUME = 0.25f;
static constexpr float JINGLE_FADE_IN = 0.75f;
static constexpr float DELAY_AFTER_LEVEL_UP = 0.5f;

// Effects, and with which step each is loaded.
static constexpr struct {
	int step;
	SFX sfx;
	const char *clip;
} EFFECTS[] = {
	{7, SFX::GOLD_GAIN, "Sound/sfx/level_up_diamonddrop"},
	{7, SFX::TREASURE_SMALL, "Sound/sfx/chestrewardnormal_v6"},
	{7, SFX::TREASURE_MEDIUM, "Sound/sfx/chestrewardmedium_v5"},
	{7, SFX::TREASURE_BIG, "Sound/sfx/chestrewardbig_v5"},
	{7, SFX::TREASURE_NEW, "Sound/sfx/employee_new"},
	{7, SFX::QUEST_START, "Sound/sfx/questnew"},
	{7, SFX::QUEST_FINISH, "Sound/sfx/questdonev2"},
	{8, SFX::DOOR_OPEN, "Sound/sfx/dooropen_1"},
	{8, SFX::DOOR_CLOSE, "Sound/sfx/doorclose_1"},
	{8, SFX::DWARF_1A, "Sound/sfx/dwarf1_1"},
	{8, SFX::DWARF_1B, "Sound/sfx/dwarf1_3"},
	{8, SFX::DWARF_2, "Sound/sfx/dwarf2_1"},
	{8, SFX::ELF_1A, "Sound/sfx/elf1_1"},
	{8, SFX::ELF_1B, "Sound/sfx/elf1_3"},
	{8, SFX::ELF_2, "Sound/sfx/elf2_1"},
	{8, SFX::HUMAN_MALE_1A, "Sound/sfx/human1_1"},
	{8, SFX::HUMAN_MALE_1B, "Sound/sfx/human1_3"},
	{8, SFX::HUMAN_MALE_2, "Sound/sfx/human2_1"},
	{8, SFX::HUMAN_FEMALE_1A, "Sound/sfx/human3_1"},
	{8, SFX::HUMAN_FEMALE_1B, "Sound/sfx/human3_3"},
	{8, SFX::HUMAN_FEMALE_2, "Sound/sfx/human4_1"},
	{8, SFX::KACHING_1, "Sound/sfx/kaching1_1"},
	{8, SFX::PLOPP_1, "Sound/sfx/plopp1_2"},
	{9, SFX::PLOPP_2, "Sound/sfx/plopp2_2"},
	{9, SFX::BLING_2, "Sound/sfx/bling4b_4"},
	{9, SFX::WUUSCH_1, "Sound/sfx/wuusch1_1"},
	{9, SFX::WUUSCH_2, "Sound/sfx/wuusch2_1"},
	{9, SFX::SPLASH_1, "Sound/sfx/splash1"},
	{9, SFX::KILL_SPLASH, "Sound/sfx/impact_flesh2"},
	{9, SFX::KACHING_2, "Sound/sfx/kaching2_1"},
	{9, SFX::RASCHEL_1, "Sound/sfx/raschel1_1"},
	{9, SFX::BOOST_1, "Sound/sfx/bling4b_4"},
	{9, SFX::KLICK_1, "Sound/sfx/klick_1"},
	{9, SFX::PLOPP_DOWN, "Sound/sfx/plopp_down_1"},
	{9, SFX::CAT_1, "Sound/sfx/cat_1"},
	{9, SFX::BOOST_2, "Sound/sfx/boost2_2"},
	{9, SFX::BOOST_LVL_UP, "Sound/sfx/boostLvlUp_2"},
	{10, SFX::WUUMP_1, "Sound/sfx/wuump1_1"},
	{10, SFX::UNLOCK, "Sound/sfx/unlock_1"},
	{10, SFX::LOCK, "Sound/sfx/lock_1"},
	{10, SFX::KOBOLD_1, "Sound/sfx/kobold_steps_loop"},
	{10, SFX::KOBOLD_2, "Sound/sfx/kobold2_1"},
	{10, SFX::KOBOLD_3, "Sound/sfx/kobold3_1"},
	{10, SFX::KOBOLD_4, "Sound/sfx/kobold4_1"},
	{10, SFX::UNICORN_2, "Sound/sfx/unicorn2_1"},
	{10, SFX::UNICORN_3, "Sound/sfx/unicorn3_1"},
	{10, SFX::UNICORN_4, "Sound/sfx/unicorn4_1"},
	{10, SFX::UNICORN_1, "Sound/sfx/unicorn1_3"},
	{10, SFX::STONE_RAIN, "Sound/sfx/stonerain_1"},
};

void SoundManager::Init(int step) {
	if(!GameManager::SOUNDS_ENABLED)
		return;
	switch(step) {
		case 0:
			bgmAudioSource = std::make_unique<AudioSource>();
			for(int i = 0; i < SOURCES; ++i) {
				sfxAudioSource.push_back(std::make_unique<AudioSource>());
				sfxAudioSource.back()->SetVolume(sfxDefaultVolume);
			}
			break;
		case 1: bgmMusicList.push_back(AudioClip::Find("Sound/keepvale1")); break;
		case 2:
			bgmMusicList.push_back(
				AudioClip::Find(GameManager::WINTER_MAP ? "Sound/winter/keepvale4" : "Sound/summer/keepvale2"));
			break;
		case 3: bgmMusicList.push_back(AudioClip::Find("Sound/keepvale3")); break;
		case 4: bgmIntro = AudioClip::Find("Sound/keepvale_intro2"); break;
		case 5: dialog = AudioClip::Find("Sound/keepvale_dialog1"); break;
		case 6: levelUp = AudioClip::Find("Sound/level_up2"); break;
		case 7:
			treasureJingle = AudioClip::Find("Sound/truhenkobold_jingle");
			treasureLoop = AudioClip::Find("Sound/truhenkobold_loop");
			break;
		case 11:
			if(GameManager::WINTER_MAP && GameManager::instance->GetPlayerData()->cityLevel >= 4)
				musicPool = {1, 0, 2};
			else
				musicPool = {0, 2, 1};
			GameEventManager::instance->Register(this);
			mayContinueMusic = true;
			break;
	}
	for(const auto &effect : EFFECTS)
		if(effect.step == step)
			sfxList[static_cast<int>(effect.sfx)] = AudioClip::Find(effect.clip);
}

void Play(SFX sound) {
	if(SoundManager *sounds = GameManager::instance->GetSoundManager())
		sounds->PlaySFX(sound);
}

// Important effects may use more sources, and cut one off when all are busy; others are then dropped.
void SoundManager::PlaySFX(SFX sfx) {
	const int number = static_cast<int>(sfx);
	if(sfxAudioSource.empty() || number < 0 || number >= static_cast<int>(SFX::MAX_SFX) || !sfxList[number]
		|| sfxAges[number] < ONE_MOMENT)
		return;
	sfxAges[number] = 0;
	const int first = sfx < SFX::MID_PRIO ? MAX_HIGH_PRIO_SFX + MAX_MID_PRIO_SFX
		: sfx < SFX::HIGH_PRIO ? MAX_LOW_PRIO_SFX : 0;
	const auto free = std::find_if(sfxAudioSource.begin() + first, sfxAudioSource.end(),
		[](const std::unique_ptr<AudioSource> &source) { return !source->IsPlaying(); });
	if(free == sfxAudioSource.end() && sfx < SFX::HIGH_PRIO)
		return;
	AudioSource &source = free == sfxAudioSource.end() ? *sfxAudioSource.back() : **free;
	source.Stop();
	source.SetClip(sfxList[number]);
	source.Play();
	CheckForUpdateBGMVolume(sfx);
}

void SoundManager::CheckForUpdateBGMVolume(SFX sfx) {
	if(sfx != SFX::QUEST_START && sfx != SFX::QUEST_FINISH)
		return;
	musicVolumeReduceValue = JINGLE_MUSIC_VOLUME;
	musicVolumeReduceTimer = sfx == SFX::QUEST_START ? 1.75f : 2.75f;
}

void SoundManager::PlayHeroSound(HeroData *hero, bool isPositive) {
	static constexpr SFX VOICES[][3] = {{SFX::HUMAN_MALE_1A, SFX::HUMAN_MALE_1B, SFX::HUMAN_MALE_2},
		{SFX::HUMAN_FEMALE_1A, SFX::HUMAN_FEMALE_1B, SFX::HUMAN_FEMALE_2}, {SFX::ELF_1A, SFX::ELF_1B, SFX::ELF_2},
		{SFX::DWARF_1A, SFX::DWARF_1B, SFX::DWARF_2}};
	if(!GameManager::SOUNDS_ENABLED)
		return;
	const int voice = hero->heroRace == HeroRace::DWARF ? 3 : hero->heroRace == HeroRace::ELF ? 2
		: hero->heroGender == HeroGender::FEMALE ? 1 : 0;
	PlaySFX(VOICES[voice][isPositive ? Chance::Looks().Range(0, 2) : 2]);
}

void SoundManager::PlayMusic(const AudioClip *clip) {
	fadeOutMusic = false;
	isJingle = clip == levelUp || clip == treasureJingle;
	bgmAudioSource->SetVolume(musicDefaultVolume);
	bgmAudioSource->SetClip(clip);
	bgmAudioSource->Play();
}

void SoundManager::PlayLevelUp() {
	mayContinueMusic = false;
	if(!bgmAudioSource)
		return;
	StopMusic();
	PlayMusic(levelUp);
}

void SoundManager::PlayTreasureCollect() {
	if(!bgmAudioSource)
		return;
	StopMusic();
	PlaySFX(SFX::KACHING_2);
	PlayMusic(treasureJingle);
}

void SoundManager::StopMusic() {
	if(bgmAudioSource)
		bgmAudioSource->Stop();
}

void SoundManager::FadeOutMusic() {
	if(!bgmAudioSource || !bgmAudioSource->IsPlaying())
		return;
	musicVolumeMultiplier = 1;
	fadeOutMusic = true;
}

// The town's own music simply goes on.
void SoundManager::LeaveGame() {
	Unmute();
	if(!standardLoopPlaying)
		FadeOutMusic();
	mayContinueMusic = true;
	delayedContinueMusic = introPlayed = false;
}

void SoundManager::SetVolume(float music, float sfx) {
	musicDefaultVolume = music;
	sfxDefaultVolume = sfx;
	if(bgmAudioSource)
		bgmAudioSource->SetVolume(music);
	for(const std::unique_ptr<AudioSource> &source : sfxAudioSource)
		source->SetVolume(sfx);
}

void SoundManager::Mute() {
	if(isMuted)
		return;
	musicDefaultVolumeBeforeMute = musicDefaultVolume;
	sfxDefaultVolumeBeforeMute = sfxDefaultVolume;
	isMuted = true;
	SetVolume(0, 0);
}

void SoundManager::Unmute() {
	if(!isMuted)
		return;
	isMuted = false;
	SetVolume(musicDefaultVolumeBeforeMute, sfxDefaultVolumeBeforeMute);
}

void SoundManager::Update(float seconds) {
	Behaviour::Update(seconds);
	for(float &age : sfxAges)
		age += seconds;
	if(!bgmAudioSource || GameManager::instance->isLoading)
		return;
	if(delayedContinueMusic) {
		continueMusicDelay -= seconds;
		if(continueMusicDelay < 0) {
			mayContinueMusic = true;
			delayedContinueMusic = false;
		}
	}
	UpdateMusicVolume(seconds);
	if(!bgmAudioSource->IsPlaying() && mayContinueMusic)
		StartNextMusic();
}

void SoundManager::UpdateMusicVolume(float seconds) {
	if(fadeOutMusic) {
		musicVolumeMultiplier = std::max(musicVolumeMultiplier - seconds * MUSIC_FADE_OUT_SPEED, 0.f);
		bgmAudioSource->SetVolume(musicVolumeMultiplier * musicDefaultVolume);
		if(musicVolumeMultiplier == 0) {
			fadeOutMusic = false;
			musicVolumeReduceTimer = 0;
			StopMusic();
		}
	} else if(musicVolumeReduceTimer > 0) {
		musicVolumeReduceTimer -= seconds;
		if(musicVolumeReduceTimer <= JINGLE_FADE_IN)
			musicVolumeReduceValue = std::min(musicVolumeReduceValue + seconds, 1.f);
		if(musicVolumeReduceTimer <= 0)
			musicVolumeReduceValue = 1;
		if(!isJingle)
			bgmAudioSource->SetVolume(musicDefaultVolume * musicVolumeReduceValue);
	}
}

// The intro, a dialog and the chest screen have music of their own; otherwise the next track of the playlist comes.
void SoundManager::StartNextMusic() {
	const GameManager &game = *GameManager::instance;
	standardLoopPlaying = false;
	if(game.GetPlayerData()->showIntro) {
		if(!introPlayed)
			PlayMusic(bgmIntro);
		introPlayed = true;
		return;
	}
	introPlayed = false;
	const TutorialManager &tutorial = *game.GetTutorialManager();
	if(tutorial.tutorialScreen || tutorial.WillTriggerTutorial()) {
		PlayMusic(dialog);
		return;
	}
	if(game.IsOpen(ScreenKind::CHEST)) {
		PlayMusic(treasureLoop);
		return;
	}
	if(musicPool.empty())
		FillMusicPool();
	musicSelection = musicPool.front();
	musicPool.erase(musicPool.begin());
	if(musicSelection >= static_cast<int>(bgmMusicList.size())) {
		Log("music selection exceed : " + std::to_string(musicSelection) + " listcount:"
			+ std::to_string(bgmMusicList.size()));
		return;
	}
	PlayMusic(bgmMusicList[musicSelection]);
	standardLoopPlaying = true;
}

// All tracks in a new order, never beginning with the one just heard.
void SoundManager::FillMusicPool() {
	while(musicPool.size() < MUSIC_TRACKS) {
		const int track = Chance::Looks().Range(0, MUSIC_TRACKS);
		if(std::ranges::find(musicPool, track) == musicPool.end() && (!musicPool.empty() || track != musicSelection))
			musicPool.push_back(track);
	}
}

void SoundManager::OnEventReceived(const GameEvent &event) {
	const float *volume = event.eventObject.As<float>();
	switch(event.eventType) {
		case EventType::GAME_EVENT_FINISH_TUTORIAL:
			if(!standardLoopPlaying)
				FadeOutMusic();
			break;
		case EventType::GAME_EVENT_CLOSE_LEVEL_UP_SCREEN:
			delayedContinueMusic = true;
			continueMusicDelay = DELAY_AFTER_LEVEL_UP;
			break;
		case EventType::GAME_EVENT_TOGGLE_MUSIC_VOLUME:
			if(volume)
				SetVolume(*volume, sfxDefaultVolume);
			break;
		case EventType::GAME_EVENT_TOGGLE_SFX_VOLUME:
			if(volume)
				SetVolume(musicDefaultVolume, *volume);
			break;
		default:
			break;
	}
}
