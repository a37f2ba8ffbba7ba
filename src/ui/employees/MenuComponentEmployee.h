#pragma once

#include "ui/building/MenuComponentSlotRows.h"

class EmployeeData;
class Skill;
class TutorialPointer;

// The staff of a building: a row for each slot, then those that can be bought now or soon. The section also carries out what
// its rows ask for.
class MenuComponentEmployee : public MenuComponentSlotRows {
public:
	void Update(float seconds) override;
	void UpdateComponents() override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	BaseComponent *MakeSlotRow(int slot) override;

private:
	void CountPurchases();
	bool HasSlot(int slot) const;
	BaseComponent *MakeGoldOffer(int slot);
	BaseComponent *MakeDiamondOffer();
	BaseComponent *MakeTeaser(int slot);

	void OfferReachedSlots();
	void BuySlotForGold();
	void BuyCastleSlotForDiamonds();
	void StartEmployeeSelection(int slot);
	void AssignEmployee(EmployeeData *employee, int slot);
	void ShowSkill(const Skill &skill, SceneObject &icon);

	void UpdateTutorialPointer();

	// Slots bought with diamonds, and all others.
	int purchases = 0;
	int naturalSlots = 0;
	bool wantsDiamondOffer = false;
	int diamondOffers = 0;

	Handle<TutorialPointer> tutorialPointer;
	bool isPointingAtSkill = false;
};
