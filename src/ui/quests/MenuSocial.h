#pragma once

#include "ui/toolkit/ScrollableMenu.h"

// Honour, and where players meet. Empty until it is built.
class MenuSocial : public ScrollableMenu {};
