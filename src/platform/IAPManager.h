#pragma once

#include "engine/Behaviour.h"

// The table of what can be bought for money, and the purchases. Until it is built nothing is on sale.
class IAPManager : public Behaviour {
public:
	void Init() {}
	bool IsInitialized() const { return false; }
	void CheckPendingPurchases() {}
};
