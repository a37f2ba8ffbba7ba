/*
 * Shows a building's header text, a counter of used marks, a delete button from a certain level
 * on, and a hint that folds open below them. Nothing tells the row that the building has changed
 * its level or marks, so Update compares them each frame and adds or removes the parts. The
 * counter's text is different: it changes only through UpdateReproductionInfo. Whatever alters a
 * text or the delete button must end in PlaceCounter, and whatever alters the height must tell the
 * section through UpdateHeight.
 */
#include "ui/building/ComponentInventoryHeader.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static const TemplateOf<ComponentInventoryHeader> TEMPLATE(PrefabFactory::COMPONENT_INVENTORY_HEADER);

// The hint's box folds and unfolds so many times a second.
static constexpr float SCALE_SPEED = 5;
// The hint starts a tenth open, so at a speed of 5 it is fully open after 0.9 / 5 = 0.18 seconds.
static constexpr float FIRST_STATUS = 0.1f;
// Degrees a second: the half turn of the hint's icon takes 1.5 seconds.
static constexpr float TURN_SPEED = 120;
static constexpr float HINT_TURN = 180;
static constexpr float HINT_ICON_WIDTH = 96;
static constexpr float HINT_ICON_HEIGHT = 84;
static constexpr float CYCLE_SIZE = 56;
static constexpr float DELETE_BUTTON_SIZE = 72;
// At the half scale that the button gets, this is 64, which leaves 8 of the 72 that PlaceCounter
// keeps free.
static constexpr float DELETE_ICON_SIZE = 128;
static constexpr int DELETE_FROM_LEVEL = 5;
// From this many marks on, further ones bring no new hint.
static constexpr int MAX_MARKS = 20;
static constexpr const char *CYCLE = "GFX/HUD/cycle2";

void ComponentInventoryHeader::Create(MenuBaseComponent *section, const std::string &text, float letterSize, float space,
		float newWidth, BuildingData *building) {
	menuComponentParent = section;
	fontSize = letterSize;
	spacer = space;
	width = newWidth;
	buildingData = Share(building);
	headerText = Elements::AddText(object, text, {0, 0, -0.1f}, {.size = fontSize});
	// The height is measured once from the first text. SetText fits later texts to the width and
	// leaves the height as it is.
	height = baseHeight = Elements::TextHeight(*headerText);
	headerText->SetPosition(0, baseHeight / 2, -0.1f);
	reproductionText = Elements::AddText(object, "", {0, 0, 0}, {.size = fontSize, .alignment = TextAlignment::RIGHT});
	reproductionIcon = Elements::AddSprite(object, CYCLE, {0, 0, 0}, 0.35f);
	UpdateReproductionInfo();
	CheckForAddingDeleteButton();
	// The marks that the building already has count as known, so opening the menu doesn't announce
	// them. At this point only IsUsingFirstMark can bring up the hint.
	currentReproSlots = buildingData->GetReproductionSlots();
	CheckForAddingReproductionHint();
}

void ComponentInventoryHeader::SetText(const std::string &text) {
	headerText->AddText().SetText(text);
	PlaceCounter();
}

void ComponentInventoryHeader::UpdateReproductionInfo() {
	const int marks = buildingData->GetReproductionSlots();
	// The text has to be set before PlaceCounter, which measures it to place the icon: a longer
	// count pushes the icon to the left.
	reproductionText->AddText().SetText(std::to_string(buildingData->reproductionSlotsUsed) + "/" + std::to_string(marks));
	reproductionText->SetActive(marks > 0);
	reproductionIcon->SetActive(marks > 0);
	PlaceCounter();
}

