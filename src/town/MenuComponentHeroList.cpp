#include "town/MenuComponentHeroList.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "town/ComponentHeroList.h"

static const TemplateOf<MenuComponentHeroList> TEMPLATE(PrefabFactory::MENU_COMPONENT_HERO_LIST);

void MenuComponentHeroList::AddComponents() {
	baseComponentSpacer = spacer;
	const Handle<ComponentHeroList> list = PrefabFactory::Create<ComponentHeroList>(PrefabFactory::COMPONENT_HERO_LIST);
	list->Create(focus.get(), width - 2 * spacer, scale);
	AddRow(list);
}
