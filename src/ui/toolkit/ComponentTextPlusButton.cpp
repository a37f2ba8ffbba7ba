#include "ui/toolkit/ComponentTextPlusButton.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"

static const TemplateOf<ComponentTextPlusButton> TEMPLATE(PrefabFactory::COMPONENT_TEXT_PLUS_BUTTON);

static constexpr float INSET = 32;
static constexpr float TOUCH_BORDER = 2;

void ComponentTextPlusButton::SetButton(const std::string &gfx, float width, float height, EventType type,
		EventPayload payload) {
	buttonGfx = gfx;
	buttonWidth = width;
	buttonHeight = height;
	eventType = type;
	eventObject = payload;
}

void ComponentTextPlusButton::Create(const std::string &text, float width, float letterSize, float margin,
		float touchScale) {
	ComponentText::Create(text, letterSize, margin);
	extraButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	extraButton->object->SetParent(object);
	extraButton->object->SetPosition(width - INSET - buttonOffsetCorrectionX - margin, GetHeight() - INSET - margin, -0.1f);
	extraIcon = Elements::AddSprite(extraButton->object, buttonGfx, {0, 0, -0.1f});
	extraButton->CreateDynamic(extraIcon, buttonWidth, buttonHeight, touchScale, InputControlManager::SCROLLABLE_MENU_Z,
		TOUCH_BORDER);
	extraButton->SetClickEvent(eventType, eventObject);
	extraButton->AddSwitchableComponent(extraIcon);
}

void ComponentTextPlusButton::SetButtonGfx(const std::string &gfx) {
	buttonGfx = gfx;
	if(extraIcon)
		extraIcon->GetSprite().SetPicture(SpriteResourceManager::Load(gfx));
}

void ComponentTextPlusButton::ShowButton(bool isShown) {
	if(!extraButton)
		return;
	if(isShown)
		extraButton->Show();
	else
		extraButton->Hide();
	extraIcon->SetActive(isShown);
}

void ComponentTextPlusButton::Show() {
	ShowButton(true);
	headerText->SetActive(true);
}

void ComponentTextPlusButton::Hide() {
	ShowButton(false);
	headerText->SetActive(false);
}
