#include "ui/building/ItemCustomer.h"

#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "town/HeroData.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/SplashFX.h"

#include <algorithm>

static const TemplateOf<ItemCustomer> TEMPLATE(PrefabFactory::ITEM_CUSTOMER);

static constexpr float FIRST_SCALE = 0.5f;
static constexpr float SCALE_SPEED = 7;
static constexpr float PULSE_SECONDS = 0.3f;
static constexpr float PULSE_SIZE = 0.75f;
// Counting gold takes one part of so many a frame, and one piece more.
static constexpr int COUNT_PARTS = 17;
static constexpr float WHITE_SIZE = 32;
static constexpr float BAR_BOTTOM = 42;
static constexpr float BAR_WIDTH = 0.33f;
// The level badge needs the upper right corner.
static constexpr float LEFT_ROOM = 54;
static constexpr float RIGHT_ROOM = 84;

static const Elements::TextStyle GOLD_STYLE{.size = 22, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB};

void ItemCustomer::Create(HeroData *hero, BuildingData *building, float width, float height, float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	heroData = Share(hero);
	buildingData = Share(building);
	rootObject = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	rootObject->SetParent(object);
	itemScale = FIRST_SCALE;

	customerIcon = Elements::AddSprite(rootObject, "GFX/" + hero->miniPortrait, {width / 2 + 2, 2, -0.05f});
	iconBaseScale = (width - 4) / customerIcon->GetSprite().Size().x;
	customerIcon->SetScale(iconBaseScale, iconBaseScale, 1);
	const Handle<LevelPrefab> level = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	level->Create(hero->level);
	level->object->SetParent(rootObject);
	level->object->SetPosition(width - 4, height - 4, -0.2f);
	level->object->SetScale(1.1f, 1.1f, 1);
	Elements::AddArea(rootObject, {width / 2 + 2, 16, -0.05f}, width - 4, 32, {0.25f, 0.25f, 0.25f, 0.5f});

	if(building->bGroup != BuildingGroup::DUNGEON) {
		AddGold();
	} else {
		left = AddSide("GFX/Items/icon_shop_potion_red_112", hero->healthPotions, hero->health, false);
		left.bar->GetSprite().SetColor({1, 0, 0, 0.75f});
		const bool isBlue = hero->manaPotionsMax >= 1;
		right = AddSide(isBlue ? "GFX/Items/icon_shop_potion_blue_112" : "GFX/Items/icon_shop_potion_green_112",
			isBlue ? hero->manaPotions : hero->staminaPotions, UsesMana() ? hero->mana : hero->stamina, true);
		right.bar->GetSprite().SetColor(isBlue ? Color{0, 0, 1, 0.75f} : Color{0, 1, 0, 0.75f});
	}
	UpdateScale(0);
}

bool ItemCustomer::UsesMana() const {
	return heroData->maxMana > 0;
}

// The coin and the number stand side by side, in the middle of the strip.
void ItemCustomer::AddGold() {
	visualGold = heroData->gold;
	SceneObject *coin = Elements::AddSprite(rootObject, "GFX/HUD/gold_64", {0, 0, 0}, 0.45f);
	goldText = Elements::AddText(rootObject, GetNumberText(visualGold), {0, 0, 0}, GOLD_STYLE);
	const float coinWidth = coin->GetSprite().Size().x;
	const float textWidth = Elements::TextWidth(*goldText);
	coin->SetPosition((width - textWidth) / 2, 16, -0.1f);
	goldText->SetPosition(coinWidth / 2 + (width - textWidth - coinWidth / 2) / 2, 16, -0.1f);
}

