#include "town/ComponentHeroList.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroNeedBar.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<ComponentHeroList> TEMPLATE(PrefabFactory::COMPONENT_HERO_LIST);

static constexpr float COIN_ROOM = 56;

float ComponentHeroList::StatusWidth() const { return width - NEED_BAR - STEP - GAP; }

void ComponentHeroList::Create(const HeroData *focus, float newWidth, float scale) {
	const auto &heroes = Heroes().heroList;
	CreateWindow(newWidth, scale, InputControlManager::HERO_LIST_Z + 2);
	AddTitle();
	for(const std::shared_ptr<HeroData> &hero : heroes)
		AddElement(CreateElement(hero.get()));
	if(const auto chosen = std::ranges::find(heroes, focus, &std::shared_ptr<HeroData>::get); chosen != heroes.end()) {
		Highlight(static_cast<size_t>(chosen - heroes.begin()));
		ScrollTo(static_cast<size_t>(chosen - heroes.begin()));
	}
	AddFooterLine("LAST_HEROES_ASSETS", Player().GetAverageHeroGoldMax(), BAND - 34);
	AddFooterLine("LAST_HEROES_SPENT", Player().GetAverageHeroGoldSpent(), BAND - 84);
	Update(0);
}

void ComponentHeroList::AddTitle() {
	const PlayerData &player = Player();
	Elements::AddText(object,
		GetText("HERO_LIST") + LocalizationManager::InBrackets(
			std::to_string(player.heroCount) + "/" + std::to_string(player.GetMaxHeroCount())),
		{0, GetHeight() - 22, -0.1f}, {.size = 34});
	const float y = GetHeight() + OVERHANG / 2 - BAND + 16;
	const auto add = [&](const char *key, float x) { Elements::AddText(object, GetText(key), {x, y, -0.1f}, {.size = 28}); };
	add("HERO", 0);
	add("HERO_STATUS", STEP);
	add("HERO_NEEDS", STEP + StatusWidth() + GAP);
}

void ComponentHeroList::AddFooterLine(const char *key, int gold, float y) {
	SceneObject *line = Elements::AddText(object, GetText(key) + GetNumberText(gold), {0, y, -0.1f}, {});
	Elements::FitText(*line, 32, width - COIN_ROOM);
	const float height = Elements::TextHeight(*line);
	const float end = Elements::TextWidth(*line);
	Elements::FitSprite(*Elements::AddSprite(object, "GFX/HUD/gold", {end + height / 2 + 4, y, -0.1f}), height);
}

SceneObject *ComponentHeroList::CreateElement(HeroData *hero) {
	static constexpr float TILE = 112, PORTRAIT = 136;
	SceneObject *row = SceneObject::Create("Hero");
	const float status = StatusWidth(), middle = STEP + status / 2;
	const auto addTile = [&](float x, float width) {
		SceneObject *tile = Elements::AddSprite(row, "GFX/HUD/shop_employee_skill_112", {x, 0, -0.1f});
		tile->SetScale(width / TILE, ROW / TILE, 1);
		tile->GetSprite().SetColor(hero->cardBackgroundColor);
	};
	addTile(0, ROW);
	addTile(STEP, status);
	Elements::AddSprite(row, "GFX/" + hero->miniPortrait, {2 + ROW / 2, 4, -0.2f}, ROW / PORTRAIT);
	Elements::AddText(row, GetText("LEVEL") + " " + std::to_string(hero->level), {middle, ROW - 4, -0.2f},
		{.size = 30, .alignment = TextAlignment::TOP});
	const float coin = 0.3f * ROW;
	const SceneObject *gold = Elements::AddText(row, GetNumberText(hero->gold), {middle - coin / 2 - 4, 30, -0.2f},
		{.size = 30, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	Elements::FitSprite(*Elements::AddSprite(row, "GFX/HUD/gold", {middle + Elements::TextWidth(*gold) / 2 + 4, 30, -0.2f}),
		coin);
	const Handle<HeroNeedBar> needs = PrefabFactory::Create<HeroNeedBar>(PrefabFactory::HERO_NEED_BAR);
	needs->object->SetParent(row);
	needs->object->SetPosition(STEP + status + GAP, 4, -0.1f);
	needs->CreateNeedBar(hero, NEED, NEED_GAP);
	return row;
}
