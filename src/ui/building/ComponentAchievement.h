#pragma once

#include "engine/Vector.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>

class AchievementData;
class ComponentProgressBar;
class PurchaseDefaultButton;

// An achievement in the statue's menu: its picture, how far the player has come, what it brings, and a button to collect it.
class ComponentAchievement : public BaseComponent {
public:
	void Create(MenuBaseComponent *section, const std::shared_ptr<AchievementData> &achievement, float width);
	void Update(float seconds) override;
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

private:
	void AddPicture();
	void AddButton(Vector3 corner);
	void ShowProgress();
	void ShowState();
	void Celebrate();
	void Pop(float size);

	std::shared_ptr<AchievementData> data;
	Handle<SceneObject> frame, icon, overlay, checkBox, checkMark;
	Handle<ComponentProgressBar> bar;
	Handle<PurchaseDefaultButton> button;
	float width = 0;
	float height = 0;
	bool isLocked = false;
	int visualProgress = -1;
	bool visualAchieved = false;
	bool visualCollected = false;
	// From 1 to 0 while the check mark pops up.
	float popTime = 0;
};
