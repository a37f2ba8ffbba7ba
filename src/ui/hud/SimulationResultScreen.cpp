#include "ui/hud/SimulationResultScreen.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TabToContinue.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static const TemplateOf<SimulationResultScreen> TEMPLATE(PrefabFactory::SIMULATION_RESULT_SCREEN);

static constexpr float SPACE = 24;
static constexpr float ROW = 60, ROW_SIZE = 40;
static constexpr float COLUMN_GAP = 6 * SPACE;
static constexpr float FADE_SPEED = 2;
static constexpr float VEIL = 0.5f;

// Types of buildings that earned something: shops gold, dungeons experience.
static std::vector<BuildingType> FindEarners(const SimulationEarnings &earnings) {
	std::vector<BuildingType> earners;
	for(size_t type = 0; type < static_cast<size_t>(BuildingType::MAX); ++type)
		if(earnings.buildingGoldSum[type] > 0 || earnings.buildingAPSum[type] > 0)
			earners.push_back(static_cast<BuildingType>(type));
	return earners;
}

void SimulationResultScreen::Create(const SimulationEarnings &earnings) {
	const float scale = GameManager::GetDefaultScale() - 0.75f * MissingHeight();
	scaledWidth = Screen::Width() / scale;
	visualBlockingLayer = Elements::AddVeil(object, 0.1f);
	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);

	const float top = Screen::Height() / scale / 2 + 140 + ROW / 2 * static_cast<float>(FindEarners(earnings).size());
	AddRows(earnings, AddHeadlines(earnings, top));
	tabToContinue = PrefabFactory::Create<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
	tabToContinue->Create(4);
	tabToContinue->object->SetParent(contentHolder);
	tabToContinue->object->SetPosition(scaledWidth / 2, 64 * scale, -5);
	Fade();
	TakeTouches(InputControlManager::SIMULATION_RESULT_Z);
}

float SimulationResultScreen::AddHeadlines(const SimulationEarnings &earnings, float y) {
	headlines.push_back(Elements::AddText(contentHolder, GetText("SIMULATION_WECLOME_BACK"),
		{scaledWidth / 2, y, -0.1f}, {.size = 65, .alignment = TextAlignment::CENTER, .face = {1, 1, 0, 1}}));
	std::string earned = GetText(earnings.ap <= 0 ? "SIMULATION_EARNED_GOLD"
		: earnings.gold <= 0 ? "SIMULATION_EARNED_RP" : "SIMULATION_EARNED");
	earned = Fill(earned, "$NUMBER1", earnings.gold);
	earned = Fill(earned, "$NUMBER2", earnings.ap);
	SceneObject *sentence = Elements::AddText(contentHolder, earned, {}, {.size = 48, .alignment = TextAlignment::CENTER,
		.prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = scaledWidth - 3 * SPACE});
	const float half = Elements::TextHeight(*sentence) / 2;
	sentence->SetPosition(scaledWidth / 2, y - half - 64, -0.1f);
	headlines.push_back(sentence);
	return y - 2 * half - 160;
}

void SimulationResultScreen::AddRows(const SimulationEarnings &earnings, float y) {
	const float firstY = y;
	bool hasShops = false;
	float names = 0, amounts = 0;
	const auto addText = [&](const std::string &text, TextAlignment alignment) {
		rows.push_back(Elements::AddText(contentHolder, text, {0, y, -0.1f}, {.size = ROW_SIZE, .alignment = alignment,
			.face = {0, 0, 0, 1}, .outline = {0, 0, 0, 0}, .prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB}));
		return Elements::TextWidth(*rows.back());
	};
	for(const BuildingType type : FindEarners(earnings)) {
		const bool isDungeon = GetBuildingTypeRow(type).group == BuildingGroup::DUNGEON;
		// Dungeons stand a little apart.
		if(isDungeon && std::exchange(hasShops, false))
			y -= SPACE;
		hasShops = hasShops || !isDungeon;
		const int sum = (isDungeon ? earnings.buildingAPSum : earnings.buildingGoldSum)[static_cast<size_t>(type)];
		const std::string amount = GetNumberText(sum) + " " + GetText(isDungeon ? "RP" : "GOLD");
		names = std::max(names, addText(BuildingData::GetTypeName(type), TextAlignment::LEFT));
		amounts = std::max(amounts, addText(amount, TextAlignment::RIGHT));
		y -= ROW;
	}

	const float width = names + COLUMN_GAP + amounts, left = (scaledWidth - width) / 2;
	for(size_t i = 0; i < rows.size(); ++i)
		rows[i]->SetPosition(i % 2 == 0 ? left : left + width, rows[i]->Position().y, -0.1f);
	resultBackground = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	resultBackground->Create({"HUD/HUD_quest_scroll_box_96"}, width + 4 * SPACE, firstY - y + 64);
	resultBackground->object->SetParent(contentHolder);
	resultBackground->object->SetPosition(left - 2 * SPACE, y, 0);
	resultBackground->object->SetScale(1, 1, 1);
}

void SimulationResultScreen::Fade() {
	visualBlockingLayer->GetSprite().SetAlpha(VEIL * statusValue);
	resultBackground->SetOpacity(statusValue);
	for(const Handle<SceneObject> &text : headlines)
		text->GetText()->SetAlpha(statusValue);
	for(const Handle<SceneObject> &text : rows)
		text->GetText()->SetColor({0, 0, 0, statusValue});
}

void SimulationResultScreen::Update(float seconds) {
	Behaviour::Update(seconds);
	const float target = closing ? 0 : 1;
	if(statusValue != target) {
		statusValue = Approach(statusValue, target, FADE_SPEED * seconds);
		Fade();
	}
	if(!closing || statusValue > 0)
		return;
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_SIMULATION_RESULT_SCREEN);
	object->Destroy();
}

bool SimulationResultScreen::OnClick(float, float) {
	if(statusValue >= 1 && !closing) {
		closing = true;
		tabToContinue->Remove();
	}
	return true;
}
