#include "buildings/Building.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingSpecialActivate.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "employees/Skills.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "tutorial/HintManager.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/ShinyFX.h"

// The events that buildings offer now and then: a wish or a mood that the player throws over all heroes nearby.

static constexpr float TILE = CityMapManager::TILESIZE;
static constexpr float PAUSE_MOVEMENT_DURATION = 2;
static constexpr float GLOW_SECONDS = 19, GLOW_INTERVAL = 20;
// Heroes on the entry lane are not reached.
static constexpr float LOWEST_TARGET = 4 * TILE;
static constexpr int FIGHT_CHANCE = 75;

bool Building::HasSpecialActivate() const {
	return buildingSpecialActivate && specialAction;
}

// A glow now and then tells that an event is ready.
void Building::UpdateSpecialGlow(float seconds) {
	if(!canSpecialActivateTimerCheck || buildingData->GetModifiedSpecialCooldown() > 0)
		return;
	const GameManager &game = Game();
	showCanSpecialActivateTimer -= seconds;
	if(showCanSpecialActivateTimer >= 0 || buildingCanSpecialActivate || HasSpecialActivate() || !game.IsCityTabActive()
			|| game.IsOpen(ScreenKind::CHEST))
		return;
	const Vector2 place = GetBuildingTypeRow(buildingData->bType).glow;
	buildingCanSpecialActivate = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
	buildingCanSpecialActivate->object->SetParent(object);
	buildingCanSpecialActivate->object->SetPosition(place.x, place.y, 0.1f);
	buildingCanSpecialActivate->Create(2.5f, 0.55f);
	buildingCanSpecialActivate->SetScaleSpeed(1.5f);
	buildingCanSpecialActivate->SetBaseScale(0.2f);
	buildingCanSpecialActivate->SetLifeTime(GLOW_SECONDS);
	showCanSpecialActivateTimer = GLOW_INTERVAL;
}

void Building::ShowNotice(const std::string &text, float seconds) {
	const Vector3 place = object->ToWorld({0, 280, 0});
	InfoTouchText::ShowNotice(text, place.x, place.y, seconds);
}

// Offers the building's event, or says what it still needs.
void Building::OnLongPress() {
	for(const std::shared_ptr<Special> &special : buildingData->specials) {
		if(!special)
			continue;
		for(const std::shared_ptr<SpecialFunction> &function : special->specialFunctions) {
			if(!function->IsEvent())
				continue;
			if(!special->purchased) {
				ShowNotice(GetText("SPECIAL_NOT_AVAILABLE"), 2);
				continue;
			}
			if(const int sales = buildingData->GetModifiedSpecialCooldown(); sales > 0)
				ShowNotice(GetText("AVAILABLE_IN_PRE") + " " + std::to_string(sales) + " "
					+ GetText("AVAILABLE_IN_POST"), 2.5f);
			else
				Buildings().AddSpecialEventButton(buildingData.get(), function.get());
			Hints().SolveHint(HintType::HINT_BUILDING_LONG_PRESS);
		}
	}
}

void Building::CreateBuildingSpecialActivate(SpecialFunction *special) {
	if(HasSpecialActivate())
		return;
	specialAction = Share(special);
	buildingSpecialActivate = PrefabFactory::Create<BuildingSpecialActivate>(PrefabFactory::BUILDING_SPECIAL_ACTIVATE);
	const Vector3 &place = object->Position();
	buildingSpecialActivate->object->SetParent(object->Parent());
	buildingSpecialActivate->object->SetPosition(place.x, place.y + 140, place.z + 0.1f);
	buildingSpecialActivate->Create(this);
	buildingSpecialActivate->SetVisible(isVisible);
	showCanSpecialActivateTimer = 0;
	if(buildingCanSpecialActivate)
		buildingCanSpecialActivate->SetLifeTime(0);
}

void Building::CancelSpecialAction() {
	if(buildingSpecialActivate)
		buildingSpecialActivate->TriggerRemove(false);
}

// The ring leans towards the middle of the town.
Vector2 Building::GetSpecialOffset() const {
	const float mapWidth = static_cast<float>(Game().GetCityMapManager()->sizeX);
	const float x = buildingData->positionX, y = buildingData->positionY;
	const Vector2 middle{x < 0.3f * mapWidth ? TILE : x > 0.7f * mapWidth ? -TILE : 0, y > 15 ? 0 : y < 8 ? 2 * TILE : TILE};
	const Vector3 &place = object->Position();
	return {x * TILE + middle.x - place.x, y * TILE + middle.y - place.y};
}

float Building::GetSpecialActivationRange() const {
	const BuildingManager &buildings = Buildings();
	const bool isWide = (buildingData->bType == BuildingType::WEAPON_SMITH
			&& buildings.HasSuperTraderPowerActive(Skills::SPECIAL_LARGER_WEAPON_BUILDING_SPECIAL))
		|| (buildingData->bType == BuildingType::TRAINER
			&& buildings.HasSuperTraderPowerActive(Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL));
	const int percent =
		100 + (isWide ? 25 : 0) + Achievements().GetAchievementReward(AchievementReward::BONUS_SPECIAL_RANGE);
	return BuildingSpecialActivate::DEFAULT_SPECIAL_ACTIVATION_RANGE * static_cast<float>(percent) / 100;
}

