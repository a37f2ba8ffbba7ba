#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

// Stands where a network would show its advert: some seconds of a curtain, then the reward. The back key leaves earlier,
// without one.
class Advert : public StaticOverlayMenu {
public:
	static constexpr const char *PREFAB = "Prefabs/Menu/Advert";
	// In front of the HUD, too.
	static constexpr float DEPTH = 2.75f;

	// None if one is open already.
	static Handle<Advert> Open();
	void InitComponents() override;
	void Update(float seconds) override;

protected:
	float SinkDistance() const override { return 2; }

private:
	float watched = 0;
};
