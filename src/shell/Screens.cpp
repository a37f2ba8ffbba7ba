#include "shell/Screens.h"

#include "platform/Advert.h"
#include "platform/ChannelGlue.h"
#include "platform/PaymentDialog.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "ui/toolkit/BaseMenu.h"

#include <algorithm>
#include <ranges>

// DIALOG holds the game; the back key closes it, and so does a change of tab.
// FULL holds the game until the player has answered; the back key does nothing.
// TAB stands in place of the town, which lives on; the back key returns there.
// FREE decides for itself.
enum class ScreenStyle { DIALOG, FULL, TAB, FREE };

using enum ScreenKind;
using enum ScreenStyle;

using KindSet = unsigned;

template <class... Kinds> static constexpr KindSet Set(Kinds... kinds) {
	return ((1u << static_cast<unsigned>(kinds)) | ... | 0u);
}

static constexpr KindSet FULL_SCREENS = Set(INTRO, LEVEL_UP, WELCOME_BACK, CHEST);
static constexpr KindSet TABS = Set(SHOP, EMPLOYEES, QUESTS, SOCIAL, BUILDING_MENU);
static constexpr KindSet BEFORE_TOWN_SCREENS = FULL_SCREENS | TABS | Set(HERO_SELECT, BUILDING_SELECT, HERO_LIST);

struct ScreenRow {
	ScreenKind kind;
	ScreenStyle style;
	const char *prefab;
	// Where it is drawn; tabs lie below the HUD.
	float z;
	// It can't open while one of these is open.
	KindSet waitsFor;
};

static constexpr ScreenRow ROWS[] = {
	{PAYMENT, DIALOG, PaymentDialog::PREFAB, PaymentDialog::DEPTH, 0},
	{ADVERT, DIALOG, Advert::PREFAB, Advert::DEPTH, 0},
	{QUESTION, DIALOG, PrefabFactory::MENU_CONFIRM_UPGRADE, CityMapManager::MENU_CONFIRM_Z, 0},
	{SETTINGS, DIALOG, PrefabFactory::MENU_CONFIG, CityMapManager::MENU_CONFIG_Z, FULL_SCREENS | Set(HERO_SELECT)},
	{EMPLOYEE_CARD, DIALOG, PrefabFactory::EMPLOYEE_CARD, CityMapManager::MENU_OVERLAY_PCARD_Z, 0},
	{BUILDING_CARD, DIALOG, PrefabFactory::BUILDING_CARD, CityMapManager::MENU_OVERLAY_Z, 0},
	{BUILDING_SELECT, DIALOG, PrefabFactory::MENU_BUILDING_SELECT, CityMapManager::MENU_Z, 0},
	{EMPLOYEE_SELECT, DIALOG, PrefabFactory::MENU_EMPLOYEE_SELECT, CityMapManager::MENU_OVERLAY_Z, 0},
	{SHOP, TAB, PrefabFactory::MENU_SHOP, 0, 0},
	{EMPLOYEES, TAB, PrefabFactory::MENU_EMPLOYEES, 0, 0},
	{QUESTS, TAB, PrefabFactory::MENU_QUESTS, 0, 0},
	{SOCIAL, TAB, PrefabFactory::MENU_SOCIAL, 0, 0},
	{BUILDING_MENU, TAB, PrefabFactory::MENU_FORGE, 0, 0},
	{INTRO, FULL, PrefabFactory::INTRO_SCREEN, 3, 0},
	{LEVEL_UP, FULL, PrefabFactory::LEVEL_UP_SCREEN, CityMapManager::MENU_Z, BEFORE_TOWN_SCREENS},
	{WELCOME_BACK, FULL, PrefabFactory::SIMULATION_RESULT_SCREEN, CityMapManager::MENU_Z, Set(HERO_SELECT)},
	{CHEST, FULL, PrefabFactory::TREASURE_COLLECT_SCREEN, CityMapManager::MENU_Z,
		Set(LEVEL_UP, WELCOME_BACK, BUILDING_SELECT, HERO_LIST)},
	{HERO_SELECT, FREE, PrefabFactory::HERO_SELECT_OVERLAY, 10, BEFORE_TOWN_SCREENS},
	{HERO_LIST, DIALOG, PrefabFactory::MENU_HERO_LIST, CityMapManager::MENU_Z,
		FULL_SCREENS | Set(HERO_SELECT, QUESTION, SETTINGS, BUILDING_SELECT)},
	{CHALLENGE_LADDER, DIALOG, PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST, CityMapManager::MENU_OVERLAY_Z, 0},
	{CHALLENGE_OVERVIEW, DIALOG, PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW, CityMapManager::MENU_OVERLAY_Z, 0},
	{LEGAL, FREE, PrefabFactory::MENU_LEGAL, 1, 0},
};
static_assert(std::ranges::equal(ROWS, std::views::iota(0, static_cast<int>(COUNT)), {},
	[](const ScreenRow &row) { return static_cast<int>(row.kind); }), "one row a kind, in the same order");

