#include "town/HeroUnit.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnitEmote.h"
#include "town/NpcData.h"
#include "ui/toolkit/GoldFX.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<HeroUnit> TEMPLATE(PrefabFactory::HERO_OBJECT);

static constexpr float TILE = CityMapManager::TILESIZE;
// The door takes this long to swallow a hero, and to let him out again.
static constexpr float DOOR_SECONDS = 0.5f;
static constexpr int WALK_CYCLE[] = {0, 1, 0, 2};
static constexpr float SECONDS_PER_STEP = 0.15f;
static constexpr int FRAMES_PER_DIRECTION = 3;
static constexpr float FIRST_EMOTE_SECONDS = 11;
static constexpr float HERO_SPEED = 150, THIEF_SPEED = 120, KITTEN_SPEED = 105;
static constexpr float KITTEN_OFFSET = -8;
static constexpr int VALUE_PER_EFFECT = 5;

// Sheets by gender and class. Some kinds share the heads of their people, from another number on.
static constexpr struct {
	HeroGender gender;
	HeroClass heroClass;
	const char *body, *head;
	int firstHead;
} SHEETS[] = {
	{HeroGender::FEMALE, HeroClass::WARRIOR, "human_female_melee_body", "human_female_head", 1},
	{HeroGender::FEMALE, HeroClass::ARCHER, "elf_female_archer_body", "elf_female_head", 1},
	{HeroGender::FEMALE, HeroClass::MAGE, "elf_female_mage_body", "elf_female_head", 5},
	{HeroGender::MALE, HeroClass::WARRIOR, "dwarf_male_melee_body", "dwarf_male_head", 1},
	{HeroGender::MALE, HeroClass::ARCHER, "dwarf_male_range_body", "dwarf_male_head", 5},
	{HeroGender::MALE, HeroClass::MAGE, "human_male_mage_body", "human_male_head", 1},
};

static const char *WeaponOf(const HeroData &hero) {
	switch(hero.heroClass) {
		case HeroClass::WARRIOR: return hero.heroRace == HeroRace::DWARF ? "axe" : "sword";
		case HeroClass::ARCHER: return hero.heroRace == HeroRace::ELF ? "bow" : "crossbow";
		default: return hero.heroRace == HeroRace::ELF ? "wand2" : "wand1";
	}
}

static const PictureSheet *LoadSheet(const std::string &name) {
	return &SpriteResourceManager::LoadAll("GFX/Heroes/sprite_sheet_" + name);
}

// --- What it looks like

// The first entry of a sheet is not a frame.
void HeroUnit::Part::Show(size_t frame) const {
	if(object && sheet && frame + 1 < sheet->size())
		object->GetSprite().SetPicture((*sheet)[frame + 1]);
}

void HeroUnit::SetSheets(const std::string &bodySheet, const std::string &headSheet, const std::string &weaponSheet,
		float scale) {
	body = {object, LoadSheet(bodySheet)};
	const auto addPart = [&](const std::string &sheet) {
		Part part{PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB), LoadSheet(sheet)};
		part.object->SetParent(object);
		return part;
	};
	if(!headSheet.empty()) {
		head = addPart(headSheet);
		weapon = addPart(weaponSheet);
	}
	object->SetScale(scale, scale, 1);
	Stand();
}

void HeroUnit::SetHero(HeroData *hero) {
	heroData = Share(hero);
	hero->unit = this;
	const auto kind = std::ranges::find_if(
		SHEETS, [&](const auto &known) { return known.gender == hero->heroGender && known.heroClass == hero->heroClass; });
	SetSheets(kind->body, kind->head + std::to_string(hero->visualVariation + kind->firstHead),
		std::string("weapon_") + WeaponOf(*hero), hero->heroRace == HeroRace::DWARF ? 0.78f : 0.88f);
	UpdateHeroMovementSpeed();
	movementSpeed = maxMovementSpeed;
}

void HeroUnit::SetNpc(NpcData *npc) {
	npcData = Share(npc);
	npc->unit = this;
	if(npc->npcStyle == NPCStyle::THIEF) {
		SetSheets("thief_body", "thief_head1", "weapon_thief", 0.84f);
		movementSpeed = maxMovementSpeed = THIEF_SPEED;
		return;
	}
	SetSheets("kitten_walk", "", "", 0.88f);
	movementSpeed = maxMovementSpeed = KITTEN_SPEED + Chance::Rules().Whole(0, 10);
	offsetY = KITTEN_OFFSET;
}

