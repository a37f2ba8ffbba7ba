#include "ui/hud/HUDManager.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/InputControlManager.h"
#include "ui/hud/QuestTaskBox.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

static const TemplateOf<HUDManager> TEMPLATE(PrefabFactory::HUD_MANAGER);

static constexpr float HUD_DEFAULT_HEIGHT = 320;
static constexpr float UPPER_SPACING = 72;
static constexpr float PANEL_WIDTH = 300;
static constexpr float CURRENCY_HEIGHT = 88;
static constexpr float HEROES_HEIGHT = 64;
static constexpr float UNICORN_HEIGHT = 192;
static constexpr float SPACE_HOLDER = 32;
// The panels answer over the open town only: elsewhere a tap on them may go on, or close what is open.
static constexpr float PANEL_INPUT_Z = InputControlManager::CITY_MAP_INPUT_Z - 1;
static constexpr float SLIDE_SECONDS = 0.15f;
static constexpr int DIAMONDS_ASKED_FOR = 100;
// In the minimised modes the city box shows only the experience bar.
static constexpr float CITY_HEIGHT[] = {112, 80, 112, 80};

using enum TextAlignment;
static constexpr const char *NUMBERS = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB;

static Handle<TiledBar> AddBar(SceneObject *parent, Vector3 place, const std::vector<std::string> &looks, float width,
		float height) {
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create(looks, width, height);
	bar->object->SetParent(parent);
	bar->object->SetPosition(place);
	return bar;
}

// A whole panel answers a tap, mostly as the small button in front of it does.
static Handle<DefaultButton> AnswerTaps(SceneObject *panel, float height, float scale, EventType event) {
	const Handle<DefaultButton> button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(panel);
	button->CreateDynamic(nullptr, PANEL_WIDTH, height, scale, PANEL_INPUT_Z, 0);
	button->SetClickEvent(event);
	return button;
}

void HUDManager::Create() {
	const PlayerData &player = Player();
	visualLevel = player.cityLevel;
	visualXPBar = player.cityLevelXPLong;
	visualXPNumber = player.totalCityXPLong;
	visualGold = player.gold;
	visualDiamonds = player.diamonds;

	hudScale = GameManager::GetDefaultScale() - 0.5f * MissingHeight();
	hudWidth = Screen::Width() / hudScale;
	hudHeight = HUD_DEFAULT_HEIGHT + UPPER_SPACING;
	hudHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	hudHolder->SetParent(object);
	hudHolder->SetPosition(0, Screen::Height() - hudHeight * hudScale - UPPER_SPACING, CityMapManager::HUD_Z);
	hudHolder->SetScale(hudScale, hudScale, 1);
	Game().resizeLoadingScene();

	PlaceGroups();
	AddCityBox();
	AddHeroBox();
	AddCurrencies();
	AddUnicornBox();
	groups = {cityBox->object, heroBox, diamondBar, goldBar, unicornButton->object};
	ApplyMode(0, 0, 1);
	AddBonusBars();
	QuestTaskBox *quests = SceneObject::Create("QuestTaskBox")->Add<QuestTaskBox>();
	quests->object->SetParent(hudHolder);
	quests->object->SetPosition(SPACE_HOLDER, 78 + UPPER_SPACING, 0.1f);
	quests->Create(hudScale, hudWidth / 2);
	if(GameManager::SHOW_FPS)
		fpsShow = Elements::AddText(cityBox->object, "", {hudWidth - 100, -100, 0},
			{.alignment = CENTER, .prefab = NUMBERS});
	GameEventManager::instance->Register(this);
}

// Where the lower left corner of each panel is in each mode. What a mode doesn't need stands outside the screen.
void HUDManager::PlaceGroups() {
	const float w = hudWidth, h = hudHeight;
	const float gap = (w - 3 * PANEL_WIDTH - 50 - 4 * SPACE_HOLDER) / 2;
	const float left = SPACE_HOLDER, middle = 364 + gap, right = 746 + 2 * gap, outside = w + SPACE_HOLDER;
	places[CITY] = {{{left, h - 144, 0}, {left, h - 100, 0}, {left, h + 80, 0}, {left, h + 28, 0}}};
	places[HEROES] = {{{left, h - 224, 0}, {-w, h - 224, 0}, {left, h, 0}, {-w, h, 0}}};
	places[DIAMONDS] = {{{middle, h - 120, 0}, {middle, h - 104, 0}, {middle, h + 104, 0}, {middle, h + 24, 0}}};
	places[GOLD] = {{{middle, h - 224, 0}, {right, h - 104, 0}, {middle, h, 0}, {right, h + 24, 0}}};
	places[UNICORN_BOX] = {{{right, h - 224, 0}, {outside, h - 224, 0}, {right, h, 0}, {outside, h - 96, 0}}};
}

Handle<DefaultButton> HUDManager::AddButton(SceneObject *parent, Vector3 place, float scale, const char *icon, float size,
		float border) {
	const Handle<DefaultButton> button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(parent);
	button->object->SetPosition(place);
	button->object->SetScale(scale, scale, 1);
	SceneObject *picture = Elements::AddSprite(button->object, icon, {0, 0, 0});
	button->CreateDynamic(picture, size, size, hudScale, InputControlManager::HUD_INPUT_Z, border, true);
	button->AddSwitchableComponent(picture);
	return button;
}

