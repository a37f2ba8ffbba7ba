#include "ui/toolkit/TiledBox.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

#include <algorithm>

static const TemplateOf<TiledBox> TEMPLATE(PrefabFactory::TILED_BOX);

static constexpr int CENTRE = 4;

void TiledBox::Create(const std::vector<std::string> &variations, float width, float height, int selectedVariation) {
	for(const std::string &name : variations)
		sheets.push_back(&Pictures::FindSheet("GFX/" + name));
	emptyCenterElement = sheets.empty() || sheets[0]->size() != tiles.size();
	for(size_t i = 0; i < tiles.size(); ++i) {
		if(emptyCenterElement && i == CENTRE)
			continue;
		tiles[i] = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
		tiles[i]->SetParent(object);
	}
	SetVariation(selectedVariation);
	const Vector2 corner = tiles[0]->GetSprite().Size();
	tileWidth = corner.x;
	tileHeight = corner.y;
	SetSize(width, height);
}

void TiledBox::SetVariation(int variation) {
	if(variation < 0 || variation >= static_cast<int>(sheets.size()))
		return;
	selected = variation;
	ShowSlices();
}

void TiledBox::ShowSlices() {
	for(int i = 0; i < static_cast<int>(tiles.size()); ++i)
		if(tiles[i])
			tiles[i]->GetSprite().SetPicture((*sheets[selected])[emptyCenterElement && i > CENTRE ? i - 1 : i]);
}

// A box smaller than two corners squeezes them and has no middle.
void TiledBox::SetSize(float newWidth, float newHeight) {
	width = newWidth;
	height = newHeight;
	const float middleWidth = std::max(newWidth - 2 * tileWidth, 0.f);
	const float middleHeight = std::max(newHeight - 2 * tileHeight, 0.f);
	const float cornerWidth = (newWidth - middleWidth) / 2;
	const float cornerHeight = (newHeight - middleHeight) / 2;
	const float x[] = {0, cornerWidth, cornerWidth + middleWidth};
	const float y[] = {cornerHeight + middleHeight, cornerHeight, 0};
	const float widths[] = {cornerWidth, middleWidth, cornerWidth};
	const float heights[] = {cornerHeight, middleHeight, cornerHeight};
	for(int i = 0; i < static_cast<int>(tiles.size()); ++i) {
		if(!tiles[i])
			continue;
		const int column = i % 3, row = i / 3;
		const Vector2 size = tiles[i]->GetSprite().Size();
		tiles[i]->SetPosition(x[column], y[row], 0);
		tiles[i]->SetScale(size.x ? widths[column] / size.x : 0, size.y ? heights[row] / size.y : 0, 1);
	}
}

void TiledBox::SetOpacity(float alpha) {
	for(const Handle<SceneObject> &tile : tiles)
		if(tile)
			tile->GetSprite().SetAlpha(alpha);
}
