#include "shop/ItemOffers.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Offer.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "shop/ShopOffers.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ItemOffers> TEMPLATE(PrefabFactory::ITEM_OFFERS);

static constexpr float SPACER = 16;
static constexpr float BUTTON_HEIGHT = 80;
static constexpr float BAR_WIDTH = ItemOffers::WIDTH - 2 * SPACER;
static constexpr float LINE_WIDTH = 244;
static constexpr float SCALE_SPEED = 5;
static constexpr float SPINNER_SCALE = 1.25f;
static constexpr float SPINNER_TURN = -180;
// Large discounts beat like a heart.
static constexpr int BEATING_DISCOUNT = 20;

enum class Amount { NUMBER, TIMES, MINUTES, CHEST };

struct OfferLook {
	OfferType type;
	const char *title;
	// None for cards, which show their employee.
	const char *picture;
	float pictureScale;
	float lowered;
	Amount amount;
	// Chests stand open.
	const char *lid;
};

static constexpr OfferLook LOOKS[] = {
	{OfferType::OFFER_TYPE_GOLD, "GOLD_SHOP", "GFX/HUD/gold_heap_128", 1, 0, Amount::NUMBER, nullptr},
	{OfferType::OFFER_TYPE_DIAMONDS, "DIAMONDS", "GFX/HUD/diamond", 1, 0, Amount::NUMBER, nullptr},
	{OfferType::OFFER_TYPE_UNICORN_POWER, "ENERGY", "GFX/HUD/unicorn", 1, 0, Amount::TIMES, nullptr},
	{OfferType::OFFER_TYPE_CARD_STACK_NORMAL, "FREE_OFFER_NORMAL", nullptr, 1, 156, Amount::TIMES, nullptr},
	{OfferType::OFFER_TYPE_CARD_STACK_RARE, "FREE_OFFER_EXPERT", nullptr, 1, 156, Amount::TIMES, nullptr},
	{OfferType::OFFER_TYPE_CARD_STACK_LEGENDARY, "FREE_OFFER_LEGENDARY", nullptr, 1, 156, Amount::TIMES, nullptr},
	{OfferType::OFFER_TYPE_CHEST_PLATIN, "CHEST_PLATIN", "GFX/Chests/chest_bottom_5", 0.6f, 15, Amount::CHEST,
		"GFX/Chests/chest_top_open_5"},
	{OfferType::OFFER_TYPE_CHEST_MEGA, "CHEST_DEVIL", "GFX/Chests/chest_bottom_6", 0.6f, 20, Amount::CHEST,
		"GFX/Chests/chest_top_open_6"},
	{OfferType::OFFER_TYPE_CHEST_ULTRA, "CHEST_UNICORN", "GFX/Chests/chest_bottom_7", 0.6f, 20, Amount::CHEST,
		"GFX/Chests/chest_top_open_7"},
	{OfferType::OFFER_TYPE_DOUBLE_GOLD, "GOLD_2X_SHOP", "GFX/HUD/gold_2x", 1, 0, Amount::MINUTES, nullptr},
	{OfferType::OFFER_TYPE_UNICORN_FOOD, "FOOD", "GFX/Items/icon_shop_candy_2_112", 1.2f, 20, Amount::TIMES, nullptr},
};

static const OfferLook *LookOf(const Offer &offer) {
	const auto look = std::ranges::find(LOOKS, offer.offerType, &OfferLook::type);
	return look == std::end(LOOKS) ? nullptr : &*look;
}

static std::string AmountText(Amount amount, int size) {
	switch(amount) {
		case Amount::TIMES: return Fill(GetText("TIMES"), "$NUMBER", size);
		case Amount::MINUTES: return GetNumberText(size) + ":00";
		case Amount::CHEST: return GetText("CHEST_OPEN_INSTANT");
		default: return GetNumberText(size);
	}
}

static SceneObject *AddLine(SceneObject *parent, const std::string &text, Vector3 place, float fontSize, float width,
		Color face = {1, 1, 1, 1}) {
	return Elements::AddText(parent, text, place,
		{.size = fontSize, .alignment = TextAlignment::CENTER, .face = face, .maxWidth = width});
}

static SceneObject *AddHolder(SceneObject *parent) {
	SceneObject *holder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	holder->SetParent(parent);
	return holder;
}

void ItemOffers::Create(const std::shared_ptr<Offer> &newOffer, float touchDepth, float touchScale, bool isGrowing) {
	BaseItem::Create(WIDTH, HEIGHT, touchDepth);
	offer = newOffer;
	scale = touchScale;
	size = isGrowing ? 0 : 1;
	contentHolder = AddHolder(object);
	contentHolder->SetPosition(WIDTH / 2, HEIGHT / 2, 0);
	contentHolder->SetScale(size, size, 1);
	background = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	background->SetParent(contentHolder);
	background->SetPosition(-WIDTH / 2, -HEIGHT / 2, 0.05f);
	ChooseBackground();
	if(offer->purchased) {
		AddThanks();
		return;
	}
	AddOffer();
	if(offer->hasAd) {
		AddAdvert();
		ToggleAdMode(true);
	}
}

