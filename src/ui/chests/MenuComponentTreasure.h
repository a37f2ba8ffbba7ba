#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/chests/TreasureGoblin.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <array>

class ComponentBaseItemList;
class ItemTreasure;

// The treasure room: a place for each chest, and the goblins who open them.
class MenuComponentTreasure : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *object) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	ItemTreasure *GetTile(int slot) const;
	void FillSlots();
	void SendGoblins(bool areThere);

	Handle<ComponentBaseItemList> grid;
	std::array<TreasureGoblin, 2> goblins{TreasureGoblin(0), TreasureGoblin(1)};
};
