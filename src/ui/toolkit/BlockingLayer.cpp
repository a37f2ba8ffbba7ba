/*
 * Registers a rectangle with the input manager and answers its touches with true. Create stores
 * the rectangle and shows the layer at once; Hide takes it off again.
 */
#include "ui/toolkit/BlockingLayer.h"

#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"

static const TemplateOf<BlockingLayer> TEMPLATE(PrefabFactory::BLOCKING_LAYER);

void BlockingLayer::Create(float x, float y, float newWidth, float newHeight, float z, EventType onClick) {
	eventTriggerOnClick = onClick;
	xPos = x;
	yPos = y;
	zPos = z;
	width = newWidth;
	height = newHeight;
	Show();
}

// Works from the stored rectangle, so it can follow Hide without another Create.
void BlockingLayer::Show() {
	Game().GetInputControlManager()->Register(this, xPos, yPos, width, height, zPos);
}

void BlockingLayer::Hide() {
	Game().GetInputControlManager()->Unregister(this);
}

bool BlockingLayer::OnClick(float, float) {
	if(eventTriggerOnClick != EventType::NONE)
		GameEventManager::SendEvent(eventTriggerOnClick);
	return true;
}
