#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"

#include <memory>
#include <string>

class BuildingData;
class HeroData;
class InventoryItemData;

// An icon that flies from one tile of an open building's menu to another: a sold item to its buyer, a sword to the one it
// hits. The sections that show both ends tell it where they are; until then nobody sees it.
class AttackFX : public Behaviour {
public:
	// An item on its way to the hero who gets it. Nothing happens unless the menu shows that building.
	static void Fly(InventoryItemData *item, HeroData *hero, float duration);
	// A sword that whirls from the hero to the monster, or back.
	static void Strike(HeroData *hero, InventoryItemData *monster, bool heroStrikes, float duration);

	void Create(float duration, const std::string &icon);
	void Create(float duration);
	void SetSourceObject(SceneObject *tile) { SetEnd(source, tile); }
	void SetTargetObject(SceneObject *tile) { SetEnd(target, tile); }
	void Update(float seconds) override;

private:
	// A tile; when it goes, the place where it was last stays.
	struct End {
		Handle<SceneObject> tile;
		bool isKnown = false;
		Vector2 half;
		Vector2 place;
	};
	void SetEnd(End &end, SceneObject *tile);

	std::shared_ptr<BuildingData> buildingData;
	End source, target;
	float animationT = 0;
	float maxDuration = 0;
	float rotationSpeed = 0;
	bool isAttackStyle = false;
};
