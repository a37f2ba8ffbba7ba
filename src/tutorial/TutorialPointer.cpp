#include "tutorial/TutorialPointer.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ScrollableMenu.h"

#include <cmath>
#include <numbers>

static const TemplateOf<TutorialPointer> TEMPLATE(PrefabFactory::TUTORIAL_POINTER);

static constexpr float GROW_SPEED = 3;
static constexpr float SIZE = 0.8f;
// From its middle to what it points at.
static constexpr float REACH = 150;
static constexpr float BOB_SPEED = 5, BOB_HEIGHT = 25;

void TutorialPointer::Create(float rot, PointerLocation location) {
	pointerLocation = location;
	arrow = Elements::AddSprite(object, "GFX/Tutorial/hand_pointer_256", {}, 0);
	arrow->SetTurn(rot);
}

void TutorialPointer::TriggerRemoveMe() {
	moveOut = true;
	if(!object->IsActive())
		object->Destroy();
}

bool TutorialPointer::CheckVisibleCondition() const {
	const GameManager &game = Game();
	if(game.IsOpen(ScreenKind::SETTINGS))
		return false;
	switch(pointerLocation) {
		case CITY: return !game.IsPaused() && game.IsCityTabActive();
		case HUD_UNICORN_FETCH:
			return !game.IsPaused() && game.IsCityTabActive() && game.GetHUDManager()
				&& game.GetHUDManager()->unicornFetchStatus == HUDManager::UnicornFetchStatus::READY;
		case SHOP: return !game.IsPaused() && game.IsMenuForgeActive();
		case EMPLOYEES:
			return game.GetCurrentTab() == BottomBarManager::TAB_EMPLOYEES && !game.IsOpen(ScreenKind::EMPLOYEE_CARD);
		case EMPLOYEE_CARD: return game.IsOpen(ScreenKind::EMPLOYEE_CARD);
		default: return true;
	}
}

// In a long menu its target may lie further down.
void TutorialPointer::ComeIntoView(float seconds) {
	ScrollableMenu *menu = nullptr;
	for(const SceneObject *parent = object->Parent(); parent && !menu; parent = parent->Parent())
		menu = parent->Get<ScrollableMenu>();
	const float turn = arrow->Turn() * std::numbers::pi_v<float> / 180;
	if(menu && menu->ScrollToHand(object->WorldPosition().y + REACH * std::sin(turn), seconds, !wasSeen))
		wasSeen = true;
}

void TutorialPointer::Update(float seconds) {
	Behaviour::Update(seconds);
	const bool isShown = !moveOut && CheckVisibleCondition();
	if(isShown)
		ComeIntoView(seconds);
	else
		wasSeen = false;
	arrowTimer += seconds;
	arrowStatus = Approach(arrowStatus, isShown ? 1 : 0, GROW_SPEED * seconds);
	if(moveOut && arrowStatus <= 0) {
		object->Destroy();
		return;
	}
	arrow->SetPosition(0, std::sin(arrowTimer * BOB_SPEED) * BOB_HEIGHT, 0);
	arrow->SetScale(arrowStatus * SIZE, arrowStatus * SIZE, 1);
}