void Building::StartSpecialAction() {
	if(!HasSpecialActivate())
		return;
	buildingData->specialFunctionCooldown = buildingData->specialFunctionMaxCooldown;
	buildingSpecialActivate->TriggerRemove(true);

	const Vector3 &place = object->Position();
	const Vector2 offset = GetSpecialOffset();
	const float range = GetSpecialActivationRange();
	int count = 0;
	const std::vector<std::shared_ptr<HeroData>> heroes = Heroes().heroList;
	for(const std::shared_ptr<HeroData> &hero : heroes) {
		if(!hero->unit || (hero->leaveCity && hero->gold < 1) || hero->inBuilding)
			continue;
		const Vector3 &stand = hero->unit->object->Position();
		const float dx = stand.x - place.x - offset.x, dy = stand.y - place.y - offset.y;
		if(dx * dx + dy * dy >= range * range || stand.y <= LOWEST_TARGET)
			continue;
		ApplySpecialTo(*hero, count);
		++count;
	}
	Play(SFX::BOOST_2);
	Achievements().AddValue(AchievementType::TOTAL_MANIPULATE_HEROES, count);
	Quests().AddBonusTime(count + 1);
	HintManager &hints = Hints();
	hints.SolveHint(HintType::HINT_BUILDING_SPECIAL_ACTION);
	if(count > 0 && hints.IsHintAvailable(HintType::HINT_BUILDING_SPECIAL_TIME_BONUS)
			&& Quests().IsAnyTimerRunning())
		hints.RequestHint(HintType::HINT_BUILDING_SPECIAL_TIME_BONUS);
	specialAction = nullptr;
}

// --- What an event does to a hero

static void Think(HeroData &hero, Emote emote) {
	hero.emoteDuration = 0;
	if(hero.unit)
		hero.unit->RemoveEmote();
	hero.RequestEmote(emote, true);
}

static void Redirect(HeroData &hero) {
	hero.leaveCity = hero.requestLeaveCity = hero.hasPreDestinationPosition = false;
	Heroes().FindDestination(&hero);
}

static void Want(HeroData &hero, HeroNeed need, int count, Emote emote) {
	hero.Strength(need) = hero.Modifier(need) = 1;
	hero.Count(need) = count;
	Think(hero, emote);
	Redirect(hero);
}

static void LoseWeapon(HeroData &hero) {
	hero.weaponLevel = 0;
	Want(hero, HeroNeed::WEAPON, 1, HeroManager::GetWeaponEmote(&hero));
}

// Three in four feel like a fight.
static void OfferFight(HeroData &hero, int dice) {
	if(dice >= FIGHT_CHANCE || hero.Count(HeroNeed::MONSTER) > 0)
		return;
	hero.Strength(HeroNeed::MONSTER) = hero.Modifier(HeroNeed::MONSTER) = 1;
	hero.Count(HeroNeed::MONSTER) = 1;
	hero.Fails(HeroNeed::MONSTER) = 0;
	Redirect(hero);
}

static void WantJewel(HeroData &hero, int dice) {
	const bool isAmulet = (dice >= 50 && hero.Strength(HeroNeed::AMULET) <= 0) || hero.Strength(HeroNeed::RING) > 0;
	if(isAmulet)
		Want(hero, HeroNeed::AMULET, 1, Emote::NEED_AMULET);
	else
		Want(hero, HeroNeed::RING, 1, Emote::NEED_RING);
}

// Every fourth hero sees through it.
static void ImagineIllness(HeroData &hero, int count) {
	static constexpr struct {
		HeroNeed need;
		Emote emote;
	} ILLNESSES[] = {{HeroNeed::HEAL_DISEASE, Emote::NEED_CURE_DISEASE},
		{HeroNeed::HEAL_BONE_FRACTURE, Emote::NEED_CURE_BONE_FRACTURE}, {HeroNeed::HEAL_BURN, Emote::NEED_CURE_BURN}};
	if(count % 4 == 3) {
		Think(hero, Emote::NEED_UNKNOWN);
		return;
	}
	const auto &[need, emote] = ILLNESSES[Chance::Rules().Range(0, 3)];
	Want(hero, need, hero.Count(need) + 1, emote);
}

void Building::ApplySpecialTo(HeroData &hero, int count) const {
	const BuildingManager &buildings = Buildings();
	const bool isMage = hero.heroClass == HeroClass::MAGE;
	const auto dice = [] { return Chance::Rules().Range(0, 100); };
	switch(specialAction->style) {
		case SpecialStyle::EVENT_BACON_FLAVOR:
			Want(hero, HeroNeed::EAT, hero.Count(HeroNeed::EAT) + 1, Emote::NEED_TAVERN_FOOD);
			break;
		case SpecialStyle::EVENT_HEALTH_PANIC:
			Want(hero, HeroNeed::HEALTH_POTION, hero.Count(HeroNeed::HEALTH_POTION) + 1, Emote::NEED_POTION_HEALTH);
			break;
		case SpecialStyle::EVENT_WEAPON_CHECK:
			if(isMage)
				Think(hero, Emote::NEED_UNKNOWN);
			else
				LoseWeapon(hero);
			break;
		case SpecialStyle::EVENT_MAGIC_CHECK:
			if(isMage)
				LoseWeapon(hero);
			else if(buildings.HasSuperTraderPowerActive(Skills::SPECIAL_ADVANCED_MAGIC_BUILDING_SPECIAL))
				WantJewel(hero, dice());
			else
				Think(hero, Emote::NEED_UNKNOWN);
			break;
		case SpecialStyle::EVENT_ARMOR_CURSE:
			hero.armorDestructionChance = 0.66f;
			Think(hero, Emote::NEED_CURSED);
			OfferFight(hero, dice());
			break;
		case SpecialStyle::EVENT_XP_BOOST:
			hero.xpBoost = 1;
			Think(hero, Emote::NEED_ENLIGHTENED);
			OfferFight(hero, dice());
			break;
		case SpecialStyle::EVENT_HYPOCHONDER: ImagineIllness(hero, count); break;
		default: return;
	}
	hero.pauseMovement = PAUSE_MOVEMENT_DURATION;
}