void HUDManager::AddCityBox() {
	cityBox = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	cityBox->Create({"HUD/default_HUD_alpha_box"}, PANEL_WIDTH, CITY_HEIGHT[0]);
	SceneObject *box = cityBox->object;
	box->SetParent(hudHolder);
	configButton = AddButton(box, {28, 88, -1.5f}, 0.6f, "GFX/HUD/button_rounded_option", 64, 4);
	configButton->SetClickEvent(EventType::GAME_EVENT_OPEN_CONFIG_MENU);
	cityPanelButton = AnswerTaps(box, CITY_HEIGHT[0], hudScale, EventType::GAME_EVENT_SHOW_NEXT_LEVEL);
	cityHeaderText = Elements::AddText(box, "", {164, 86, -0.3f}, {.alignment = CENTER});
	AddBar(box, {16, 16, -1.1f}, {"HUD/default_white_outline_bar"}, 268, 48);
	levelInnerBar = Elements::AddSprite(box, "GFX/HUD/yellow32x32", {20, 40, -1.2f});
	experience.text = Elements::AddText(box, "", {150, 42, -1.3f},
		{.alignment = CENTER, .face = {0, 0, 0, 1}, .outline = {1, 1, 1, 0.75f}});
	UpdateLevelText();
}

void HUDManager::AddHeroBox() {
	heroBox = AddBar(hudHolder, {}, {"HUD/default_HUD_alpha_bar"}, PANEL_WIDTH, HEROES_HEIGHT)->object;
	heroListButton = AddButton(heroBox, {276, 32, -0.2f}, 0, "GFX/HUD/button_rounded_list", 64, 4);
	heroListButton->SetClickEvent(EventType::GAME_EVENT_SHOW_HERO_LIST);
	heroPanelButton = AnswerTaps(heroBox, HEROES_HEIGHT, hudScale, EventType::GAME_EVENT_SHOW_HERO_LIST);
	SceneObject *people = Elements::AddSprite(heroBox, "GFX/HUD/people", {48, 32, -0.4f}, 0.75f);
	bossModeIcon = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
	bossModeIcon->Create(3, 0.7f);
	bossModeIcon->object->SetParent(people);
	bossModeIcon->object->SetPosition(0, 0, 0.1f);
	bossModeIcon->SetVisible(false);
	const Elements::TextStyle count{.size = 34, .alignment = CENTER, .prefab = NUMBERS};
	heroes.text = Elements::AddText(heroBox, "", {}, count);
	cityVisitorMaxText = Elements::AddText(heroBox, "", {}, count);
	UpdateHeroes();
}

void HUDManager::AddCurrencies() {
	const Elements::TextStyle amount{.alignment = CENTER, .prefab = NUMBERS};
	diamondBar = AddBar(hudHolder, {}, {"HUD/default_HUD_alpha_bar_h88"}, PANEL_WIDTH, CURRENCY_HEIGHT)->object;
	Elements::AddSprite(diamondBar, "GFX/HUD/diamond", {44, 44, -0.1f}, 0.55f);
	diamonds.text = Elements::AddText(diamondBar, "", {}, amount);
	UpdateDiamondCount();
	addDiamondsButton = AddButton(diamondBar, {PANEL_WIDTH, 44, -0.1f}, 0.7f, "GFX/HUD/button_diamonds", 88, 1);
	addDiamondsButton->SetClickEvent(EventType::GAME_EVENT_ADD_DIAMONDS, DIAMONDS_ASKED_FOR);
	AnswerTaps(diamondBar, CURRENCY_HEIGHT, hudScale, EventType::GAME_EVENT_ADD_DIAMONDS);
	goldBar = AddBar(hudHolder, {}, {"HUD/default_HUD_alpha_bar_h88"}, PANEL_WIDTH, CURRENCY_HEIGHT)->object;
	// The shop has gold, too.
	AnswerTaps(goldBar, CURRENCY_HEIGHT, hudScale, EventType::GAME_EVENT_ADD_DIAMONDS);
	Elements::AddSprite(goldBar, "GFX/HUD/gold_128", {44, 44, -0.1f}, 0.5f);
	gold.text = Elements::AddText(goldBar, "", {}, amount);
	UpdateGoldCount();
}

