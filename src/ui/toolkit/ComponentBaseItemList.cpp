/*
 * Lays out a grid of cells and slides tiles between them. Each cell has a fixed target place and a
 * separate drawn place for its tile; changes to the grid set the two apart, and Update brings the
 * drawn place back to the target. LayOut recomputes the targets and the height whenever cells are
 * added, and Place passes both places on to the scene objects. Touches are compared with the tiles
 * and handed to the section, which must be linked to its menu before Create.
 */
#include "ui/toolkit/ComponentBaseItemList.h"

#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/AdditionalItemSlot.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <algorithm>
#include <unordered_map>

static const TemplateOf<ComponentBaseItemList> TEMPLATE(PrefabFactory::COMPONENT_BASE_ITEM_LIST);

static constexpr float SLOT_Z = -0.1f;
static constexpr float TILE_Z = -0.2f;
// Each further tile starts a little later.
static constexpr float DELAY_STEP = 0.03f;
// Tiles with a longer way (squared) move faster, up to a limit.
static constexpr float LONG_WAY = 40'000;
static constexpr float LONGEST_WAY = 200'000;
// Divided by LONG_WAY, the limits allow 5 times the normal speed, or 10 times while sorting.
static constexpr float LONGEST_WAY_SORTING = 400'000;
static constexpr float SLOW_Y = 0.25f;
// A press lapses so many frames after the last report of it.
static constexpr int PRESS_FRAMES = 2;

void ComponentBaseItemList::Create(MenuBaseComponent *section, float newWidth, float itemW, float itemH, float gap,
		int slots, float touchScale, const std::vector<std::string> &slotSprites, int variation) {
	menuComponentParent = section;
	buildingData = section->buildingData;
	width = newWidth;
	spacer = gap;
	scale = touchScale;
	slotItemGFX = slotSprites;
	slotItemVariation = variation;
	// The count leaves a gap on both sides, and the tiles are then widened to use that room. With
	// width 500, gap 20 and item width 100, (500 - 20) / 120 gives 4 per row, each (500 - 60) / 4
	// = 110 wide, so itemScale is 1.1. At least one column remains even when the item is wider
	// than the grid.
	itemsPerRow = std::max(static_cast<int>((newWidth - gap) / (gap + itemW)), 1);
	scaledItemWidth = (newWidth - gap * static_cast<float>(itemsPerRow - 1)) / static_cast<float>(itemsPerRow);
	itemScale = scaledItemWidth / itemW;
	scaledItemHeight = itemH * itemScale;
	LayOut();
	AddItemSlots(slots);
	// Comes last because the touch area needs the height that the layout has found.
	RegisterTouch();
}

void ComponentBaseItemList::RegisterTouch() {
	Game().GetInputControlManager()->Register(this, object, width * scale, height * scale,
		menuComponentParent->menuParent->touchBaseZ + BACKGROUND_TOUCH_OFFSET);
}

// Rows fill from the top; the last one is lowest. Below it there is room for the price of the next slot.
void ComponentBaseItemList::LayOut() {
	const int count = static_cast<int>(itemList.size());
	// Rounds up: 7 cells at 3 per row give (7 + 2) / 3 = 3 rows. Cell 4 then lies in column 1, one
	// step above the lowest row. An empty grid still counts as one row.
	const int rows = std::max((count + itemsPerRow - 1) / itemsPerRow, 1);
	const float stepX = scaledItemWidth + spacer, stepY = scaledItemHeight + spacer;
	const float textHeight = additionalItemSlot ? ADD_SLOT_INFO_TEXT_HEIGHT : 0;
	height = static_cast<float>(rows) * stepY - spacer + textHeight;
	for(int i = 0; i < count; ++i) {
		BaseItemStruct &cell = itemList[static_cast<size_t>(i)];
		const Vector3 target{static_cast<float>(i % itemsPerRow) * stepX,
			static_cast<float>(rows - 1 - i / itemsPerRow) * stepY + textHeight, SLOT_Z};
		// The drawn place moves by the same amount as the cell, so a new row does not start a
		// slide, and a tile already under way keeps the distance it still has to go.
		cell.visualItemPosition.x += target.x - cell.targetBasePosition.x;
		cell.visualItemPosition.y += target.y - cell.targetBasePosition.y;
		cell.targetBasePosition = target;
		Place(cell);
	}
	Game().GetInputControlManager()->SetSize(this, width * scale, height * scale);
}

void ComponentBaseItemList::Place(BaseItemStruct &cell) {
	// The plus may still be growing and needs a position that depends on its scale.
	if(additionalItemSlot && cell.slot == additionalItemSlot->object)
		PlacePlus(cell);
	else
		cell.slot->SetPosition(cell.targetBasePosition);
	if(cell.item)
		cell.item->SetPosition(cell.visualItemPosition);
}

