#include "engine/Templates.h"

#include "engine/Log.h"

#include <map>
#include <string>

// Templates register themselves before main, in any order, so the registry is made at its first use.
static std::map<std::string, Templates::Builder, std::less<>> &Registry() {
	static std::map<std::string, Templates::Builder, std::less<>> registry;
	return registry;
}

void Templates::Register(std::string_view path, Builder builder) {
	if(!Registry().emplace(path, builder).second)
		Log("Two templates are called " + std::string(path));
}

Handle<SceneObject> Templates::Create(std::string_view path) {
	const auto found = Registry().find(path);
	if(found == Registry().end()) {
		Log("There is no template " + std::string(path));
		return nullptr;
	}
	SceneObject *object = SceneObject::Create(path.substr(path.rfind('/') + 1));
	found->second(*object);
	return object;
}
