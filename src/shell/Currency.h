#pragma once

// In what a price is paid. The other one is whatever a text tells, such as money or all goods of a building. A
// conditional one is a level to reach, or nothing to pay at all.
enum class Currency {
	NONE,
	GOLD,
	DIAMONDS,
	CONDITIONAL_CITY_LEVEL,
	CONDITIONAL_ALWAYS_DISABLED,
	CONDITIONAL_ALWAYS_ENABLED,
	VORLIND,
	OTHER,
};
