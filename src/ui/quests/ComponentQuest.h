#pragma once

#include "buildings/InventoryItem.h"
#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

class ComponentProgressBar;
class QuestData;
class QuestTask;
class ToggleSpritePrefab;

// The middle of a quest's box: on the left what there is to do and how far it has come, on the right what it pays. A tap on
// a prize tells more about it.
class ComponentQuest : public BaseComponent, public InputControlElement {
public:
	void Create(MenuBaseComponent *section, QuestData *quest, float width, float spacer, float scale);
	float GetHeight() const override { return height; }
	void Update(float seconds) override;
	void Show() override;
	void Hide() override;

	// A daily challenge changes its texts and prizes with each try, each goal reached, and the end of its day. Then the card
	// is made anew.
	bool IsOutdated() const;
	// The quest is over, and the chest moves to the treasure room.
	void HideChest() { isChestLeaving = true; }
	// The honour flies up to the player.
	void AddHonorPayoutFX();

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return false; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return false; }
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	// The right part of the card, which belongs to the prizes.
	static constexpr float REWARD_WIDTH = 280;

	struct TaskLine {
		std::shared_ptr<QuestTask> task;
		Handle<SceneObject> text, checkBox;
		// Only where there is something to count.
		Handle<ComponentProgressBar> bar;
		float fill = 0;
		// What the card was made for.
		int firstGoal = 0;
		int visualAmount = -1, visualGoal = 0;
		bool isChecked = false;
	};
	// A part of the reward column, from its lower to its upper end.
	struct Zone {
		float from = 0, to = -1;
		bool Has(float y) const { return y >= from && y <= to; }
	};

	void AddTasks();
	float AddTask(QuestTask &task, float y);
	std::string GetAdvice() const;
	std::string GetDescription(const QuestTask &task) const;
	void UpdateTask(TaskLine &line, float seconds);

	void AddPrizes();
	void AddSuperTraderAward();
	void AddDifficultyDots();
	float AddXP(float y);
	float AddGold(int gold, float y);
	float AddBoss(float y);
	float AddChest(float y);
	void ShowXP();
	void ShowChest();
	void ShowHonor();
	void ShowDifficulty();
	void UpdatePrizes(float seconds);
	bool HasHonor() const;
	std::string ChestInfo() const;

	std::shared_ptr<QuestData> questData;
	float width = 0, height = 0, spacer = 0, scale = 1;
	std::vector<TaskLine> taskLines;
	// What the card was made for.
	int visualRank = 0;
	bool wasActive = false, hadTry = false;
	std::string advice;

	// The middle of the reward column.
	float prizeX = 0;
	std::array<Handle<ToggleSpritePrefab>, 3> difficultyDots;
	Handle<SceneObject> xpText, chestBottom, chestTop, honorText, honorIcon;
	Zone chestZone, bossZone;
	int visualChest = 0;
	InventoryItem visualBoss = InventoryItem::NONE;
	int visualBossLevel = 0;
	// What a super trader gives; none is a free pick.
	int improvements = 0;
	// Texts follow the player's choice at once; chest and honour shrink away first, and grow anew.
	int visualDifficulty = 0, prizeDifficulty = 0;
	float chestGrowth = 1, honorGrowth = 1;
	bool isChestLeaving = false;
	float chestAlpha = 1;
};
