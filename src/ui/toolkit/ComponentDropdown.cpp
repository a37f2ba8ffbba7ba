/*
 * Builds a row with a bar for the current choice and a list of options that hangs below it.
 * AddElement stacks hidden entries, and SetOpen shows or hides them together while it resizes the
 * touch area to match. A tap first opens the list; the next one closes it and turns the place of
 * the tap into an entry, whose option goes out with selectEvent.
 */
#include "ui/toolkit/ComponentDropdown.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

#include <cmath>

static const TemplateOf<ComponentDropdown> TEMPLATE(PrefabFactory::COMPONENT_DROPDOWN);

static constexpr float SPACER = 16;
static constexpr float FONT_SIZE = 38;
static constexpr int NORMAL = 0, PRESSED = 1;

void ComponentDropdown::Create(MenuBaseComponent *section, const std::string &label, EventType event,
		const std::string &preselected, float ratio, float width, float height) {
	selectEvent = event;
	dropdownWidth = ratio * width;
	// With a width of 800 and a ratio of 0.5 the bar gets 400 and the label 384, with a gap of 16
	// between them.
	textWidth = width - dropdownWidth - SPACER;
	if(!label.empty())
		Elements::AddText(object, label, {0, height / 2, -0.1f}, {.size = FONT_SIZE, .maxWidth = textWidth});
	dropdownBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	dropdownBar->Create({"HUD/shop_head_192x80", "HUD/shop_head_light_192x80"}, dropdownWidth, height);
	dropdownBar->object->SetParent(object);
	dropdownBar->object->SetPosition(textWidth + SPACER, 0, 0);
	dropdownText = Elements::AddText(object, preselected, {textWidth + dropdownWidth / 2, height / 2, -0.2f},
		{.size = FONT_SIZE, .alignment = TextAlignment::CENTER, .maxWidth = dropdownWidth - 2 * SPACER});
	// In front of the other input rows: the open list lies over them.
	TakeTouches(section, width, height, 2);
}

void ComponentDropdown::Create(MenuBaseComponent *section, const std::string &preselected, float width, float height,
		EventType event) {
	// A ratio of 1 makes textWidth -16, which cancels the gap: the bar starts at 0 and fills the
	// row.
	Create(section, "", event, preselected, 1, width, height);
}

void ComponentDropdown::AddElement(const std::string &text, int option) {
	// The size is read before the new entry is added. At a height of 80 the first entry lies at
	// -80, the second at -160.
	const float y = -height * static_cast<float>(items.size() + 1);
	const auto bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/shop_bar_skills_128"}, dropdownWidth - 2 * SPACER, height);
	bar->object->SetParent(object);
	bar->object->SetPosition(textWidth + 2 * SPACER, y, -1);
	SceneObject *label = Elements::AddText(object, text, {textWidth + SPACER + dropdownWidth / 2, y + height / 2, -1.1f},
		{.size = FONT_SIZE, .alignment = TextAlignment::CENTER, .maxWidth = dropdownWidth - 4 * SPACER});
	bar->object->SetActive(false);
	label->SetActive(false);
	items.push_back({bar->object, label, option});
}

void ComponentDropdown::UpdateTopElement(const std::string &text) {
	dropdownText->AddText().SetText(text);
	Elements::FitText(*dropdownText, FONT_SIZE, dropdownWidth - 2 * SPACER);
}

void ComponentDropdown::Open() {
	SetOpen(true);
}

void ComponentDropdown::Close() {
	SetOpen(false);
}

void ComponentDropdown::SetOpen(bool open) {
	isOpen = open;
	for(const Item &item : items) {
		item.bar->SetActive(open);
		item.text->SetActive(open);
	}
	// Three entries at a height of 80 add 240: the touch area becomes 320 high and moves down by
	// 240, so it covers row and list. Closing sets both back.
	const float listHeight = open ? height * static_cast<float>(items.size()) : 0;
	InputControlManager &input = *Game().GetInputControlManager();
	input.SetSize(this, width * TouchScale(), (height + listHeight) * TouchScale());
	input.SetOffsetY(this, -listHeight * TouchScale());
}

// A list that was open when the row was hidden covers its touch area again.
void ComponentDropdown::Show() {
	InputRow::Show();
	SetOpen(isOpen);
}

bool ComponentDropdown::OnPress(float, float) {
	dropdownBar->SetVariation(PRESSED);
	return true;
}

bool ComponentDropdown::OnPressCanceled(float, float) {
	dropdownBar->SetVariation(NORMAL);
	return false;
}

bool ComponentDropdown::OnMoveStop(float, float) {
	dropdownBar->SetVariation(NORMAL);
	return true;
}

bool ComponentDropdown::OnClick(float x, float y) {
	dropdownBar->SetVariation(NORMAL);
	if(!isOpen) {
		Open();
		return true;
	}
	Close();
	const Vector3 place = object->WorldPosition();
	const float scale = TouchScale();
	// At a height of 80 and a scale of 1, a tap 120 below the origin gives 1.5 and so entry 1. A
	// tap on the row itself gives a negative number; floor makes it -1, where a plain cast would
	// give 0 and choose the first entry.
	const int index = static_cast<int>(std::floor((place.y - y) / (height * scale)));
	const float column = x - place.x;
	if(index >= 0 && index < static_cast<int>(items.size()) && column > textWidth * scale && column < width * scale)
		GameEventManager::SendEvent(selectEvent, items[static_cast<size_t>(index)].option);
	return true;
}
