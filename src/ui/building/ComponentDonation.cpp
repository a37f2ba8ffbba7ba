/*
 * Shows a statue's donations as a bar that counts up, with a button that raises the event for the
 * next donation. Make takes the starting numbers from Achievements(). After that, ShowDonation
 * puts the donated gold into a backlog, and Update moves it into the shown number bit by bit.
 * Until the backlog is empty the bar therefore lags behind Achievements(), while the price is
 * refreshed at once.
 */
#include "ui/building/ComponentDonation.h"

#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentProgressBar.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/HonorSpawn.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TextFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static constexpr float BAR_HEIGHT = 64;
static constexpr float BUTTON_WIDTH = 240;
// A backlog is counted up by this part of it a frame, and by a little more.
static constexpr int COUNT_PARTS = 13, LEAST_STEP = 7;

ComponentDonation *ComponentDonation::Make(MenuBaseComponent *section, float width, int statue) {
	auto *row = SceneObject::Create("ComponentDonation")->Add<ComponentDonation>();
	// The section and the statue have to be set before AddButton and UpdatePrice, which read them.
	row->menuComponentParent = section;
	row->statue = statue;
	row->visualXP = Achievements().GetCurrentGold(statue);
	row->visualMaxXP = Achievements().GetMaxGold(statue);
	// The bar gets what the button and one spacer leave: for a width of 800 and a spacer of 10 it
	// is 550 wide, and the button starts at 560.
	row->bar = ComponentProgressBar::Make(width - BUTTON_WIDTH - section->spacer, BAR_HEIGHT,
		LocalizationManager::IsChinese() ? 31 : 35);
	row->bar->object->SetParent(row->object);
	row->bar->object->SetPosition(0, 0, 0);
	row->AddButton(width - BUTTON_WIDTH);
	row->UpdateBar();
	return row;
}

void ComponentDonation::AddButton(float x) {
	const float scale = menuComponentParent->scale;
	button = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(x, 0, -0.1f);
	const Handle<TiledBar> face = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	face->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BUTTON_WIDTH, BAR_HEIGHT);
	face->object->SetParent(button->object);
	face->object->SetPosition(0, 0, -0.1f);
	SceneObject *text = Elements::AddText(face->object, GetText("DONATE"),
		{BUTTON_WIDTH / 2, BAR_HEIGHT / 2, -0.1f}, {.size = LocalizationManager::IsChinese() ? 27.f : 32.f,
		.alignment = TextAlignment::CENTER, .face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.1f, 0.1f, 0.1f, 0.7f},
		.maxWidth = BUTTON_WIDTH - 32});
	button->CreateDynamic(face->object, BUTTON_WIDTH, BAR_HEIGHT, scale, menuComponentParent->menuParent->touchBaseZ + 1);
	// The button only announces the statue's number. The gold isn't taken here, and the row
	// changes when ShowDonation is called.
	button->SetClickEvent(EventType::GAME_EVENT_DONATE_AT_STATUE, statue);
	button->AddSwitchableComponent(face->object);
	button->AddSwitchableComponent(text);
	// The text's lower right corner stands half a spacer above the button's right end, outside the
	// height that GetHeight reports.
	priceText = Elements::AddText(object, "", {x + BUTTON_WIDTH, BAR_HEIGHT + menuComponentParent->spacer / 2, -0.1f},
		{.size = 28, .alignment = TextAlignment::BOTTOM_RIGHT, .outline = {0.5f, 0.5f, 0.5f, 1}});
	UpdatePrice();
}

float ComponentDonation::GetHeight() const {
	return BAR_HEIGHT;
}

// The button's cost and the text come from the same number, so they can't disagree. It needs both
// objects, so AddButton calls it last.
void ComponentDonation::UpdatePrice() {
	const int price = Achievements().GetDonationSize(statue);
	button->SetCosts(price, Currency::GOLD);
	priceText->AddText().SetText(GetText("COSTS") + LocalizationManager::GetColon()
		+ GetNumberText(price) + " " + LocalizationManager::GetTextInside("GOLD"));
}

void ComponentDonation::UpdateBar() {
	// Both numbers are cast before dividing, since whole numbers would give 0 until the bar is
	// full. 30 of 120 gives 0.25.
	bar->SetFill(static_cast<float>(visualXP) / static_cast<float>(visualMaxXP));
	bar->SetText(GetNumberText(visualXP) + " / " + GetNumberText(visualMaxXP));
}

// Only the gold moves the bar, although its fields are called XP. The xp given here appears just
// in the rising text.
void ComponentDonation::ShowDonation(int gold, int xp) {
	// Added rather than set, so a donation made while the bar still counts joins the rest.
	addVisualXP += gold;
	UpdatePrice();
	const Handle<TextFX> gain = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	gain->Create("+ " + GetNumberText(xp) + " " + GetText("RP"), 1);
	gain->RiseAbove(*priceText);
	AddHonorFountain(AchievementManager::HONOR_PER_DONATION);
	Play(SFX::BOOST_1);
}

void ComponentDonation::AddHonorFountain(int icons) {
	const Handle<HonorSpawn> fountain = PrefabFactory::Create<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
	fountain->object->SetParent(button->object);
	fountain->object->SetPosition(BUTTON_WIDTH / 2, BAR_HEIGHT * 1.25f, -1);
	fountain->object->SetScale(1, 1, 1);
	fountain->Create(button->object, icons, 1, 1);
}

void ComponentDonation::Update(float seconds) {
	BaseComponent::Update(seconds);
	if(addVisualXP <= 0)
		return;
	// A backlog of 100 moves by 100 / 13 + 7 = 14, the next 86 by 13, and so on, ever slower.
	// Without the fixed part, anything below 13 would give a step of 0 and never finish. The
	// minimum ends the count at exactly 0.
	const int step = std::min(addVisualXP / COUNT_PARTS + LEAST_STEP, addVisualXP);
	addVisualXP -= step;
	visualXP += step;
	if(visualXP >= visualMaxXP) {
		// What goes beyond the goal counts towards the next one: 109 of 100 leaves 9. The old
		// maximum has to be subtracted before the new one replaces it.
		visualXP -= visualMaxXP;
		visualMaxXP = Achievements().GetMaxGold(statue);
		AddHonorFountain(AchievementManager::HONOR_PER_DONATION_COMPLETE);
		Play(SFX::TREASURE_MEDIUM);
	}
	UpdateBar();
}

void ComponentDonation::Show() {
	button->Show();
}

void ComponentDonation::Hide() {
	button->Hide();
}
