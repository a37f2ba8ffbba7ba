/*
 * Opens single menus, dialogs and screens by name, without playing up to them. Each entry of the
 * table pairs a name with a function that fetches or makes the data its piece needs and hands it
 * to Game. The data are partly the records of the running game and partly samples made here. Some
 * entries change the player, an employee or the treasure room, and nothing here undoes that, so
 * what was shown earlier can affect what comes later.
 */
#include "drive/Gallery.h"
#include "drive/WidgetSheet.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "progress/QuestData.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "town/SimulationEarnings.h"
#include "ui/hud/BottomBarManager.h"

// Looked up anew for each use, so no pointer is kept from one showing to the next.
static BuildingData *Dungeon() {
	return Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
}

static EmployeeData *Employee() {
	return Employees().FindEmployeeById(0);
}

// Somebody of the castle who has something left to learn.
static EmployeeData *Royal() {
	// Takes the first who fits and changes the real employee, not a copy. He still belongs to
	// employeeList; the result is nullptr if nobody fits.
	for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList)
		if(employee->qualityLevel == EmployeeData::QUALITY_ROYAL && employee->royalMaxLevel > 1) {
			// Level 1 is below his maximum, which the condition above requires to be at least 2.
			employee->level = 1;
			employee->royalLevelMaxCollect = 100;
			return employee.get();
		}
	return nullptr;
}

// One of each kind, to ask questions about.
template <class T>
static T *Sample() {
	// There is one sample for each type, made at the first call and kept until the program ends.
	// All quest dialogs therefore share one QuestData, and what one of them changes stays for the
	// next.
	static const std::shared_ptr<T> sample = std::make_shared<T>();
	return sample.get();
}

static Offer *Goods(int price) {
	// Refills the shared sample: after Goods(80), a call of Goods(0) changes the price of the very
	// same offer. Fields not set here keep what they had.
	Offer *offer = Sample<Offer>();
	offer->offerType = OfferType::OFFER_TYPE_CHEST_MEGA;
	offer->offerPrice = price;
	return offer;
}

static void OpenChest(int tier) {
	const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(tier, Player().cityLevel, 0);
	Game().CreateTreasureCollect(chest.get());
}

// One chest is open, a goblin works on the second, and the third is locked.
static void FillTreasureRoom() {
	TreasureRoom &room = *Player().treasureRoom;
	// Counts through the tiers as numbers, so BRONZE to GOLD must stay consecutive for this to
	// make three chests.
	for(int tier = TreasureData::BRONZE; tier <= TreasureData::GOLD; ++tier) {
		const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(tier, Player().cityLevel);
		// The tier serves as the id, which keeps the three chests apart.
		chest->uniqueTreasureID = tier;
		// The first two are started with 0 and 1; GOLD is left out and so stays locked.
		if(tier < TreasureData::GOLD)
			chest->StartOpenChest(tier - TreasureData::BRONZE);
		// Comes after the start, to replace the time set there: with a start at 0 the opening is
		// long over.
		if(tier == TreasureData::BRONZE)
			chest->openingStartTime = 0;
		room.AddTreasure(chest.get());
	}
	room.treasureRoomUnlocker = 2;
	// The tab is switched last, when the chests are already in the room.
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_QUESTS);
}

static void OpenBuilding(BuildingType type) {
	Game().UpdateOrCreateBuildingMenu(Buildings().FindBuildingByType(type), true);
}

