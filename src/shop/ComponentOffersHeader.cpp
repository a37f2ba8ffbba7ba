#include "shop/ComponentOffersHeader.h"

#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<ComponentOffersHeader> TEMPLATE(PrefabFactory::COMPONENT_OFFERS_HEADER);

static constexpr float TIMER_FONT_SIZE = 28;
static constexpr float GAP = 24;
static constexpr const char *LONGEST_TIME = " 00:00:00";

void ComponentOffersHeader::Create(float width, float newHeight, int letterSize, OfferStyle style, const std::string &title,
		const std::string &timerLabel) {
	height = newHeight;
	fontSize = letterSize;
	offerStyle = style;
	timerTextString = timerLabel;
	titleWidth = width;
	if(offerStyle != OfferStyle::NO_COUNTDOWN) {
		// The statue's box is the only bright one.
		const float grey = offerStyle == OfferStyle::STATUE ? 0.1f : 0.9f;
		timerText = Elements::AddText(object, timerTextString + LONGEST_TIME, {width, height / 2, -0.1f},
			{.size = TIMER_FONT_SIZE, .alignment = TextAlignment::RIGHT, .face = {grey, grey, grey, 1},
			.outline = {0, 0, 0, 0}, .prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB});
		titleWidth -= Elements::TextWidth(*timerText) + GAP;
		UpdateCountdown();
	}
	headerText = Elements::AddText(object, "", {0, height / 2, -0.1f}, {});
	SetText(title);
}

void ComponentOffersHeader::SetText(const std::string &title) {
	headerText->AddText().SetText(title);
	Elements::FitText(*headerText, static_cast<float>(fontSize), titleWidth);
}

void ComponentOffersHeader::Update(float seconds) {
	BaseComponent::Update(seconds);
	if(timerText)
		UpdateCountdown();
}

int64_t ComponentOffersHeader::GetRemainingSeconds() const {
	const ShopOffers &offers = *Player().offers;
	const auto left = [](int64_t start, auto duration) {
		const int64_t elapsed = (GameManager::Now() - start) / PlayerData::TICKS_TO_SECOND;
		return std::max<int64_t>(GameManager::NowCorrection(static_cast<int64_t>(duration) - elapsed), 0);
	};
	switch(offerStyle) {
		case OfferStyle::SPECIAL: return left(offers.uniqueSpecialOfferTimeTick, ShopOffers::UNIQUE_SPECIAL_OFFER_TIME);
		case OfferStyle::BLITZ: return left(offers.uniqueSpecialOfferTimeTick, ShopOffers::BLITZ_OFFER_TIME);
		case OfferStyle::STATUE:
			return left(Achievements().statueOfferTimeTick, ShopOffers::STATUE_OFFER_TIME);
		case OfferStyle::MYSTERY_BOX:
			return left(Employees().mysteryBoxTimeTick, EmployeeManager::MYSTERY_BOX_TIME);
		case OfferStyle::SANTA: return left(offers.santaSpecialOfferTimeTick, ShopOffers::SANTA_OFFER_TIME);
		case OfferStyle::SUPER_TRADER: return left(offers.superTraderOfferTimeTick, ShopOffers::SUPER_TRADER_OFFER_TIME);
		default: return static_cast<int64_t>(offers.offerDuration);
	}
}

void ComponentOffersHeader::UpdateCountdown() {
	const int64_t remaining = GetRemainingSeconds();
	if(remaining == visualRemainingTime)
		return;
	visualRemainingTime = remaining;
	timerText->AddText().SetText(remaining == 0 && offerStyle == OfferStyle::MYSTERY_BOX
		? GetText("READY")
		: timerTextString + " " + CountdownToLongString(static_cast<int>(remaining)));
}
