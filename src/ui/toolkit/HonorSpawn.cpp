#include "ui/toolkit/HonorSpawn.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/CurrencyFX.h"

static const TemplateOf<HonorSpawn> TEMPLATE(PrefabFactory::HONOR_SPAWN);

float HonorSpawn::Interval(int amount) const {
	return amount > 50 ? 0.06f : amount > 10 ? 0.075f : 0.1f;
}

HonorSpawn::Tick HonorSpawn::NextTick(int left) const {
	static constexpr Tick TICKS[] = {{41, 3, 10}, {11, 2, 4}, {3, 1, 2}};
	for(const Tick &tick : TICKS)
		if(left >= tick.left)
			return tick;
	return {1, 1, 1};
}

Handle<CurrencyFX> HonorSpawn::MakeIcon() const {
	return PrefabFactory::Create<CurrencyFX>(PrefabFactory::HONOR_FX);
}

float HonorSpawn::Scatter(int amount, int ofTick) const {
	const int width = 25 + 3 * ofTick;
	const float way = Chance::Looks().Whole(-width, width);
	return amount == 1 ? 0 : amount < 20 ? way * 0.75f : way;
}
