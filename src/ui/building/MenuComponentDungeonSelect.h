#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class InventoryItemData;
class TutorialPointer;

// What lies ready to go into a dungeon: monsters and bosses in one section, loot in another. A tap moves an item there.
class MenuComponentDungeonSelect : public MenuBaseComponent, public GameEventReceiver {
public:
	void CreateMonsterSelectWithBox(BaseMenu *menu, float height);
	void CreateLootSelectWithBox(BaseMenu *menu, float height);
	void AddComponents() override;
	void UpdateComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

	void UpdateInventoryList(float updateDelay);
	void UseClickedObject(InventoryItemData *itemData);

private:
	bool IsDungeonFull() const;
	std::vector<BuildingData *> FeedingBuildings() const;
	std::vector<std::shared_ptr<InventoryItemData>> GatherItems() const;
	void CreateGrid();
	void PlaceBoss(InventoryItemData *item);
	void UpdateTutorialPointer();

	Handle<ComponentBaseItemList> itemListComponent;
	bool isMonsterSelect = true;
	int itemCount = 0;
	Handle<TutorialPointer> tutorialPointer;
};
