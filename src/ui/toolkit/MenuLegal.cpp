#include "ui/toolkit/MenuLegal.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/MenuComponentLegal.h"

static const TemplateOf<MenuLegal> TEMPLATE(PrefabFactory::MENU_LEGAL);

void MenuLegal::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const auto section = PrefabFactory::Create<MenuComponentLegal>(PrefabFactory::MENU_COMPONENT_LEGAL);
	section->CreateWithBox(this, MenuBaseComponent::MENU_GOBLIN_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
