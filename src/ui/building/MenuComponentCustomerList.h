#pragma once

#include "ui/building/MenuComponentSlots.h"

class ComponentText;
class HeroData;
class ItemCustomer;
class SoldItemInformation;

// The heroes inside a building, and room for one more for sale.
class MenuComponentCustomerList : public MenuComponentSlots {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void OnEventReceived(const GameEvent &event) override;
	void UpdateCustomerList();

private:
	Slots GetSlots() const override;
	void RemoveVoucher() override;
	void SlotAdded() override;
	std::string HeaderText() const;
	ItemCustomer *FindTile(const HeroData *hero) const;
	void ShowSale(const SoldItemInformation &sale);

	Handle<ComponentText> headerText;
};
