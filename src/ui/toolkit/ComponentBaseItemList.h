#pragma once

#include "engine/Color.h"
#include "engine/Vector.h"
#include "shell/EventType.h"
#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <string>
#include <vector>

class AdditionalItemSlot;
class BuildingData;
class GoldFX;
class ItemAPInformation;
class ItemSplashInformation;
class TextFX;

// A grid of equal cells, each with at most one tile. Tiles slide from cell to cell when others come and go. One more cell
// at the end may sell the next slot. Coins, experience and splashes can be shown on the tiles.
class ComponentBaseItemList : public BaseComponent, public InputControlElement {
public:
	static constexpr float ADD_SLOT_INFO_TEXT_HEIGHT = 48;
	static constexpr float MOVE_UP_DEFAULT_SPEED = 1500;
	static constexpr float BACKGROUND_TOUCH_OFFSET = 3;
	// How long the first tile waits before it closes a gap.
	static constexpr float STANDARD_DELETE_DELAY = 0.15f;
	static constexpr float REMOVE_DELETE_DELAY = 0;
	static constexpr float COMSUMED_DELETE_DELAY = 0.3f;
	static constexpr float CUSTOMER_LEFT_DELAY = 0.3f;

	struct BaseItemStruct {
		Handle<SceneObject> slot, item;
		// Where the cell is, and where its tile is drawn on its way there.
		Vector3 targetBasePosition;
		Vector3 visualItemPosition;
		float blockMovingDelay = 0;
		// Coins and experience still to be shown; the bonus waits a moment longer.
		int gold = 0;
		int bonusGold = 0;
		float bonusDelay = 0;
		int xp = 0;
	};

	// Tiles are made in the item size; the grid scales them so that whole cells fill the width. Slot pictures are named
	// without "GFX/HUD/".
	void Create(MenuBaseComponent *section, float width, float itemW, float itemH, float gap, int slots, float touchScale,
		const std::vector<std::string> &slotSprites = {"shop_square1_128"}, int variation = 0);
	void Update(float seconds) override;
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

	// --- Cells and tiles
	SceneObject *AddItemSlot();
	void AddItemSlots(int count);
	void AddItem(SceneObject *tile, int index);
	void InsertItem(SceneObject *tile, int index);
	SceneObject *GetItem(int index) const;
	// With moveup, all later tiles slide one cell back.
	void RemoveItem(int index, bool moveup, float initialDelay);
	// Puts all tiles into the cells in this order. They slide there from where they are.
	void Reorder(const std::vector<SceneObject *> &tiles);
	void RemoveLastSlot();
	void RemoveAllSlots();

	// --- The cell that sells the next slot, with its price below the grid
	void AddAdditionalItemSlot(EventType type, int level, int price, int ap);
	void UpdateAdditionalItemSlot(int level, int price, int ap);
	void RemoveAdditionalItemSlot(bool replaceWithItemSlot, int apGained);
	// Lets the price appear.
	void UpdateFontColor(float seconds);

	// --- Effects on a cell
	void AddGoldForGoldFX(int index, int value);
	void AddBonusGoldForGoldFX(int index, int value);
	void AddXpForXpFX(const ItemAPInformation &information);
	void AddSplashFX(const ItemSplashInformation &information);

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return false; }
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float x, float y) override;
	bool OnMove(float, float, float) override { return false; }
	bool OnPinchZoom(float, float, float) override { return false; }

	// In reading order.
	std::vector<BaseItemStruct> itemList;
	// A held tile also presses the cell below it.
	bool touchOnScale = false;
	// Re-sorted lists of employees move faster.
	bool employeeSortMode = false;

private:
	BaseItemStruct *Cell(int index);
	void AddCell(SceneObject *slot);
	void RemoveCell();
	void LayOut();
	void Place(BaseItemStruct &cell);
	// The tile goes on from where the other cell is.
	void MoveTile(BaseItemStruct &from, BaseItemStruct &to, float delay);
	void SlideTile(BaseItemStruct &cell, float seconds);
	void RegisterTouch();
	void RemoveEffects();
	void UpdateEffects(float seconds);
	void AddCoin(BaseItemStruct &cell);
	Handle<TextFX> AddXPText(int xp, SceneObject *parent, Vector3 place, float scale);
	void SetInfoText(int level, int price);
	void GrowPlus(float seconds);
	void PlacePlus(const BaseItemStruct &cell);
	bool IsHit(const SceneObject &tile, float x, float y) const;

	std::shared_ptr<BuildingData> buildingData;
	std::vector<std::string> slotItemGFX;
	int slotItemVariation = 0;
	float width = 0;
	float height = 0;
	float spacer = 0;
	float scale = 1;
	float itemScale = 1;
	float scaledItemWidth = 0;
	float scaledItemHeight = 0;
	int itemsPerRow = 1;

	// Always the last cell.
	Handle<AdditionalItemSlot> additionalItemSlot;
	EventType additionalItemSlotEvent = EventType::NONE;
	Handle<SceneObject> slotInfoText;
	float plusScale = 1;
	Color priceTagFaceColor, priceTagOutlineColor;

	std::vector<Handle<GoldFX>> goldFXList;
	std::vector<Handle<TextFX>> xpFXList;
	Handle<SceneObject> pressedObject;
	int pressFrameCounter = 0;
};