void ComponentBaseItemList::AddCell(SceneObject *slot) {
	slot->SetParent(object);
	slot->SetScale(1, 1, 1);
	// Cell and tile both start at the origin, so LayOut shifts them together and the new cell has
	// no slide pending.
	itemList.push_back({.slot = slot, .item = {}, .targetBasePosition = {0, 0, SLOT_Z},
		.visualItemPosition = {0, 0, TILE_Z}});
	LayOut();
}

// The slot goes behind all present cells, which is why RemoveAdditionalItemSlot takes the plus
// away before it calls this.
SceneObject *ComponentBaseItemList::AddItemSlot() {
	const auto slot = PrefabFactory::Create<ItemSlot>(PrefabFactory::ITEM_SLOT);
	slot->Create(scaledItemWidth, scaledItemHeight, slotItemGFX);
	slot->SetSprite(slotItemVariation);
	AddCell(slot->object);
	return slot->object;
}

void ComponentBaseItemList::AddItemSlots(int count) {
	for(int i = 0; i < count; ++i)
		AddItemSlot();
}

// The pointer leads into itemList and is void once cells are added or removed, so it must not be
// kept.
ComponentBaseItemList::BaseItemStruct *ComponentBaseItemList::Cell(int index) {
	return index >= 0 && index < static_cast<int>(itemList.size()) ? &itemList[static_cast<size_t>(index)] : nullptr;
}

SceneObject *ComponentBaseItemList::GetItem(int index) const {
	const bool isInside = index >= 0 && index < static_cast<int>(itemList.size());
	return isInside ? itemList[static_cast<size_t>(index)].item.Get() : nullptr;
}

void ComponentBaseItemList::AddItem(SceneObject *tile, int index) {
	BaseItemStruct *cell = Cell(index);
	// With an index outside the grid the tile is left untouched and stays the caller's concern.
	if(!cell)
		return;
	// Only the handle is replaced; a tile that was here before is not destroyed.
	cell->item = tile;
	cell->visualItemPosition = {cell->targetBasePosition.x, cell->targetBasePosition.y, TILE_Z};
	tile->SetParent(object);
	tile->SetScale(itemScale, itemScale, 1);
	Place(*cell);
}

// On a hidden grid tiles are simply there.
void ComponentBaseItemList::MoveTile(BaseItemStruct &from, BaseItemStruct &to, float delay) {
	// Empty cells are passed on as well, so gaps between tiles survive a shift.
	to.item = std::exchange(from.item, nullptr);
	const bool isSeen = object->IsActive();
	const Vector3 &start = isSeen ? from.targetBasePosition : to.targetBasePosition;
	// The slide starts at the other cell's target, not at the drawn place, so a tile that was
	// still sliding jumps to that cell first.
	to.visualItemPosition = {start.x, start.y, TILE_Z};
	to.blockMovingDelay = isSeen ? delay : 0;
	Place(to);
}

void ComponentBaseItemList::InsertItem(SceneObject *tile, int index) {
	AddItemSlot();
	menuComponentParent->ForceHeightCorrection();
	menuComponentParent->UpdateBasePositions();
	// Goes from back to front so that each tile moves into a cell already cleared. Inserting at 1
	// into three full cells moves 2 to 3 after 0.18 seconds and 1 to 2 after 0.15, which leaves
	// cell 1 free.
	for(int i = static_cast<int>(itemList.size()) - 2; i >= index; --i)
		MoveTile(*Cell(i), *Cell(i + 1), STANDARD_DELETE_DELAY + DELAY_STEP * static_cast<float>(i - index));
	AddItem(tile, index);
}

void ComponentBaseItemList::RemoveItem(int index, bool moveup, float initialDelay) {
	BaseItemStruct *cell = Cell(index);
	if(!cell || !cell->item)
		return;
	cell->item->Destroy();
	cell->item = nullptr;
	if(!moveup)
		return;
	// Goes from front to back, as each step fills the cell just emptied. The number of cells stays
	// the same and the last one ends up empty.
	for(int i = index; i + 1 < static_cast<int>(itemList.size()); ++i)
		MoveTile(*Cell(i + 1), *Cell(i), initialDelay + DELAY_STEP * static_cast<float>(i - index));
}

void ComponentBaseItemList::Reorder(const std::vector<SceneObject *> &tiles) {
	// All drawn places are noted before any cell is overwritten; otherwise a tile moving forward
	// would wipe out the place of the one it replaces.
	std::unordered_map<const SceneObject *, Vector3> places;
	for(const BaseItemStruct &cell : itemList)
		if(cell.item)
			places[cell.item] = cell.visualItemPosition;
	for(size_t i = 0; i < itemList.size(); ++i) {
		BaseItemStruct &cell = itemList[i];
		// Tiles beyond the last cell are not taken in, and tiles missing from the new order are
		// dropped from the cells without being destroyed.
		cell.item = i < tiles.size() ? tiles[i] : nullptr;
		cell.visualItemPosition = cell.item ? places[cell.item] : cell.targetBasePosition;
		Place(cell);
	}
}

