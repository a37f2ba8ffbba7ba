#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <vector>

class BuildingData;
class DefaultButton;
class ShinyFX;
class Special;
class ToggleSpritePrefab;

// A special that the building has: its picture, which may be tapped to choose the next effect or to start an event, and what
// it does.
class ComponentSpecial : public BaseComponent, public GameEventReceiver {
public:
	void Create(MenuBaseComponent *section, float width, float height, BuildingData *building, int slotNumber, float spacer,
		float scale);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void AddTile();
	void AddDots();
	void UpdateContent();
	void UpdateCooldown();
	void UpdateShinyFX(bool active);
	void Toggle();

	std::shared_ptr<BuildingData> buildingData;
	std::shared_ptr<Special> special;
	int slot = 0;
	float width = 0;
	float height = 0;
	float spacer = 0;
	float scale = 1;
	// More than one effect to choose from, or a single one that is an event to be started.
	bool isSwapable = false;
	bool isActiveSkill = false;
	// Sales until the event can be started again, as the row shows them.
	int visualCooldown = -1;

	// Only of a special that does something when tapped.
	Handle<DefaultButton> button;
	Handle<ToggleSpritePrefab> tile;
	Handle<SceneObject> specialIcon, infoText;
	// One for each effect, the selected one filled.
	std::vector<Handle<ToggleSpritePrefab>> toggleIndicator;
	Handle<ShinyFX> shinyFX;
};
