#pragma once

#include "engine/Handle.h"
#include "engine/Vector.h"

#include <memory>
#include <string>

class DefaultButton;
class EmployeeData;
class TiledBar;

// The row of the card that counts the employee's unspent training cards. More of them can be bought through the button at
// its end.
class EmployeeCardTraining {
public:
	static constexpr float HEIGHT = 72;

	// Fills the card's width from that height down.
	void Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, float top, float scale, float touchZ);
	void Update(float seconds);
	bool Contains(float x, float y) const;
	// Where a panel can hang below the row.
	Vector2 GetPanelCorner() const;
	// What to do with the cards, or how to get some.
	const std::string &GetAdvice() const;

private:
	void AddBuyButton(float scale, float touchZ);
	void UpdateTrainingText();

	std::shared_ptr<EmployeeData> employeeData;
	Handle<TiledBar> backgroundBar;
	Handle<SceneObject> label, number, icon;
	Handle<DefaultButton> instantBuyButton;
	float width = 0;
	int visibleCardCount = 0;
	float countTimer = 0;
	// From 0 to 1, while the button grows in.
	float buyButtonState = 0;
};