ItemCustomer::Side ItemCustomer::AddSide(const char *potion, int potions, float value, bool isRight) {
	const auto place = [&](float inset) { return isRight ? width - inset : inset; };
	Side side;
	side.x = place(16);
	side.room = isRight ? RIGHT_ROOM : LEFT_ROOM;
	Elements::AddSprite(rootObject, potion, {side.x, 22, -0.1f}, 0.4f);
	side.number = Elements::AddText(rootObject, std::to_string(potions), {place(34), 18, -0.1f},
		{.size = 18, .alignment = isRight ? TextAlignment::RIGHT : TextAlignment::LEFT,
			.prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	side.bar = Elements::AddSprite(rootObject, "GFX/HUD/white32x32", {side.x, BAR_BOTTOM, -0.1f}, 0);
	side.visualPotions = potions;
	// A little off, so that the first frame gives the bar its length.
	side.visualValue = value - 0.1f;
	return side;
}

void ItemCustomer::Update(float seconds) {
	BaseItem::Update(seconds);
	UpdateScale(seconds);
	if(goldText)
		UpdateGold();
	else {
		const HeroData &hero = *heroData;
		UpdatePotions(left, hero.healthPotions);
		UpdatePotions(right, hero.manaPotionsMax > 0 ? hero.manaPotions : hero.staminaPotions);
		if(UpdateBar(left, hero.health, hero.maxHealth))
			ShowHit();
		UpdateBar(right, UsesMana() ? hero.mana : hero.stamina, UsesMana() ? hero.maxMana : hero.maxStamina);
	}
	UpdatePulse(seconds);
}

// The tile pops up around its centre, and shrinks to nothing when the hero leaves.
void ItemCustomer::UpdateScale(float seconds) {
	itemScale = Approach(itemScale, heroData->leaveAfterServiceDoneCountdown > 0 ? 0 : 1, SCALE_SPEED * seconds);
	rootObject->SetPosition(width * (1 - itemScale) / 2, height * (1 - itemScale) / 2, -0.1f);
	rootObject->SetScale(itemScale, itemScale, 1);
}

void ItemCustomer::UpdateGold() {
	const int gold = heroData->gold;
	if(visualGold == gold)
		return;
	visualGold += (gold - visualGold) / COUNT_PARTS + (gold > visualGold ? 1 : -1);
	goldText->AddText().SetText(GetNumberText(visualGold));
	if(lastGoldCheck != gold && scaleIconTimer <= 0) {
		lastGoldCheck = gold;
		Pulse();
	}
}

void ItemCustomer::UpdatePotions(Side &side, int potions) {
	if(side.visualPotions == potions)
		return;
	side.visualPotions = potions;
	side.number->AddText().SetText(std::to_string(potions));
	if(scaleIconTimer <= 0)
		Pulse();
}

bool ItemCustomer::UpdateBar(Side &side, float value, float maxValue) {
	const float shown = side.visualValue;
	if(shown == value)
		return false;
	side.visualValue = shown < value ? std::min(shown + (value - shown) * 0.03f + 1, value)
		: std::max(shown - (shown - value) * 0.02f - 1, value);
	const float length = maxValue > 0 ? side.visualValue / maxValue * (height - side.room) : 0;
	side.bar->SetPosition(side.x, BAR_BOTTOM + length / 2, -0.1f);
	side.bar->SetScale(BAR_WIDTH, length / WHITE_SIZE, 1);
	return shown > value;
}

// One splash for each hit, while the player is watching.
void ItemCustomer::ShowHit() {
	if(healthUpdateValue == heroData->health || !Game().IsMenuForgeActive(buildingData.get()))
		return;
	healthUpdateValue = heroData->health;
	const Handle<SplashFX> splash = PrefabFactory::Create<SplashFX>(PrefabFactory::SPLASH_FX);
	splash->Create(0.6f, 0.7f);
	const Vector3 &portrait = customerIcon->Position();
	splash->object->SetParent(object);
	splash->object->SetPosition(portrait.x, portrait.y + height / 2, portrait.z - 2);
}

void ItemCustomer::Pulse() {
	scaleIconTimer = PULSE_SECONDS;
}

// The portrait swells for half the time and shrinks for the other.
void ItemCustomer::UpdatePulse(float seconds) {
	if(scaleIconTimer <= 0)
		return;
	scaleIconTimer = std::max(scaleIconTimer - seconds, 0.f);
	const float swelling = std::min(scaleIconTimer, PULSE_SECONDS - scaleIconTimer);
	const float scale = iconBaseScale + PULSE_SIZE * swelling;
	customerIcon->SetScale(scale, scale, 1);
}
