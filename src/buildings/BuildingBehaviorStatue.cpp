#include "buildings/BuildingBehaviorStatue.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"

#include <cmath>

static constexpr int CURSING_STATUE = 5;
static constexpr float CURSE_DISTANCE = 1.5f * CityMapManager::TILESIZE;
static constexpr float CURSE = 0.25f;

void BuildingBehaviorStatue::Update(float seconds) {
	BuildingBehavior::Update(seconds);
	const std::vector<std::shared_ptr<HeroData>> &heroes = Heroes().heroList;
	if(Game().IsPaused() || Achievements().statueSelected != CURSING_STATUE || heroes.empty()
			|| !parent->building)
		return;
	HeroData &hero = *heroes[++controlCounter % heroes.size()];
	if(!hero.unit || hero.armorDestructionChance > 0)
		return;
	const float distance = std::hypot(hero.unit->GetPositionX() - parent->positionX * CityMapManager::TILESIZE,
		hero.unit->GetPositionY() - parent->positionY * CityMapManager::TILESIZE);
	if(distance >= CURSE_DISTANCE)
		return;
	hero.armorDestructionChance = CURSE;
	hero.emoteDuration = 0;
	hero.unit->RemoveEmote();
	hero.RequestEmote(Emote::NEED_CURSED, false);
}
