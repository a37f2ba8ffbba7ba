#pragma once

#include "engine/Behaviour.h"

#include <memory>

class BuildingData;
class SpecialFunction;

// A building as it stands on the map: its picture, what floats over it, and its answer to taps. It moves its record on.
class Building : public Behaviour {
public:
	// A new building is raised out of a cloud of dust unless it is instant.
	void Create(float x, float y, float z, bool instant);
	void Dispose();
	void Update(float seconds) override;
	void SetVisible(bool visible);
	float GetVisualHeight() const;
	void SetupBuildingGFX();
	void UpdateBuildingGFX();

	void CreateBuildingGold();
	void CreateBuildingWarning();
	void CreateBuildingXp();
	void CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale);
	void CreateLockedForDungeon();
	// 0 none, 1 little stock, 2 empty.
	void SetWarningLevel(int level);
	void AddVisualXp(int xp);

	void CreateBuildingSpecialActivate(SpecialFunction *special);
	void CancelSpecialAction();
	void OnTouch();
	void OnTouchHold();

	std::shared_ptr<BuildingData> buildingData;
	bool hasBuildingWarning = false;
	// An event special can be fired once the timer has run down.
	bool canSpecialActivateTimerCheck = false;
	float showCanSpecialActivateTimer = 0;
};
