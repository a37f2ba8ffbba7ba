#pragma once

#include "engine/Behaviour.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <memory>
#include <string>

class DefaultButton;
class QuestData;
class QuestTask;
class TiledBox;

// The paper under the HUD's panels: the next open task of a running quest, or that a quest can be started or collected.
// What is done gets its tick and makes room for the next. A tap opens the quests.
class QuestTaskBox : public Behaviour, public GameEventReceiver {
public:
	// Its object is the upper left corner; one unit is so large on the screen.
	void Create(float hudScale, float textWidth);
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	// Without a task it says that the quest is solved, or waits for its start.
	struct Content {
		std::shared_ptr<QuestData> quest;
		std::shared_ptr<QuestTask> task;
		bool operator==(const Content &) const = default;
	};

	Content Choose();
	void Show(const Content &content);
	std::string Describe() const;
	void UpdateText();
	void UpdateTick(float seconds);
	void ApplyStatus();

	float scale = 1;
	Handle<DefaultButton> button, toggle;
	Handle<TiledBox> background;
	Handle<SceneObject> checkbox, text, toggleIcon;

	Content shown, wanted;
	float secondsToCheck = 0;
	// Which of the running quests is shown.
	int offset = 0;
	bool hasToggle = false;
	// From 0, hidden, to 1.
	float status = 0;
	float toggleStatus = 0;
	bool isTouchable = false;
	bool isToggleTouchable = false;
	bool isTicked = false;
	float tickSeconds = 0;
	// Amount, seconds left and place that the text names now.
	std::array<int, 3> numbers{};
};
