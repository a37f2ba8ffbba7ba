#include "ui/toolkit/InputRow.h"

#include "shell/Game.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/MenuBaseComponent.h"

void InputRow::TakeTouches(MenuBaseComponent *section, float newWidth, float newHeight, float distance) {
	menuComponentParent = section;
	width = newWidth;
	height = newHeight;
	inputZ = section->menuParent->touchBaseZ - distance;
	Show();
}

float InputRow::TouchScale() const {
	return menuComponentParent && menuComponentParent->menuParent ? menuComponentParent->menuParent->scale : 1;
}

void InputRow::Show() {
	const float scale = TouchScale();
	Game().GetInputControlManager()->Register(this, object, width * scale, height * scale, inputZ);
}

void InputRow::Hide() {
	Game().GetInputControlManager()->Unregister(this);
}
