#include "shell/LocalizationManager.h"

#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/SystemLanguage.h"
#include "shell/GameManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"

#include <pugixml.hpp>

#include <algorithm>
#include <filesystem>
#include <vector>

static const TemplateOf<LocalizationManager> TEMPLATE(PrefabFactory::LOCALIZATION_MANAGER);

static constexpr const char *SELECTED = "language_selected";
static const std::string UNDEFINED = "Undefined";

LocalizationManager *LocalizationManager::instance = nullptr;

// Without a choice of the player, the system decides. The Chinese edition speaks traditional Chinese wherever it speaks
// neither English nor simplified Chinese.
static int LanguageOfSystem() {
	const int system = SystemLanguage();
	if(GameManager::CHINESE_VERSION)
		return system == LocalizationManager::ENGLISH || system == LocalizationManager::CHINESE_SIMPLIFIED
			? system : LocalizationManager::CHINESE_TRADITIONAL;
	return system < 0 || system == LocalizationManager::CHINESE_SIMPLIFIED
		|| system == LocalizationManager::CHINESE_TRADITIONAL ? LocalizationManager::ENGLISH : system;
}

void LocalizationManager::OnCreated() {
	if(instance) {
		object->Destroy();
		return;
	}
	instance = this;

	const int selected = Preferences::GetInt(SELECTED, -1);
	currentLanguageID = selected >= 0 ? selected : LanguageOfSystem();

	std::vector<std::string> files;
	std::error_code error;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(Folders::Assets() + "/texts", error))
		if(entry.path().extension() == ".xml")
			files.push_back(entry.path().string());
	std::ranges::sort(files);
	for(const std::string &file : files)
		ReadFile(file);
}

LocalizationManager::~LocalizationManager() {
	if(instance == this)
		instance = nullptr;
}

// A file that can't be read costs only its own texts.
void LocalizationManager::ReadFile(const std::string &path) {
	pugi::xml_document document;
	const pugi::xml_parse_result result
		= document.load_file(path.c_str(), pugi::parse_default | pugi::parse_ws_pcdata_single);
	if(!result) {
		Log("Language file " + path + " can't be read: " + result.description());
		return;
	}
	const pugi::xml_node root = document.child("Language");
	if(root.attribute("ID").as_int(-1) != currentLanguageID)
		return;
	for(const pugi::xml_node text : root.children())
		if(const pugi::xml_attribute key = text.attribute("key"))
			texts.try_emplace(key.value(), text.text().get());
}

const std::string &GetText(std::string_view key) {
	const LocalizationManager *manager = LocalizationManager::instance;
	if(!manager)
		return UNDEFINED;
	const auto found = manager->texts.find(key);
	return found == manager->texts.end() ? UNDEFINED : found->second;
}

int LocalizationManager::CurrentLanguageID() {
	return instance ? instance->currentLanguageID : ENGLISH;
}

void LocalizationManager::SetLanguageID(int id) {
	Preferences::SetInt(SELECTED, id);
	Preferences::Save();
}

const std::string &LocalizationManager::GetLanguageStringByID(int id) {
	static constexpr const char *KEYS[] = {"LANGUAGE_DE", "LANGUAGE_EN", "LANGUAGE_PT", "LANGUAGE_RU", "LANGUAGE_ZH_SIMP",
		"LANGUAGE_ZH_TRAD", "LANGUAGE_ES"};
	return GetText(id >= GERMAN && id <= SPANISH ? KEYS[id] : "LANGUAGE_AUTOMATIC");
}

bool LocalizationManager::IsChinese() {
	const int language = CurrentLanguageID();
	return GameManager::CHINESE_VERSION && (language == CHINESE_SIMPLIFIED || language == CHINESE_TRADITIONAL);
}

const char *LocalizationManager::GetColon() {
	return IsChinese() ? "：" : ": ";
}

const char *LocalizationManager::GetGap() {
	return IsChinese() ? "" : " ";
}

std::string LocalizationManager::InBrackets(const std::string &note) {
	return IsChinese() ? "（" + note + "）" : " (" + note + ")";
}

std::string LocalizationManager::WithLevel(const std::string &name, int level) {
	return Fill(Fill(GetText("NAME_AND_LEVEL"), "$NUMBER", level), "$NAME", name);
}

std::string LocalizationManager::WithCount(const std::string &name, int count) {
	return Fill(Fill(GetText("NAME_AND_COUNT"), "$NUMBER", count), "$NAME", name);
}

// Latin and Cyrillic capitals without accents: no other letter begins such a text. German nouns stay large.
std::string LocalizationManager::GetTextInside(std::string_view key) {
	std::string text = GetText(key);
	if(CurrentLanguageID() == GERMAN || text.empty())
		return text;
	if(text[0] >= 'A' && text[0] <= 'Z')
		text[0] += 'a' - 'A';
	else if(text[0] == '\xD0' && text.size() > 1) {
		const unsigned char letter = text[1];
		if(letter >= 0x90 && letter < 0xA0)
			text[1] = static_cast<char>(letter + 0x20);
		else if(letter >= 0xA0 && letter < 0xB0)
			text.replace(0, 2, {'\xD1', static_cast<char>(letter - 0x20)});
	}
	return text;
}

std::string LocalizationManager::GetCount(int number, std::string_view key) {
	const int ones = number % 10;
	const bool isTeen = number / 10 % 10 == 1;
	const int form = isTeen || ones == 0 || ones > 4 ? 2 : ones == 1 ? 0 : 1;
	std::string word = GetTextInside(key);
	for(int i = 0; i < form; ++i)
		word.erase(0, word.find('|') + 1);
	return std::to_string(number) + " " + word.substr(0, word.find('|'));
}
