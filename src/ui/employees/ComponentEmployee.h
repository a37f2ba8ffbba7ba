#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/employees/RoyalProgressBar.h"
#include "ui/employees/TrainingCount.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <vector>

class BuildingData;
class DefaultButton;
class EmployeeData;
class LevelPrefab;
class Skill;
class TextFX;

// A building's slot for an employee: who works there, with a button for each of his skills, or the invitation to choose
// somebody. Another employee gets a new row.
class ComponentEmployee : public BaseComponent, public GameEventReceiver {
public:
	void Create(MenuBaseComponent *section, float width, float height, BuildingData *building, int slotNumber, float spacer,
		float scale);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	struct SkillButton {
		Handle<DefaultButton> button;
		Handle<SceneObject> background;
		// Only of a skill that makes something, and of one that costs gold.
		Handle<LevelPrefab> range;
		Handle<SceneObject> priceText, priceIcon;
		// Only of a service: its percentage, and the glow that says it is on.
		Handle<SceneObject> serviceText, glow;
		float serviceSkillStatus = 0;
		float showDelay = 0;
	};
	void AddSlot();
	void AddPortrait();
	void AddSkill(size_t i);
	void AddIcon(SkillButton &entry, size_t i, float factor);
	void AddValue(SkillButton &entry, size_t i, float factor);
	void AddPrice(SkillButton &entry, const Skill &skill, float x, float y);
	void AddRoyalText();
	void WriteRoyalText();
	void UpdatePrice(const SkillButton &entry, const Skill &skill);
	void UpdateServiceGlow(SkillButton &entry, const Skill &skill, float seconds);
	void UpdateSkill(size_t i);
	void UpdateLevel();
	void RemoveRoyalXP();

	std::shared_ptr<BuildingData> buildingData;
	// None in an empty slot.
	std::shared_ptr<EmployeeData> employeeData;
	int slot = 0;
	float width = 0;
	float height = 0;
	float spacer = 0;
	float scale = 1;

	Handle<DefaultButton> employeeButton;
	Handle<SceneObject> employeeImageBar, employeePortrait, royalText;
	Handle<LevelPrefab> levelPreviewText;
	TrainingCount training;
	RoyalProgressBar royalProgress;
	// Royal experience gained since the player last saw the row.
	Handle<TextFX> royalXP;
	// In the order of the skills.
	std::vector<SkillButton> actionButtonList;
	float serviceSkillT = 0;
	float serviceSkillMaxScale = 1;
};
