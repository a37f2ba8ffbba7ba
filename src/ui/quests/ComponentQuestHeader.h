#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <string>
#include <string_view>

class DefaultButton;
class QuestData;

// The top of a quest's box: its title, its clock, and a button that changes the quest or sets back a running one.
class ComponentQuestHeader : public BaseComponent {
public:
	void Create(MenuBaseComponent *section, QuestData *quest, float width, float spacer, float scale);
	float GetHeight() const override;
	void Update(float seconds) override;
	void Show() override;
	void Hide() override;

private:
	// The word before the time, and the time in seconds. No word is no clock; below 0 the word stands alone.
	struct Clock {
		std::string_view label;
		int seconds = 0;
		bool operator==(const Clock &) const = default;
	};
	Clock GetClock() const;
	std::string LongestTime() const;
	void AddButton(float spacer, float scale);

	std::shared_ptr<QuestData> questData;
	Handle<SceneObject> timerText;
	Handle<DefaultButton> exitButton;
	Handle<SceneObject> exitIcon;
	float width = 0;
	Clock visualClock;
	bool showsSetBack = false;
};
