#pragma once

// The sections of a building's menu, from the top.
enum class MenuElement {
	INFO_HEADER,
	STATUE_SELECT,
	STATUE_OFFER,
	ACHIEVEMENTS,
	CUSTOMERS,
	INVENTORY,
	MONSTER_SELECT,
	LOOT_SELECT,
	AUTO_MOVE,
	EMPLOYEES,
	SPECIAL,
	MAX_ELEMENT,
};
