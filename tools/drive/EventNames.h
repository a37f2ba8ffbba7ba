#pragma once

#include "shell/EventType.h"

#include <string_view>

// The event of that name, or NONE.
EventType EventByName(std::string_view name);
