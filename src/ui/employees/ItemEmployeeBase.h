#pragma once

#include "ui/toolkit/BaseItem.h"

#include <memory>

class EmployeeData;

// A card of an employee, as a tile: a frame in the colour of his quality and his portrait. It grows in from half its size.
class ItemEmployeeBase : public BaseItem {
public:
	using BaseItem::Create;
	void Update(float seconds) override;

	std::shared_ptr<EmployeeData> employeeData;

protected:
	static constexpr float SPACER = 16;

	void CreateCard(EmployeeData *employee, float width, float height, float touchDepth);
	bool IsGrowingIn() const { return itemScale < 1; }
	// The card stays in the middle of its cell.
	void ScaleCard(float cardScale);

	// Carries all parts of the card.
	Handle<SceneObject> rootObject;
	Handle<SceneObject> borderBox, employeeIcon, employeeIconBackground;

private:
	float itemScale = 0.5f;
};
