#pragma once

#include "shell/EventPayload.h"
#include "shell/EventType.h"

// One message on the event bus.
struct GameEvent {
	EventType eventType = EventType::NONE;
	EventPayload eventObject;
	EventPayload eventObjectOpt;
};
