#pragma once

#include "ui/toolkit/CurrencySpawn.h"

class DiamondSpawn : public CurrencySpawn {
protected:
	float Interval(int amount) const override;
	Tick NextTick(int left) const override;
	Handle<CurrencyFX> MakeIcon() const override;
	float Scatter(int amount, int ofTick) const override;
};
