#include "ui/chests/TreasureGoblin.h"

#include "engine/Approach.h"
#include "engine/Chance.h"
#include "engine/Picture.h"
#include "engine/SceneObject.h"
#include "progress/TreasureData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/chests/ItemTreasure.h"

#include <algorithm>
#include <string>

static constexpr const char *SHEETS = "GFX/ChestGoblin/sprite_sheet_Truhenkobold_";
static constexpr float SIZE = 0.8f;
// Beside the lower left corner of the chest.
static constexpr float LEFT_OF_MIDDLE = 20, ABOVE_FOOT = 92;
static constexpr float OUTSIDE = -128;
static constexpr float WALK_SPEED = 200, STEP_SECONDS = 0.2f;
static constexpr float SIT_DOWN_SECONDS = 0.2f;
static constexpr float PAUSE_SECONDS = 1.5f, GLANCE_SECONDS = 0.2f, LONGEST_WAIT = 5;

// Each sheet begins with itself as a whole; then come the frames of the one goblin and of the other.
static constexpr int WALK_FRAMES = 4, SIT_FRAMES = 5;
enum SitFrame { SEATED = 1, HANDS = 2, WAITING = 4, GLANCING = 5 };

static float RandomTenths(int from, int to) {
	return Chance::Looks().Whole(from, to + 1) * 0.1f;
}

TreasureGoblin::TreasureGoblin(int newNumber) : walking(Pictures::FindSheet(SHEETS + std::string("walk"))),
		sitting(Pictures::FindSheet(SHEETS + std::string("sit"))), number(newNumber) {}

Vector3 TreasureGoblin::Seat() const {
	const SceneObject &tile = *place->object;
	const Vector3 corner = tile.Position();
	return {corner.x + place->width * tile.Scale().x / 2 - LEFT_OF_MIDDLE, corner.y + ABOVE_FOOT,
		corner.z - 5 - static_cast<float>(number)};
}

// From the next chest he walks over; from another row he comes in anew.
void TreasureGoblin::WorkAt(ItemTreasure *tile, bool isThere) {
	const bool isInRow = place && place->object->Position().y == tile->object->Position().y;
	place = tile;
	if(!figure) {
		figure = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
		figure->SetParent(tile->object->Parent());
		figure->SetScale(SIZE, SIZE, 1);
	}
	if(isThere)
		x = Seat().x;
	else if(!isInRow)
		x = OUTSIDE;
	sitDownTime = isThere ? 0 : SIT_DOWN_SECONDS;
	pauseTimer = RandomTenths(80, 140);
	Update(0);
	if(!isThere)
		Play(SFX::KOBOLD_1);
}

void TreasureGoblin::Show(const PictureSheet &sheet, int frame, bool toTheRight) {
	const int frames = &sheet == &walking ? WALK_FRAMES : SIT_FRAMES;
	figure->GetSprite().SetPicture(sheet[static_cast<size_t>(number * frames + frame)]);
	figure->SetFlip(toTheRight ? 0 : 180);
}

void TreasureGoblin::Update(float seconds) {
	if(!figure)
		return;
	figure->SetActive(static_cast<bool>(place));
	if(!place)
		return;
	const Vector3 seat = Seat();
	if(x != seat.x)
		Walk(seconds, seat.x);
	else if(sitDownTime > 0) {
		sitDownTime -= seconds;
		Show(sitting, SEATED);
	} else if(place->treasureData->GetSecondsToOpen() > 0)
		PickLock(seconds);
	else
		WaitAtOpenChest(seconds);
	figure->SetPosition(x, seat.y, seat.z);
}

void TreasureGoblin::Walk(float seconds, float target) {
	walkTime += seconds;
	Show(walking, 1 + static_cast<int>(walkTime / STEP_SECONDS) % WALK_FRAMES, x < target);
	x = Approach(x, target, WALK_SPEED * seconds);
	if(x == target)
		Play(SFX::KOBOLD_2);
}

void TreasureGoblin::PickLock(float seconds) {
	pauseTimer -= seconds;
	if(pauseTimer < -PAUSE_SECONDS)
		pauseTimer = RandomTenths(50, 199);
	if(pauseTimer < 0) {
		Show(sitting, WAITING);
		return;
	}
	handTimer -= seconds;
	if(handTimer < 0) {
		handTimer = RandomTenths(3, 11);
		hands = 1 - hands;
		const int sound = Chance::Looks().Range(0, 10);
		if(sound < 2)
			Play(sound == 0 ? SFX::KOBOLD_3 : SFX::KOBOLD_4);
	}
	Show(sitting, HANDS + hands);
}

// Now and then he looks round for whoever wants what is in it.
void TreasureGoblin::WaitAtOpenChest(float seconds) {
	pauseTimer = std::min(pauseTimer - seconds, LONGEST_WAIT);
	if(pauseTimer < -GLANCE_SECONDS)
		pauseTimer = RandomTenths(8, 39);
	Show(sitting, pauseTimer < 0 ? GLANCING : WAITING);
}
