#pragma once

#include "buildings/InventoryItem.h"

#include <string>

class BuildingData;
class EmployeeData;
class HeroData;
class InventoryItemData;

// What a type of building does: whom it attracts, what it sells and how. It keeps no state: everything lives in its record.
class BuildingBehavior {
public:
	// Of two items that suit a hero alike, the smaller stack is sold first.
	static constexpr float STACK_SIZE_PENALTY = 0.001f;

	virtual ~BuildingBehavior() = default;

	// Writes the type's data into the record; once for each record in memory.
	virtual void Init();
	virtual int GetMaxEmployeeSlots() const;
	// Serves, produces and clears away what is used up.
	virtual void Update(float seconds);
	// One turn of service; returns whether the hero leaves after it.
	virtual bool ServiceCustomer(HeroData *hero);
	virtual void CheckWarning() {}
	virtual void AddItem(InventoryItemData *item);
	virtual void RemoveItem(InventoryItemData *item);
	// What the hero would buy, by its place in the inventory; -1 for nothing.
	virtual int GetBestItemPosition(HeroData *) { return -1; }
	// How much the building attracts him.
	virtual float GetValueForHero(HeroData *hero);
	std::string GetInventoryUseDescription() const;
	// He was turned away at a full building, or found nothing inside.
	virtual void SetNegativeEffect(HeroData *, bool) {}

	BuildingData *parent = nullptr;

protected:
	// 1 for a ready item of that kind in stock, 0.5 for one still to come, 0 for none.
	float HasItem(InventoryItem kind) const;
	static float GetCantAffordPenalty(int heroGold, const InventoryItemData *item);

private:
	void UpdateService(float seconds);
	void FinishService(HeroData *hero);
	void SendRejectedOn();
	void UpdateProduction(float seconds);
	void TakeNextItem(EmployeeData *employee);
	void ClearAway();
};
