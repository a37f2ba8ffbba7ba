#pragma once

#include "engine/Behaviour.h"

class PictureSheet;
class TreasureData;

// The chest on its screen: a goblin pushes it into the light, it shakes, and springs open.
class ChestStage : public Behaviour {
public:
	// The height of the chest's middle.
	static constexpr float CHEST_Y = 350;

	void Create(const TreasureData &chest, float startX, float newMiddle);
	// The player doesn't want to wait. Too early, before the chest can be seen well, nothing happens.
	void Hurry();
	bool IsOpen() const { return isOpen; }
	// Something jumps out of it.
	void Bump();
	// Something great is about to.
	void Tremble(float seconds);
	void Update(float seconds) override;

private:
	void Push(float seconds);
	void WaitToOpen(float seconds);
	void Open();
	void MoveChest(float seconds);
	void Shine(float seconds);
	void ShowGoblin(const PictureSheet &sheet, int frame);

	Handle<SceneObject> chestImageBottom, chestImageTop, chestImageBottomGold, chestImageShine, chestSpotlight, chestGoblin;
	const PictureSheet *tileSpritesWalk = nullptr;
	const PictureSheet *tileSpritesStand = nullptr;
	int tier = 0;
	int goblinID = 0;
	float middle = 0;
	float chestX = 0;
	float pushSpeed = 0;
	float animT = 0;
	bool isOpen = false;
	float openingStatus = 0;
	float chestShineStatus = 0;
	float chestBumpTimer = 0;
	float trembleTimer = 0;
	float chestPushY = 0;
	float chestPushVelocity = 0;
	float goblinLookUpTimer = 0;
};
