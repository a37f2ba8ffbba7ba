#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <string>

struct LBOrderInfo;

// The till of a game without a publisher: the player says how the payment goes, and no money is charged. His answer is
// GAME_EVENT_ANSWER_PAYMENT, with true if he pays; closing the dialog is a cancelled payment.
class PaymentDialog : public StaticOverlayMenu {
public:
	static constexpr const char *PREFAB = "Prefabs/Menu/PaymentDialog";
	// In front of the HUD, too.
	static constexpr float DEPTH = 2.75f;

	// None if one is open already.
	static Handle<PaymentDialog> Open(const LBOrderInfo &order);
	// There is nothing to pay, for whatever reason.
	static void ShowFailure();
	void InitComponents() override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	float SinkDistance() const override { return 2; }

private:
	std::string goods;
	std::string price;
};
