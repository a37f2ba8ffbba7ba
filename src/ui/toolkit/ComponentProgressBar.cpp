#include "ui/toolkit/ComponentProgressBar.h"

#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static constexpr float BORDER = 4;
static constexpr float TEXT_BORDER = 16;

ComponentProgressBar *ComponentProgressBar::Make(float width, float height, float letterSize, const char *fillPicture) {
	auto *bar = SceneObject::Create("ComponentProgressBar")->Add<ComponentProgressBar>();
	bar->Create(width, height, letterSize, fillPicture);
	return bar;
}

void ComponentProgressBar::Create(float newWidth, float newHeight, float letterSize, const char *fillPicture) {
	width = newWidth;
	height = newHeight;
	fontSize = letterSize;
	const auto frame = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	frame->Create({"HUD/default_white_outline_bar"}, width, height);
	frame->object->SetParent(object);
	fill = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	fill->Create({fillPicture}, 0, height - 2 * BORDER);
	fill->object->SetParent(object);
	fill->object->SetPosition(BORDER, BORDER, -0.1f);
	number = Elements::AddText(object, "", {width / 2, height / 2, -0.2f},
		{.size = fontSize, .alignment = TextAlignment::CENTER, .face = {0, 0, 0, 1}, .outline = {1, 1, 1, 1}});
}

void ComponentProgressBar::SetFill(float part) {
	fill->SetWidth((width - 2 * BORDER) * std::clamp(part, 0.f, 1.f));
}

void ComponentProgressBar::SetText(const std::string &text) {
	number->GetText()->SetText(text);
	Elements::FitText(*number, fontSize, width - 2 * TEXT_BORDER);
}
