#include "ui/toolkit/ToggleSpritePrefab.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<ToggleSpritePrefab> TEMPLATE(PrefabFactory::TOGGLE_SPRITE_PREFAB);

void ToggleSpritePrefab::Create(const std::string &path) {
	sprites = {Pictures::Find(path)};
	SetVariation(0);
}

// A strip lists the whole sheet first.
void ToggleSpritePrefab::CreateFromStrip(const std::string &path) {
	const PictureSheet &strip = Pictures::FindSheet(path);
	sprites.clear();
	for(size_t i = 1; i < strip.size(); ++i)
		sprites.push_back(strip[i]);
	if(sprites.empty())
		sprites.push_back(strip[0]);
	SetVariation(0);
}

void ToggleSpritePrefab::AddVariation(const std::string &path) {
	sprites.push_back(Pictures::Find(path));
}

void ToggleSpritePrefab::SetVariation(int variation) {
	if(variation >= 0 && variation < Variations())
		object->GetSprite().SetPicture(sprites[variation]);
}

void ToggleSpritePrefab::SetOpacity(float alpha) {
	object->GetSprite().SetColor({1, 1, 1, alpha});
}

void ToggleSpritePrefab::SetColor(Color color) {
	object->GetSprite().SetColor(color);
}

void ToggleSpritePrefab::SetSize(float width, float height) {
	const Vector2 size = sprites.empty() ? Vector2{} : sprites[0]->size;
	object->SetScale(size.x ? width / size.x : 0, size.y ? height / size.y : 0, 1);
}
