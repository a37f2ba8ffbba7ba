#pragma once

#include "engine/Handle.h"
#include "engine/Vector.h"

#include <memory>

class EmployeeData;
class LevelPrefab;
class PurchaseDefaultButton;
class Skill;
class TiledBar;

// One skill on the card of an employee: what it brings, how far it is trained, and the button that trains it. What it costs
// shows at once; the bar takes its time, and what the skill brings changes when the bar is full.
class EmployeeCardSkill {
public:
	// Width of the column, and of its button, which reaches beyond it on both sides.
	static constexpr float WIDTH = 180, BUTTON_WIDTH = 228;
	static constexpr float HEIGHT = 336;

	// The place is the upper left corner of the column.
	void Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, int slotNumber, Vector2 place, float scale,
		float touchZ);
	void Update(float seconds);
	// Shows what the skill brings now.
	void UpdateValue();
	// The employee has reached a level that improves all his skills.
	void ShowBoost();
	bool Contains(float x, float y) const;
	// Below the button, pointing up at it.
	Vector3 GetHandPlace() const;

private:
	void AddIcon();
	void AddBar();
	void AddButton(float scale, float touchZ);
	void UpdateCount();
	void UpdatePrice();
	void PlacePrice();
	void UpdateBar();
	void UpdatePulse(float seconds);
	bool IsMaxed() const;

	std::shared_ptr<EmployeeData> employeeData;
	std::shared_ptr<Skill> skill;
	int slot = 0;
	Handle<SceneObject> column;
	// The levels of what it makes, or the percentage that a service gives.
	Handle<LevelPrefab> levelText;
	Handle<SceneObject> percentageText;
	Handle<TiledBar> progressInnerBar;
	Handle<SceneObject> progressText, progressIcon;
	Handle<PurchaseDefaultButton> button;
	Handle<SceneObject> priceText, priceIcon, plusText, plusIcon, maxText;
	// Whole levels, and the part of the bar that is full.
	float visibleValue = 0;
	int visiblePoints = 0;
	// The level badge grows for a moment.
	float pulse = 1;
	bool isGrowing = false;
};
