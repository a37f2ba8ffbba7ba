#include "town/ComponentHeroList.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroNeedBar.h"
#include "town/InputControlManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ComponentHeroList> TEMPLATE(PrefabFactory::COMPONENT_HERO_LIST);

// Title and footer overhang the rows that scroll under them.
static constexpr float BAND = 108, OVERHANG = 16;
// Just behind the frame of the box.
static constexpr float BAND_Z = 0.15f;
static constexpr float WINDOW = 1080;
static constexpr float ROW = 108, GAP = 16, STEP = ROW + GAP;
static constexpr float NEED = ROW - 8, NEED_GAP = 2, NEED_BAR = (NEED + NEED_GAP) * 5;
static constexpr float COIN_ROOM = 56;

static const std::string &Text(const char *key) {
	return LocalizationManager::GetText(key);
}

float ComponentHeroList::GetHeight() const { return centerMaxHeight + 2 * BAND; }
float ComponentHeroList::StatusWidth() const { return width - NEED_BAR - STEP - GAP; }

void ComponentHeroList::Create(const HeroData *focus, float w, float sc) {
	const GameManager &game = *GameManager::instance;
	width = w;
	centerMaxHeight = WINDOW - 880 * std::max(1.7f - GameManager::GetScreenRatio(), 0.f);
	AddArea(BAND + centerMaxHeight / 2, centerMaxHeight, 1.05f, false);
	AddArea(GetHeight() + OVERHANG / 2 - BAND / 2, BAND + OVERHANG, BAND_Z, true);
	AddArea(BAND / 2 - OVERHANG / 2, BAND + OVERHANG, BAND_Z, true);
	AddTitle();
	scrollArea = SceneObject::Create("Rows");
	scrollArea->SetParent(object);
	for(const std::shared_ptr<HeroData> &hero : game.GetHeroManager()->heroList) {
		const float y = GAP + static_cast<float>(elementList.size()) * STEP;
		SceneObject *row = CreateElement(hero.get());
		row->SetParent(scrollArea);
		row->SetPosition(0, y, 0);
		elementList.push_back(row);
		if(hero.get() != focus)
			continue;
		const Handle<TiledBar> highlight = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
		highlight->Create({"HUD/default_blue_bar"}, width + 8, ROW + 8);
		highlight->object->SetParent(row);
		highlight->object->SetPosition(-4, -4, 0.04f);
		scrollOffsetY = -y;
	}
	centerUsedHeight = GAP + static_cast<float>(elementList.size()) * STEP;
	if(scrollOffsetY < 0)
		scrollOffsetY += centerUsedHeight - 2 * STEP;
	AddFooterLine("LAST_HEROES_ASSETS", game.GetPlayerData()->GetAverageHeroGoldMax(), BAND - 34);
	AddFooterLine("LAST_HEROES_SPENT", game.GetPlayerData()->GetAverageHeroGoldSpent(), BAND - 84);

	scrollAnker = SceneObject::Create("Anchor");
	scrollAnker->SetParent(object);
	scrollAnker->SetPosition(0, BAND, 1);
	game.GetInputControlManager()->Register(this, scrollAnker, width * sc, centerMaxHeight * sc,
		InputControlManager::HERO_LIST_Z + 2);
	Update(0);
}

void ComponentHeroList::Dispose() {
	GameManager::instance->GetInputControlManager()->Unregister(this);
}

void ComponentHeroList::AddArea(float middleY, float height, float z, bool isBand) {
	Elements::AddArea(object, {width / 2, middleY, z}, width + 2 * OVERHANG, height,
		isBand ? Color{0.5f, 0.32f, 0.2f, 1} : Color{0.25f, 0.16f, 0.1f, 1});
}