static const ScreenRow &RowOf(ScreenKind kind) {
	return ROWS[static_cast<size_t>(kind)];
}

SceneObject *Screens::Add(ScreenKind kind) {
	if(!MayOpen(kind))
		return nullptr;
	Handle<SceneObject> &screen = screens[static_cast<size_t>(kind)];
	screen = PrefabFactory::Create(RowOf(kind).prefab);
	if(screen)
		screen->SetPosition(0, 0, RowOf(kind).z);
	return screen;
}

bool Screens::IsOpen(ScreenKind kind) const {
	const SceneObject *screen = Find(kind);
	return screen && (RowOf(kind).style != TAB || screen->IsActiveSelf());
}

KindSet Screens::GetOpenKinds() const {
	KindSet open = 0;
	for(const ScreenRow &row : ROWS)
		if(IsOpen(row.kind))
			open |= Set(row.kind);
	return open;
}

bool Screens::MayOpen(ScreenKind kind) const {
	return !Find(kind) && std::ranges::none_of(ROWS, [&](const ScreenRow &other) {
		return (RowOf(kind).waitsFor & Set(other.kind)) && IsOpen(other.kind);
	});
}

bool Screens::IsDialogOpen() const {
	return std::ranges::any_of(ROWS, [&](const ScreenRow &row) { return row.style == DIALOG && Find(row.kind); });
}

bool Screens::HoldGame() const {
	return std::ranges::any_of(ROWS, [&](const ScreenRow &row) {
		return (row.style == DIALOG || row.style == FULL) && Find(row.kind);
	});
}

void Screens::Show(ScreenKind kind, bool isShown) {
	SceneObject *screen = Find(kind);
	if(!screen || screen->IsActiveSelf() == isShown)
		return;
	screen->SetActive(isShown);
	if(isShown)
		screen->Get<BaseMenu>()->Show();
	else
		screen->Get<BaseMenu>()->Hide();
}

void Screens::Close(ScreenKind kind) {
	if(SceneObject *screen = Find(kind))
		screen->Destroy();
}

void Screens::CloseAll() {
	for(const ScreenRow &row : ROWS)
		Close(row.kind);
}

// Dialogs fade out before they go.
void Screens::AskToClose(ScreenKind kind) const {
	if(kind == EMPLOYEE_CARD)
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
	else if(kind == BUILDING_CARD)
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
	else
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START,
			Find(kind)->Get<BaseMenu>()->touchBaseZ);
}

// Closes what lies in front, one thing a press. Where nothing is open, the settings have the way out.
void Screens::OnBackKey() {
	GameManager &game = Game();
	if(game.CloseLegalPage())
		return;
	const auto front = std::ranges::find_if(ROWS, [&](const ScreenRow &row) { return IsOpen(row.kind); });
	if(front == std::end(ROWS)) {
		if(ChannelGlue::getInstance()->hasOwnExitDialog())
			ChannelGlue::getInstance()->onExit();
		else
			game.CreateConfigMenu();
	} else if(front->style == DIALOG)
		AskToClose(front->kind);
	else if(front->style == TAB)
		game.ReturnToTown();
}
