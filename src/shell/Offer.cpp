#include "shell/Offer.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"

#include <algorithm>

// Gifts read differently from what is sold.
static constexpr struct {
	OfferType type;
	const char *sold;
	const char *gift;
	// Chests say what is in them.
	int chest;
} TEXTS[] = {
	{OfferType::OFFER_TYPE_GOLD, "OFFER_CONTAINS_GOLD", "FREE_OFFER_CONTAINS_GOLD", 0},
	{OfferType::OFFER_TYPE_DIAMONDS, "", "FREE_OFFER_CONTAINS_DIAMONDS", 0},
	{OfferType::OFFER_TYPE_UNICORN_POWER, "OFFER_CONTAINS_UNICORN_POWER", "FREE_OFFER_CONTAINS_UNICORN_POWER", 0},
	{OfferType::OFFER_TYPE_CARD_STACK_NORMAL, "", "FREE_OFFER_CONTAINS_COMMON_IMPROVEMENTS", 0},
	{OfferType::OFFER_TYPE_CARD_STACK_RARE, "", "FREE_OFFER_CONTAINS_RARE_IMPROVEMENTS", 0},
	{OfferType::OFFER_TYPE_CARD_STACK_LEGENDARY, "", "FREE_OFFER_CONTAINS_LEGENDARY_IMPROVEMENTS", 0},
	{OfferType::OFFER_TYPE_CHEST_PLATIN, "OFFER_CONTAINS_PLATIN_CHEST", "OFFER_CONTAINS_PLATIN_CHEST", 5},
	{OfferType::OFFER_TYPE_CHEST_MEGA, "OFFER_CONTAINS_DEVILS_CHEST", "OFFER_CONTAINS_DEVILS_CHEST", 6},
	{OfferType::OFFER_TYPE_CHEST_ULTRA, "OFFER_CONTAINS_UNICORN_CHEST", "OFFER_CONTAINS_UNICORN_CHEST", 7},
	{OfferType::OFFER_TYPE_DOUBLE_GOLD, "", "FREE_OFFER_CONTAINS_DOUBLE_GOLD", 0},
	{OfferType::OFFER_TYPE_UNICORN_FOOD, "OFFER_CONTAINS_UNICORN_FOOD", "", 0},
};

std::string Offer::GetText() const {
	const auto found = std::ranges::find(TEXTS, offerType, &std::remove_cvref_t<decltype(TEXTS[0])>::type);
	if(found == std::end(TEXTS))
		return "";
	const EmployeeManager &employees = Employees();
	std::string text = Fill(::GetText(offerPrice > 0 ? found->sold : found->gift), "$NUMBER", offerSize);
	if(const EmployeeData *employee = employees.FindEmployeeById(offerDetail))
		text = Fill(std::move(text), "$NAME", employee->GetName());
	text += TreasureRoom::GetTreasureDescription(found->chest, Player().cityLevel);
	if(offerType == OfferType::OFFER_TYPE_CHEST_ULTRA && employees.notCollectedCount > 0)
		text += "\n\n" + ::GetText("CHEST_CONTENT_NEW_EMPLOYEE");
	return text;
}
