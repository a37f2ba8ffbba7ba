#include "tutorial/IntroScreen.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Elements.h"

static const TemplateOf<IntroScreen> TEMPLATE(PrefabFactory::INTRO_SCREEN);

static constexpr int PAGES = 4;
static constexpr float FADE_SPEED = 1;
static constexpr float READ_SECONDS = 3, LAST_READ_SECONDS = 5;
static constexpr float TEXT_WIDTH = 0.8f, TEXT_SIZE = 48;

void IntroScreen::Create() {
	// Another player may have been in his town until now.
	Game().GetSoundManager()->StopMusic();
	background = Elements::AddArea(object, {Screen::Width() / 2, Screen::Height() / 2, 0.1f}, Screen::Width(),
		Screen::Height(), {0, 0, 0, 1});
	introText = Elements::AddText(object, "", {Screen::Width() / 2, Screen::Height() / 2, 0},
		{.size = TEXT_SIZE * GameManager::GetDefaultScale(), .alignment = TextAlignment::CENTER, .outline = {0, 0, 0, 0},
			.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = Screen::Width() * TEXT_WIDTH});
	TakeTouches(InputControlManager::HUD_INPUT_Z);
	NextPage();
}

void IntroScreen::NextPage() {
	if(++introTextStep > PAGES) {
		phase = FADE_OUT;
		status = 1;
		Game().GetBottomBarManager()->SetDisplayMode(0, false);
		Game().GetHUDManager()->SetDisplayMode(0, false);
		return;
	}
	phase = TEXT_FADE_IN;
	status = 0;
	introText->GetText()->SetText(GetText("INTRO_" + std::to_string(introTextStep)));
}

void IntroScreen::Update(float seconds) {
	Behaviour::Update(seconds);
	if(phase == READING) {
		textReadDelay -= seconds;
		if(textReadDelay <= 0)
			phase = TEXT_FADE_OUT;
		return;
	}
	status = Approach(status, phase == TEXT_FADE_IN ? 1 : 0, FADE_SPEED * seconds);
	if(phase == FADE_OUT) {
		background->GetSprite().SetAlpha(status);
		if(status <= 0)
			Finish();
		return;
	}
	introText->GetText()->SetColor({1, 1, 1, status});
	if(phase == TEXT_FADE_IN && status >= 1) {
		phase = READING;
		textReadDelay = introTextStep == PAGES ? LAST_READ_SECONDS : READ_SECONDS;
	} else if(phase == TEXT_FADE_OUT && status <= 0)
		NextPage();
}

// The first tap lets the page go, the second brings the next one.
bool IntroScreen::OnClick(float, float) {
	if(phase == TEXT_FADE_OUT)
		status = 0;
	else if(phase != FADE_OUT)
		phase = TEXT_FADE_OUT;
	return true;
}

// The town comes to life, and the first speaker brings his own music.
void IntroScreen::Finish() {
	Player().showIntro = false;
	Game().GetSoundManager()->StopMusic();
	object->Destroy();
}
