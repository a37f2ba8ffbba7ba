#include "tutorial/HintPrefab.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "engine/Utf8.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "town/InputControlManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static const TemplateOf<HintPrefab> TEMPLATE(PrefabFactory::HINT_PREFAB);

static constexpr float SPACER = 16;
static constexpr float HEIGHT = 160;
static constexpr float WIDTH_BESIDE_TEXT = 290;
static constexpr float EXIT_ICON = 64;
// The right border of the panel lies beyond the screen's edge.
static constexpr float HIDDEN_BORDER = 8;
static constexpr float SLIDE_SPEED = 2400;
static constexpr float INITIAL_DELAY = 0.5f;
static constexpr float SHORTEST_RETURN = 3;
static constexpr float LONGEST_LIFE = 120;
static constexpr float INPUT_Z = 2, EXIT_INPUT_Z = -20;
static constexpr float TEXT_SIZE = 26;
// Shares of the screen's width: long texts get more of it.
static constexpr float TEXT_WIDTH = 0.35f, WIDEST_TEXT = 0.75f, WIDTH_PER_LETTER = 0.01f;
static constexpr int SHORT_TEXT = 55, SHORT_CHINESE_TEXT = 28;
static constexpr Color DARK{0.15f, 0.15f, 0.15f, 1};

static float TextWidthFor(const std::string &text) {
	const int letters = CountCharacters(text) - (LocalizationManager::IsChinese() ? SHORT_CHINESE_TEXT : SHORT_TEXT);
	return std::min(TEXT_WIDTH + WIDTH_PER_LETTER * static_cast<float>(std::max(letters, 0)), WIDEST_TEXT);
}

void HintPrefab::Create(const std::string &text, float showSeconds, float height) {
	secondsLeft = showSeconds;
	delay = INITIAL_DELAY;
	const float scale = GameManager::GetDefaultScale();
	scaledWidth = Screen::Width() / scale;
	const Handle<SceneObject> contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);

	backgroundBox = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	SceneObject *panel = backgroundBox->object;
	SceneObject *words = Elements::AddText(panel, text, {2 * SPACER + EXIT_ICON, HEIGHT - SPACER, -0.1f}, {.size = TEXT_SIZE,
		.alignment = TextAlignment::TOP_LEFT, .face = DARK, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = TextWidthFor(text) * scaledWidth});
	backgroundBox->Create({"Tutorial/unicorn_tip_box3"}, Elements::TextWidth(*words) + WIDTH_BESIDE_TEXT, HEIGHT);
	Elements::AddSprite(panel, "GFX/Tutorial/unicorn_tip_240", {backgroundBox->GetWidth() + 4, 8, -0.1f}, 0.75f);
	panel->SetParent(contentHolder);
	panel->SetPosition(scaledWidth, height / scale + SPACER / 2, 0);

	const Handle<DefaultButton> exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	exitButton->object->SetParent(panel);
	exitButton->object->SetPosition(SPACER, HEIGHT - EXIT_ICON - SPACER, -0.1f);
	SceneObject *icon = Elements::AddSprite(exitButton->object, "GFX/Menu/button_close_64", {0, 0, -0.1f});
	exitButton->CreateDynamic(icon, EXIT_ICON, EXIT_ICON, scale, EXIT_INPUT_Z, 2);
	exitButton->SetClickEvent(EventType::GAME_EVENT_START_CLOSE_HINT);
	exitButton->AddSwitchableComponent(icon);
	Game().GetInputControlManager()->Register(this, panel, backgroundBox->GetWidth() * scale, HEIGHT * scale, INPUT_Z);
}

bool HintPrefab::IsTownCovered() {
	const GameManager &game = Game();
	return !game.IsCityTabActive() || Tutorial().tutorialScreen || game.GetScreens().HoldGame()
		|| (game.IsOpen(ScreenKind::HERO_SELECT) && Player().cityLevel > 1);
}

void HintPrefab::UpdateCover() {
	const bool isCovered = IsTownCovered();
	if(isAside && !isCovered) {
		fadeOut = fadeOut || std::exchange(wasAside, true);
		secondsLeft = std::max(secondsLeft, SHORTEST_RETURN);
	}
	isAside = isCovered;
}

void HintPrefab::Update(float seconds) {
	Behaviour::Update(seconds);
	UpdateCover();
	totalLifeTime += seconds;
	const bool isWanted = !fadeOut && !isAside;
	const float fullWidth = backgroundBox->GetWidth() - HIDDEN_BORDER;
	delay = isWanted ? delay - seconds : INITIAL_DELAY;
	if(!isWanted || delay < 0)
		shownWidth = Approach(shownWidth, isWanted ? fullWidth : 0, SLIDE_SPEED * seconds);
	SceneObject &panel = *backgroundBox->object;
	panel.SetPosition(scaledWidth - shownWidth, panel.Position().y, 0);
	if(shownWidth >= fullWidth && (secondsLeft -= seconds) <= 0)
		FadeOut();
	if((fadeOut && shownWidth <= 0) || totalLifeTime >= LONGEST_LIFE)
		object->Destroy();
}
