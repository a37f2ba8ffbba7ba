#pragma once

#include "ui/toolkit/BaseComponent.h"

class ComponentProgressBar;
class PurchaseDefaultButton;

// How far the donations for a statue have come, and the button for the next one. The bar counts up a little later.
class ComponentDonation : public BaseComponent {
public:
	static ComponentDonation *Make(MenuBaseComponent *section, float width, int statue);
	float GetHeight() const override;
	void Show() override;
	void Hide() override;
	void Update(float seconds) override;
	// The player has donated so much, and got the experience for it.
	void ShowDonation(int gold, int xp);

	// From 0.
	int statue = 0;

private:
	void AddButton(float x);
	void UpdatePrice();
	void UpdateBar();
	void AddHonorFountain(int icons);

	Handle<ComponentProgressBar> bar;
	Handle<PurchaseDefaultButton> button;
	Handle<SceneObject> priceText;
	// What the bar shows, and what it has still to count up.
	int visualXP = 0;
	int visualMaxXP = 0;
	int addVisualXP = 0;
};