// The lambdas capture nothing, because only then do they turn into the plain function pointers of
// GalleryPiece. Records are looked up when a piece is shown, not when the table is built. The
// order here is also the order in which the names are listed.
static constexpr GalleryPiece PIECES[] = {
	{"Widgets", [] { WidgetSheet::Show(false); }},
	{"WidgetsWithLongTexts", [] { WidgetSheet::Show(true); }},
	{"MenuConfig", [] { Game().CreateConfigMenu(); }},
	{"MenuHeroList", [] { Game().CreateHeroListMenu(nullptr); }},
	{"LevelUpScreen", [] { Game().CreateLevelUpScreen(); }},
	{"SimulationResultScreen", [] {
		SimulationEarnings earnings;
		earnings.gold = 12500;
		earnings.ap = 800;
		// The sums are indexed by the number of the building type and add up to the totals above:
		// all 12500 gold from the tavern, all 800 ap from the dungeon.
		earnings.buildingGoldSum[static_cast<int>(BuildingType::TAVERN)] = 12500;
		earnings.buildingAPSum[static_cast<int>(BuildingType::DUNGEON_1)] = 800;
		Game().CreateSimulationResultScreen(earnings);
	}},
	{"HeroSelectOverlay", [] { Game().CreateHeroSelectOverlay(); }},
	{"MenuBuildingSelect", [] {
		// Without a free space in the town, nothing is opened.
		if(BuildingData *place = Buildings().GetFreeCitySpace())
			Game().CreateBuildingSelectMenu(0, 0, place);
	}},
	{"PotionShop", [] { OpenBuilding(BuildingType::POTION_SHOP); }},
	{"Tavern", [] { OpenBuilding(BuildingType::TAVERN); }},
	{"Trainer", [] { OpenBuilding(BuildingType::TRAINER); }},
	{"Temple", [] { OpenBuilding(BuildingType::TEMPLE); }},
	{"Castle", [] { OpenBuilding(BuildingType::CASTLE); }},
	{"Statue", [] { OpenBuilding(BuildingType::STATUE); }},
	{"Dungeon", [] { OpenBuilding(BuildingType::DUNGEON_1); }},
	{"GoblinFarm", [] { OpenBuilding(BuildingType::GOBLIN_FARM); }},
	{"JunkFactory", [] { OpenBuilding(BuildingType::JUNK_FACTORY); }},
	{"BuildingCard", [] { Game().CreateBuildingCard(Dungeon(), 0, false, true); }},
	{"EmployeeCard", [] { Game().CreateEmployeeCard(Employee()); }},
	{"WoodenChest", [] { OpenChest(1); }},
	{"GoldenChest", [] { OpenChest(4); }},
	{"UltraChest", [] { OpenChest(TreasureData::ULTRA); }},
	{"TreasureRoom", FillTreasureRoom},
	{"DailyPayout", [] {
		// The challenge has to be set before the chest opens; otherwise this would be the same
		// call as GoldenChest.
		Player().SetDailyChallengeData(4000, 15, InventoryItem::MONSTER_BOSS_GOLEM, 20, 5, 3, 1, 100);
		OpenChest(4);
	}},
	{"MenuLegal", [] { Game().CreateLegalMenu(); }},
	{"ConfirmRateMe", [] { Game().CreateMenuConfirmRateMe(); }},
	{"ConfirmBuyEmployee", [] { Game().CreateMenuConfirmBuyEmployeeFromCard(Employee()); }},
	{"ConfirmReskillEmployee", [] { Game().CreateMenuConfirmReskillEmployee(Employee()); }},
	{"ConfirmRoyalUpgrade", [] { Game().CreateMenuConfirmBuyRoyalUpgrade(Royal()); }},
	{"ConfirmEmployeeSlot", [] { Game().CreateMenuConfirmBuyEmployeeSlotForDiamonds(Dungeon()); }},
	{"ConfirmSuperTrader", [] {
		// Gives the player one improvement to spend, whatever number he had before.
		Player().stImprovementsAvailable = 1;
		Game().CreateMenuConfirmUseSuperTraderImprovement(Employee());
	}},
	{"ConfirmRestartQuest", [] { Game().CreateMenuConfirmRestartQuest(Sample<QuestData>()); }},
	{"ConfirmChangeQuest", [] { Game().CreateMenuConfirmQuestChangeFree(Sample<QuestData>()); }},
	{"ConfirmChangeQuestPaid", [] { Game().CreateMenuConfirmQuestChangePaid(Sample<QuestData>()); }},
	{"ConfirmFinishQuest", [] { Game().CreateMenuConfirmFinishQuestWithoutLoot(Sample<QuestData>()); }},
	{"ConfirmMysteryBox", [] { Game().CreateMenuConfirmMysteryPaid(5000); }},
	{"ConfirmChallenge", [] { Game().CreateMenuConfirmSuperTraderChallengePaid(5000, Sample<QuestData>()); }},
	{"ConfirmOpenChest", [] { Game().CreateMenuConfirmOpenChest(Sample<TreasureData>()); }},
	{"ConfirmOpenChestBusy", [] { Game().CreateMenuCantOpenChest(Sample<TreasureData>()); }},
	{"ConfirmOffer", [] { Game().CreateMenuConfirmBuyOffer(Goods(80)); }},
	{"ConfirmGift", [] { Game().CreateMenuConfirmBuyOffer(Goods(0)); }},
	{"ConfirmOfferTooDear", [] { Game().CreateMenuConfirmBuyOfferCantAfford(Goods(80)); }},
	{"ConfirmBoss", [] { Game().CreateMenuConfirmSetBoss(Sample<InventoryItemData>()); }},
	{"ConfirmCloud", [] { Game().CreateMenuAskForConnectToCloud(); }},
	{"ConfirmBackup", [] { Game().CreateMenuRestoreBackupSavegame(); }},
	{"ConfirmRefillUnicorns", [] { Game().CreateMenuRefillUnicorns(); }},
	{"ConfirmLanguage", [] { Game().CreateLanguageConfirmMenu(0); }},
	{"ConfirmDeleteItems", [] { Game().CreateDeleteItemMenu(Dungeon()); }},
};

// Points at the table without copying it and carries its length, so a new entry needs no change
// elsewhere.
const std::span<const GalleryPiece> GALLERY = PIECES;
