#include "ui/building/AttackFX.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "ui/toolkit/BaseItem.h"

static const TemplateOf<AttackFX> TEMPLATE(PrefabFactory::ATTACK_FX);

static constexpr const char *SWORD = "Items/icon_shop_weapon_sword2_112";
static constexpr float SWORD_SCALE = 0.75f;
static constexpr float SWORD_SPIN = 720;

static void AskForEnds(const AttackFX &effect, EventPayload from, EventPayload to, SFX sound) {
	GameEventManager::SendEvent(EventType::GAME_EVENT_ATTACK_SOURCE_REQUEST, std::move(from), effect.object);
	GameEventManager::SendEvent(EventType::GAME_EVENT_ATTACK_TARGET_REQUEST, std::move(to), effect.object);
	Play(sound);
}

static bool IsOnScreen(const InventoryItemData *item) {
	return GameManager::instance && item->currentLocation && Game().IsMenuForgeActive(item->currentLocation);
}

void AttackFX::Fly(InventoryItemData *item, HeroData *hero, float duration) {
	if(!IsOnScreen(item))
		return;
	const Handle<AttackFX> effect = PrefabFactory::Create<AttackFX>(PrefabFactory::ATTACK_FX);
	effect->Create(duration, item->imageFileName);
	AskForEnds(*effect, item, hero, SFX::WUUSCH_1);
}

void AttackFX::Strike(HeroData *hero, InventoryItemData *monster, bool heroStrikes, float duration) {
	if(!IsOnScreen(monster))
		return;
	const Handle<AttackFX> effect = PrefabFactory::Create<AttackFX>(PrefabFactory::ATTACK_FX);
	effect->Create(duration);
	if(heroStrikes)
		AskForEnds(*effect, hero, monster, SFX::WUUSCH_2);
	else
		AskForEnds(*effect, monster, hero, SFX::WUUSCH_2);
}

void AttackFX::Create(float duration) {
	isAttackStyle = true;
	rotationSpeed = SWORD_SPIN;
	Create(duration, SWORD);
}

void AttackFX::Create(float duration, const std::string &icon) {
	maxDuration = duration;
	buildingData = Game().menuBuildingData;
	const float scale = GameManager::GetDefaultScale() * (isAttackStyle ? SWORD_SCALE : 1);
	object->SetScale(scale, scale, 1);
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + icon));
	object->GetSprite().SetVisible(false);
}

void AttackFX::SetEnd(End &end, SceneObject *tile) {
	end.tile = tile;
	end.isKnown = true;
	const Vector3 place = tile->WorldPosition();
	end.place = {place.x, place.y};
	if(const BaseItem *item = tile->Get<BaseItem>()) {
		const float half = GameManager::GetDefaultScale() / 2;
		end.half = {item->width * half, item->height * half};
	}
	object->GetSprite().SetVisible(source.isKnown && target.isKnown);
}

void AttackFX::Update(float seconds) {
	Behaviour::Update(seconds);
	animationT += seconds;
	if(animationT >= maxDuration || !Game().IsMenuForgeActive(buildingData.get())) {
		object->Destroy();
		return;
	}
	for(End *end : {&source, &target})
		if(end->tile) {
			const Vector3 place = end->tile->WorldPosition();
			end->place = {place.x, place.y};
		}
	if(!source.isKnown || !target.isKnown)
		return;
	const float way = animationT / maxDuration;
	const float fromX = source.place.x + source.half.x, fromY = source.place.y + source.half.y;
	const float toX = target.place.x + target.half.x, toY = target.place.y + target.half.y;
	object->SetPosition(fromX + way * (toX - fromX), fromY + way * (toY - fromY), CityMapManager::BOTTOM_BAR_Z + 1);
	object->SetTurn(object->Turn() + seconds * rotationSpeed);
}
