#include "buildings/ConstructionSite.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static constexpr float LAST_STONE = 0.5f;
static constexpr float SECONDS_PER_STONE = 0.025f;
static constexpr float STONE_HEIGHT = 1800;
static constexpr float STONE_SPEED = 1800;
static constexpr float GROUND = 40;
static constexpr float CLOUD_GROWTH = 2.5f;

static float Random(int low, int high) {
	return Chance::Looks().Whole(low, high);
}

void ConstructionSite::Create(const std::string &ruinPath) {
	ruin = Elements::AddSprite(object, ruinPath, {0, 0, 0.2f});
}

void ConstructionSite::SetVisible(bool visible) {
	isVisible = visible;
	if(visible)
		return;
	for(std::vector<Handle<SceneObject>> *pieces : {&stones, &clouds}) {
		for(const Handle<SceneObject> &piece : *pieces)
			piece->Destroy();
		pieces->clear();
	}
	if(ruin)
		ruin->Destroy();
}

void ConstructionSite::DropStone() {
	SceneObject *stone = Elements::AddSprite(object, "GFX/Buildings/common/fx_rocks2", {Random(-25, 25), STONE_HEIGHT, -1});
	stone->SetTurn(Random(0, 360));
	stones.push_back(stone);
}

void ConstructionSite::RaiseDust(float x, float y) {
	SceneObject *cloud = Elements::AddSprite(object, "GFX/Buildings/common/fx_construct_cloud",
		{x + Random(-75, 75), y + Random(0, 150), -1.2f}, 0.25f);
	cloud->SetTurn(Random(0, 360));
	clouds.push_back(cloud);
}

void ConstructionSite::Update(float seconds) {
	Behaviour::Update(seconds);
	if(status < LAST_STONE)
		for(stoneSpawnDelay -= seconds; stoneSpawnDelay < 0; stoneSpawnDelay += SECONDS_PER_STONE)
			if(isVisible)
				DropStone();
	if(status < 1) {
		status = std::min(status + seconds, 1.f);
		if(ruin && status >= 1)
			ruin->Destroy();
		else if(ruin && status > 0)
			ruin->GetSprite().SetAlpha(1 - status);
	}
	std::erase_if(stones, [&](const Handle<SceneObject> &stone) {
		const Vector3 place = stone->Position();
		const float y = place.y - STONE_SPEED * seconds;
		stone->SetPosition(place.x, y, place.z);
		if(y >= GROUND)
			return false;
		stone->Destroy();
		if(isVisible)
			RaiseDust(place.x, y);
		return true;
	});
	std::erase_if(clouds, [&](const Handle<SceneObject> &cloud) {
		const float scale = cloud->Scale().x + CLOUD_GROWTH * seconds;
		cloud->SetScale(scale, scale, 1);
		cloud->GetSprite().SetAlpha(std::clamp(2 - scale, 0.f, 1.f));
		if(scale <= 2)
			return false;
		cloud->Destroy();
		return true;
	});
}
