#pragma once

#include "ui/toolkit/BaseItem.h"

// One of the statue's five designs. Those that are still locked are pale.
class ItemStatueSelect : public BaseItem {
public:
	using BaseItem::Create;
	void Create(int number, float width, float height, float touchDepth);
	void Refresh() const;

private:
	Handle<SceneObject> icon, highlight, chosenFrame;
};
