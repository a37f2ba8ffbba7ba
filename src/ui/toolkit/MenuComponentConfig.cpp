#include "ui/toolkit/MenuComponentConfig.h"

#include "engine/Preferences.h"
#include "engine/Templates.h"
#include "platform/ChannelGlue.h"
#include "platform/NotificationManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/ServerConfig.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentCheckbox.h"
#include "ui/toolkit/ComponentDropdown.h"
#include "ui/toolkit/ComponentExternalLinks.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentSlider.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/MissingHeight.h"

static const TemplateOf<MenuComponentConfig> TEMPLATE(PrefabFactory::MENU_COMPONENT_CONFIG);

static constexpr float FONT_SIZE = 42;
static constexpr float ROW_HEIGHT = 80;
static constexpr float SMALL_FONT = 0.8f;
static constexpr float INPUT_RATIO = 0.7f;
static constexpr float DROPDOWN_HEIGHT = 1.15f;
static constexpr size_t SHOWN_ID_LETTERS = 8;
static constexpr int AUTOMATIC = -1;

static constexpr int LANGUAGES[] = {AUTOMATIC, LocalizationManager::ENGLISH, LocalizationManager::GERMAN,
	LocalizationManager::PORTUGUESE, LocalizationManager::SPANISH, LocalizationManager::RUSSIAN};
static constexpr int CHINESE_LANGUAGES[] = {AUTOMATIC, LocalizationManager::ENGLISH,
	LocalizationManager::CHINESE_TRADITIONAL, LocalizationManager::CHINESE_SIMPLIFIED};

// Enough for the support to find a player, and too little to be him.
static std::string ShortUserID() {
	const std::string &id = Game().GetServerConfig()->userID;
	return (id.size() > SHOWN_ID_LETTERS ? id.substr(0, SHOWN_ID_LETTERS) : "") + "xxx";
}

// The first row is the lowest.
void MenuComponentConfig::AddComponents() {
	const GameManager &game = Game();
	baseComponentSpacer = spacer;
	// On wider screens everything gets a little smaller.
	spacer -= 8 * MissingHeight();
	fontSize = FONT_SIZE - 20 * MissingHeight();
	rowHeight = ROW_HEIGHT - 30 * MissingHeight();
	const float rowWidth = width - 2 * spacer;

	const auto exit = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	exit->Create(this, 1, fontSize, rowWidth, spacer, scale);
	if(!ChannelGlue::getInstance() || !ChannelGlue::getInstance()->hasOwnExitDialog())
		exit->AddButton(EventType::GAME_EVENT_EXIT_GAME, 0, GetText("STOP_GAME"), true, false);
	AddRow(exit, spacer);

	if(!GameManager::CHINESE_VERSION) {
		const auto links = PrefabFactory::Create<ComponentExternalLinks>(PrefabFactory::COMPONENT_EXTERNAL_LINKS);
		links->Create(width, fontSize * SMALL_FONT, spacer, scale);
		AddRow(links, spacer);
	}

	const auto detail = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	detail->Create(GetText("COPYRIGHT") + " [" + GameManager::VERSION + "-" + ShortUserID() + "]\n" + GetText("CREDITS"),
		fontSize * SMALL_FONT, width, spacer);
	AddRow(detail, spacer);

	const auto notifications = PrefabFactory::Create<ComponentCheckbox>(PrefabFactory::COMPONENT_CHECKBOX);
	notifications->Create(this, GetText("ENABLE_NOTIFICATIONS"), fontSize, rowWidth, spacer,
		!Player().disableNotifications, EventType::GAME_EVENT_ENABLE_NOTIFICATIONS,
		EventType::GAME_EVENT_DISABLE_NOTIFICATIONS);
	AddRow(notifications, spacer);

	if(GameManager::LANGUAGE_SELECTION_ENABLED)
		AddLanguages();
	if(GameManager::SOUNDS_ENABLED) {
		AddVolume("SFX", game.GetSoundManager()->SFXVolume(), EventType::GAME_EVENT_TOGGLE_SFX_VOLUME);
		AddVolume("MUSIC", game.GetSoundManager()->MusicVolume(), EventType::GAME_EVENT_TOGGLE_MUSIC_VOLUME);
	}

	const auto header = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	header->Create(GetText("OPTIONS"), fontSize, spacer);
	AddRow(header, spacer);
	GameEventManager::instance->Register(this);
}

void MenuComponentConfig::AddVolume(const char *key, float volume, EventType event) {
	const auto slider = PrefabFactory::Create<ComponentSlider>(PrefabFactory::COMPONENT_SLIDER);
	slider->Create(this, GetText(key), INPUT_RATIO, width - 2 * spacer, rowHeight, volume, event);
	AddRow(slider, spacer);
}

void MenuComponentConfig::AddLanguages() {
	languageSelection = PrefabFactory::Create<ComponentDropdown>(PrefabFactory::COMPONENT_DROPDOWN);
	languageSelection->Create(this, GetText("LANGUAGE"), EventType::GAME_EVENT_CHANGE_LANGUAGE_START,
		LocalizationManager::GetLanguageStringByID(Preferences::GetInt("language_selected", AUTOMATIC)), INPUT_RATIO,
		width - 2 * spacer, DROPDOWN_HEIGHT * rowHeight);
	const auto add = [&](const auto &languages) {
		for(const int language : languages)
			languageSelection->AddElement(LocalizationManager::GetLanguageStringByID(language), language);
	};
	GameManager::CHINESE_VERSION ? add(CHINESE_LANGUAGES) : add(LANGUAGES);
	AddRow(languageSelection, spacer);
}

void MenuComponentConfig::OnEventReceived(const GameEvent &event) {
	const GameManager &game = Game();
	switch(event.eventType) {
		case EventType::GAME_EVENT_ENABLE_NOTIFICATIONS:
		case EventType::GAME_EVENT_DISABLE_NOTIFICATIONS:
			Player().disableNotifications = event.eventType == EventType::GAME_EVENT_DISABLE_NOTIFICATIONS;
			if(game.GetNotificationManager())
				game.GetNotificationManager()->ToggleNotification();
			break;
		case EventType::GAME_EVENT_CHANGE_LANGUAGE_CONFIRM: {
			const int language = event.eventObject.Number(AUTOMATIC);
			if(languageSelection)
				languageSelection->UpdateTopElement(LocalizationManager::GetLanguageStringByID(language));
			LocalizationManager::SetLanguageID(language);
			break;
		}
		case EventType::GAME_EVENT_SAVE_GAME:
		case EventType::GAME_EVENT_LOAD_GAME:
		case EventType::GAME_EVENT_ACCEPT_CONNECT_TO_CLOUD:
		case EventType::GAME_EVENT_PUSH_UPLOAD_SAVEGAME:
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ);
			break;
		default:
			break;
	}
}
