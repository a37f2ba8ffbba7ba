#include "shop/MenuComponentSpecialOffer.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/IAPManager.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shop/ComponentOffersHeader.h"
#include "shop/PurchaseRow.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentFullGFX.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentTextPlusButton.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<MenuComponentSpecialOffer> TEMPLATE(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);

static const std::string PICTURES = "ChestGoblin/";
static constexpr float TITLE_HEIGHT = 42;
static constexpr int TITLE_FONT_SIZE = 42;
static constexpr float DESCRIPTION_FONT_SIZE = 33;
static constexpr Color INK{0.1f, 0.1f, 0.1f, 1};
// The part of the picture that opens the card of who is on it.
static constexpr float PORTRAIT_SHARE = 0.3f;

using enum EventType;
using U = UniqueOfferType;
using Style = ComponentOffersHeader::OfferStyle;

// How the box of an offer looks. What it brings stands in the table of purchases, what it costs in that of products.
struct SpecialOffer {
	UniqueOfferType type;
	EventType buyEvent;
	const char *title;
	const char *description;
	// Across the box, or small beside the description. Both lie in one folder.
	const char *picture;
	const char *textPicture;
	// Without a countdown there is a button to close the box.
	Style style;
};

static constexpr SpecialOffer OFFERS[] = {
	{U::TREASURE_GOBLIN, GAME_EVENT_START_BUY_TREASURESLOT, "SPECIAL_OFFER_TREASURE_GOBLIN",
		"SPECIAL_OFFER_TREASURE_GOBLIN_DESC", nullptr, "double_treasure_goblin", Style::NO_COUNTDOWN},
	{U::ONE_TIME_OFFER_WITH_GOBLIN, GAME_EVENT_START_BUY_UNIQUE_OFFER_WITH_GOBLIN, "SPECIAL_OFFER_VALUE_X4",
		"SPEICAL_OFFER_1_DESC", "offer_1_with_goblins_a", nullptr, Style::SPECIAL},
	{U::ONE_TIME_OFFER_WITHOUT_GOBLIN, GAME_EVENT_START_BUY_UNIQUE_OFFER_WITHOUT_GOBLIN, "SPECIAL_OFFER_VALUE_X4",
		"SPEICAL_OFFER_2_DESC", "offer_2_without_goblins_a", nullptr, Style::SPECIAL},
	{U::ONE_TIME_OFFER_LEVEL_12_NON_PAYING, GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_NON_PAYING, "SPECIAL_OFFER_VALUE_X6",
		"SPEICAL_OFFER_3_DESC", "offer_3", nullptr, Style::SPECIAL},
	{U::ONE_TIME_OFFER_LEVEL_12_MIX, GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_MIX, "SPECIAL_OFFER_VALUE_X4",
		"SPEICAL_OFFER_4_DESC", "offer_4", nullptr, Style::SPECIAL},
	{U::ONE_TIME_OFFER_LEVEL_12_CHESTS, GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_CHESTS, "SPECIAL_OFFER_VALUE_X4",
		"SPEICAL_OFFER_5_DESC", "offer_5", nullptr, Style::SPECIAL},
	{U::BLITZ_OFFER_UNICORN_CHEST_B, GAME_EVENT_START_BUY_BLITZ_UNICORN_CHEST_B, "BLITZ_OFFER_1B", "BLITZ_OFFER_1B_DESC",
		nullptr, "blitz_offer_1d", Style::BLITZ},
	{U::BLITZ_OFFER_UNICORN_ENERGY_50, GAME_EVENT_START_BUY_BLITZ_ENERGY, "BLITZ_OFFER_2", "BLITZ_OFFER_2_DESC", nullptr,
		"blitz_offer_2d", Style::BLITZ},
	{U::BLITZ_OFFER_DIAMONDS_400, GAME_EVENT_START_BUY_DIAMONDS_A, "BLITZ_OFFER_3A", "BLITZ_OFFER_3A_DESC", nullptr,
		"blitz_offer_5d", Style::BLITZ},
	{U::ONE_TIME_OFFER_LEVEL_20, GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_20, "SPECIAL_OFFER_LVL_20", "SPEICAL_OFFER_6_DESC",
		"offer_6", nullptr, Style::SPECIAL},
	{U::SANTA_WINTER_OFFER, GAME_EVENT_START_BUY_SANTA_WINTER, "SPECIAL_OFFER_SANTA_NON_WINTER",
		"SPECIAL_OFFER_SANTA_NON_WINTER_DESC", "offer_santa3", nullptr, Style::SANTA},
	{U::ONE_TIME_OFFER_LEVEL_25, GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_25, "SPECIAL_OFFER_LVL_25", "SPEICAL_OFFER_7_DESC",
		"offer_6", nullptr, Style::SPECIAL},
	{U::STATUE_OFFER_1, GAME_EVENT_START_BUY_STATUE_OFFER_1, "SPECIAL_OFFER_STATUE_1", "SPEICAL_OFFER_STATUE_1_DESC",
		"offer_8", nullptr, Style::STATUE},
	{U::STATUE_OFFER_2, GAME_EVENT_START_BUY_STATUE_OFFER_2, "SPECIAL_OFFER_STATUE_2", "SPEICAL_OFFER_STATUE_2_DESC",
		"offer_9", nullptr, Style::STATUE},
	{U::STATUE_OFFER_3, GAME_EVENT_START_BUY_STATUE_OFFER_3, "SPECIAL_OFFER_STATUE_3", "SPEICAL_OFFER_STATUE_3_DESC",
		"offer_10", nullptr, Style::STATUE},
	{U::STATUE_OFFER_4, GAME_EVENT_START_BUY_STATUE_OFFER_4, "SPECIAL_OFFER_STATUE_4", "SPEICAL_OFFER_STATUE_4_DESC",
		"offer_11", nullptr, Style::STATUE},
	{U::BLITZ_OFFER_4, GAME_EVENT_START_BUY_BLITZ_4, "BLITZ_OFFER_4", "BLITZ_OFFER_4_DESC", nullptr, "blitz_offer_pack_1",
		Style::BLITZ},
	{U::BLITZ_OFFER_5, GAME_EVENT_START_BUY_BLITZ_5, "BLITZ_OFFER_5", "BLITZ_OFFER_5_DESC", nullptr, "blitz_offer_pack_2",
		Style::BLITZ},
	{U::BLITZ_OFFER_6, GAME_EVENT_START_BUY_BLITZ_6, "BLITZ_OFFER_6", "BLITZ_OFFER_6_DESC", nullptr, "blitz_offer_pack_3",
		Style::BLITZ},
	{U::BLITZ_OFFER_7, GAME_EVENT_START_BUY_BLITZ_7, "BLITZ_OFFER_7", "BLITZ_OFFER_7_DESC", nullptr,
		"blitz_offer_treasure_goblin", Style::BLITZ},
	// The seven super traders share everything but their cards and the end of their description.
	{U::SUPER_EMPLOYEE_OFFER_ID_79, GAME_EVENT_START_BUY_SUPER_TRADER, "SUPER_TRADER_OFFER", "SUPER_TRADER_OFFER_DESC_",
		"offer_supertrader", nullptr, Style::SUPER_TRADER},
};

