#include "ui/chests/ChestStage.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>
#include <string>

static constexpr float BASE_SCALE = 1.2f;
static constexpr float PUSH_SPEED = 200;
static constexpr float STEP_SECONDS = 0.2f;
static constexpr float BRIGHTEST_SPOTLIGHT = 0.75f;
// It comes from above the tallest screen.
static constexpr float LIGHT_WIDTH = 1.5f, LIGHT_HEIGHT = 1.9f;
static constexpr float SECONDS_BEFORE_OPENING = 0.5f;
static constexpr float FIRST_SEEN_X = 50;
// The chest swells while it hops.
static constexpr float BUMP_SECONDS = 0.25f, BUMP = 0.2f, HOP_SPEED = 410, GRAVITY = 3500;
static constexpr float LOOK_UP_SECONDS = 1.5f;
static constexpr float TREMBLE_SPEED = 55, TREMBLE_DEGREES = 2.5f;
static constexpr float SHINE = 0.35f, SHINE_BREATH = 0.1f;
// How far behind the chest its goblin walks, by tier; chests differ in width.
static constexpr float GOBLIN_DISTANCE[] = {0, 260, 250, 264, 264, 270, 270, 270, 270};

// Good chests are heavy. The mystery chest weighs what is in it.
static float PushSpeed(const TreasureData &chest) {
	if(chest.visualChest == TreasureData::MYSTERY)
		return PUSH_SPEED - 45 - static_cast<float>(std::clamp(chest.gold, 10'000, 60'000)) / 1000;
	return PUSH_SPEED - 15 * static_cast<float>(std::max(chest.visualChest, 3));
}

void ChestStage::Create(const TreasureData &chest, float startX, float newMiddle) {
	tier = chest.visualChest;
	middle = newMiddle;
	chestX = startX;
	pushSpeed = PushSpeed(chest);
	const int goblins = Player().treasureRoom->treasureRoomUnlocker;
	goblinID = chest.isOpenedBy >= 0 ? chest.isOpenedBy : Chance::Looks().Range(0, goblins);
	tileSpritesWalk = &SpriteResourceManager::LoadAll("GFX/ChestGoblin/sprite_sheet_Truhenkobold_push");
	tileSpritesStand = &SpriteResourceManager::LoadAll("GFX/ChestGoblin/sprite_sheet_Truhenkobold_look");

	const std::string look = std::to_string(tier);
	chestImageBottom = Elements::AddSprite(object, "GFX/Chests/chest_bottom_" + look, {chestX, CHEST_Y, -2}, BASE_SCALE);
	chestImageTop = Elements::AddSprite(chestImageBottom, "GFX/Chests/chest_top_" + look, {0, 0, -0.1f});
	chestImageBottomGold = Elements::AddSprite(chestImageBottom, "GFX/Chests/chest_gold2", {0, -128, -0.2f});
	chestImageShine = Elements::AddSprite(chestImageBottom, "GFX/Chests/chest_shine2",
		{0, tier == TreasureData::MEGA ? 0.f : tier == TreasureData::ULTRA ? 20.f : -20.f, -0.2f});
	for(const Handle<SceneObject> &inside : {chestImageBottomGold, chestImageShine})
		inside->SetActive(false);
	chestSpotlight = Elements::AddSprite(object, "GFX/ChestGoblin/chest_spotlight_600", {middle, CHEST_Y - 328, 5});
	chestSpotlight->SetScale(LIGHT_WIDTH, LIGHT_HEIGHT, 1);
	chestSpotlight->GetSprite().SetAlpha(0);
	chestGoblin = SceneObject::Create("Goblin");
	chestGoblin->SetParent(object);
	chestGoblin->SetPosition(0, CHEST_Y - 210, -2.5f);
	chestGoblin->SetScale(1.2f, 1.2f, 1);
}

void ChestStage::Hurry() {
	if(chestX > FIRST_SEEN_X)
		chestX = middle;
}

