#include "ui/toolkit/ComponentSpacer.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ComponentSpacer> TEMPLATE(PrefabFactory::COMPONENT_SPACER);