// In the season of Uncle Christmas he stays as long as the season does.
static constexpr SpecialOffer SANTA_IN_WINTER{U::SANTA_WINTER_OFFER, GAME_EVENT_START_BUY_SANTA_WINTER,
	"SPECIAL_OFFER_SANTA_WINTER", "SPECIAL_OFFER_SANTA_WINTER_DESC", "offer_santa3", nullptr, Style::NO_COUNTDOWN};

static bool IsSuperTrader(UniqueOfferType type) {
	return type >= U::SUPER_EMPLOYEE_OFFER_ID_79 && type <= U::SUPER_EMPLOYEE_OFFER_ID_85;
}

static const SpecialOffer *FindOffer(UniqueOfferType type) {
	if(type == U::SANTA_WINTER_OFFER && GameManager::WINTER_MAP)
		return &SANTA_IN_WINTER;
	if(IsSuperTrader(type))
		type = U::SUPER_EMPLOYEE_OFFER_ID_79;
	const auto offer = std::ranges::find(OFFERS, type, &SpecialOffer::type);
	return offer == std::end(OFFERS) ? nullptr : &*offer;
}

static const PurchaseRow &PurchaseOf(const SpecialOffer &offer) {
	return *std::ranges::find(PURCHASE_TABLE, offer.buyEvent, &PurchaseRow::start);
}

static int PriceInVorlinds(const SpecialOffer &offer) {
	return static_cast<int>(std::floor(PurchaseOf(offer).price / GameManager::VORLIND_TO_EURO));
}

static std::string ButtonText(const SpecialOffer &offer) {
	const auto product =
		std::ranges::find(IAPManager::productList, PurchaseOf(offer).Finish(), &IAPManager::ProductInfo::grantEvent);
	return Fill(GetText("BUY_AT_PRICE"), "$PRICE", GameManager::USE_VORLIND_AS_CURRENCY
		? std::to_string(PriceInVorlinds(offer)) : IAPManager::GetPriceString(product->id));
}

// Who comes with the offer, or 0.
int MenuComponentSpecialOffer::GetEmployeeId() const {
	if(offerType == U::SANTA_WINTER_OFFER)
		return EmployeeManager::SPECIAL_LEGENDARY_SANTA;
	return IsSuperTrader(offerType) ? EmployeeManager::SPECIAL_START_SUPER_TRADERS + static_cast<int>(offerType)
		- static_cast<int>(U::SUPER_EMPLOYEE_OFFER_ID_79) : 0;
}