void ItemOffers::ChooseBackground() {
	static constexpr const char *REVEALED[] = {"GFX/HUD/background_offer_special4_280x360",
		"GFX/HUD/background_offer_mystery4_280x360", "GFX/HUD/background_offer_mystery5_280x360",
		"GFX/HUD/background_offer_mystery6_280x360"};
	const bool isPlain = (!offer->isSpecialOffer && offer->offerPrice > 0) || (offer->adOfferPool > 0 && offer->hasAd);
	background->GetSprite().SetPicture(SpriteResourceManager::Load(isPlain ? "GFX/HUD/background_offer_special_280x360"
		: REVEALED[std::clamp(offer->adOfferPool, 0, 3)]));
}

void ItemOffers::AddOffer() {
	offerFace = AddHolder(contentHolder);
	if(const OfferLook *look = LookOf(*offer)) {
		headerString = GetText(look->title);
		AddPicture();
		const bool isHighlighted = offer->isSpecialOffer || (offer->offerPrice <= 0 && offer->adOfferPool == 0);
		AddLine(offerFace, headerString, {0, HEIGHT / 2 - 44, -0.3f}, isHighlighted ? 32 : 30, LINE_WIDTH,
			{1, 1, isHighlighted ? 0.75f : 1, 1});
		const bool isChest = look->amount == Amount::CHEST;
		AddLine(offerFace, AmountText(look->amount, offer->offerSize),
			{0, BUTTON_HEIGHT + (isChest ? 3 : 4) * SPACER - HEIGHT / 2, -0.3f}, isChest ? 28 : 36, LINE_WIDTH);
	}
	if(offer->isSpecialOffer)
		AddDiscountBadge();
	AddPriceButton();
}

void ItemOffers::AddDiscountBadge() {
	static constexpr struct {
		int discount;
		const char *picture;
		float scale;
	} BADGES[] = {{10, "GFX/HUD/offer_10", 0.45f}, {15, "GFX/HUD/offer_15", 0.5f}, {20, "GFX/HUD/offer2_20", 0.55f},
		{25, "GFX/HUD/offer2_25", 0.6f}};
	for(const auto &[discount, picture, badgeScale] : BADGES) {
		if(discount != offer->specialOfferDiscount)
			continue;
		specialOfferScale = badgeScale;
		specialOfferIcon =
			Elements::AddSprite(offerFace, picture, {WIDTH / 2 - 64, HEIGHT / 2 - 128, -0.5f}, badgeScale);
	}
}

void ItemOffers::AddPicture() {
	const OfferLook &look = *LookOf(*offer);
	std::string path = look.picture ? look.picture : "";
	if(!look.picture) {
		const EmployeeData *employee = Employees().FindEmployeeById(offer->offerDetail);
		if(!employee)
			return;
		path = "GFX/" + employee->imageFileNameSmall;
	}
	SceneObject *picture = Elements::AddSprite(offerFace, path, {0, 0, 0}, look.pictureScale);
	const float height = picture->GetSprite().Size().y * look.pictureScale;
	const float foot = BUTTON_HEIGHT + 5 * SPACER + 8 - look.lowered - HEIGHT / 2;
	picture->SetPosition(0, foot + height * look.pictureScale / 2, -0.1f);
	if(look.lid)
		Elements::AddSprite(picture, look.lid, {0, 0, 0.1f});
}

static Handle<PurchaseDefaultButton> AddButton(SceneObject *parent) {
	const Handle<PurchaseDefaultButton> button =
		PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(parent);
	button->object->SetPosition(SPACER - ItemOffers::WIDTH / 2, SPACER - ItemOffers::HEIGHT / 2, -0.1f);
	return button;
}

static Handle<TiledBar> AddBar(const PurchaseDefaultButton &button) {
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BAR_WIDTH, BUTTON_HEIGHT);
	bar->object->SetParent(button.object);
	return bar;
}

// It never turns grey: who has too few diamonds is asked whether he wants more.
void ItemOffers::AddPriceButton() {
	button = AddButton(offerFace);
	SceneObject *bar = AddBar(*button)->object;
	button->CreateDynamic(bar, BAR_WIDTH, BUTTON_HEIGHT, scale, touchZ + 1);
	const bool isGift = offer->offerPrice <= 0;
	button->SetClickEvent(isGift ? EventType::GAME_EVENT_BUY_OFFER_CONFIRM : EventType::GAME_EVENT_BUY_OFFER_START, offer);
	const Vector3 middle{BAR_WIDTH / 2, BUTTON_HEIGHT / 2, -0.1f};
	if(isGift) {
		const bool isChest = offer->offerType == OfferType::OFFER_TYPE_CHEST_PLATIN;
		AddLine(bar, GetText(isChest ? "FREE_PROMOTION_GIFT" : "FREE"), middle, 34, BAR_WIDTH - 2 * SPACER);
	} else {
		SceneObject *price = AddLine(bar, GetNumberText(offer->offerPrice), {middle.x - 16, middle.y, middle.z}, 34, 0);
		Elements::AddSprite(bar, "GFX/HUD/diamond", {middle.x + 16 + Elements::TextWidth(*price) / 2, middle.y, middle.z},
			0.35f);
	}
	if(isGift || offer->isSpecialOffer)
		AddGlow(bar);
}

