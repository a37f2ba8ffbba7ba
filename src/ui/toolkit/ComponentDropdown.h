#pragma once

#include "shell/EventType.h"
#include "ui/toolkit/InputRow.h"

#include <string>
#include <vector>

class TiledBar;

// A label and a bar with the current choice. A tap opens the list of options over the rows below; a tap on one of them
// sends its number. The owner changes the shown choice once it has taken effect.
class ComponentDropdown : public InputRow {
public:
	// The bar takes this part of the row.
	void Create(MenuBaseComponent *section, const std::string &label, EventType event, const std::string &preselected,
		float ratio, float width, float height);
	// Without a label.
	void Create(MenuBaseComponent *section, const std::string &preselected, float width, float height, EventType event);
	void AddElement(const std::string &text, int option);
	void UpdateTopElement(const std::string &text);
	void Open();
	void Close();

	void Show() override;
	bool OnClick(float x, float y) override;
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float x, float y) override;
	bool OnMoveStop(float dy, float dt) override;

private:
	struct Item {
		Handle<SceneObject> bar, text;
		int option;
	};
	void SetOpen(bool open);

	Handle<TiledBar> dropdownBar;
	Handle<SceneObject> dropdownText;
	std::vector<Item> items;
	float dropdownWidth = 0;
	// Where the label ends.
	float textWidth = 0;
	bool isOpen = false;
	EventType selectEvent = EventType::NONE;
};
