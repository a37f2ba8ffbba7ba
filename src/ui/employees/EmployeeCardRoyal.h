#pragma once

#include "ui/employees/EmployeeCardBadge.h"

#include <array>
#include <memory>

class EmployeeData;
class PurchaseDefaultButton;
class TiledBar;

// How far a royal employee has risen by his work: ten crowns, and a bar whose rest can be bought. The bar runs after his
// record.
class EmployeeCardRoyal {
public:
	static constexpr float HEIGHT = 144;

	// Fills the card's width from that height down.
	void Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 badgeCorner, float top,
		float scale, float touchZ);
	// How much everything that celebrates a new level is swollen now.
	float Update(float seconds);

private:
	void AddButton(SceneObject *card, float y, float scale, float touchZ);
	void ReachLevel(int level);
	void UpdateProgress();
	void UpdatePrice();

	std::shared_ptr<EmployeeData> employeeData;
	EmployeeCardBadge badge;
	std::array<Handle<SceneObject>, 10> crowns;
	Handle<TiledBar> progressBar;
	Handle<SceneObject> progressInner, progressText;
	Handle<PurchaseDefaultButton> button;
	Handle<SceneObject> priceText, priceIcon;
	float barMiddle = 0;
	// Whole levels, and the part of the bar that is full.
	float visibleLevel = 0;
};