// Needs at least one cell and leaves the layout to the caller, so that several cells can go in a
// row.
void ComponentBaseItemList::RemoveCell() {
	if(itemList.back().item)
		itemList.back().item->Destroy();
	itemList.back().slot->Destroy();
	itemList.pop_back();
}

void ComponentBaseItemList::RemoveLastSlot() {
	if(itemList.empty())
		return;
	RemoveCell();
	LayOut();
}

void ComponentBaseItemList::RemoveAllSlots() {
	// The plus goes first because its price text has to be destroyed along with its cell.
	RemoveAdditionalItemSlot(false, 0);
	while(!itemList.empty())
		RemoveCell();
	// LayOut would reserve one row even for an empty grid, so the height is set directly.
	height = 0;
}

void ComponentBaseItemList::Update(float seconds) {
	BaseComponent::Update(seconds);
	for(BaseItemStruct &cell : itemList)
		SlideTile(cell, seconds);
	UpdateEffects(seconds);
	GrowPlus(seconds);
	// OnPress sets the counter to 2 again on each report; the third update without one takes it
	// below zero and lets the tile go.
	if(pressedObject && --pressFrameCounter < 0)
		pressedObject = nullptr;
}

void ComponentBaseItemList::SlideTile(BaseItemStruct &cell, float seconds) {
	const Vector3 &target = cell.targetBasePosition;
	Vector3 &place = cell.visualItemPosition;
	if(!cell.item || (place.x == target.x && place.y == target.y))
		return;
	if(cell.blockMovingDelay > 0) {
		cell.blockMovingDelay -= seconds;
		return;
	}
	const float way = (target.x - place.x) * (target.x - place.x) + (target.y - place.y) * (target.y - place.y);
	const float longest = employeeSortMode ? LONGEST_WAY_SORTING : LONGEST_WAY;
	// The way is squared, so a distance of 300 gives 90000 / 40000 = 2.25 times the speed, or 3375
	// units a second. Within 200 units the factor stays at 1, so the tile slows down as it arrives
	// but never crawls.
	const float step = MOVE_UP_DEFAULT_SPEED * seconds * std::max(std::min(way, longest) / LONG_WAY, 1.f);
	place.x = Approach(place.x, target.x, step);
	// Outside sorting, the vertical part moves at a quarter of the horizontal step.
	place.y = Approach(place.y, target.y, employeeSortMode ? step : SLOW_Y * step);
	Place(cell);
}

void ComponentBaseItemList::Show() {
	BaseComponent::Show();
	if(additionalItemSlot)
		additionalItemSlot->Show();
	// Hide has taken the grid off the input manager, so it must be registered again, with the
	// present height.
	RegisterTouch();
}

void ComponentBaseItemList::Hide() {
	BaseComponent::Hide();
	if(additionalItemSlot)
		additionalItemSlot->Hide();
	RemoveEffects();
	Game().GetInputControlManager()->Unregister(this);
}

bool ComponentBaseItemList::IsHit(const SceneObject &tile, float x, float y) const {
	// Uses the tile's own position, so a sliding tile is hit where it is drawn. The lower and left
	// edges belong to it, the upper and right ones do not.
	const Vector3 place = tile.WorldPosition();
	return x >= place.x && x < place.x + scaledItemWidth * scale && y >= place.y && y < place.y + scaledItemHeight * scale;
}

bool ComponentBaseItemList::OnClick(float x, float y) {
	// The tile's handle is copied and the loop left after the call, so the section may change the
	// cells while it reacts.
	for(size_t i = 0; i < itemList.size(); ++i)
		if(const Handle<SceneObject> tile = itemList[i].item; tile && IsHit(*tile, x, y)) {
			menuComponentParent->OnObjectClicked(tile);
			break;
		}
	// The tap counts as handled even when it falls between tiles.
	return true;
}

// A press belongs to the tile where it began.
bool ComponentBaseItemList::OnPress(float x, float y) {
	for(BaseItemStruct &cell : itemList) {
		// While one tile is held, others are skipped, so sliding the finger onto a neighbour does
		// not press it.
		if(!cell.item || (pressedObject && cell.item != pressedObject) || !IsHit(*cell.item, x, y))
			continue;
		pressedObject = cell.item;
		pressFrameCounter = PRESS_FRAMES;
		if(ItemSlot *slot = touchOnScale ? cell.slot->Get<ItemSlot>() : nullptr)
			slot->OnTouchHold();
		menuComponentParent->OnObjectPressed(pressedObject);
		return true;
	}
	return false;
}

bool ComponentBaseItemList::OnPressCanceled(float, float) {
	pressedObject = nullptr;
	return false;
}
