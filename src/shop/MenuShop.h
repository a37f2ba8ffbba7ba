#pragma once

#include "ui/toolkit/ScrollableMenu.h"

// What diamonds and money buy. Empty until it is built.
class MenuShop : public ScrollableMenu {};
