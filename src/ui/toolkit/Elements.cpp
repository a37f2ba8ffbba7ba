#include "ui/toolkit/Elements.h"

#include "engine/SceneObject.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static Vector2 PivotOf(TextAlignment alignment) {
	static constexpr Vector2 PIVOTS[] = {{0, 0.5f}, {0.5f, 0.5f}, {1, 0.5f}, {0, 1}, {0.5f, 1}, {1, 1}, {0, 0}, {0.5f, 0}, {1, 0}};
	return PIVOTS[static_cast<int>(alignment)];
}

SceneObject *Elements::AddSprite(SceneObject *parent, const std::string &path, Vector3 place, float scale) {
	SceneObject *sprite = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	sprite->GetSprite().SetPicture(SpriteResourceManager::Load(path));
	sprite->SetParent(parent);
	sprite->SetPosition(place);
	sprite->SetScale(scale, scale, 1);
	return sprite;
}

void Elements::FitSprite(SceneObject &sprite, float size) {
	const Vector2 own = sprite.GetSprite().Size();
	const float scale = size / std::max(own.x, own.y);
	sprite.SetScale(scale, scale, 1);
}

SceneObject *Elements::AddText(SceneObject *parent, std::string_view content, Vector3 place, const TextStyle &style) {
	SceneObject *object = PrefabFactory::Create(style.prefab);
	Text &text = object->AddText();
	const Vector2 pivot = PivotOf(style.alignment);
	text.SetPivot(pivot.x, pivot.y);
	text.SetAlignment(style.alignment);
	text.SetFontSize(style.size);
	text.SetColor(style.face);
	text.SetOutlineColor(style.outline);
	text.SetText(content);
	if(style.maxWidth > 0)
		FitText(*object, style.size, style.maxWidth);
	object->SetParent(parent);
	object->SetPosition(place);
	object->SetScale(style.scale, style.scale, 1);
	return object;
}

void Elements::FitText(SceneObject &text, float size, float width) {
	Text &letters = text.AddText();
	letters.SetFontSize(size);
	if(const float own = TextWidth(text); own > width)
		letters.SetFontSize(size * width / own);
}

float Elements::TextWidth(const SceneObject &text) {
	return text.GetText()->Width() * TEXT_SCALE;
}

float Elements::TextHeight(const SceneObject &text) {
	return text.GetText()->Height() * TEXT_SCALE;
}