void MenuComponentSpecialOffer::AddComponents() {
	const SpecialOffer *offer = FindOffer(offerType);
	requestHideMe = !offer;
	if(!offer)
		return;
	AddBuyButton(*offer);
	AddDescription(*offer);
	if(offer->picture)
		AddPicture(*offer);
	AddTitle(*offer);
}

void MenuComponentSpecialOffer::AddBuyButton(const SpecialOffer &offer) {
	purchaseButton = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	purchaseButton->Create(this, 1, 38, width - 2 * spacer, spacer, scale);
	const int payload = IsSuperTrader(offerType) ? GetEmployeeId() : 0;
	if(GameManager::USE_VORLIND_AS_CURRENCY)
		purchaseButton->AddButton(offer.buyEvent, payload, PriceInVorlinds(offer), ButtonText(offer), true, true,
			Currency::VORLIND);
	else
		purchaseButton->AddButton(offer.buyEvent, payload, ButtonText(offer), true, false);
	AddRow(purchaseButton);
}

void MenuComponentSpecialOffer::AddDescription(const SpecialOffer &offer) {
	std::string key = offer.description;
	if(IsSuperTrader(offerType))
		key += std::to_string(GetEmployeeId());
	std::string text = GetText(key);
	if(offerType == U::BLITZ_OFFER_UNICORN_CHEST_B && Employees().notCollectedCount > 0)
		text += LocalizationManager::GetGap() + GetText("CHEST_CONTENT_NEW_EMPLOYEE");
	const float textWidth = width - 3 * spacer;
	teaserText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	if(offer.textPicture)
		teaserText->CreateWithImage(text, DESCRIPTION_FONT_SIZE, textWidth, spacer / 2, PICTURES + offer.textPicture, 1, INK,
			0.5f);
	else if(GetEmployeeId())
		// Those boxes are dark.
		teaserText->Create(text, DESCRIPTION_FONT_SIZE, textWidth, 1);
	else
		teaserText->Create(text, DESCRIPTION_FONT_SIZE, textWidth, 1, INK);
	AddRow(teaserText, 1.5f * spacer);
}

void MenuComponentSpecialOffer::AddPicture(const SpecialOffer &offer) {
	const int id = GetEmployeeId();
	teaserImage = PrefabFactory::Create<ComponentFullGFX>(PrefabFactory::COMPONENT_FULL_GFX);
	teaserImage->Create(this, PICTURES + offer.picture, width - 2 * spacer, scale, 1, id ? 0.4f : 1, 2.5f);
	if(EmployeeData *employee = id ? Employees().FindEmployeeById(id) : nullptr) {
		teaserImage->SetTouchEffect(GAME_EVENT_START_UPGRADE_EMPLOYEE, employee, 0, PORTRAIT_SHARE);
		if(IsSuperTrader(offerType))
			teaserImage->SetSideImage(PICTURES + "card_supertrader_" + std::to_string(id) + "_200x264px", 108, 116, 0.95f);
	}
	AddRow(teaserImage);
}

void MenuComponentSpecialOffer::AddTitle(const SpecialOffer &offer) {
	const std::string &title = GetText(offer.title);
	const float titleWidth = width - 3 * spacer;
	if(offer.style == Style::NO_COUNTDOWN) {
		const Handle<ComponentTextPlusButton> row =
			PrefabFactory::Create<ComponentTextPlusButton>(PrefabFactory::COMPONENT_TEXT_PLUS_BUTTON);
		row->SetButton("GFX/Menu/button_close_64", 64, 64, GAME_EVENT_CLOSE_SPECIAL_OFFER);
		row->Create(title, titleWidth, TITLE_FONT_SIZE, spacer, scale);
		AddRow(row, 1.5f * spacer);
		return;
	}
	headerText = PrefabFactory::Create<ComponentOffersHeader>(PrefabFactory::COMPONENT_OFFERS_HEADER);
	headerText->Create(titleWidth, TITLE_HEIGHT, TITLE_FONT_SIZE, offer.style, title, GetText("STILL"));
	AddRow(headerText, 1.5f * spacer);
}

void MenuComponentSpecialOffer::UpdateComponents() {
	const int number = Achievements().lastStatueOffer;
	if(!buildingData || buildingData->bType != BuildingType::STATUE || number < 1 || number > 4)
		return;
	const SpecialOffer &offer = *FindOffer(static_cast<UniqueOfferType>(static_cast<int>(U::STATUE_OFFER_1) + number - 1));
	purchaseButton->SetText(0, ButtonText(offer));
	purchaseButton->SetClickEvent(0, offer.buyEvent);
	if(GameManager::USE_VORLIND_AS_CURRENCY)
		purchaseButton->SetPrice(0, PriceInVorlinds(offer), Currency::VORLIND);
	teaserText->SetText(GetText(offer.description));
	teaserImage->SetImage(PICTURES + offer.picture);
	headerText->SetText(GetText(offer.title));
	ForceHeightCorrection();
	UpdateBasePositions();
}

