#pragma once

// Every row that menus are built from, in one dialog.
class WidgetSheet {
public:
	// Long texts show what happens where languages need more room.
	static void Show(bool hasLongTexts);
};
