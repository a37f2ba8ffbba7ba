#include "ui/toolkit/CurrencySpawn.h"

#include "engine/SceneObject.h"
#include "ui/toolkit/CurrencyFX.h"

#include <algorithm>

// Icons start near the middle; what was drawn wider becomes a push to the side.
static constexpr float START_WIDTH = 20;

void CurrencySpawn::Create(SceneObject *layer, int amount, float iconSize, float timeMultiplier) {
	parentLayer = layer;
	total = amount;
	size = iconSize;
	interval = Interval(amount) * timeMultiplier;
}

void CurrencySpawn::SetVisible(bool visible) {
	object->SetActive(visible);
	if(visible)
		return;
	for(const Handle<CurrencyFX> &icon : icons)
		if(icon)
			icon->object->Destroy();
	icons.clear();
}

void CurrencySpawn::Update(float seconds) {
	Behaviour::Update(seconds);
	timer -= seconds;
	if(timer < 0) {
		if(spawned < total) {
			const Tick tick = NextTick(total - spawned);
			for(int i = tick.icons; i > 0; --i)
				Spawn(i);
			spawned += tick.counted;
		}
		timer += interval;
	}
	std::erase(icons, nullptr);
	if(icons.empty() && spawned >= total)
		object->Destroy();
}

void CurrencySpawn::Spawn(int ofTick) {
	const float way = Scatter(total, ofTick);
	const float start = std::clamp(way, -START_WIDTH, START_WIDTH);
	const Handle<CurrencyFX> icon = MakeIcon();
	icon->Create(way - start, size);
	icon->object->SetParent(parentLayer);
	icon->object->SetPosition(object->Position() + Vector3{start, 0, -0.1f});
	icons.push_back(icon);
}
