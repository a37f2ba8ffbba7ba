#include "platform/VorlindsApi.h"

#include "engine/Screen.h"
#include "engine/Settings.h"
#include "platform/IAPManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SaveGame.h"
#include "shell/ServerConfig.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <limits>
#include <optional>
#include <random>
#include <sstream>
#include <utility>

static constexpr int SHORTEST_PART = 10;
static constexpr float SECONDS_TO_NEXT_SAVE = 10;
static constexpr float ASK_SECONDS = 5, MESSAGE_SECONDS = 7.5f, MESSAGE_SCALE = 1.5f;

// The parts of a save, and how many there are at least once this one has come.
static constexpr struct {
	std::string_view key;
	int index;
	int parts;
} PARTS[] = {{"s1a", 0, 8}, {"s1b", 1, 8}, {"s2", 2, 8}, {"s3", 3, 8}, {"s4", 4, 8}, {"s5", 5, 8}, {"s6", 6, 8},
	{"s7", 7, 8}, {"s1c", 8, 9}, {"s1d", 9, 11}, {"s4b", 10, 11}, {"s2b", 11, 12}};

// What the platform calls the products.
static constexpr struct {
	std::string_view key;
	const char *product;
} PRODUCTS[] = {
	{"diamonds50", IAPManager::IAP_DIAMOND_50}, {"diamonds300", IAPManager::IAP_DIAMOND_300},
	{"diamonds750", IAPManager::IAP_DIAMOND_750}, {"diamonds1600", IAPManager::IAP_DIAMOND_1600},
	{"diamonds4500", IAPManager::IAP_DIAMOND_4500}, {"diamonds10000", IAPManager::IAP_DIAMOND_10000},
	{"treasuregoblin", IAPManager::IAP_TREASUREGOBLIN}, {"special1", IAPManager::IAP_EARLY_OFFER_1},
	{"special2", IAPManager::IAP_EARLY_OFFER_2}, {"special3", IAPManager::IAP_SPECIAL_OFFER_3},
	{"special4", IAPManager::IAP_SPECIAL_OFFER_4}, {"special5", IAPManager::IAP_SPECIAL_OFFER_5},
	{"special6b", IAPManager::IAP_SPECIAL_OFFER_6}, {"special7", IAPManager::IAP_SPECIAL_OFFER_7},
	{"winter1", IAPManager::IAP_SANTA_WINTER}, {"blitz1b", IAPManager::IAP_BLITZ_OFFER_1B},
	{"blitz2", IAPManager::IAP_BLITZ_OFFER_2}, {"blitz3a", IAPManager::IAP_BLITZ_OFFER_3A},
	{"statue1", IAPManager::IAP_STATUE_OFFER_1}, {"statue2", IAPManager::IAP_STATUE_OFFER_2},
	{"statue3", IAPManager::IAP_STATUE_OFFER_3}, {"statue4", IAPManager::IAP_STATUE_OFFER_4},
};

template <class T> static std::optional<T> NumberOf(const std::string &text) {
	T number{};
	const char *end = text.data() + text.size();
	const auto [last, error] = std::from_chars(text.data(), end, number);
	return error == std::errc() && last == end ? std::optional(number) : std::nullopt;
}

// --- Proofs

static int NewRequestID() {
	std::random_device source;
	return std::uniform_int_distribution(1, std::numeric_limits<int>::max())(source);
}

// VORLIND_CHECK_NUMBERS are known to the platform and to nobody else: for each of three factors an offset, a modulus and two
// addends. Without them nothing can be confirmed.
static bool CpIDCheck(const std::string &code, int cpid) {
	std::istringstream numbers(Settings::Text("VORLIND_CHECK_NUMBERS"));
	uint32_t expected = 1;
	for(int factor = 0; factor < 3; ++factor) {
		int64_t offset = 0, modulus = 0, first = 0, second = 0;
		numbers >> offset >> modulus >> first >> second;
		if(!numbers || std::min({offset, modulus, first, second}) < 1)
			return false;
		const int64_t rest = (cpid + offset) % modulus;
		const bool takesSecond = factor == 0 ? rest % 2 != 0 : (rest + first) % 4 == 0;
		expected *= static_cast<uint32_t>(rest + (takesSecond ? second : first));
	}
	return cpid > 0 && NumberOf<int>(code) == static_cast<int>(expected);
}

static void ShowMessage(const std::string &text, float seconds, float scale) {
	const Handle<InfoTouchText> message = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	message->Create(text, "", Screen::Width() / 2, Screen::Height() / 2, InfoTouchText::FRONT);
	if(!message)
		return;
	message->SetMaxScale(scale);
	message->SetAutoTimeout(seconds);
}

// --- Purchases

void VorlindsApi::RequestPurchase(const std::string &item, bool silent) {
	currentPurchaseRequest = item;
	currentPurchaseID = NewRequestID();
	if(!silent)
		ShowMessage("Bestätige deinen Kauf im Chat!", ASK_SECONDS, 1);
}

