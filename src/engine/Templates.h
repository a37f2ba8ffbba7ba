#pragma once

#include "engine/Handle.h"
#include "engine/SceneObject.h"

#include <string_view>

// The named templates from which all objects of the game are made. Each source folder registers its own:
//	static const TemplateOf<TiledBox> TILED_BOX(PrefabFactory::TILED_BOX);
class Templates {
public:
	using Builder = void (*)(SceneObject &object);

	static void Register(std::string_view path, Builder builder);
	// Makes the object with its behaviours at the top of the scene. An unknown path gives none and one line in the log;
	// so does an object that destroys itself while it is made.
	static Handle<SceneObject> Create(std::string_view path);
};

// Registers a template whose object carries one behaviour.
template <class T>
struct TemplateOf {
	explicit TemplateOf(std::string_view path) {
		Templates::Register(path, [](SceneObject &object) { object.Add<T>(); });
	}
};
