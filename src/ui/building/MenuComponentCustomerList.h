#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class ComponentText;
class HeroData;
class ItemCustomer;
class SoldItemInformation;

// The heroes inside a building, and room for one more for sale.
class MenuComponentCustomerList : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void Update(float seconds) override;
	void Dispose() override;
	void OnEventReceived(const GameEvent &event) override;
	void UpdateCustomerList();

private:
	struct SlotOffer {
		int level, price, ap;
	};
	void CreateGrid();
	SlotOffer NextSlot() const;
	std::string HeaderText() const;
	ItemCustomer *FindTile(const HeroData *hd) const;
	void BuyCustomerSlot();
	void ShowSale(const SoldItemInformation &sale);
	void AnswerFlyingItem(const GameEvent &event);

	Handle<ComponentBaseItemList> itemListComponent;
	Handle<ComponentText> headerText;
	// Experience that the bar in the menu's header has still to be told about.
	int requestHouseXpBarUpdate = 0;
};
