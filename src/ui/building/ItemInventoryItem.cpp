#include "ui/building/ItemInventoryItem.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ShinyFX.h"

#include <algorithm>

static const TemplateOf<ItemInventoryItem> TEMPLATE(PrefabFactory::ITEM_INVENTORY_ITEM);

// Changes of scale a second.
static constexpr float DEFAULT_SCALE_SPEED = 4;
static constexpr float SCALE_SPEED_INITIAL = 5;
static constexpr float SCALE_SPEED_STACK_CHANGED = 2.5f;
static constexpr float GOLD_MAX_SCALE = 0.85f;
// Parts that still have to appear start this small.
static constexpr float SEED_SCALE = 0.1f;
static constexpr float QUEUED_ICON_ALPHA = 0.5f;
static constexpr float PRODUCTION_ICON_ALPHA = 0.75f;
static constexpr int NEVER_SHOWN = -999;
static constexpr float WHITE_SIZE = 32;
static constexpr float SLIM_SCREEN = 1.5f;

void ItemInventoryItem::Scaled::SetScale(float newScale) {
	scale = newScale;
	if(object)
		object->SetScale(scale, scale, 1);
}

void ItemInventoryItem::Scaled::Move(float step) {
	if(object && scale != target)
		SetScale(Approach(scale, target, step));
}

ItemInventoryItem::State ItemInventoryItem::CurrentState() const {
	return inventoryItemData->isReady ? READY : inventoryItemData->inProduction ? IN_PRODUCTION : QUEUED;
}

// Monsters in a dungeon show their health.
bool ItemInventoryItem::IsFighting() const {
	const BuildingData *location = inventoryItemData->currentLocation;
	return inventoryItemData->monsterMaxHP > 0 && location && location->bGroup == BuildingGroup::DUNGEON;
}

void ItemInventoryItem::Create(InventoryItemData *item, float width, float height, float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	inventoryItemData = Share(item);
	const bool isReady = item->isReady;
	const float ratio = GameManager::GetScreenRatio();

	itemIcon = Elements::AddSprite(object, "GFX/" + item->imageFileName, {width / 2, height / 2, -0.1f}, SEED_SCALE);
	itemScale = SEED_SCALE;
	itemMaxScale = ratio < SLIM_SCREEN ? (width - (1.7f - ratio) * 64) / width : 1;
	scaleSpeed = SCALE_SPEED_INITIAL;

	level = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	level->Create(item->level);
	levelPreview.object = level->object;
	levelPreview.object->SetParent(object);
	levelPreview.object->SetPosition(width - 4, height - 4, -1);
	levelPreview.object->SetActive(isReady);
	levelPreview.SetScale(isReady ? 1 : SEED_SCALE);
	visualLevel = item->level;

	if(IsFighting())
		AddHPBar();
	const float stackY = item->price >= 1 ? 36 : IsFighting() ? 28 : 24;
	stackSize.object = Elements::AddText(object, "×" + std::to_string(item->stackSize), {width - 12, stackY, -0.2f},
		{.size = LocalizationManager::IsChinese() ? 20.f : 22.f, .alignment = TextAlignment::RIGHT});
	stackSize.target = isReady && item->stackSize > 1 ? Elements::TEXT_SCALE : 0;
	stackSize.object->SetActive(isReady);
	stackSize.SetScale(isReady ? stackSize.target : Elements::TEXT_SCALE * SEED_SCALE);

	if(item->price > 0)
		AddPrice();
	if(!isReady)
		AddCountdown();
	if(item->reproduceMe)
		CreateReproduceIcon();
	// A tile is drawn before its first step, in which number and price would jump to where their growth begins.
	Update(0);
}

void ItemInventoryItem::AddHPBar() {
	const float glow = IsBossKind(inventoryItemData->inventoryItem) ? 1.f : 0.f;
	hpBarMax = Elements::AddArea(object, {width / 2, 8, -0.2f}, width, 16, {0.5f, 0.25f * glow, 0, 0.75f});
	hpBarCurrent = Elements::AddSprite(object, "GFX/HUD/white32x32", {0, 0, 0});
	hpBarCurrent->GetSprite().SetColor({1, 0.5f * glow, 0, 0.75f});
	hpBarMax->SetActive(inventoryItemData->isReady);
	hpBarCurrent->SetActive(inventoryItemData->isReady);
	visualMonsterHP = inventoryItemData->monsterHP;
	UpdateHPBar();
}

