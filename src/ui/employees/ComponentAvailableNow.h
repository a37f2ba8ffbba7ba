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
	void CreateSpecialAvailable(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl, float s, float sc);
	void CreateEmployeeAvailableGoldPurchase(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl, float s,
		float sc);
	void CreateEmployeeAvailableDiamondPurchase(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl, float s,
		float sc);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

	Currency currency = Currency::GOLD;

private:
	void Create(MenuBaseComponent *p, float w, float h, EventType et, int sl, const std::string &it, int price, float s,
		float sc, Currency c);
	void AddTexts(SceneObject *row, const std::string &title, const std::string &info, float w, float s);
	void AddExperience(SceneObject *tile, int price);

	Handle<PurchaseDefaultButton> purchaseButton;
	std::shared_ptr<BuildingData> buildingData;
	float height = 0;
};
