#pragma once

#include "engine/Handle.h"
#include "engine/Vector.h"

#include <memory>

class EmployeeData;
class PurchaseDefaultButton;
class TiledBox;

// A small panel over the card of an employee that sells training cards, one at a time. It grows out of its upper right
// corner.
class EmployeeCardBuyPanel {
public:
	// Only the player's own people, and not in his first days.
	static bool IsOffered(const EmployeeData &employee);

	// Nothing happens while the panel stands, even if it is on its way out.
	void Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 corner, float scale, float touchZ);
	void Close();
	bool IsOpen() const { return isOpen; }
	void Update(float seconds);

private:
	void AddPriceButton(float scale, float touchZ);
	void UpdatePrice();

	std::shared_ptr<EmployeeData> employeeData;
	// Hangs at the corner from which the panel grows.
	Handle<SceneObject> holder;
	Handle<TiledBox> box;
	Handle<SceneObject> priceText, priceIcon, buyText, buyIcon;
	Handle<PurchaseDefaultButton> buyButton;
	bool isOpen = false;
	float state = 0;
	int visiblePointsBought = 0;
};
