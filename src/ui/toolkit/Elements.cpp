#include "ui/toolkit/Elements.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

SceneObject *Elements::AddSprite(SceneObject *parent, const std::string &path, Vector3 place, float scale) {
	SceneObject *sprite = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	sprite->GetSprite().SetPicture(SpriteResourceManager::Load(path));
	sprite->SetParent(parent);
	sprite->SetPosition(place);
	sprite->SetScale(scale, scale, 1);
	return sprite;
}

SceneObject *Elements::AddArea(SceneObject *parent, Vector3 middle, float width, float height, Color color) {
	SceneObject *area = AddSprite(parent, "GFX/HUD/white32x32", middle);
	const Vector2 size = area->GetSprite().Size();
	area->SetScale(width / size.x, height / size.y, 1);
	area->GetSprite().SetColor(color);
	return area;
}

SceneObject *Elements::AddVeil(SceneObject *parent, float z) {
	return AddArea(parent, {Screen::Width() / 2, Screen::Height() / 2, z}, Screen::Width(), Screen::Height(), {0, 0, 0, 0});
}

void Elements::FitSprite(SceneObject &sprite, float size) {
	const Vector2 own = sprite.GetSprite().Size();
	const float scale = size / std::max(own.x, own.y);
	sprite.SetScale(scale, scale, 1);
}

SceneObject *Elements::AddText(SceneObject *parent, std::string_view content, Vector3 place, const TextStyle &style) {
	SceneObject *object = PrefabFactory::Create(style.prefab);
	Text &text = object->AddText();
	const Vector2 pivot = Text::PlaceOf(style.alignment);
	text.SetPivot(pivot.x, pivot.y);
	text.SetAlignment(style.alignment);
	text.SetFontSize(style.size);
	text.SetColor(style.face);
	text.SetOutlineColor(style.outline);
	text.SetWidth(style.wrapWidth / TEXT_SCALE);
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

void Elements::FitTextHeight(SceneObject &text, float size, float height) {
	static constexpr float SMALLEST = 16, STEP = 2;
	text.AddText().SetFontSize(size);
	while(size > SMALLEST && TextHeight(text) > height)
		text.AddText().SetFontSize(size -= STEP);
}

float Elements::TextWidth(const SceneObject &text) {
	return text.GetText()->Width() * TEXT_SCALE;
}

float Elements::TextHeight(const SceneObject &text) {
	return text.GetText()->Height() * TEXT_SCALE;
}

bool Elements::Covers(const SceneObject &object, Vector2 corner, Vector2 size, float x, float y) {
	const Vector3 from = object.ToWorld({corner.x, corner.y, 0});
	const Vector3 to = object.ToWorld({corner.x + size.x, corner.y + size.y, 0});
	return x >= from.x && x <= to.x && y >= from.y && y <= to.y;
}
