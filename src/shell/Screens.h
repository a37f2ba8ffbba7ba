#pragma once

#include "engine/Handle.h"
#include "engine/SceneObject.h"

#include <array>

// Everything that can lie over the town or take its place, in the order in which the back key closes it.
enum class ScreenKind {
	PAYMENT,
	ADVERT,
	QUESTION,
	SETTINGS,
	EMPLOYEE_CARD,
	BUILDING_CARD,
	BUILDING_SELECT,
	EMPLOYEE_SELECT,
	SHOP,
	EMPLOYEES,
	QUESTS,
	SOCIAL,
	BUILDING_MENU,
	INTRO,
	LEVEL_UP,
	WELCOME_BACK,
	CHEST,
	HERO_SELECT,
	HERO_LIST,
	CHALLENGE_LADDER,
	CHALLENGE_OVERVIEW,
	LEGAL,
	COUNT,
};

// All screens of the game. One is open as long as its object lives: whoever destroys the object has closed the screen, and
// the game goes on by itself. How each kind behaves stands in one table.
class Screens {
public:
	// The screen in its place, still to be filled. None while it stands already, or has to wait for others.
	template <class T> Handle<T> Make(ScreenKind kind) {
		SceneObject *screen = Add(kind);
		return screen ? screen->Get<T>() : nullptr;
	}
	// The screen, shown or hidden, or none.
	SceneObject *Find(ScreenKind kind) const { return screens[static_cast<size_t>(kind)]; }
	// Screens that are kept and hidden are open while they show.
	bool IsOpen(ScreenKind kind) const;
	// All open ones, a bit a kind.
	unsigned GetOpenKinds() const;
	bool MayOpen(ScreenKind kind) const;
	bool IsDialogOpen() const;
	// Whether something on screen makes the game wait.
	bool HoldGame() const;
	// For the screens that are kept when the player leaves them.
	void Show(ScreenKind kind, bool isShown);
	void Close(ScreenKind kind);
	void CloseAll();
	void OnBackKey();

private:
	SceneObject *Add(ScreenKind kind);
	void AskToClose(ScreenKind kind) const;

	std::array<Handle<SceneObject>, static_cast<size_t>(ScreenKind::COUNT)> screens;
};
