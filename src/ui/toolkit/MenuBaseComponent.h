#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"

#include <memory>
#include <string>
#include <vector>

class BaseComponent;
class BaseMenu;
class BuildingData;
class TiledBox;
class ToggleSpritePrefab;

// A section of a menu: a box with rows, the first one lowest. When a row changes its height the box eases to its new one.
class MenuBaseComponent : public Behaviour {
public:
	static constexpr float SPACER = 24;
	static constexpr float RESIZE_SPEED = 1500;
	static constexpr float SCALE_SPEED = 5;

	static constexpr const char *MENU_WOODEN_BOX = "HUD/shop_box_dark";
	static constexpr const char *MENU_STONE_BOX = "HUD/shop_box_dungeon_9patch";
	static constexpr const char *MENU_HERO_LIST_BOX = "HUD/hero_list_box";
	static constexpr const char *MENU_SCROLL_ALPHA_BOX = "HUD/HUD_quest_scroll_box_96";
	static constexpr const char *MENU_GOBLIN_BOX = "HUD/offer_box_goblin";
	static constexpr const char *MENU_OFFER_BOX = "HUD/offer_box_special";
	static constexpr const char *MENU_EMPLOYEE_BOX = "HUD/team_box";
	static constexpr const char *MENU_WOODEN_SCROLL_BOX = "HUD/shop_box_AP";

	struct BaseComponentStruct {
		Handle<BaseComponent> component;
		Vector3 basePosition;
		Vector3 currentPosition;
	};

	// Builds box and rows. Only then the menu takes the section.
	void CreateWithBox(BaseMenu *menu, const std::vector<std::string> &boxes, float newHeight, bool useBackground = false);
	void CreateWithBox(BaseMenu *menu, const std::string &box, float newHeight, bool useBackground = false);

	void Update(float seconds) override;
	// The concrete section makes its rows, and later refreshes them.
	virtual void AddComponents() {}
	virtual void UpdateComponents() {}
	virtual void UpdateHeight();
	// Jumps to the height that the rows need.
	virtual void ForceHeightCorrection();
	// A grid inside the section reports its tapped or held tile.
	virtual void OnObjectClicked(SceneObject *) {}
	virtual void OnObjectPressed(SceneObject *) {}
	virtual void Show();
	virtual void Hide();

	// Leaves only the headline. The menu removes the section a moment later.
	void FoldUp();
	void UpdateBasePositions();
	void SetVariation(int variation);
	void SetBuildingData(BuildingData *building);
	void RemoveAllComponents();
	float GetHeight() const { return height; }

	Handle<BaseMenu> menuParent;
	float height = 0;
	float width = 0;
	float scale = 1;
	float spacer = SPACER;
	// The section asks, the menu carries out.
	bool requestHideMe = false;
	bool hideMe = false;
	bool removeMe = false;
	float removeMeCountdown = 0;
	float targetHeight = 0;
	std::shared_ptr<BuildingData> buildingData;
	float baseComponentSpacer = SPACER;
	std::vector<BaseComponentStruct> componentList;

protected:
	// Hangs a finished row into the section, above those already there.
	void AddRow(BaseComponent *row, float x = SPACER, float z = -0.1f);
	// The same below those that stand from this position on; 0 is the lowest. LayOut moves the others.
	void InsertRow(BaseComponent *row, size_t position);
	void RemoveRow(size_t position);
	// Stacks the rows again. The box eases to its new height.
	void LayOut();

	Handle<TiledBox> contentBox;
	Handle<ToggleSpritePrefab> contentBackgroundElement;

private:
	void ResizeBox();

	float resizeSpeed = RESIZE_SPEED;
};
