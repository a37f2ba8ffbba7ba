#include "town/HeroCard2.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/HeroData.h"
#include "town/HeroNeedBar.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ShinyFX.h"

#include <algorithm>

static const TemplateOf<HeroCard2> TEMPLATE(PrefabFactory::HERO_CARD_2);

static constexpr float WIDTH = 432, HEIGHT = 564;
static constexpr float BORDER = 22;
static constexpr float TOP = 100, PORTRAIT = 240, PURSE = 70, STATUS = 140;
static constexpr float SCREEN_HEIGHT = 1920;
// Two cards with a margin always fit side by side.
static constexpr float WIDTH_OF_TWO = (WIDTH + 16) * 1.1f * 2;

static constexpr Color DARK{0.15f, 0.15f, 0.15f, 1}, GREY{0.25f, 0.25f, 0.25f, 1}, CLEAR{0, 0, 0, 0};

float HeroCard2::GetWidth() const { return WIDTH * cardScaler; }
float HeroCard2::GetHeight() const { return HEIGHT * cardScaler; }

void HeroCard2::Create(HeroData *hero) {
	cardScaler = std::min(Screen::Height() / SCREEN_HEIGHT, Screen::Width() / WIDTH_OF_TWO);
	heroCardHolder = SceneObject::Create("HeroCard");
	heroCardHolder->SetParent(object);
	heroCardHolder->SetScale(cardScaler, cardScaler, 1);
	Elements::AddSprite(heroCardHolder,
		hero->isSuperHero ? "GFX/HeroCard/herocard_special_432x592" : "GFX/HeroCard/herocard_420x552", {});
	AddPortrait(hero);
	AddTexts(hero);
	AddGold(hero);
	const Handle<HeroNeedBar> needs = PrefabFactory::Create<HeroNeedBar>(PrefabFactory::HERO_NEED_BAR);
	needs->object->SetParent(heroCardHolder);
	needs->object->SetPosition(BORDER + 12, 32, 0);
	needs->CreateNeedBar(hero, (WIDTH - 72 - 2 * BORDER) / 5, 12);
}

void HeroCard2::AddGlow(float x, float y, float z, float size, float intensity) {
	const Handle<ShinyFX> glow = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
	glow->Create(size, intensity);
	glow->object->SetParent(heroCardHolder);
	glow->object->SetPosition(x, y, z);
}

void HeroCard2::AddPortrait(HeroData *hero) {
	const float width = WIDTH - 2 * BORDER + 8, y = HEIGHT - TOP - PORTRAIT + 2;
	const auto add = [&](const std::string &picture, float x, float z) {
		SceneObject *sprite = Elements::AddSprite(heroCardHolder, picture, {x, y, z});
		const float scale = width / sprite->GetSprite().Size().x;
		sprite->SetScale(scale, scale, 1);
		return sprite;
	};
	add("GFX/HeroCard/portrait_heroes_gradient", BORDER - 4, 0.2f)->GetSprite().SetColor(hero->cardBackgroundColor);
	add("GFX/" + hero->cardPortrait, WIDTH / 2 - 4, 0.1f);
	const Handle<LevelPrefab> level = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	level->Create(hero->level);
	level->object->SetParent(heroCardHolder);
	level->object->SetPosition(WIDTH - 26, HEIGHT - TOP - 20, 0.15f);
	level->object->SetScale(1.4f, 1.4f, 1);
	if(hero->level > Player().cityLevel)
		AddGlow(WIDTH - 48, HEIGHT - TOP - 42, 0.175f, 1.5f, 0.65f);
}

void HeroCard2::AddTexts(HeroData *hero) {
	const auto add = [&](const std::string &text, float y, float size, Color face) {
		Elements::AddText(heroCardHolder, text, {WIDTH / 2, y, -0.2f},
			{.size = size, .alignment = TextAlignment::CENTER, .face = face, .outline = CLEAR,
				.prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB});
	};
	add(hero->GetClassAsString(), HEIGHT - BORDER - 20, 32, DARK);
	add(LocalizationManager::WithLevel(hero->GetRaceAsString(), hero->level), HEIGHT - BORDER - 52, 24, GREY);
	add(GetText("HERO_NEEDS") + LocalizationManager::GetColon(), STATUS - 16, 29, GREY);
}

// The number stands in the middle, between what it is and what it is in. Rich heroes shine.
void HeroCard2::AddGold(HeroData *hero) {
	const float middle = BORDER + WIDTH / 2, y = HEIGHT - TOP - PORTRAIT - PURSE / 2;
	const SceneObject *number = Elements::AddText(heroCardHolder, GetNumberText(hero->gold), {middle, y, -0.2f},
		{.size = 28, .alignment = TextAlignment::CENTER, .face = {1, 1, 0, 1},
			.prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	const float half = Elements::TextWidth(*number) / 2;
	Elements::AddSprite(heroCardHolder, "GFX/HUD/gold", {middle + half + 28, y, -0.2f}, 0.42f);
	Elements::AddSprite(heroCardHolder, "GFX/Items/icon_shop_loot6_112", {middle - half - 40, y, -0.2f}, 0.55f);
	const bool isRichForLevel = hero->gold > 100 * hero->level;
	const bool isRichForTown = hero->gold > 100 * Player().cityLevel;
	if(isRichForLevel || isRichForTown)
		AddGlow(middle + half + 28, y, -0.15f, 1.25f, isRichForLevel && isRichForTown ? 0.85f : 0.65f);
}
