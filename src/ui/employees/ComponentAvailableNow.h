#pragma once

#include "shell/Currency.h"
#include "shell/EventType.h"
#include "ui/toolkit/BaseComponent.h"

#include <memory>
#include <string>

class BuildingData;
class PurchaseDefaultButton;

// The row of a slot that can be bought now: one button with a plus, the price and what the player gets. Its section carries
// out the purchase.
class ComponentAvailableNow : public BaseComponent {
public:
	void CreateSpecialAvailable(MenuBaseComponent *section, float width, float height, BuildingData *building, int slot,
		float spacer, float scale);
	void CreateEmployeeAvailableGoldPurchase(MenuBaseComponent *section, float width, float height, BuildingData *building,
		int slot, float spacer, float scale);
	void CreateEmployeeAvailableDiamondPurchase(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float scale);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

	Currency currency = Currency::GOLD;

private:
	void Create(MenuBaseComponent *section, float width, float height, EventType event, int slot,
		const std::string &description, int price, float spacer, float scale, Currency payment);
	void AddTexts(SceneObject *row, const std::string &title, const std::string &info, float width, float spacer);
	void AddExperience(SceneObject *tile, int price);

	Handle<PurchaseDefaultButton> purchaseButton;
	std::shared_ptr<BuildingData> buildingData;
	float height = 0;
};
