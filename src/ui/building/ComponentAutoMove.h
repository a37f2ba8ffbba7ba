#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/BaseComponent.h"

#include <array>
#include <memory>

class BuildingData;
class DefaultButton;

// The royal courier, and a button for each dungeon that says whether he fills it from this building. Those that it can't
// fill are grey. A tap on him switches all.
class ComponentAutoMove : public BaseComponent, public GameEventReceiver {
public:
	void Create(MenuBaseComponent *section, float width, float height, BuildingData *building, float spacer, float scale);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	static constexpr int DUNGEONS = 4;

	struct DungeonButton {
		Handle<DefaultButton> button;
		Handle<SceneObject> face, icon;
		float showDelay = 0;
	};
	void AddCourier();
	void AddDungeon(int dungeon);
	void UpdateButtonColors();

	std::shared_ptr<BuildingData> buildingData;
	float height = 0;
	float spacer = 0;
	float scale = 1;
	Handle<DefaultButton> employeeButton;
	std::array<DungeonButton, DUNGEONS> actionButtonList;
};
