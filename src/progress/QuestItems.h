#pragma once

#include "progress/QuestTypes.h"

enum class InventoryItem;

// Whether a quest's task for that group of items accepts this one. ALL is no group: it accepts what is no item, too.
bool IsInGroup(InventoryItem kind, QuestItem group);