// The counter stands at the right end, beside the delete button if there is one. The text gets the room that they leave.
void ComponentInventoryHeader::PlaceCounter() {
	// With a width of 600 and a delete button, the counter ends at 528. If its text is 50 wide,
	// the icon's middle is at 450 and the header may reach to 422. Without marks the icon is
	// inactive, and the header may use everything up to the counter's end.
	const float right = width - (deleteButton ? DELETE_BUTTON_SIZE : 0);
	const float iconX = right - CYCLE_SIZE / 2 - Elements::TextWidth(*reproductionText);
	reproductionText->SetPosition(right, baseHeight / 2, -0.1f);
	reproductionIcon->SetPosition(iconX, baseHeight / 2, -0.2f);
	Elements::FitText(*headerText, fontSize, reproductionIcon->IsActiveSelf() ? iconX - CYCLE_SIZE / 2 : right);
}

void ComponentInventoryHeader::UpdateReproductionForNewBuildingData(BuildingData *building) {
	buildingData = Share(building);
	UpdateReproductionInfo();
	// An open hint spoke of the former building, so it goes at once, without folding.
	RemoveReproductionHint();
	// The click event holds the building it was set with, so it has to be set again, or a tap
	// would still name the former one.
	if(deleteButton)
		deleteButton->SetClickEvent(EventType::GAME_EVENT_DELETE_ITEMS, buildingData);
}

void ComponentInventoryHeader::CheckForAddingDeleteButton() {
	const bool isWanted = buildingData->level >= DELETE_FROM_LEVEL;
	// This runs every frame, so it goes on only when the wish and the present state differ.
	if(isWanted == (deleteButton.Get() != nullptr))
		return;
	if(isWanted) {
		const MenuBaseComponent &section = *menuComponentParent;
		deleteButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
		SceneObject *icon = Elements::AddSprite(deleteButton->object, "GFX/HUD/button_rounded_trash", {0, 0, 0});
		deleteButton->object->SetParent(object);
		deleteButton->object->SetPosition(width - 32, baseHeight / 2, -0.2f);
		deleteButton->object->SetScale(0.5f, 0.5f, 1);
		deleteButton->CreateDynamic(icon, DELETE_ICON_SIZE, DELETE_ICON_SIZE, section.scale,
			section.menuParent->touchBaseZ - 1, 1, true);
		deleteButton->AddSwitchableComponent(icon);
		deleteButton->SetClickEvent(EventType::GAME_EVENT_DELETE_ITEMS, buildingData);
	} else
		deleteButton->object->Destroy();
	PlaceCounter();
}

// A building at level 2 has its first mark, and the player has never used one there.
bool ComponentInventoryHeader::IsUsingFirstMark() const {
	// CheckForRemovingReproductionHint sets hasReproductionSlotUsed once all marks are in use, so
	// this doesn't become true again when the mark is freed later.
	return buildingData->level == 2 && buildingData->GetReproductionSlots() >= 1 && buildingData->reproductionSlotsUsed == 0
		&& !buildingData->hasReproductionSlotUsed;
}

void ComponentInventoryHeader::CheckForAddingReproductionHint() {
	const int marks = buildingData->GetReproductionSlots();
	// There is one hint at a time. With 2 marks known and 3 present it is added, and
	// AddReproductionHint then notes the 3, so the same gain isn't announced twice.
	if(!reproductionIntroBar && (std::min(marks, MAX_MARKS) > currentReproSlots || IsUsingFirstMark()))
		AddReproductionHint(marks);
}

