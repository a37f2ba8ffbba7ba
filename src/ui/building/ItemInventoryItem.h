#pragma once

#include "engine/Vector.h"
#include "ui/toolkit/BaseItem.h"

#include <memory>

class InventoryItemData;
class LevelPrefab;

// The tile of an item on a shelf: its picture with level, stack and price, the health of a monster, and the time that is
// left while somebody still makes it.
class ItemInventoryItem : public BaseItem {
public:
	using BaseItem::Create;
	void Create(InventoryItemData *item, float width, float height, float touchDepth);
	void Update(float seconds) override;
	// After a change of the service bonus the number sparkles.
	void UpdatePrice(bool updateForServiceChange);
	void UpdateProductionTime(bool updateForServiceChange);
	// Where popups open.
	Vector2 IconPosition() const;

	std::shared_ptr<InventoryItemData> inventoryItemData;

private:
	enum State { NEW = -1, QUEUED, IN_PRODUCTION, READY };
	// A part that grows and shrinks towards a scale.
	struct Scaled {
		Handle<SceneObject> object;
		float scale = 1;
		float target = 1;
		void Move(float step);
		void SetScale(float newScale);
	};

	State CurrentState() const;
	bool IsFighting() const;
	void AddHPBar();
	void AddPrice();
	void AddCountdown();
	void CreateReproduceIcon();
	void ChangeState(State state);
	void UpdateCountdown();
	void UpdateStack();
	void UpdateHPBar();
	void UpdateHealth();
	void UpdateReproduceMe();
	void UpdateImage();
	void SetCountdownAlpha(float alpha);

	Handle<SceneObject> itemIcon;
	float itemScale = 0;
	float itemMaxScale = 1;
	float scaleSpeed = 0;
	Handle<LevelPrefab> level;
	Scaled levelPreview, productionTimer, stackSize, gold;
	Handle<SceneObject> goldText, goldIcon;
	Handle<SceneObject> hpBarMax, hpBarCurrent;
	Handle<SceneObject> reproduceIcon;
	// What the tile shows now.
	State currentStatus = NEW;
	int visualStackSize = 0;
	int visualPrice = 0;
	int visualLevel = 0;
	int visualProductionTime = 0;
	float visualMonsterHP = 0;
	bool showProductionText = false;
};
