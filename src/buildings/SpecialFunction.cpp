#include "buildings/SpecialFunction.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "buildings/Special.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"

#include <algorithm>

int SpecialFunction::GetSalesBetweenEvents() const {
	switch(style) {
		case SpecialStyle::EVENT_BACON_FLAVOR: return 180;
		case SpecialStyle::EVENT_HEALTH_PANIC: return 120;
		case SpecialStyle::EVENT_WEAPON_CHECK: return 50;
		case SpecialStyle::EVENT_MAGIC_CHECK:
		case SpecialStyle::EVENT_XP_BOOST: return 40;
		case SpecialStyle::EVENT_ARMOR_CURSE:
		case SpecialStyle::EVENT_HYPOCHONDER: return 60;
		default: return 0;
	}
}

void SpecialFunction::OnPurchased() {
	BuildingData &building = *parent->buildingData;
	if(style == SpecialStyle::ADD_REPRODUCTION_SLOTS) {
		building.reproductionSlots += static_cast<int>(value);
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, &building);
	} else if(style == SpecialStyle::ADD_HERO)
		Player().AddBonusMaxHero();
	else if(IsEvent())
		building.ArmSpecialEvent();
}

void SpecialFunction::OnSelect() {
	if(style == SpecialStyle::IMPROVE_PRODUCTION_TIME)
		parent->buildingData->specialEffectProuctionSpeed += value;
	if(style == SpecialStyle::IMPROVE_SERVICE_TIME)
		parent->buildingData->specialEffectServiceSpeed += value;
}

void SpecialFunction::OnDeselect() {
	if(style == SpecialStyle::IMPROVE_PRODUCTION_TIME)
		parent->buildingData->specialEffectProuctionSpeed -= value;
	if(style == SpecialStyle::IMPROVE_SERVICE_TIME)
		parent->buildingData->specialEffectServiceSpeed -= value;
}

void SpecialFunction::OnActivate() {
	BuildingData *building = parent->buildingData;
	if(!IsEvent() || building->GetModifiedSpecialCooldown() > 0)
		return;
	Buildings().AddSpecialEventButton(building, this);
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_BUILDING_MENU, building);
}

void SpecialFunction::ModifyProductionItem(InventoryItemData *item) const {
	const bool isMonster = item->IsMonster();
	const auto addChance = [&](MonsterSpecialEffect effect) {
		if(isMonster && item->monsterSpecialDamage == effect)
			item->monsterSpecialDamageChance += value;
	};
	switch(style) {
		case SpecialStyle::ADD_STACKSIZE:
			if(HasItem(item))
				item->stackSize += static_cast<int>(value);
			break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_HP:
			if(isMonster) {
				item->monsterHP *= 1 + value;
				item->monsterMaxHP *= 1 + value;
			}
			break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_AP:
			if(isMonster)
				item->monsterXP *= 1 + value;
			break;
		case SpecialStyle::PRODUCTION_ADD_LOOT_AP:
			if(IsLootKind(item->inventoryItem))
				item->lootAP *= 1 + value;
			break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE:
			if(isMonster)
				item->monsterDamage *= 1 + value;
			break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_DISEASE: addChance(MonsterSpecialEffect::DISEASE); break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BONE_BREAK: addChance(MonsterSpecialEffect::BONE_FRACTURE); break;
		case SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BURN: addChance(MonsterSpecialEffect::BURN); break;
		default: break;
	}
}

// Damage and experience are multiplied, chances added.
float SpecialFunction::ModifyValueBySpecial(SpecialStyle wanted, const InventoryItemData *item, float v) const {
	if(style != wanted || !HasItem(item))
		return v;
	const bool isFactor = style >= SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE && style <= SpecialStyle::DUNGEON_ADD_LOOT_AP;
	return isFactor ? (value + 1) * v : value + v;
}

bool SpecialFunction::HasItem(const InventoryItemData *item) const {
	return itemArray.empty() || (item && std::ranges::find(itemArray, item->inventoryItem) != itemArray.end());
}
