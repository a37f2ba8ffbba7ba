#include "buildings/BuildingBehaviorTavern.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "engine/Chance.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

using enum InventoryItem;

// What is on the menu. Booze and snacks don't satisfy: who takes them still wants as much as before.
static constexpr struct {
	InventoryItem kind;
	HeroNeed need;
	float factor;
	bool isTreat;
	float busySeconds;
	int fightChance;
} MENU[] = {
	{DRINK_BEER, HeroNeed::DRINK, 1, false, 1.5f, 10},
	{DRINK_BEER_IMPROVED, HeroNeed::DRINK, 1.2f, false, 1.5f, 10},
	{DRINK_BOOZE, HeroNeed::DRINK, 1, true, 1.5f, 15},
	{FOOD_MEAT, HeroNeed::EAT, 1, false, 3, 0},
	{FOOD_MEAT_IMPROVED, HeroNeed::EAT, 1.2f, false, 3, 25},
	{FOOD_SNACK, HeroNeed::EAT, 1, true, 1.5f, 0},
};
static constexpr int GOLD_OF_FULL_TAVERN_HINT = 1000;

static const auto *FindCourse(InventoryItem kind) {
	const auto course = std::ranges::find_if(MENU, [&](const auto &known) { return known.kind == kind; });
	return course == std::end(MENU) ? nullptr : &*course;
}

float BuildingBehaviorTavern::GetValueForHero(HeroData *hero) {
	static constexpr float TREAT_FACTOR = 0.75f;
	float best = 0;
	for(const auto &course : MENU)
		if(const float need = hero->GetNeed(course.need); need >= hero->motivationCut)
			best = std::max(best, need * HasItem(course.kind) * (course.isTreat ? TREAT_FACTOR : 1));
	return best;
}

// Now and then somebody is in the mood for a treat, and then for nothing else.
static float RollAppetite() {
	const int mood = Chance::Rules().Range(0, 150);
	return static_cast<float>(mood >= 126 ? 15 * mood : mood) / 100;
}

int BuildingBehaviorTavern::GetBestItemPosition(HeroData *hero) {
	static constexpr float LEAST_APPETITE = 0.75f;
	const float booze = RollAppetite(), snack = RollAppetite();
	return FindBest(hero, [&](const InventoryItemData &item) {
		const auto *course = FindCourse(item.inventoryItem);
		if(!course || hero->Count(course->need) <= 0)
			return NO_USE;
		const float appetite = course->need == HeroNeed::DRINK ? booze : snack;
		if(course->isTreat && appetite <= LEAST_APPETITE)
			return NO_USE;
		return Rate(hero, item, hero->GetNeed(course->need) * (course->isTreat ? appetite : course->factor));
	});
}

bool BuildingBehaviorTavern::Sell(HeroData *hero, InventoryItemData *item) {
	parent->SellItemToHero(hero, item);
	const auto &course = *FindCourse(item->inventoryItem);
	hero->Count(course.need) -= !course.isTreat;
	hero->busyTimer = course.busySeconds;
	MaybeWantFight(hero, course.fightChance);
	return hero->Count(HeroNeed::EAT) <= 0 && hero->Count(HeroNeed::DRINK) <= 0;
}

// Whoever would have liked more of what he had last remembers it.
void BuildingBehaviorTavern::SayGoodbye(HeroData *hero) {
	ShopBehavior::SayGoodbye(hero);
	const auto *last = FindCourse(hero->lastServicedItem);
	if(!last || hero->Count(last->need) <= 0)
		return;
	++hero->Fails(last->need);
	hero->Modifier(last->need) = 0;
}

bool BuildingBehaviorTavern::WarnOfEmptyShelves() {
	const bool isWarning = ShopBehavior::WarnOfEmptyShelves();
	if(parent->inventoryList.empty()
			|| (isWarning && Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD))
		Hints().RequestHint(HintType::HINT_TUTORIAL_EARN_GOLD);
	return isWarning;
}

void BuildingBehaviorTavern::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	const Emote emote = HeroManager::GetTavernEmote(hero);
	hero->RequestEmote(emote, false, fullBuilding);
	const HeroNeed need = emote == Emote::NEED_TAVERN_DRINK ? HeroNeed::DRINK : HeroNeed::EAT;
	if(hero->Count(need) > 0)
		hero->Fails(need) += fullBuilding ? 1 : 2;
	hero->Modifier(HeroNeed::DRINK) = hero->Modifier(HeroNeed::EAT) = 0;
	hero->UpdateNeedsByFailCheck();
	if(fullBuilding && Player().cityLevel > 1 && Player().gold >= GOLD_OF_FULL_TAVERN_HINT)
		Hints().RequestHint(HintType::HINT_FULL_TAVERN);
}