void HeroUnit::SetKittenSheet(int color) {
	body.sheet = LoadSheet(color == 0 ? "kitten_walk" : "kitten_grey_walk");
}

void HeroUnit::Enter(float x, float y, int newDirection) {
	object->SetParent(Game().GetCityMapManager()->GetCityMapLayer());
	SetPosition(x, y);
	direction = newDirection;
	SetVisible(Game().IsCityTabActive());
}

void HeroUnit::SetVisible(bool visible) {
	for(const Part &part : {body, head, weapon})
		if(part.object)
			part.object->GetSprite().SetVisible(visible);
	if(heroEmote)
		heroEmote->SetVisible(visible);
	if(visible)
		return;
	for(const Handle<GoldFX> &effect : goldFXList) {
		effect->animationDone = true;
		effect->object->SetActive(false);
	}
}

void HeroUnit::SetOpacity(float alpha) {
	for(const Part &part : {body, head, weapon})
		if(part.object)
			part.object->GetSprite().SetAlpha(alpha);
	if(heroEmote)
		heroEmote->SetOpacity(alpha);
}

// --- Where it is, and how fast

float HeroUnit::GetPositionX() const { return object->Position().x; }
float HeroUnit::GetPositionY() const { return object->Position().y - offsetY; }

void HeroUnit::SetPosition(float x, float y) {
	object->SetPosition(x, y + offsetY, CityMapManager::GetObjectZOrder(y, heroData ? heroData->uniqueID : 0));
}

void HeroUnit::UpdateHeroMovementSpeed() {
	const AchievementManager &achievements = Achievements();
	const int bonus = achievements.GetAchievementReward(AchievementReward::BONUS_HERO_MOVEMENT_SPEED);
	const bool isSlow = movementSpeed < maxMovementSpeed;
	maxMovementSpeed = HERO_SPEED + std::floor(HERO_SPEED * static_cast<float>(bonus) / 100);
	if(!isSlow)
		movementSpeed = maxMovementSpeed;
}

void HeroUnit::SlowDown(float factor, float seconds) {
	movementSpeed = maxMovementSpeed * factor;
	movementSpeedDelay = seconds;
}

// --- Thoughts

void HeroUnit::RemoveEmote() {
	if(heroEmote)
		heroEmote->ForceRemove();
}

void HeroUnit::ProlongEmote(float seconds) {
	if(heroEmote)
		heroEmote->SetLifeTime(seconds);
}

void HeroUnit::ShowQueuedEmote(float seconds) {
	if(!heroData->inBuilding)
		heroData->emoteDuration -= seconds;
	if(heroData->queuedEmote == Emote::NONE || heroData->inBuilding || heroData->enterBuildingTimer > 0
			|| heroData->leaveBuildingTimer > DOOR_SECONDS / 2)
		return;
	heroEmote = PrefabFactory::Create<HeroUnitEmote>(PrefabFactory::HERO_OBJECT_EMOTE);
	heroEmote->object->SetParent(object);
	heroEmote->CreateEmote(heroData->queuedEmote, heroData->queuedEmotePosivite, heroData.get());
	const float scale = heroData->heroRace == HeroRace::DWARF ? 1.1f : 1;
	heroEmote->object->SetScale(scale, scale, 1);
	heroEmote->object->SetPosition(0, object->GetSprite().Size().y, 0);
	if(!heroData->firstEmoteDone)
		heroEmote->SetLifeTime(FIRST_EMOTE_SECONDS);
	heroData->firstEmoteDone = true;
	heroData->emoteDuration = heroEmote->GetLifeTime();
	heroData->queuedEmote = Emote::NONE;
}

// --- Walking

void HeroUnit::Update(float seconds) {
	Behaviour::Update(seconds);
	if(Game().IsPaused())
		return;
	if(movementSpeedDelay > 0) {
		movementSpeedDelay -= seconds;
		if(movementSpeedDelay <= 0)
			movementSpeed = maxMovementSpeed;
	}
	if(heroData) {
		ShowQueuedEmote(seconds);
		UpdateHero(seconds);
	} else if(npcData)
		UpdateNpc(seconds);
	UpdateEffects();
}

void HeroUnit::Stand() {
	body.Show(0);
	head.Show(0);
	weapon.Show(0);
	if(weapon.object)
		weapon.object->SetPosition(0, 0, -0.0015f);
}