void ItemInventoryItem::AddPrice() {
	gold.object = Elements::AddSprite(object, "GFX/HUD/price_bar2", {width / 2, 4, -0.2f});
	gold.target = inventoryItemData->isReady ? GOLD_MAX_SCALE : 0;
	gold.SetScale(inventoryItemData->isReady ? GOLD_MAX_SCALE : SEED_SCALE);
	goldText = Elements::AddText(gold.object, "", {-18, 0, -0.2f},
		{.size = 22, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	goldIcon = Elements::AddSprite(gold.object, "GFX/HUD/gold_64", {0, 0, -0.2f}, 0.5f);
	UpdatePrice(false);
}

void ItemInventoryItem::AddCountdown() {
	productionTimer.object = Elements::AddText(object, "", {width / 2, 22, -0.1f},
		{.size = LocalizationManager::IsChinese() ? 22.f : 24.f, .alignment = TextAlignment::CENTER});
	productionTimer.SetScale(Elements::TEXT_SCALE * SEED_SCALE);
	showProductionText = true;
	visualProductionTime = NEVER_SHOWN;
	UpdateCountdown();
	SetCountdownAlpha(QUEUED_ICON_ALPHA);
}

void ItemInventoryItem::CreateReproduceIcon() {
	reproduceIcon = Elements::AddSprite(object, "GFX/HUD/cycle2", {24, height - 24, -0.2f}, 0.25f);
}

Vector2 ItemInventoryItem::IconPosition() const {
	const Vector3 place = itemIcon->WorldPosition();
	return {place.x, place.y};
}

// A glow that comes up behind a changed number and goes again.
static void AddSparkle(SceneObject *text) {
	const Handle<ShinyFX> sparkle = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
	sparkle->Create(1 / Elements::TEXT_SCALE, 0.75f);
	sparkle->SetLifeTime(0.75f);
	sparkle->SetScaleSpeed(3 / Elements::TEXT_SCALE);
	sparkle->object->SetParent(text);
	sparkle->object->SetPosition(0, 0, 0.1f);
}

void ItemInventoryItem::UpdatePrice(bool updateForServiceChange) {
	if(inventoryItemData->price < 1 || !goldText)
		return;
	const BuildingData *location = inventoryItemData->currentLocation;
	const float bonus = location ? location->currentServiceMoneyBonus : 0;
	visualPrice = static_cast<int>((1 + bonus) * static_cast<float>(inventoryItemData->price));
	goldText->AddText().SetText(GetNumberText(visualPrice));
	goldIcon->SetPosition(Elements::TextWidth(*goldText) / 2 + 4, 0, -0.2f);
	if(updateForServiceChange)
		AddSparkle(goldText);
}

void ItemInventoryItem::UpdateProductionTime(bool updateForServiceChange) {
	if(updateForServiceChange && !inventoryItemData->isReady && productionTimer.object)
		AddSparkle(productionTimer.object);
}

void ItemInventoryItem::SetCountdownAlpha(float alpha) {
	if(productionTimer.object)
		productionTimer.object->AddText().SetColor({1, 1, 1, alpha});
}

void ItemInventoryItem::Update(float seconds) {
	BaseItem::Update(seconds);
	if(itemScale < itemMaxScale) {
		itemScale = std::min(itemScale + scaleSpeed * seconds, itemMaxScale);
		itemIcon->SetScale(itemScale, itemScale, 1);
	}
	if(showProductionText)
		UpdateCountdown();
	if(const State state = CurrentState(); state != currentStatus)
		ChangeState(state);
	if(currentStatus == READY && inventoryItemData->stackSize != visualStackSize)
		UpdateStack();
	UpdateHealth();
	UpdateReproduceMe();
	productionTimer.Move(DEFAULT_SCALE_SPEED * Elements::TEXT_SCALE * seconds);
	stackSize.Move(DEFAULT_SCALE_SPEED * Elements::TEXT_SCALE * seconds);
	gold.Move(DEFAULT_SCALE_SPEED * seconds);
	levelPreview.Move(DEFAULT_SCALE_SPEED * seconds);
	if(inventoryItemData->requestVisualUpdate)
		UpdateImage();
}

void ItemInventoryItem::UpdateCountdown() {
	const float left = inventoryItemData->GetProductionTime();
	if(static_cast<int>(left) == visualProductionTime)
		return;
	visualProductionTime = static_cast<int>(left);
	productionTimer.object->AddText().SetText(CountdownToString(visualProductionTime));
	showProductionText = left > 0;
}

void ItemInventoryItem::ChangeState(State state) {
	currentStatus = state;
	if(state != READY) {
		SetCountdownAlpha(state == QUEUED ? 0.5f : 1);
		itemIcon->GetSprite().SetAlpha(state == QUEUED ? QUEUED_ICON_ALPHA : PRODUCTION_ICON_ALPHA);
		levelPreview.target = stackSize.target = gold.target = 0;
		productionTimer.target = Elements::TEXT_SCALE;
		return;
	}
	itemIcon->GetSprite().SetAlpha(1);
	levelPreview.object->SetActive(true);
	levelPreview.target = 1;
	productionTimer.target = 0;
	if(inventoryItemData->stackSize > 1) {
		stackSize.object->SetActive(true);
		stackSize.target = Elements::TEXT_SCALE;
	}
	if(hpBarMax) {
		hpBarMax->SetActive(true);
		hpBarCurrent->SetActive(true);
	}
	if(inventoryItemData->price > 0) {
		gold.target = GOLD_MAX_SCALE;
		if(visualPrice != inventoryItemData->price)
			UpdatePrice(false);
	}
	if(visualLevel != inventoryItemData->level) {
		visualLevel = inventoryItemData->level;
		level->SetLevel(visualLevel);
	}
}

// The new number pops in from double size, and the price grows back under it; a smaller stack lets the picture regrow.
void ItemInventoryItem::UpdateStack() {
	const int stack = inventoryItemData->stackSize;
	if(stack > 1) {
		stackSize.object->SetActive(true);
		stackSize.target = Elements::TEXT_SCALE;
		stackSize.SetScale(2 * Elements::TEXT_SCALE);
		if(inventoryItemData->price > 0) {
			gold.target = GOLD_MAX_SCALE;
			gold.SetScale(SEED_SCALE);
		}
	} else
		stackSize.target = 0;
	if(stack < visualStackSize) {
		itemScale = 0;
		scaleSpeed = SCALE_SPEED_STACK_CHANGED;
	}
	visualStackSize = stack;
	stackSize.object->AddText().SetText("×" + std::to_string(stack));
}

void ItemInventoryItem::UpdateHealth() {
	const float health = inventoryItemData->monsterHP;
	if(!hpBarCurrent || visualMonsterHP == health)
		return;
	visualMonsterHP = visualMonsterHP < health ? health
		: std::max(visualMonsterHP - 0.03f * (visualMonsterHP - health) - 1, health);
	UpdateHPBar();
}

void ItemInventoryItem::UpdateHPBar() {
	const float length = (width - 6) * visualMonsterHP / inventoryItemData->monsterMaxHP;
	hpBarCurrent->SetPosition(3 + length / 2, 7, -0.3f);
	hpBarCurrent->SetScale(length / WHITE_SIZE, 0.4f, 1);
}

void ItemInventoryItem::UpdateReproduceMe() {
	const bool isMarked = inventoryItemData->reproduceMe;
	if(isMarked && !reproduceIcon)
		CreateReproduceIcon();
	if(reproduceIcon)
		reproduceIcon->SetActive(isMarked);
}

// A used cure becomes a fresh one in its place.
void ItemInventoryItem::UpdateImage() {
	InventoryItemData fresh;
	fresh.Create(inventoryItemData->inventoryItem, nullptr, 1, 0, 0);
	inventoryItemData->imageFileName = fresh.imageFileName;
	inventoryItemData->requestVisualUpdate = false;
	itemIcon->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + fresh.imageFileName));
}
