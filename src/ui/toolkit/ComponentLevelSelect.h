#pragma once

#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <string>

class BuildingData;
class DefaultButton;

// Two buttons and a text between them: up to which level a building's goods are deleted.
class ComponentLevelSelect : public BaseComponent, public GameEventReceiver {
public:
	void Create(MenuBaseComponent *section, BuildingData *building, float width, float margin, float touchScale);
	float GetHeight() const override { return height; }
	void OnEventReceived(const GameEvent &event) override;

private:
	Handle<DefaultButton> AddButton(const char *icon, float x, EventType event, float touchScale);
	std::string GetTextForBuilding() const;

	std::shared_ptr<BuildingData> buildingData;
	Handle<SceneObject> textObject;
	Handle<DefaultButton> lowerButton, higherButton;
	float height = 0;
};