void ComponentInventoryHeader::AddReproductionHint(int marks) {
	const bool isFarm = buildingData->bGroup == BuildingGroup::MONSTER_FARM;
	const char *key = marks < 2 ? (isFarm ? "TAG_MONSTER_FOR_REPRODUCTION" : "TAG_ITEM_FOR_REPRODUCTION")
		: isFarm ? "TAG_MORE_MONSTERS_FOR_REPRODUCTION" : "TAG_MORE_ITEMS_FOR_REPRODUCTION";
	const float textX = 2 * spacer + HINT_ICON_WIDTH;
	// The text is made without a parent, because the box's height depends on how the text wraps.
	// It is hung into the box afterwards.
	SceneObject *text = Elements::AddText(nullptr, GetText(key), {}, {.size = 29,
		.alignment = TextAlignment::TOP_LEFT, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = width - textX});
	// The higher of text and icon decides: with a spacer of 10, a text of 60 gives 84 + 20 = 104,
	// and one of 120 gives 140.
	introBoxHeight = std::max(Elements::TextHeight(*text), HINT_ICON_HEIGHT) + 2 * spacer;

	reproductionIntroBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	reproductionIntroBar->Create({"HUD/default_darkblue_bar"}, width + spacer, introBoxHeight);
	reproductionIntroBar->object->SetParent(object);
	reproductionIntroBar->object->SetPosition(-spacer / 2, baseHeight + spacer / 2, 0);
	text->SetParent(reproductionIntroBar->object);
	// The text hangs from its top, so this centres it: a text of 60 in a box of 104 has its top at
	// 82 and its foot at 22.
	text->SetPosition(textX, (introBoxHeight + Elements::TextHeight(*text)) / 2, -0.1f);
	reproductionIntroText = text;
	reproductionIntroIcon = Elements::AddSprite(reproductionIntroBar->object, CYCLE,
		{spacer + 48, introBoxHeight - 64, -0.1f}, 0.75f);

	showReproductionHint = true;
	reproductionRotate = HINT_TURN;
	currentReproSlots = marks;
	Unfold(FIRST_STATUS);
}

// Ends the hint in one step. Without a box it merely sets the state and height back, so it may be
// called at any time.
void ComponentInventoryHeader::RemoveReproductionHint() {
	if(reproductionIntroBar)
		reproductionIntroBar->object->Destroy();
	showReproductionHint = false;
	reproStatus = 0;
	height = baseHeight;
	menuComponentParent->UpdateHeight();
}

// With all marks in use there is nothing left to explain.
void ComponentInventoryHeader::CheckForRemovingReproductionHint() {
	if(!showReproductionHint || buildingData->reproductionSlotsUsed != buildingData->GetReproductionSlots())
		return;
	// This only starts the folding, which Update carries on. Text and icon are hidden first, since
	// Unfold shrinks the box in height alone and would squash them.
	showReproductionHint = false;
	buildingData->hasReproductionSlotUsed = true;
	reproductionIntroText->SetActive(false);
	reproductionIntroIcon->SetActive(false);
}

void ComponentInventoryHeader::Unfold(float status) {
	// The limits matter to Update: folding reaches exactly 0, where the box is removed, and
	// opening stops at 1. With a base of 40 and a box of 104, a status of 0.5 makes the row 92
	// high.
	reproStatus = std::clamp(status, 0.f, 1.f);
	reproductionIntroBar->object->SetScale(1, reproStatus, 1);
	height = baseHeight + introBoxHeight * reproStatus;
	menuComponentParent->UpdateHeight();
}

void ComponentInventoryHeader::Update(float seconds) {
	BaseComponent::Update(seconds);
	CheckForAddingReproductionHint();
	CheckForAddingDeleteButton();
	CheckForRemovingReproductionHint();
	// Tested after the checks, as they may just have added the box.
	if(!reproductionIntroBar)
		return;
	if(!showReproductionHint) {
		Unfold(reproStatus - SCALE_SPEED * seconds);
		if(reproStatus <= 0)
			RemoveReproductionHint();
		return;
	}
	if(reproStatus < 1)
		Unfold(reproStatus + SCALE_SPEED * seconds);
	if(reproductionRotate > 0) {
		// The last step is cut to what is left, so the turns add up to exactly 180 degrees.
		const float turn = std::min(TURN_SPEED * seconds, reproductionRotate);
		reproductionRotate -= turn;
		reproductionIntroIcon->SetTurn(reproductionIntroIcon->Turn() + turn);
	}
}

void ComponentInventoryHeader::Show() {
	BaseComponent::Show();
	if(deleteButton)
		deleteButton->Show();
}

void ComponentInventoryHeader::Hide() {
	BaseComponent::Hide();
	if(deleteButton)
		deleteButton->Hide();
}
