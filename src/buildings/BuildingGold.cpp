#include "buildings/BuildingGold.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "engine/Text.h"
#include "engine/Utf8.h"
#include "shell/Game.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/GoldFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static const TemplateOf<BuildingGold> TEMPLATE(PrefabFactory::BUILDING_GOLD);

static constexpr int POOL_SIZE_LIMIT = 35;
static constexpr int GOLD_PER_COIN = 5;
static constexpr float HEIGHT = 72;
static constexpr float EMPTY_WIDTH = 96, WIDTH_PER_DIGIT = 24;
static constexpr float WIDEN_SPEED = 100, RISE_SPEED = 500;
// Coins further aside than this start at the edge and drift on.
static constexpr float PILE_HALF = 30;

void BuildingGold::Create(Building *parent, float raisedHeight) {
	parentBuilding = parent;
	showHeight = raisedHeight;
	goldBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	goldBar->Create({"HUD/default_brown_bar"}, width, HEIGHT);
	goldBar->object->SetParent(object);
	goldIcon = Elements::AddSprite(object, "GFX/HUD/gold_64", {0, 0, -0.02f}, 0.7f);
	goldNumberText = Elements::AddText(object, "0", {0, 0, -0.01f},
		{.size = 350, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB, .scale = 1});
	Place(0);
}

void BuildingGold::SetVisible(bool visible) {
	object->SetActive(visible);
	if(visible)
		return;
	for(const Handle<GoldFX> &coin : goldFXList) {
		coin->animationDone = true;
		coin->object->SetActive(false);
	}
}

void BuildingGold::Dispose() {
	for(const Handle<GoldFX> &coin : goldFXList)
		coin->object->Destroy();
	goldFXList.clear();
}

void BuildingGold::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!parentBuilding)
		return;
	const int held = parentBuilding->buildingData->cachedGold;
	if(gold != held)
		CountTowards(held);
	targetY = gold == 0 || parentBuilding->HasSpecialActivate() ? 0 : showHeight;
	if(width != targetWidth || currentY != targetY)
		Place(seconds);
	if(!Game().IsPaused())
		noGoldChangeTimer += seconds;
	// A big pile doesn't wait long.
	if(held > 0 && noGoldChangeTimer > 5 - std::min(static_cast<float>(held / 250), 4.5f))
		parentBuilding->StartGoldTransfer();
	for(const Handle<GoldFX> &coin : goldFXList)
		if(coin->animationDone && !coin->markedAsUnused) {
			coin->markedAsUnused = true;
			--poolUsed;
		}
}

void BuildingGold::CountTowards(int target) {
	if(gold < target)
		gold += std::min((target - gold) / 10 + 1, 10);
	else {
		const int step = std::min((gold - target) / 10 + 1, 10);
		gold -= step;
		if(gold - target > 50)
			gold -= (gold - target) / 5;
		CreateGoldFX(step);
	}
	const std::string number = GetNumberText(gold);
	goldNumberText->GetText()->SetText(number);
	digits = CountCharacters(number);
	noGoldChangeTimer = 0;
	targetWidth = EMPTY_WIDTH + WIDTH_PER_DIGIT * static_cast<float>(digits);
}

void BuildingGold::Place(float seconds) {
	width = Approach(width, targetWidth, WIDEN_SPEED * seconds);
	currentY = Approach(currentY, targetY, RISE_SPEED * seconds);
	// It comes up behind the roof and then stands before it.
	const Vector3 &place = object->Position();
	const float depth = parentBuilding->object->Position().z;
	object->SetPosition(place.x, place.y, currentY < showHeight / 2 ? depth + 0.1f : depth - 0.05f);
	goldBar->SetSize(width, HEIGHT);
	goldBar->object->SetPosition(-width / 2, currentY - HEIGHT / 2, 0);
	goldIcon->SetPosition(12 + 12 * static_cast<float>(digits), currentY, -0.02f);
	goldNumberText->SetPosition(-24, currentY, -0.01f);
}

void BuildingGold::CreateGoldFX(int value) {
	if(poolUsed >= POOL_SIZE_LIMIT)
		return;
	if(poolUsed > POOL_SIZE_LIMIT / 2) {
		goldCreationCount /= 2;
		value /= 2;
	}
	goldCreationCount += value;
	for(; goldCreationCount >= GOLD_PER_COIN; goldCreationCount -= GOLD_PER_COIN) {
		const int spread = 4 * goldCreationCount + 20;
		const float aside = Chance::Looks().Whole(-spread, spread);
		const float x = std::clamp(aside, -PILE_HALF, PILE_HALF);
		GoldFX *coin = GoldFX::Take(goldFXList, object->Parent());
		coin->CreateGold();
		const Vector3 &place = object->Position();
		coin->object->SetPosition(place.x + x, place.y + currentY, place.z - 0.1f);
		coin->SetupForCityMap(aside - x);
		++poolUsed;
	}
}