void VorlindsApi::CheckPendingPurchaseRequest() {
	if(pendingPurchaseRequest != "none")
		RequestPurchase(std::exchange(pendingPurchaseRequest, "none"), true);
}

void VorlindsApi::ConfirmPurchase(const Fields &fields) {
	if(fields.size() < 3 || fields[1] != currentPurchaseRequest)
		return;
	const auto row = std::ranges::find(PRODUCTS, fields[1], [](const auto &product) { return product.key; });
	if(row != std::end(PRODUCTS) && CpIDCheck(fields[2], currentPurchaseID)) {
		Player().orders.Confirm("", row->product);
		Game().GetIAPManager()->ProcessPurchaseWithID(row->product);
	}
	currentPurchaseRequest.clear();
	currentPurchaseID = 0;
}

void VorlindsApi::ConfirmDiamonds(const Fields &fields) {
	if(fields.size() < 3 || diamondAddAmount < 1 || NumberOf<int>(fields[1]) != diamondAddAmount
			|| !CpIDCheck(fields[2], diamondAddID))
		return;
	PlayerData &player = Player();
	player.diamonds += diamondAddAmount;
	player.diamondsFree += diamondAddAmount;
	diamondAddAmount = diamondAddID = 0;
	SaveGame().Save(SaveGame::AUTOSAVE, true);
}

// --- The save and the configuration

void VorlindsApi::ForgetSavegame() {
	savegameParts.fill("");
	savegameVersion.clear();
}

bool VorlindsApi::IsSaveGameAvailable() const {
	return !savegameVersion.empty() && std::none_of(savegameParts.begin(), savegameParts.begin() + maxParts,
		[](const std::string &part) { return part.empty(); });
}

void VorlindsApi::TakePart(const Fields &fields) {
	const auto part = std::ranges::find(PARTS, fields[0], [](const auto &row) { return row.key; });
	if(part == std::end(PARTS) || fields[1].size() < SHORTEST_PART)
		return;
	savegameParts[part->index] = fields[1];
	maxParts = std::max(maxParts, part->parts);
}

template <class T> static void SetNumber(T &number, const std::string &text) {
	number = NumberOf<T>(text).value_or(number);
}

// What is missing at the end leaves the configuration unfinished.
void VorlindsApi::TakeConfiguration(const Fields &fields) {
	enum { PRIVACY = 1, PHONE, TIME, TOKEN, USER_ID, SCORE, RANK, RANKS, CHALLENGE, USER_NAME, PURCHASE, COUNT };
	GameManager &game = Game();
	ServerConfig &server = *game.GetServerConfig();
	for(size_t i = PRIVACY; i < std::min<size_t>(fields.size(), COUNT); ++i) {
		const std::string &text = fields[i];
		switch(i) {
			case PRIVACY: privacyAccepted = text == "true"; break;
			case PHONE:
				mobileVersion = text == "true";
				if(mobileVersion) {
					InputControlManager::invertYAxis = true;
					game.GetInputControlManager()->SetVorlindsMobileTouchScale();
				}
				break;
			case TOKEN: SetNumber(server.sessionToken, text); break;
			case USER_ID: server.userID = text; break;
			case SCORE: SetNumber(server.globalScore, text); break;
			case RANK: SetNumber(server.globalRank, text); break;
			case RANKS: SetNumber(server.globalMaxRank, text); break;
			case CHALLENGE:
				server.dailyChallengeMode =
					text == "full" ? ServerConfig::DailyChallengeMode::FULL : ServerConfig::DailyChallengeMode::SEND;
				break;
			case USER_NAME: server.userName = text; break;
			case PURCHASE: pendingPurchaseRequest = text; break;
			default: break;
		}
	}
	configReceived |= fields.size() >= COUNT;
}

void VorlindsApi::OnEvent(const std::string &data) {
	Fields fields;
	std::istringstream line(data);
	for(std::string field; std::getline(line, field, ':');)
		fields.push_back(field);
	if(fields.size() < 2 || fields[1].empty())
		return;
	const std::string &key = fields[0], &value = fields[1];
	PlayerData &player = Player();
	if(key == "slot") {
		savegameSlot = value;
		ForgetSavegame();
	} else if(key == "version") {
		savegameVersion = value;
		if(value == "4")
			maxParts = std::max(maxParts, 9);
	} else if(key == "startNewGame") {
		startNewGame = true;
		ForgetSavegame();
	} else if(key == "requestredosavegame")
		player.lastAutosaveUsedGameTime = player.sessionPlayTime - GameManager::AUTOSAVE_INTERVAL + SECONDS_TO_NEXT_SAVE;
	else if(key == "config")
		TakeConfiguration(fields);
	else if(key == "prepareDiamondRequest") {
		diamondAddID = NewRequestID();
		diamondAddAmount = NumberOf<int>(value).value_or(0);
	} else if(key == "confirmDiamondRequest")
		ConfirmDiamonds(fields);
	else if(key == "confirmPurchase")
		ConfirmPurchase(fields);
	else if(key == "adminmessage")
		ShowMessage(value, MESSAGE_SECONDS, MESSAGE_SCALE);
	else
		TakePart(fields);
}
