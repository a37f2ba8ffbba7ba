#include "ui/employees/EmployeeCardBadge.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/LevelPrefab.h"

#include <algorithm>

static constexpr float SCALE = 2;
static constexpr float SPEED = 3, SWELLING = 1.5f, MOVE = 16;

void EmployeeCardBadge::Create(SceneObject *card, const EmployeeData &employee, Vector2 corner) {
	place = corner;
	levelText = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	levelText->Create(employee.level, &employee);
	levelText->object->SetParent(card);
	levelText->object->SetPosition(place.x, place.y, -1.2f);
	levelText->object->SetScale(SCALE, SCALE, 1);
}

void EmployeeCardBadge::Show(int level) {
	levelText->SetLevel(level);
}

// Up and down again within a third of a second.
float EmployeeCardBadge::Update(float seconds) {
	if(levelUpStatusValue <= 0)
		return 0;
	levelUpStatusValue = std::max(levelUpStatusValue - SPEED * seconds, 0.f);
	const float swollen = SWELLING * std::min(levelUpStatusValue, 1 - levelUpStatusValue);
	levelText->object->SetPosition(place.x + MOVE * swollen, place.y + MOVE * swollen, -1.2f);
	levelText->object->SetScale(SCALE + swollen, SCALE + swollen, 1);
	return swollen;
}
