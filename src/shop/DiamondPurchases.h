#pragma once

#include "shell/GameEventReceiver.h"

class Offer;
class TreasureData;

// Takes the diamonds and hands over what they buy: chests opened at once, offers of the shop, and a unicorn that is rested
// again. Gifts of the shop go the same way.
class DiamondPurchases : public GameEventReceiver {
public:
	void OnEventReceived(const GameEvent &event) override;

private:
	static void OpenChest(TreasureData &chest);
	static void AskForOffer(Offer &offer);
	static void BuyOffer(Offer &offer);
	static void FinishBuyOffer(Offer &offer);
	static void RefillUnicorn();
};
