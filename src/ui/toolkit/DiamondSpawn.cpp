#include "ui/toolkit/DiamondSpawn.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/CurrencyFX.h"

static const TemplateOf<DiamondSpawn> TEMPLATE(PrefabFactory::DIAMOND_SPAWN);

float DiamondSpawn::Interval(int amount) const {
	return amount > 1000 ? 0.01f : amount > 100 ? 0.02f : amount > 50 ? 0.03f : amount > 10 ? 0.04f : 0.05f;
}

DiamondSpawn::Tick DiamondSpawn::NextTick(int left) const {
	static constexpr Tick TICKS[] = {{5001, 6, 251}, {2001, 4, 101}, {1001, 4, 51}, {201, 3, 26}, {51, 2, 11}};
	for(const Tick &tick : TICKS)
		if(left >= tick.left)
			return tick;
	return {1, 1, 1};
}

Handle<CurrencyFX> DiamondSpawn::MakeIcon() const {
	return PrefabFactory::Create<CurrencyFX>(PrefabFactory::DIAMOND_FX);
}

float DiamondSpawn::Scatter(int amount, int ofTick) const {
	const int width = 50 + 10 * ofTick;
	const float way = Chance::Looks().Whole(-width, width);
	return amount == 1 ? 0 : amount < 10 ? way * 0.5625f : amount < 20 ? way * 0.75f : way;
}
