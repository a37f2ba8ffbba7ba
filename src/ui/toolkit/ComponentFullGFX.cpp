#include "ui/toolkit/ComponentFullGFX.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<ComponentFullGFX> TEMPLATE(PrefabFactory::COMPONENT_FULL_GFX);

// Behind everything else in the menu.
static constexpr float BACKGROUND_TOUCH_OFFSET = 3;

void ComponentFullGFX::Create(const std::string &image, float w, float share) {
	width = w;
	gfxScale = share;
	fullGfx = Elements::AddSprite(object, "GFX/" + image, {});
	SetImage(image);
}

void ComponentFullGFX::SetImage(const std::string &image) {
	fullGfx->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + image));
	const Vector2 size = fullGfx->GetSprite().Size();
	const float scale = width * gfxScale / size.x;
	height = size.y * scale;
	fullGfx->SetPosition(width / 2, height / 2, -0.1f);
	fullGfx->SetScale(scale, scale, 1);
}

void ComponentFullGFX::SetSpotlight(float opacity, float heightFactor) {
	SceneObject *shine = Elements::AddSprite(object, "GFX/HUD/offer_box_special_shine", {width / 2, height / 4, -0.05f});
	const Vector2 size = shine->GetSprite().Size();
	shine->SetScale(width * gfxScale / size.x, height * heightFactor / size.y, 1);
	shine->GetSprite().SetAlpha(opacity);
}

void ComponentFullGFX::SetTouch(MenuBaseComponent *p, float x, float w, EventType type, EventPayload payload) {
	menuComponentParent = p;
	touchX = x;
	touchW = w;
	clickEvent = type;
	clickObject = std::move(payload);
	Show();
}

void ComponentFullGFX::Show() {
	if(clickEvent != EventType::NONE)
		GameManager::instance->GetInputControlManager()->Register(this, object, width * menuComponentParent->scale,
			height * menuComponentParent->scale, menuComponentParent->menuParent->touchBaseZ + BACKGROUND_TOUCH_OFFSET);
}

void ComponentFullGFX::Hide() {
	GameManager::instance->GetInputControlManager()->Unregister(this);
}

bool ComponentFullGFX::OnClick(float x, float) {
	const float along = (x - object->WorldPosition().x) / (width * object->WorldScale().x);
	if(along < touchX || along > touchX + touchW)
		return false;
	GameEventManager::SendEvent(clickEvent, clickObject);
	return true;
}
