#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"

#include <memory>
#include <string>
#include <vector>

class BuildingAnimationOverlay;
class BuildingData;
class BuildingGold;
class BuildingLock;
class BuildingSpecialActivate;
class BuildingWarning;
class BuildingXp;
class CloudFX;
class ConstructionSite;
class HeroData;
class ShinyFX;
class SpecialFunction;
class TutorialPointer;

// A building as it stands on the map: its picture, what floats over it, and its answer to taps. It moves its record on.
class Building : public Behaviour {
public:
	// A new building is raised out of a cloud of dust unless it is instant.
	void Create(float x, float y, float z, bool instant);
	void Dispose();
	void Update(float seconds) override;
	void SetVisible(bool visible);
	bool IsVisible() const { return isVisible; }
	// How high it stands on the map, for taps.
	float GetVisualHeight() const;
	// Also after another look was chosen.
	void UpdateBuildingGFX();

	void CreateBuildingGold();
	void CreateBuildingWarning();
	void CreateBuildingXp();
	void CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale);
	void CreateLockedForDungeon();
	// 0 none, 1 little stock, 2 empty.
	void SetWarningLevel(int level);
	// Experience that is gained out of sight shows later, in one number.
	void AddVisualXp(int xp);
	void StartGoldTransfer();

	// --- Touch
	// In every frame in which a finger rests on it.
	void OnTouchHold();
	void OnTouchStop();
	// The resting finger has already had its effect; the tap that ends it has none.
	bool HasLongPressTriggered() const { return onLongPressTriggered; }
	void SelectBuilding();
	// A tap on the tile above.
	void SelectGold();
	// Whether a tap at this place of the map means the warning sign.
	bool HasWarningAt(float x, float y) const;
	void AddTutorialPointer(float offsetY);
	void RemoveTutorialPointer();

	// --- Events that its specials offer
	void CreateBuildingSpecialActivate(SpecialFunction *special);
	void StartSpecialAction();
	void CancelSpecialAction();
	bool HasSpecialActivate() const;
	// The circle in which heroes are reached, as seen from the building.
	Vector2 GetSpecialOffset() const;
	float GetSpecialActivationRange() const;

	std::shared_ptr<BuildingData> buildingData;
	// An event special can be fired once the timer has run down.
	bool canSpecialActivateTimerCheck = false;
	float showCanSpecialActivateTimer = 0;

private:
	void AddDecorations();
	void AddGround(const std::string &path, Vector3 place, float scale, float alpha);
	int GetRuinVariation() const;
	std::string GetRuinPath() const;
	template <class T> Handle<T> AddOverlay(const char *prefab, Vector3 offset);
	void TransferGold(float seconds);
	void UpdateClouds(float seconds);
	void CreateCloudFX();
	void UpdateConstruction();
	void UpdateSpecialGlow(float seconds);
	void UpdateTouch(float seconds);
	void OnLongPress();
	void ShowNotice(const std::string &text, float seconds);
	void ApplySpecialTo(HeroData &hero, int count) const;

	Handle<BuildingGold> buildingGold;
	Handle<BuildingXp> buildingXp;
	Handle<BuildingWarning> buildingWarning;
	Handle<BuildingLock> buildingLocked;
	Handle<SceneObject> buildingBackground;
	Handle<BuildingAnimationOverlay> buildingAnimationOverlay;
	Handle<ConstructionSite> constructionSite;
	Handle<TutorialPointer> tutorialPointer;
	Handle<ShinyFX> buildingCanSpecialActivate;
	Handle<BuildingSpecialActivate> buildingSpecialActivate;
	std::shared_ptr<SpecialFunction> specialAction;
	std::vector<Handle<CloudFX>> cloudFXList;
	float cloudFxSpawnTimer = 0;
	bool isVisible = false;
	int visualXPGained = 0;
	bool goldTransfer = false;
	float goldTransferStartTimer = 0;
	// Frames left of the current touch.
	int onTouchCount = 0;
	float onTouchDuration = 0;
	bool onLongPressTriggered = false;
};
