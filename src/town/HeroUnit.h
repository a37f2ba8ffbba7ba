#pragma once

#include "engine/Behaviour.h"
#include "engine/Picture.h"

#include <memory>
#include <vector>

class GoldFX;
class HeroData;
class HeroUnitEmote;
class NpcData;

// Somebody who walks through town: a hero with head, weapon and thoughts, the thief, or a kitten. It shows what its record
// says, and asks the way at every crossing.
class HeroUnit : public Behaviour {
public:
	enum Direction { DOWN, UP, RIGHT, LEFT };
	enum HeroUnitFx { FX_GOLD, FX_LOVE };

	void SetHero(HeroData *hero);
	void SetNpc(NpcData *npc);
	// Steps onto the map.
	void Enter(float x, float y, int newDirection);
	void Update(float seconds) override;
	void SetVisible(bool visible);
	void SetOpacity(float alpha);
	// Tinted kittens are grey underneath.
	void SetKittenSheet(int color);

	void RemoveEmote();
	// The thought that is showing stays so much longer.
	void ProlongEmote(float seconds);

	// On the map; kittens are drawn a little lower.
	float GetPositionX() const;
	float GetPositionY() const;
	void SetPosition(float x, float y);
	int GetDirection() const { return direction; }
	void SetDirection(int newDirection) { direction = newDirection; }
	void UpdateHeroMovementSpeed();
	void SlowDown(float factor, float seconds);
	bool IsSlowedDown() const { return movementSpeedDelay > 0; }

	// Coins that spill out over the next moments, and coins or hearts at once, one for every five.
	void SetTargetGold(int gold) { targetFx = gold; }
	void CreateFX(int value, HeroUnitFx fx);

private:
	struct Part {
		Handle<SceneObject> object;
		const PictureSheet *sheet = nullptr;
		void Show(size_t frame) const;
	};

	void SetSheets(const std::string &body, const std::string &headSheet, const std::string &weaponSheet, float scale);
	void ShowQueuedEmote(float seconds);
	void UpdateHero(float seconds);
	void UpdateNpc(float seconds);
	void Stand();
	void ShowStep(int step);
	int NextStep(float seconds);
	// Towards the next crossing, and on from there.
	template <class T> void Walk(T &record, float seconds);
	void UpdateEffects();

	Part body, head, weapon;
	Handle<HeroUnitEmote> heroEmote;
	std::shared_ptr<HeroData> heroData;
	std::shared_ptr<NpcData> npcData;
	int direction = DOWN;
	float movementSpeed = 0;
	float maxMovementSpeed = 0;
	float movementSpeedDelay = 0;
	float offsetY = 0;
	double animationTimer = 0;
	// Head and body don't bob together.
	double headTimer = 0;
	std::vector<Handle<GoldFX>> goldFXList;
	int fxCreationCount = 0;
	int targetFx = 0;
};
