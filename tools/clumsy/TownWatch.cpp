#include "clumsy/TownWatch.h"

#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"

#include <cmath>
#include <stdexcept>

static constexpr float LONGEST_STAY = 180;
// In tiles.
static constexpr float ROUNDING = 0.001f;

void TownWatch::Look(float seconds) {
	LookAtMoney();
	std::map<int, Stay> present;
	for(const std::shared_ptr<HeroData> &hero : Heroes().heroList)
		if(hero->unit && !hero->inBuilding) {
			Stay &stay = present[hero->uniqueID] = stays[hero->uniqueID];
			LookAtHero(*hero, stay, Game().IsPaused() ? 0 : seconds);
		}
	stays = std::move(present);
}

void TownWatch::LookAtMoney() const {
	const PlayerData &player = Player();
	if(player.gold < 0 || player.diamonds < 0)
		throw std::runtime_error("the player owns " + std::to_string(player.gold) + " gold and "
			+ std::to_string(player.diamonds) + " diamonds");
}

// Between two tiles he belongs to both.
static bool IsOnStreet(Vector2 place) {
	const CityMapManager &map = *Game().GetCityMapManager();
	if(place.x <= 0 || place.x >= float(map.sizeX - 1))
		return true;
	for(const float x : {std::floor(place.x + ROUNDING), std::ceil(place.x - ROUNDING)})
		for(const float y : {std::floor(place.y + ROUNDING), std::ceil(place.y - ROUNDING)})
			if(!map.IsStreet(int(x), int(y)))
				return false;
	return true;
}

void TownWatch::LookAtHero(const HeroData &hero, Stay &stay, float seconds) const {
	constexpr float TILE = CityMapManager::TILESIZE;
	const Vector2 place{hero.unit->GetPositionX() / TILE - 0.5f, hero.unit->GetPositionY() / TILE - 0.5f};
	const std::string where = "hero " + std::to_string(hero.uniqueID) + " at " + std::to_string(place.x) + " "
		+ std::to_string(place.y);
	if(!IsOnStreet(place))
		throw std::runtime_error(where + " is in a wall");
	const bool hasMoved = std::abs(place.x - stay.place.x) + std::abs(place.y - stay.place.y) > 0.01f;
	stay = {place, hasMoved ? 0 : stay.seconds + seconds};
	if(stay.seconds > LONGEST_STAY)
		throw std::runtime_error(where + " doesn't move any more");
}

std::string TownWatch::WhatIsOpen() {
	const GameManager &game = Game();
	std::string open;
	const auto add = [&](const std::string &name, bool isOpen) {
		if(isOpen)
			open += (open.empty() ? "" : ", ") + name;
	};
	for(int kind = 0; kind < static_cast<int>(ScreenKind::COUNT); ++kind)
		if(const SceneObject *screen = game.GetScreens().Find(static_cast<ScreenKind>(kind)))
			add(screen->Name(), game.IsOpen(static_cast<ScreenKind>(kind)));
	add("other tab", !game.IsCityTabActive());
	add("pause", game.IsPaused());
	return open;
}

bool TownWatch::IsInTown() {
	return WhatIsOpen().empty();
}
