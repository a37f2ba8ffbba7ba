#include "town/MenuHeroList.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "town/MenuComponentHeroList.h"

static const TemplateOf<MenuHeroList> TEMPLATE(PrefabFactory::MENU_HERO_LIST);

void MenuHeroList::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const Handle<MenuComponentHeroList> section =
		PrefabFactory::Create<MenuComponentHeroList>(PrefabFactory::MENU_COMPONENT_HERO_LIST);
	section->focus = focus;
	section->CreateWithBox(this, MenuBaseComponent::MENU_HERO_LIST_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