void HUDManager::AddUnicornBox() {
	unicornButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	unicornButton->object->SetParent(hudHolder);
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/default_HUD_alpha_box"}, PANEL_WIDTH, UNICORN_HEIGHT);
	unicornBox = box->object;
	unicornBox->SetParent(unicornButton->object);
	unicornButton->CreateDynamic(unicornBox, PANEL_WIDTH, UNICORN_HEIGHT, hudScale, PANEL_INPUT_Z);
	unicornButton->SetClickEvent(EventType::GAME_EVENT_UNICORN_CHECK_GET_HEROES);
	unicornButton->AddSwitchableComponent(unicornBox);

	const Elements::TextStyle small{.size = SMALL_TEXT, .face = {0.9f, 0.9f, 0.9f, 1}, .scale = 10};
	unicornImage = Elements::AddSprite(unicornBox, "GFX/HUD/unicorn", {64, 128, -0.2f}, 0.75f);
	unicornFoodImage = Elements::AddSprite(unicornBox, "GFX/HUD/hud_candy_112", {74, 140, -0.2f}, 0.8f);
	unicorns.text = Elements::AddText(unicornBox, "", {}, {.alignment = CENTER, .prefab = NUMBERS});
	unicornCooldownText = Elements::AddText(unicornBox, "", {112, 101, -0.3f}, small);
	unicornZeroText = Elements::AddText(unicornBox, "0", {58, 101, -0.3f}, small);
	unicornInviteBar = AddBar(unicornBox, {16, 16, -0.1f}, {"HUD/default_green_bar2", "HUD/default_green_gray_bar2"},
		268, 56);
	unicornInviteIcon = Elements::AddSprite(unicornBox, "GFX/HUD/people", {48, 46, -0.2f}, 0.5f);
	unicornInviteText = Elements::AddText(unicornBox, GetText("INVITE"), {88, 45, -0.3f}, {.size = INVITE_TEXT});
	UpdateUnicornBox();
}

void HUDManager::AddBonusBars() {
	const Vector3 outside{hudWidth + SPACE_HOLDER, hudHeight - 304, 0};
	doubleGoldBar = AddBar(hudHolder, outside, {"HUD/default_HUD_alpha_bar"}, 280, 64);
	Elements::FitSprite(*Elements::AddSprite(doubleGoldBar->object, "GFX/HUD/gold_2x", {32, 32, -0.1f}), 64);
	doubleGoldText = Elements::AddText(doubleGoldBar->object, "", {232, 32, -0.1f}, {.alignment = RIGHT, .prefab = NUMBERS});
	doubleGoldEarnBar = AddBar(hudHolder, outside, {"HUD/default_brown_bar"}, 200, 52);
	doubleGoldEarnIcon = Elements::AddSprite(doubleGoldEarnBar->object, "GFX/HUD/gold_64", {92, 26, -0.1f}, 0.6f);
	doubleGoldEarnText = Elements::AddText(doubleGoldEarnBar->object, "", {92, 26, -0.1f},
		{.size = 28, .alignment = RIGHT, .prefab = NUMBERS});
}

void HUDManager::OnFirstFrame() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_HUD_STARTED);
}

float HUDManager::GetHudHeight() const {
	return hudHeight * hudScale;
}

float HUDManager::GetMinimizedHudHeight() const {
	return UPPER_SPACING + (CURRENCY_HEIGHT + SPACE_HOLDER) * hudScale;
}

void HUDManager::SetDisplayMode(int mode, bool instant) {
	if(mode == targetDisplayMode)
		return;
	targetDisplayMode = mode;
	toggleDisplayModeStatus = instant ? 1 : 0;
	if(mode == 1 || mode == 3)
		SetCityElementsVisible(false);
}

// What works only in the full HUD.
void HUDManager::SetCityElementsVisible(bool visible) {
	cityHeaderText->SetActive(visible);
	for(const Handle<DefaultButton> &button : {configButton, cityPanelButton, heroListButton, heroPanelButton}) {
		button->object->SetActive(visible);
		if(visible)
			button->Show();
		else
			button->Hide();
	}
}

void HUDManager::ApplyMode(int from, int to, float progress) {
	const auto between = [&](float first, float last) { return first * (1 - progress) + last * progress; };
	for(size_t i = 0; i < GROUPS; ++i) {
		const Vector3 &start = places[i][static_cast<size_t>(from)], &end = places[i][static_cast<size_t>(to)];
		groups[i]->SetPosition(between(start.x, end.x), between(start.y, end.y), 0);
	}
	cityBox->SetHeight(between(CITY_HEIGHT[from], CITY_HEIGHT[to]));
}

// A request that comes back to the old mode in the middle of a slide puts everything straight back.
void HUDManager::SlideDisplayMode(float seconds) {
	if(displayMode == targetDisplayMode && toggleDisplayModeStatus >= 1)
		return;
	toggleDisplayModeStatus = displayMode == targetDisplayMode ? 1
		: std::min(toggleDisplayModeStatus + seconds / SLIDE_SECONDS, 1.f);
	ApplyMode(displayMode, targetDisplayMode, toggleDisplayModeStatus);
	if(toggleDisplayModeStatus < 1)
		return;
	displayMode = targetDisplayMode;
	SetCityElementsVisible(displayMode == 0);
}

void HUDManager::AddTutorialPointer() {
	TutorialHand::Add(tutorialPointer, unicornButton->object, {150, -48, -0.5f}, TutorialPointer::HUD_UNICORN_FETCH,
		TutorialHand::UP);
}

void HUDManager::RemoveTutorialPointer() {
	TutorialHand::Remove(tutorialPointer);
}
