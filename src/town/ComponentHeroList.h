#pragma once

#include "ui/toolkit/ComponentScrollList.h"

class HeroData;

// The rows of the hero list. The newest hero stands at the top.
class ComponentHeroList : public ComponentScrollList {
public:
	void Create(const HeroData *focus, float width, float scale);

private:
	static constexpr float NEED = ROW - 8, NEED_GAP = 2, NEED_BAR = (NEED + NEED_GAP) * 5;

	void AddTitle();
	void AddFooterLine(const char *key, int gold, float y);
	SceneObject *CreateElement(HeroData *hero);
	float StatusWidth() const;
};
