#include "shell/Launch.h"

#include "engine/Application.h"
#include "engine/Color.h"
#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/Settings.h"
#include "engine/Templates.h"
#include "platform/ChannelGlue.h"
#include "platform/NetworkMono.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"

// What menus leave free.
static constexpr Color MEADOW{0.6f, 0.79f, 0.37f, 1};

static constexpr struct {
	std::string_view code;
	int id;
} LANGUAGES[] = {{"de", LocalizationManager::GERMAN}, {"en", LocalizationManager::ENGLISH},
	{"pt", LocalizationManager::PORTUGUESE}, {"ru", LocalizationManager::RUSSIAN},
	{"zh-hans", LocalizationManager::CHINESE_SIMPLIFIED}, {"zh-hant", LocalizationManager::CHINESE_TRADITIONAL},
	{"es", LocalizationManager::SPANISH}};

static bool SelectLanguage(std::string_view code) {
	for(const auto &language : LANGUAGES)
		if(language.code == code) {
			LocalizationManager::SetLanguageID(language.id);
			return true;
		}
	Log("There is no language \"" + std::string(code) + "\"; choose de, en, pt, ru, zh-hans, zh-hant or es");
	return false;
}

std::unique_ptr<Application> Launch(const LaunchOptions &options) {
	if(!options.dataFolder.empty())
		Folders::SetData(options.dataFolder);
	if(!Folders::Claim()) {
		static constexpr const char *SENTENCE = "Keepvale is already running, and two games would overwrite each other.";
		Log(SENTENCE);
		if(!options.hidden)
			Application::Tell("Keepvale", SENTENCE);
		return nullptr;
	}
	Settings::Load(Folders::Data() + "/settings.txt");
	Preferences::Open(Folders::Data() + "/preferences.txt");
	if(!options.language.empty() && !SelectLanguage(options.language))
		return nullptr;
	Pictures::Open(Folders::Assets());
	GameManager::ReadSettings();

	auto application = std::make_unique<Application>(Application::Options{.title = "Keepvale", .hidden = options.hidden,
		.isLoading = [] { return GameManager::instance && GameManager::instance->loadingScreen; }});
	if(!options.hidden && !application->HasWindow())
		return nullptr;
	application->SetBackground(MEADOW.r, MEADOW.g, MEADOW.b);
	// Texts first, then the event bus: the game manager uses both from its first moment. It waits for somebody to log in.
	Templates::Create(PrefabFactory::LOCALIZATION_MANAGER);
	Templates::Create(PrefabFactory::GAME_EVENT_MANAGER);
	Templates::Create(PrefabFactory::GAME_MANAGER);
	SceneObject::Create("ChannelGlue")->Add<ChannelGlue>();
	SceneObject::Create("NetworkMono")->Add<NetworkMono>();
	return application;
}
