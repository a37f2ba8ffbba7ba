#include "ui/chests/MenuComponentTreasure.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/chests/ItemTreasure.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/InfoTouchText.h"

static const TemplateOf<MenuComponentTreasure> TEMPLATE(PrefabFactory::MENU_COMPONENT_TREASURE);

static constexpr float TILE_WIDTH = 260, TILE_HEIGHT = 340;
static constexpr float HINT_SECONDS = 5;

static TreasureRoom &Room() {
	return *Player().treasureRoom;
}

void MenuComponentTreasure::AddComponents() {
	grid = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	grid->Create(this, width - 2 * spacer, TILE_WIDTH, TILE_HEIGHT, spacer, Room().treasureRoomSize, scale,
		{"background_treasure_260x340"});
	grid->touchOnScale = true;
	AddRow(grid);
	const Handle<ComponentText> header = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	header->Create(GetText("YOUR_TREASURE_ROOM"), 42, spacer);
	AddRow(header);
	FillSlots();
	SendGoblins(true);
	GameEventManager::instance->Register(this);
}

ItemTreasure *MenuComponentTreasure::GetTile(int slot) const {
	const SceneObject *tile = grid->GetItem(slot);
	return tile ? tile->Get<ItemTreasure>() : nullptr;
}

void MenuComponentTreasure::FillSlots() {
	for(int slot = 0; slot < Room().treasureRoomSize; ++slot) {
		TreasureData *chest = Room().GetTreasure(slot);
		const ItemTreasure *old = GetTile(slot);
		if(old && old->treasureData.get() == chest)
			continue;
		if(old) {
			grid->RemoveItem(slot, false, 0);
			Play(SFX::KACHING_2);
		}
		const Handle<ItemTreasure> tile = PrefabFactory::Create<ItemTreasure>(PrefabFactory::ITEM_TREASURE);
		tile->Create(chest, TILE_WIDTH, TILE_HEIGHT, scale, menuParent->touchBaseZ);
		grid->AddItem(tile->object, slot);
	}
}

void MenuComponentTreasure::SendGoblins(bool areThere) {
	for(int slot = 0; slot < Room().treasureRoomSize; ++slot) {
		ItemTreasure *tile = GetTile(slot);
		const TreasureData *chest = tile ? tile->treasureData.get() : nullptr;
		if(!chest || !chest->isOpening || chest->isOpenedBy < 0 || chest->isOpenedBy >= Room().treasureRoomUnlocker)
			continue;
		TreasureGoblin &goblin = goblins[static_cast<size_t>(chest->isOpenedBy)];
		if(!goblin.IsAt(tile))
			goblin.WorkAt(tile, areThere);
	}
}

// Chests arrive, goblins are sent, and a second one brings room for three chests more.
void MenuComponentTreasure::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(const int missing = Room().treasureRoomSize - static_cast<int>(grid->itemList.size()); missing > 0) {
		grid->AddItemSlots(missing);
		LayOut();
	}
	FillSlots();
	SendGoblins(false);
	if(Game().IsPaused())
		return;
	for(TreasureGoblin &goblin : goblins)
		goblin.Update(seconds);
}

void MenuComponentTreasure::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_OPEN_CHEST)
		if(TreasureData *chest = event.eventObject.Get<TreasureData>())
			Room().HandleOpenChestRequest(chest);
}

void MenuComponentTreasure::OnObjectClicked(SceneObject *object) {
	const ItemTreasure *tile = object->Get<ItemTreasure>();
	const Vector3 corner = object->WorldPosition();
	const float x = corner.x + TILE_WIDTH / 2 * scale, y = corner.y + TILE_HEIGHT / 2 * scale;
	if(const TreasureData *chest = tile->treasureData.get()) {
		const char *state = !chest->isOpening ? "CHEST_LOCKED_USE_GOBLIN"
			: chest->GetSecondsToOpen() > 0 ? "CHEST_IN_UNLOCK" : "CHEST_READY_TO_OPEN";
		const std::string text
			= TreasureRoom::GetTreasureDescriptionFull(chest->visualChest, chest->level) + "\n\n" + GetText(state);
		PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)
			->Create(TreasureRoom::GetTreasureName(chest->visualChest), text, x, y, InfoTouchText::FRONT);
		return;
	}
	const bool hasQuests = Player().GetCityLevel() >= QuestManager::MIN_LEVEL;
	const char *hint = hasQuests ? "CHEST_SLOT_EMPTY" : "CHEST_SLOT_EMPTY_BEFORE_LEVEL_4";
	InfoTouchText::ShowNotice(GetText(hint), x, y, HINT_SECONDS);
}
