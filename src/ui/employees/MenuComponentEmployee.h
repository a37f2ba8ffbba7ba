#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class EmployeeData;
class Skill;
class TutorialPointer;

// The staff of a building: a row for each slot, then those that can be bought now or soon. The section also carries out what
// its rows ask for.
class MenuComponentEmployee : public MenuBaseComponent, public GameEventReceiver {
public:
	void Update(float seconds) override;
	void AddComponents() override;
	void UpdateComponents() override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void CountPurchases();
	size_t PlaceOf(int sl) const;
	BaseComponent *MakeSlotRow(int sl);
	BaseComponent *MakeGoldOffer(int sl);
	BaseComponent *MakeDiamondOffer();
	BaseComponent *MakeTeaser(int sl);

	void OfferReachedSlots();
	void BuySlotForGold();
	void BuyCastleSlotForDiamonds();
	void ReplaceSlotRow(int sl);
	void StartEmployeeSelection(int sl);
	void AssignEmployee(EmployeeData *ed, int sl);
	void ShowSkill(const Skill &skill, SceneObject &icon);

	void UpdateTutorialPointer();

	// Experience from a purchase, told to the building's bar in the next frame.
	int requestHouseXpBarUpdate = 0;
	// Slots bought with diamonds, and all others.
	int purchases = 0;
	int naturalSlots = 0;
	bool wantsDiamondOffer = false;
	int diamondOffers = 0;

	Handle<TutorialPointer> tutorialPointer;
	bool isPointingAtSkill = false;
};
