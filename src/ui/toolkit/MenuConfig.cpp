#include "ui/toolkit/MenuConfig.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/MenuComponentConfig.h"

static const TemplateOf<MenuConfig> TEMPLATE(PrefabFactory::MENU_CONFIG);

void MenuConfig::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const auto section = PrefabFactory::Create<MenuComponentConfig>(PrefabFactory::MENU_COMPONENT_CONFIG);
	section->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
