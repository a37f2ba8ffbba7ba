#include "engine/Templates.h"
#include "later/MenuComponentAchievements.h"
#include "later/MenuComponentAutoMove.h"
#include "later/MenuComponentSpecial.h"
#include "later/MenuComponentSpecialOffer.h"
#include "later/MenuComponentStatueSelection.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentAchievements> ACHIEVEMENTS(PrefabFactory::MENU_COMPONENT_ACHIEVEMENTS);
static const TemplateOf<MenuComponentAutoMove> AUTO_MOVE(PrefabFactory::MENU_COMPONENT_AUTO_MOVE);
static const TemplateOf<MenuComponentSpecial> SPECIAL(PrefabFactory::MENU_COMPONENT_SPECIAL);
static const TemplateOf<MenuComponentSpecialOffer> SPECIAL_OFFER(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);
static const TemplateOf<MenuComponentStatueSelection> STATUE_SELECTION(PrefabFactory::MENU_COMPONENT_STATUE_SELECTION);