void ChestStage::Bump() {
	chestBumpTimer = BUMP_SECONDS;
	chestPushY = 0;
	chestPushVelocity = HOP_SPEED;
	goblinLookUpTimer = LOOK_UP_SECONDS;
}

void ChestStage::Tremble(float seconds) {
	trembleTimer = seconds;
	goblinLookUpTimer = 0;
}

void ChestStage::Update(float seconds) {
	Behaviour::Update(seconds);
	animT += seconds;
	if(chestX < middle)
		Push(seconds);
	else if(!isOpen)
		WaitToOpen(seconds);
	else {
		goblinLookUpTimer = std::max(goblinLookUpTimer - seconds, 0.f);
		ShowGoblin(*tileSpritesStand, 2 * goblinID + (goblinLookUpTimer > 0 ? 2 : 1));
		Shine(seconds);
	}
	MoveChest(seconds);
}

void ChestStage::ShowGoblin(const PictureSheet &sheet, int frame) {
	chestGoblin->GetSprite().SetPicture(sheet[static_cast<size_t>(frame)]);
	chestGoblin->SetPosition(chestX - GOBLIN_DISTANCE[tier], CHEST_Y - 210, -2.5f);
}

void ChestStage::Push(float seconds) {
	chestX = std::min(chestX + pushSpeed * seconds, middle);
	ShowGoblin(*tileSpritesWalk, 4 * goblinID + 1 + static_cast<int>(animT / STEP_SECONDS) % 4);
	const float light = chestSpotlight->GetSprite().GetColor().a;
	chestSpotlight->GetSprite().SetAlpha(std::min(light + seconds, BRIGHTEST_SPOTLIGHT));
}

// The light goes down, and what is inside wants out.
void ChestStage::WaitToOpen(float seconds) {
	if(openingStatus == 0)
		Tremble(SECONDS_BEFORE_OPENING);
	openingStatus += seconds;
	ShowGoblin(*tileSpritesStand, 2 * goblinID + 1);
	chestSpotlight->GetSprite().SetAlpha(BRIGHTEST_SPOTLIGHT - openingStatus);
	if(openingStatus > SECONDS_BEFORE_OPENING)
		Open();
}

void ChestStage::Open() {
	isOpen = true;
	chestImageTop->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/Chests/chest_top_open_" + std::to_string(tier)));
	chestImageTop->SetPosition(0, 0, 0.1f);
	chestImageBottomGold->SetActive(true);
	chestImageShine->SetActive(true);
	Shine(0);
	Bump();
	Play(SFX::GOLD_GAIN);
}

void ChestStage::MoveChest(float seconds) {
	if(chestPushY > 0 || chestPushVelocity > 0) {
		// No higher in a slow frame.
		chestPushY += (chestPushVelocity - GRAVITY * seconds / 2) * seconds;
		chestPushVelocity -= GRAVITY * seconds;
	}
	chestBumpTimer = std::max(chestBumpTimer - seconds, 0.f);
	trembleTimer = std::max(trembleTimer - seconds, 0.f);
	const float swelling = 1 - std::abs(2 * chestBumpTimer / BUMP_SECONDS - 1);
	const float scale = BASE_SCALE + BUMP * swelling;
	chestImageBottom->SetPosition(chestX, CHEST_Y + std::max(chestPushY, 0.f), -2);
	chestImageBottom->SetScale(scale, scale, 1);
	chestImageBottom->SetTurn(trembleTimer > 0 ? TREMBLE_DEGREES * std::sin(TREMBLE_SPEED * animT) : 0);
}

// Grows within half a second, then breathes.
void ChestStage::Shine(float seconds) {
	static constexpr float GROWTH = 0.5f, BREATH_SPEED = 1.5f;
	chestShineStatus += seconds;
	const float grown = std::min(chestShineStatus + GROWTH, 1.f);
	const float breath = std::sin(BREATH_SPEED * std::max(chestShineStatus - GROWTH, 0.f));
	const float scale = grown + 0.05f * breath;
	chestImageShine->SetScale(scale, scale, 1);
	chestImageShine->GetSprite().SetAlpha(SHINE * grown + SHINE_BREATH * breath);
}
