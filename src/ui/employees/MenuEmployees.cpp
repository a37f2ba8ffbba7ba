#include "ui/employees/MenuEmployees.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuEmployees> TEMPLATE(PrefabFactory::MENU_EMPLOYEES);
