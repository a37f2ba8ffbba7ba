#include "town/UnicornFeeder.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<UnicornFeeder> TEMPLATE(PrefabFactory::UNICORN_FEEDER);

static constexpr int VISIBLE_PIECES = 17;

void UnicornFeeder::Create() {
	Elements::AddSprite(object, "GFX/Recruiter/unicorn_feeder_3_96", {0, 0, 0.3f});
	boxFill = Elements::AddSprite(object, "GFX/Recruiter/unicorn_feeder_2_96", {0, 0, 0.2f});
	Elements::AddSprite(object, "GFX/Recruiter/unicorn_feeder_1_96", {0, 0, 0.1f});
	boxNumber = Elements::AddText(object, "", {0, 32, 0},
		{.size = 22, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	UpdateFill(std::min(Player().unicornFood, PlayerData::MAX_UNICORN_FOOD));
}

void UnicornFeeder::SetVisible(bool visible) {
	object->SetActive(visible);
}

void UnicornFeeder::UpdateFill(int food) {
	visualFood = food;
	boxNumber->GetText()->SetText(std::to_string(food));
	boxFill->SetPosition(0, 4 + 2 * static_cast<float>(std::min(food, VISIBLE_PIECES)), 0.2f);
}

void UnicornFeeder::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager &game = Game();
	const int food = std::min(Player().unicornFood, PlayerData::MAX_UNICORN_FOOD);
	if(food != visualFood && !game.isLoading && !game.IsPaused())
		UpdateFill(food);
}
