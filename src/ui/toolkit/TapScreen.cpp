#include "ui/toolkit/TapScreen.h"

#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "town/InputControlManager.h"

void TapScreen::TakeTouches(float z) {
	GameManager::instance->GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), z);
}
