#pragma once

#include "ui/toolkit/BaseItem.h"

// One of the statue's five designs. Those that are still locked are pale.
class ItemStatueSelect : public BaseItem {
public:
	using BaseItem::Create;
	void Create(int number, float w, float h, float tz);
	void Refresh() const;

private:
	Handle<SceneObject> icon, highlight, chosenFrame;
};
