#include "buildings/BuildingTypeData.h"
#include "buildings/ItemKinds.h"
#include "buildings/ItemTable.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeTable.h"
#include "engine/Folders.h"
#include "engine/Utf8.h"
#include "platform/IAPManager.h"
#include "shell/LocalizationManager.h"
#include "shop/PurchaseRow.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>
#include <pugixml.hpp>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>

using Language = std::map<std::string, std::string>;

// Each topic has a folder of its own, with one file a language. The game goes by the number in it.
static std::map<int, Language> ReadAll() {
	std::map<int, Language> languages;
	for(const auto &file : std::filesystem::recursive_directory_iterator(Folders::Assets() + "/texts",
			std::filesystem::directory_options::follow_directory_symlink)) {
		if(file.path().extension() != ".xml")
			continue;
		pugi::xml_document document;
		EXPECT_TRUE(document.load_file(file.path().c_str(), pugi::parse_default | pugi::parse_ws_pcdata_single)) << file.path();
		const pugi::xml_node root = document.child("Language");
		Language &language = languages[root.attribute("ID").as_int(-1)];
		for(const pugi::xml_node text : root.children("text"))
			EXPECT_TRUE(language.emplace(text.attribute("key").value(), text.text().get()).second)
				<< file.path() << " repeats " << text.attribute("key").value();
	}
	return languages;
}

static std::multiset<std::string> PlaceholdersOf(const std::string &text) {
	static const std::regex PLACEHOLDER("\\$[A-Z]+[0-9]?");
	std::multiset<std::string> found;
	for(std::sregex_iterator match(text.begin(), text.end(), PLACEHOLDER), end; match != end; ++match)
		found.insert(match->str());
	return found;
}

// Everything in capitals on a line that asks for a text. Keys that are put together show up with their beginning.
static std::set<std::string> KeysInCode() {
	static const std::regex ASKS("\\bGetText(Inside)?\\("), KEY("\"([A-Z][A-Z0-9_]+)\"");
	std::set<std::string> keys;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(SOURCE_FOLDER)) {
		if(entry.path().extension() != ".cpp")
			continue;
		std::ifstream file(entry.path());
		for(std::string line; std::getline(file, line);)
			if(std::regex_search(line, ASKS))
				for(std::sregex_iterator match(line.begin(), line.end(), KEY), end; match != end; ++match)
					keys.insert((*match)[1]);
	}
	return keys;
}

TEST(Texts, TheCodeAsksForNoneThatIsMissing) {
	const Language english = ReadAll()[LocalizationManager::ENGLISH];
	const std::set<std::string> keys = KeysInCode();
	EXPECT_GT(keys.size(), 100u);
	for(const std::string &key : keys) {
		const auto next = english.lower_bound(key);
		EXPECT_TRUE(next != english.end() && next->first.starts_with(key)) << key;
	}
	for(int i = 0; i <= static_cast<int>(InventoryItem::UNICORN_FOOD); ++i) {
		const InventoryItem kind = static_cast<InventoryItem>(i);
		if(const std::string key = GetItemConstants(kind).key; !key.empty()) {
			EXPECT_TRUE(english.contains(GetItemConstants(AsFresh(kind)).key) && english.contains(key + "_DESC")) << key;
		}
	}
}

TEST(Texts, BuildingsPeopleAndPurchasesHaveTheirs) {
	std::set<std::string> keys;
	for(const BuildingTypeRow &row : GetBuildingTypeRows()) {
		if(row.group == BuildingGroup::EMPTY)
			continue;
		const bool isCastle = row.type == BuildingType::CASTLE;
		keys.insert({row.name, row.name + std::string(isCastle ? "_DESCRIPTION_NEW" : "_DESCRIPTION"), row.goods});
		for(const SpecialRow &special : row.specials) {
			keys.insert({special.name, special.description});
			for(const SpecialFunctionRow &function : special.functions)
				keys.insert(function.description);
		}
	}
	for(const EmployeeRow &row : EMPLOYEES) {
		const std::string name = "EMPLOYEE_" + std::to_string(row.id);
		keys.insert({name, name + "_DESC"});
		if(row.quality >= EmployeeData::QUALITY_LEGENDARY)
			keys.insert(name + (row.quality == EmployeeData::QUALITY_ROYAL ? "_ROYAL" : "_LEGENDARY"));
	}
	for(const IAPManager::ProductInfo &product : IAPManager::productList)
		keys.insert(product.goods);
	for(const PurchaseRow &row : PURCHASE_TABLE)
		keys.insert(row.thanks);
	keys.erase("");
	EXPECT_GT(keys.size(), 300u);
	const Language english = ReadAll()[LocalizationManager::ENGLISH];
	for(const std::string &key : keys)
		EXPECT_TRUE(english.contains(key)) << "assets/texts/: english lacks " << key;
}

TEST(Texts, RussianWordsFollowTheirNumber) {
	GameRun run;
	run.Start("", "ru");
	for(const auto &[number, text] : {std::pair(1, "1 место"), {2, "2 места"}, {5, "5 мест"}, {11, "11 мест"}, {21, "21 место"},
			{100, "100 мест"}, {112, "112 мест"}})
		EXPECT_EQ(LocalizationManager::GetCount(number, "INVENTORY_SLOTS"), text);
}

TEST(Texts, LanguagesSayTheSame) {
	const std::map<int, Language> languages = ReadAll();
	const Language &english = languages.at(LocalizationManager::ENGLISH);
	for(const auto &[number, language] : languages) {
		for(const auto &[key, text] : language) {
			EXPECT_FALSE(text.empty()) << "language " << number << " " << key;
			for(size_t at = 0; at < text.size();)
				ASSERT_NE(NextCharacter(text, at), 0xFFFDu) << "assets/texts/: language " << number << " is no UTF-8: " << key;
			const auto original = english.find(key);
			ASSERT_NE(original, english.end()) << "language " << number << " " << key;
			EXPECT_EQ(PlaceholdersOf(text), PlaceholdersOf(original->second)) << "language " << number << " " << key;
		}
		for(const auto &[key, text] : english)
			EXPECT_TRUE(language.contains(key)) << "assets/texts/: language " << number << " lacks " << key;
	}
}
