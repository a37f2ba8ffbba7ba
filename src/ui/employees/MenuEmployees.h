#pragma once

#include "shell/GameEventReceiver.h"
#include "shell/OfferType.h"
#include "ui/toolkit/ScrollableMenu.h"

#include <cstdint>

class MenuComponentSpecialOffer;

// The tab with everybody who works for the player, or may one day. Above them come, each in its time, a special offer, the
// mystery box and the super traders.
class MenuEmployees : public ScrollableMenu, public GameEventReceiver {
public:
	void InitComponents() override;
	void Update(float seconds) override;
	void Show() override;
	void OnEventReceived(const GameEvent &event) override;

private:
	UniqueOfferType GetRunningOffer() const;
	bool ShowsSuperTraders() const;
	void UpdateSections();
	void AddSection(MenuBaseComponent *section, int position);

	Handle<MenuComponentSpecialOffer> specialOffer;
	Handle<MenuBaseComponent> mysteryBox, superEmployeeList;
	// When the player closed them. They come back after a while, and at the next start.
	int64_t offerClosedLastTime = 0;
	int64_t superEmployeeListClosedLastTime = 0;
};
