#include "ui/toolkit/TiledBar.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

#include <algorithm>

static const TemplateOf<TiledBar> TEMPLATE(PrefabFactory::TILED_BAR);

void TiledBar::Create(const std::vector<std::string> &variations, float width, float height, int selectedVariation) {
	for(const std::string &name : variations)
		sheets.push_back(&Pictures::FindSheet("GFX/" + name));
	for(Handle<SceneObject> &tile : tiles) {
		tile = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
		tile->SetParent(object);
	}
	SetVariation(selectedVariation);
	const Vector2 cap = tiles[0]->GetSprite().Size();
	capWidth = cap.y ? cap.x * height / cap.y : 0;
	SetSize(width, height);
}

void TiledBar::SetVariation(int variation) {
	if(variation < 0 || variation >= static_cast<int>(sheets.size()))
		return;
	selected = variation;
	for(size_t i = 0; i < tiles.size(); ++i)
		tiles[i]->GetSprite().SetPicture((*sheets[selected])[i]);
	// Its pictures may have another size.
	SetSize(width, height);
}

// A bar shorter than two caps squeezes them and has no middle.
void TiledBar::SetSize(float newWidth, float newHeight) {
	width = newWidth;
	height = newHeight;
	const float middle = std::max(newWidth - 2 * capWidth, 0.f);
	const float cap = (newWidth - middle) / 2;
	const float x[] = {0, cap, cap + middle};
	const float widths[] = {cap, middle, cap};
	for(size_t i = 0; i < tiles.size(); ++i) {
		if(!tiles[i])
			continue;
		const Vector2 size = tiles[i]->GetSprite().Size();
		tiles[i]->SetPosition(x[i], 0, 0);
		tiles[i]->SetScale(size.x ? widths[i] / size.x : 0, size.y ? newHeight / size.y : 0, 1);
	}
}

void TiledBar::SetOpacity(float alpha) {
	for(const Handle<SceneObject> &tile : tiles)
		if(tile)
			tile->GetSprite().SetAlpha(alpha);
}

void TiledBar::SetColor(Color color) {
	for(const Handle<SceneObject> &tile : tiles)
		if(tile)
			tile->GetSprite().SetColor(color);
}
