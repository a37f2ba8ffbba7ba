#pragma once

#include "ui/toolkit/BaseItem.h"

#include <string>

// A pack of diamonds, for money.
class ItemDiamondsSale : public BaseItem {
public:
	static constexpr float WIDTH = 280;
	static constexpr float HEIGHT = 360;

	using BaseItem::Create;
	// Packs are numbered from 1, the smallest first.
	void Create(const std::string &product, int number, float touchDepth, float scale);
	int GetAmount() const { return amount; }
	// The pack was bought.
	void ShowDiamonds() const;

private:
	void AddAmount(float y);
	void AddPriceButton(const std::string &product, float scale);
	void AddVorlinds(SceneObject *bar) const;

	Handle<SceneObject> diamondGFX;
	int amount = 0;
	// In euros.
	float price = 0;
};
