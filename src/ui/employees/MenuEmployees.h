#pragma once

#include "ui/toolkit/ScrollableMenu.h"

// Everybody who works for the player, or may one day. Empty until it is built.
class MenuEmployees : public ScrollableMenu {};
