#pragma once

#include "shell/GameManager.h"

#include <algorithm>

// How much lower the screen is than a phone's, as a part of its width. Menus shrink by some share of it.
inline float MissingHeight() {
	static constexpr float PHONE = 1.7f;
	return std::max(PHONE - GameManager::GetScreenRatio(), 0.f);
}