// The weapon hangs on the far side of whoever walks up or to the right.
void HeroUnit::ShowStep(int step) {
	const size_t frame = static_cast<size_t>(direction * FRAMES_PER_DIRECTION + step);
	body.Show(frame);
	head.Show(static_cast<size_t>(direction));
	weapon.Show(frame);
	if(!head.object)
		return;
	head.object->SetPosition(0, -3 * std::sin(headTimer * 15), -0.0001f);
	weapon.object->SetPosition(0, 0, direction == UP || direction == RIGHT ? 0.001f : -0.0015f);
}

int HeroUnit::NextStep(float seconds) {
	headTimer += seconds;
	animationTimer += seconds * movementSpeed / maxMovementSpeed;
	return WALK_CYCLE[static_cast<int>(animationTimer / SECONDS_PER_STEP) % 4];
}

void HeroUnit::UpdateHero(float seconds) {
	if(heroData->pauseMovement > 0) {
		heroData->pauseMovement -= seconds;
		Stand();
		return;
	}
	int step = NextStep(seconds);
	if(heroData->enterBuildingTimer > 0) {
		heroData->enterBuildingTimer = std::max(heroData->enterBuildingTimer - seconds, 0.f);
		SetOpacity(heroData->enterBuildingTimer / DOOR_SECONDS);
		direction = UP;
		step = 0;
	} else if(heroData->leaveBuildingTimer > 0) {
		heroData->leaveBuildingTimer = std::max(heroData->leaveBuildingTimer - seconds, 0.f);
		SetOpacity(1 - heroData->leaveBuildingTimer / DOOR_SECONDS);
		direction = DOWN;
		step = 0;
	} else if(!heroData->inBuilding)
		Walk(*heroData, seconds);
	ShowStep(step);
}

void HeroUnit::UpdateNpc(float seconds) {
	if(npcData->pauseMovement > 0) {
		npcData->pauseMovement -= seconds;
		Stand();
		return;
	}
	const int step = NextStep(seconds);
	Walk(*npcData, seconds);
	npcData->lastActionTime += seconds;
	ShowStep(step);
}

// Who arrives stands exactly on his way point, since the way on is found from there, and may turn and go on at once.
template <class T> void HeroUnit::Walk(T &record, float seconds) {
	const float step = movementSpeed * seconds;
	for(const int side : {DOWN, UP, RIGHT, LEFT}) {
		if(direction != side)
			continue;
		const bool isVertical = side == DOWN || side == UP;
		const float sign = side == UP || side == RIGHT ? 1 : -1;
		const float goal = ((isVertical ? record.nextWayPoint.y : record.nextWayPoint.x) + 0.5f) * TILE;
		Vector2 place{GetPositionX(), GetPositionY()};
		float &along = isVertical ? place.y : place.x;
		const bool isThere = (goal - along) * sign <= 0;
		along = sign > 0 ? std::min(along + step, goal) : std::max(along - step, goal);
		SetPosition(place.x, place.y);
		if(!isThere)
			continue;
		Heroes().UpdateWaypoint(&record);
		// He may have left town.
		if(object->IsDestroyed())
			return;
	}
}

// --- Coins and hearts

void HeroUnit::UpdateEffects() {
	if(targetFx > 0) {
		const int value = std::min(targetFx / 10 + 1, 10);
		targetFx -= value;
		if(Game().IsCityTabActive())
			CreateFX(value, FX_GOLD);
	}
	for(const Handle<GoldFX> &effect : goldFXList)
		if(effect->animationDone)
			effect->markedAsUnused = true;
}

void HeroUnit::CreateFX(int value, HeroUnitFx fx) {
	for(fxCreationCount += value; fxCreationCount >= VALUE_PER_EFFECT; fxCreationCount -= VALUE_PER_EFFECT) {
		GoldFX *effect = GoldFX::Take(goldFXList, object);
		float x = 0;
		if(fx == FX_LOVE) {
			effect->CreateLove();
			effect->SetupForLove();
		} else {
			effect->CreateGold();
			const int spread = 4 * fxCreationCount + 20;
			const float aside = Chance::Looks().Whole(-spread, spread);
			x = std::clamp(aside, -30.f, 30.f);
			effect->SetupForCityMap(aside - x);
		}
		effect->object->SetPosition(x, 40, -0.1f);
	}
}
