/*
 * Shows a picture scaled to a share of the row's width and takes the row's height from it. Create
 * stores the width and share before it calls SetImage, which needs them. SetTouchEffect stores a
 * zone and registers the row for taps; from then on Show and Hide register and unregister it,
 * while a row without a zone stays out of the input manager.
 */
#include "ui/toolkit/ComponentFullGFX.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<ComponentFullGFX> TEMPLATE(PrefabFactory::COMPONENT_FULL_GFX);

// Behind everything else in the menu.
static constexpr float BACKGROUND_TOUCH_OFFSET = 3;
static constexpr float SIDE_IMAGE_Z = -0.125f;

void ComponentFullGFX::Create(MenuBaseComponent *section, const std::string &image, float newWidth, float touchScale,
		float share, float spotlight, float spotlightHeightFactor) {
	menuComponentParent = section;
	width = newWidth;
	scale = touchScale;
	gfxScale = share;
	fullGfx = Elements::AddSprite(object, "GFX/" + image, {});
	SetImage(image);
	if(spotlight <= 0)
		return;
	SceneObject *shine = Elements::AddSprite(object, "GFX/HUD/offer_box_special_shine", {width / 2, height / 4, -0.05f});
	const Vector2 size = shine->GetSprite().Size();
	// Stretched apart in width and height. It uses the height that SetImage has just worked out,
	// so it has to come after it.
	shine->SetScale(width * gfxScale / size.x, height * spotlightHeightFactor / size.y, 1);
	shine->GetSprite().SetAlpha(spotlight);
}

void ComponentFullGFX::SetImage(const std::string &image) {
	fullGfx->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + image));
	const Vector2 size = fullGfx->GetSprite().Size();
	// A picture of 250 by 100 in a row 1000 wide with a share of 0.5 gets factor 2, which makes
	// the row 200 high.
	const float factor = width * gfxScale / size.x;
	height = size.y * factor;
	fullGfx->SetPosition(width / 2, height / 2, -0.1f);
	fullGfx->SetScale(factor, factor, 1);
}

void ComponentFullGFX::SetSideImage(const std::string &image, float x, float y, float imageScale) {
	Elements::AddSprite(object, "GFX/" + image, {x, y, SIDE_IMAGE_Z}, imageScale);
}

// Here width hides the member of that name and is a part of the row, such as 0.5 for half.
void ComponentFullGFX::SetTouchEffect(EventType type, EventPayload payload, float x, float width) {
	clickEvent = type;
	clickObject = std::move(payload);
	touchX = x;
	touchW = width;
	hasTouch = true;
	Show();
}

void ComponentFullGFX::Show() {
	if(hasTouch)
		Game().GetInputControlManager()->Register(this, object, width * scale, height * scale,
			menuComponentParent->menuParent->touchBaseZ + BACKGROUND_TOUCH_OFFSET);
}

void ComponentFullGFX::Hide() {
	if(hasTouch)
		Game().GetInputControlManager()->Unregister(this);
}

// The zone counts from the left edge of the screen.
bool ComponentFullGFX::OnClick(float x, float) {
	// With a width of 1000 and a scale of 0.5, a tap at 100 gives 0.2. A zone from 0 with width
	// 0.5 takes it; the right end of the zone is excluded.
	const float along = x / (width * scale);
	if(along >= touchX && along < touchX + touchW)
		GameEventManager::SendEvent(clickEvent, clickObject);
	return true;
}