// The rarer the gift, the brighter.
void ItemOffers::AddGlow(SceneObject *bar) const {
	const float pool = static_cast<float>(offer->adOfferPool);
	for(int i = 0; i < 4; ++i) {
		const Handle<ShinyFX> glow = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
		glow->Create(pool == 0 ? 0.875f : 0.775f + 0.05f * pool, pool == 0 ? 0.5f : 0.1f + 0.2f * pool);
		glow->object->SetParent(bar);
		glow->object->SetPosition((0.05f + 0.3f * static_cast<float>(i)) * BAR_WIDTH, BUTTON_HEIGHT / 2, -0.05f);
	}
}

void ItemOffers::AddAdvert() {
	adFace = AddHolder(contentHolder);
	Elements::AddSprite(adFace, "GFX/HUD/icon_offer_mystery", {0, 40, -0.1f}, 1.25f);
	adSpinner = Elements::AddSprite(adFace, "GFX/HUD/spinner2", {0, 40, -0.2f});
	adSpinner->SetActive(false);
	adButton = AddButton(adFace);
	SceneObject *bar = AddBar(*adButton)->object;
	SceneObject *text = AddLine(bar, GetText("WATCH_AD"), {BAR_WIDTH / 2, BUTTON_HEIGHT / 2, -0.1f}, 34,
		BAR_WIDTH - 2 * SPACER);
	adButton->CreateDynamic(bar, BAR_WIDTH, BUTTON_HEIGHT, scale, touchZ + 1);
	adButton->SetClickEvent(EventType::GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD, offer);
	adButton->AddSwitchableComponent(bar);
	adButton->AddSwitchableComponent(text);
	adButton->SetCosts(0, Currency::CONDITIONAL_ALWAYS_ENABLED);
}

void ItemOffers::AddThanks() {
	static constexpr const char *THANKS[] = {"THANKS_1", "THANKS_2", "THANKS_3"};
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/offer_box_text2"}, BAR_WIDTH, HEIGHT - 2 * SPACER);
	box->object->SetParent(contentHolder);
	box->object->SetPosition(SPACER - WIDTH / 2, SPACER - HEIGHT / 2, -0.1f);
	const int bought = Player().offers->offersBought;
	const char *thanks = offer->offerPrice <= 0 ? "RETURN_FOR_FREE_GIFTS" : THANKS[bought % 3];
	Elements::AddText(contentHolder, GetText(thanks), {0, 0, -0.2f}, {.size = 24,
		.alignment = TextAlignment::CENTER, .face = {0, 0, 0, 1}, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = WIDTH - 4 * SPACER});
}

void ItemOffers::StartToggleAd() {
	if(!adFace)
		return;
	ToggleAdWaitState(false);
	offer->hasAd = false;
	isTurning = true;
}

void ItemOffers::ToggleAdWaitState(bool isWaiting) {
	if(!adFace)
		return;
	adWaitMode = isWaiting;
	adWaitModeState = 0;
	adButton->SetCosts(0, isWaiting ? Currency::CONDITIONAL_ALWAYS_DISABLED : Currency::CONDITIONAL_ALWAYS_ENABLED);
	adSpinner->SetActive(isWaiting);
}

void ItemOffers::ToggleAdMode(bool isHidden) {
	offerFace->SetActive(!isHidden);
	adFace->SetActive(isHidden);
	if(isHidden) {
		button->Hide();
		return;
	}
	adButton->Hide();
	button->Show();
	ChooseBackground();
}

void ItemOffers::Update(float seconds) {
	BaseItem::Update(seconds);
	const float step = SCALE_SPEED * seconds;
	UpdateSize(step);
	if(specialOfferIcon && offer->specialOfferDiscount >= BEATING_DISCOUNT) {
		offerScaleAnimation += seconds;
		const float beat = specialOfferScale + 0.05f + 0.05f * std::sin(offerScaleAnimation);
		specialOfferIcon->SetScale(beat, beat, 1);
	}
	if(adWaitMode) {
		adWaitModeState = Approach(adWaitModeState, SPINNER_SCALE, step);
		adSpinner->SetScale(adWaitModeState, adWaitModeState, 1);
		adSpinner->SetTurn(adSpinner->Turn() + SPINNER_TURN * seconds);
	}
}

// Edge-on, the tile changes its face.
void ItemOffers::UpdateSize(float step) {
	const float targetSize = scaleDown ? 0 : 1, targetTurn = isTurning ? 0 : 1;
	if(size == targetSize && turn == targetTurn)
		return;
	size = Approach(size, targetSize, step);
	turn = Approach(turn, targetTurn, step);
	contentHolder->SetScale(size * turn, size, 1);
	if(isTurning && turn == 0) {
		isTurning = false;
		ToggleAdMode(false);
	}
}
