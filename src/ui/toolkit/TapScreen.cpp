#include "ui/toolkit/TapScreen.h"

#include "engine/Screen.h"
#include "shell/Game.h"
#include "town/InputControlManager.h"

void TapScreen::TakeTouches(float z) {
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), z);
}
