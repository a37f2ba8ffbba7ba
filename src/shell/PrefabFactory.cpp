#include "shell/PrefabFactory.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"

// The text templates, and their variants in the fonts of other languages.
static constexpr struct {
	std::string_view plain, russian, simplified, traditional;
} TEXTS[] = {
	{PrefabFactory::BOTTOM_BAR_TEXT, PrefabFactory::BOTTOM_BAR_TEXT_RU, PrefabFactory::BOTTOM_BAR_TEXT_CH,
		PrefabFactory::BOTTOM_BAR_TEXT_CH_TD},
	{PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB_RU,
		PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB_CH, PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB_CH_TD},
	{PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_RU,
		PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH, PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH_TD},
	{PrefabFactory::EMPTY_TEXT_PREFAB, PrefabFactory::EMPTY_TEXT_PREFAB_RU, PrefabFactory::EMPTY_TEXT_PREFAB_CH,
		PrefabFactory::EMPTY_TEXT_PREFAB_CH_TD},
	{PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB, PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB_RU,
		PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB_CH, PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB_CH_TD},
};

Handle<SceneObject> PrefabFactory::Create(std::string_view path) {
	for(const auto &text : TEXTS) {
		if(path != text.plain)
			continue;
		switch(LocalizationManager::CurrentLanguageID()) {
			case LocalizationManager::RUSSIAN: return Templates::Create(text.russian);
			case LocalizationManager::CHINESE_SIMPLIFIED: return Templates::Create(text.simplified);
			case LocalizationManager::CHINESE_TRADITIONAL: return Templates::Create(text.traditional);
		}
		break;
	}
	return Templates::Create(path);
}
