#include "shop/PurchaseSign.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static constexpr float VEIL_Z = 1, ICON_Z = 0.9f;
// In front of everything, tips included.
static constexpr float INPUT_Z = -30;
static constexpr float LONGEST = 20;
static constexpr float GROWTH = 5, FULL_SIZE = 2;
static constexpr float VEIL_ALPHA = 0.25f;
static constexpr float DEGREES_PER_SECOND = 180;

Handle<PurchaseSign> PurchaseSign::Show() {
	PurchaseSign *sign = SceneObject::Create("PurchaseSign")->Add<PurchaseSign>();
	sign->veil = Elements::AddVeil(sign->object, VEIL_Z);
	sign->icon =
		Elements::AddSprite(sign->object, "GFX/HUD/spinner2", {Screen::Width() / 2, Screen::Height() / 2, ICON_Z}, 0);
	const Handle<BlockingLayer> sink = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	sink->object->SetParent(sign->object);
	sink->Create(0, 0, Screen::Width(), Screen::Height(), INPUT_Z);
	return sign;
}

void PurchaseSign::Update(float seconds) {
	Behaviour::Update(seconds);
	shownFor += seconds;
	const float size = std::min(GROWTH * shownFor, FULL_SIZE);
	const float scale = size * GameManager::GetDefaultScale();
	icon->SetScale(scale, scale, 1);
	icon->SetTurn(icon->Turn() - DEGREES_PER_SECOND * seconds);
	veil->GetSprite().SetAlpha(VEIL_ALPHA * size);
	if(shownFor > LONGEST)
		object->Destroy();
}
