#pragma once

#include "ui/toolkit/ScrollableMenu.h"

// The quests. Empty until it is built.
class MenuQuests : public ScrollableMenu {};