void ComponentHeroList::AddTitle() {
	const PlayerData &player = *GameManager::instance->GetPlayerData();
	Elements::AddText(object,
		Text("HERO_LIST") + " (" + std::to_string(player.heroCount) + "/" + std::to_string(player.GetMaxHeroCount()) + ")",
		{0, GetHeight() - 22, -0.1f}, {.size = 34});
	const float y = GetHeight() + OVERHANG / 2 - BAND + 16;
	const auto add = [&](const char *key, float x) { Elements::AddText(object, Text(key), {x, y, -0.1f}, {.size = 28}); };
	add("HERO", 0);
	add("HERO_STATUS", STEP);
	add("HERO_NEEDS", STEP + StatusWidth() + GAP);
}

void ComponentHeroList::AddFooterLine(const char *key, int gold, float y) {
	SceneObject *line = Elements::AddText(object, Text(key) + HUDManager::GetNumberText(gold), {0, y, -0.1f}, {});
	Elements::FitText(*line, 32, width - COIN_ROOM);
	const float height = Elements::TextHeight(*line);
	Elements::FitSprite(*Elements::AddSprite(object, "GFX/HUD/gold", {Elements::TextWidth(*line) + height / 2 + 4, y, -0.1f}), height);
}

SceneObject *ComponentHeroList::CreateElement(HeroData *hd) {
	static constexpr float TILE = 112, PORTRAIT = 136;
	SceneObject *row = SceneObject::Create("Hero");
	const float status = StatusWidth(), middle = STEP + status / 2;
	const auto addTile = [&](float x, float w) {
		SceneObject *tile = Elements::AddSprite(row, "GFX/HUD/shop_employee_skill_112", {x, 0, -0.1f});
		tile->SetScale(w / TILE, ROW / TILE, 1);
		tile->GetSprite().SetColor(hd->cardBackgroundColor);
	};
	addTile(0, ROW);
	addTile(STEP, status);
	Elements::AddSprite(row, "GFX/" + hd->miniPortrait, {2 + ROW / 2, 4, -0.2f}, ROW / PORTRAIT);
	Elements::AddText(row, Text("LEVEL") + " " + std::to_string(hd->level), {middle, ROW - 4, -0.2f},
		{.size = 30, .alignment = TextAlignment::TOP});
	const float coin = 0.3f * ROW;
	const SceneObject *gold = Elements::AddText(row, HUDManager::GetNumberText(hd->gold), {middle - coin / 2 - 4, 30, -0.2f},
		{.size = 30, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	Elements::FitSprite(*Elements::AddSprite(row, "GFX/HUD/gold", {middle + Elements::TextWidth(*gold) / 2 + 4, 30, -0.2f}),
		coin);
	const Handle<HeroNeedBar> needs = PrefabFactory::Create<HeroNeedBar>(PrefabFactory::HERO_NEED_BAR);
	needs->object->SetParent(row);
	needs->object->SetPosition(STEP + status + GAP, 4, -0.1f);
	needs->CreateNeedBar(hd, NEED, NEED_GAP);
	return row;
}

bool ComponentHeroList::OnMove(float, float dy, float) {
	scrollSpeed = InputControlManager::invertYAxis ? -dy : dy;
	return true;
}

// Rows that are out of sight aren't drawn.
void ComponentHeroList::Update(float seconds) {
	BaseComponent::Update(seconds);
	const float hidden = std::max(centerUsedHeight - centerMaxHeight, 0.f);
	scrollOffsetY = std::clamp(scrollOffsetY + scrollSpeed, 0.f, hidden);
	scrollSpeed *= std::pow(std::max(1 - seconds, 0.f), 3.f);
	const float y = centerMaxHeight - centerUsedHeight + scrollOffsetY;
	scrollArea->SetPosition(0, BAND + y, 1);
	for(size_t i = 0; i < elementList.size(); ++i) {
		const float bottom = y + GAP + static_cast<float>(i) * STEP;
		elementList[i]->SetActive(bottom + ROW > 0 && bottom < centerMaxHeight);
	}
}
