#include "buildings/BuildingManager.h"
#include "engine/Chance.h"
#include "engine/Folders.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <cstdio>
#include <cstdlib>
#include <filesystem>

using Json = nlohmann::json;

static constexpr int PLAYER_LINE = 2;

// Something inside, at any depth.
static Json &AnyPart(Json &whole, Chance &chance) {
	Json *part = &whole;
	while(part->is_structured() && !part->empty() && (part == &whole || chance.Range(0, 8) > 0))
		part = &*std::next(part->begin(), chance.Range(0, int(part->size())));
	return *part;
}

static void Damage(Json &part, Chance &chance) {
	static const Json NONSENSE[] = {nullptr, true, 0, -1, 1, 7, 100, 2147483647, -2147483648ll, 9e18, 1e38, -1e38, 0.5, "", "../../x",
		Json::array(), Json::object()};
	if(part.is_array() && !part.empty() && chance.Range(0, 2) == 0)
		part.erase(chance.Range(0, int(part.size())));
	else if(part.is_array() && !part.empty())
		part.push_back(part[0]);
	else
		part = NONSENSE[chance.Range(0, int(std::size(NONSENSE)))];
}

// A damaged save costs what is damaged, or is refused; the game goes on either way. DAMAGED_SAVES asks for more of them,
// beginning with number FIRST_DAMAGED_SAVE.
TEST(DamagedSave, NeverEndsTheGame) {
	const char *wish = std::getenv("DAMAGED_SAVES"), *start = std::getenv("FIRST_DAMAGED_SAVE");
	const int count = wish ? std::atoi(wish) : 500, first = start ? std::atoi(start) : 0;
	GameRun run;
	run.Start("", "en");
	BuildShopTown();
	Player().GainXP(1);
	// High enough for quests of all kinds.
	Player().cityLevel = 18;
	Heroes().SpawnNpc(NPCStyle::CAT_BABY, 6.5f, 9);
	run.Run(12);
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	std::string file;
	for(const auto &entry : std::filesystem::recursive_directory_iterator(Folders::Data()))
		if(entry.path().filename() == "savedGames1.gd")
			file = entry.path();
	ASSERT_FALSE(file.empty());
	int loaded = 0;
	const std::array<std::string, 9> sound = SaveGame::WriteRecords();
	for(int number = first; number < first + count; ++number) {
		Chance::Seed(uint64_t(number));
		Chance chance = Chance::Looks();
		std::array<Json, 9> lines;
		std::ranges::transform(sound, lines.begin(), [](const std::string &text) { return Json::parse(text); });
		for(int damages = chance.Range(1, 6); damages > 0; --damages)
			Damage(AnyPart(lines[chance.Range(0, 8)], chance), chance);
		std::string content = "7\n";
		for(int line = 0; line < 9; ++line)
			content += SaveGame::Crypt(lines[line].dump(),
				line == PLAYER_LINE ? SaveGame::CryptMode::CRYPT : SaveGame::CryptMode::COMPRESS) + "\n";
		ASSERT_TRUE(Folders::WriteFile(file, content));
		if(wish)
			std::printf("%d\n", number);
		loaded += SaveGame().Load(SaveGame::SAVE_SLOT_1);
		run.Run(3);
	}
	EXPECT_GT(loaded, count / 2);
}

TEST(DamagedSave, CountsLeadNowherePastTheirLists) {
	GameRun run;
	run.Start("", "en");
	BuildShopTown();
	Player().heroesLeft = Buildings().castleEmployeeSlotsBought = -1;
	Player().treasureRoom->treasureRoomSize = 1'000'000'000;
	Player().treasureRoom->treasures.clear();
	ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1) && SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_EQ(Player().heroesLeft, 0);
	EXPECT_EQ(Buildings().castleEmployeeSlotsBought, 0);
	EXPECT_EQ(Player().treasureRoom->treasureRoomSize, 6);
	EXPECT_EQ(Player().treasureRoom->GetUnusedTreasureSlot(), 6);
}
