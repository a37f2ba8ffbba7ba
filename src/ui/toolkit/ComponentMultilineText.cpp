/*
 * Shows a wrapped text, with or without a picture to its left, and takes its height from the
 * taller of the two. Each way of creating it sets the orientation and adds the picture, where it
 * has them, before Build, which needs the picture's width for wrapping. LayOut then places both
 * and runs again after SetText, since a new text may change the height.
 */
#include "ui/toolkit/ComponentMultilineText.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<ComponentMultilineText> TEMPLATE(PrefabFactory::COMPONENT_MULTILINE_TEXT);

static constexpr Color FACE{0.9f, 0.9f, 0.9f, 1};
static constexpr Color OUTLINE{0.4f, 0.4f, 0.4f, 0.75f};
static constexpr Color NO_OUTLINE{0, 0, 0, 0};

void ComponentMultilineText::Create(const std::string &text, float letterSize, float width, float margin) {
	Build(text, letterSize, width, margin, nullptr);
}

void ComponentMultilineText::Create(const std::string &text, float letterSize, float width, float margin, Color plain) {
	orientation = 1;
	Build(text, letterSize, width, margin, &plain);
}

void ComponentMultilineText::CreateWithImage(const std::string &text, float letterSize, float width, float margin,
		const std::string &path, float scale) {
	orientation = 1;
	AddImage(path, scale, margin);
	Build(text, letterSize, width, margin, nullptr);
}

void ComponentMultilineText::CreateWithImage(const std::string &text, float letterSize, float width, float margin,
		const std::string &path, float scale, Color plain, float newOrientation) {
	orientation = newOrientation;
	AddImage(path, scale, margin);
	Build(text, letterSize, width, margin, &plain);
}

void ComponentMultilineText::AddImage(const std::string &path, float scale, float margin) {
	image = Elements::AddSprite(object, "GFX/" + path, {0, 0, 0}, scale);
	const Vector2 size = image->GetSprite().Size();
	imageWidth = size.x * scale;
	imageHeight = size.y * scale;
	// A margin of 10 and a picture 100 wide reserve 120. In a row 600 wide Build then wraps the
	// text at 460.
	totalImageWidth = 2 * margin + imageWidth;
}

// Null for plain gives the standard outlined text; a colour picks the plain prefab and no outline.
void ComponentMultilineText::Build(const std::string &text, float letterSize, float width, float margin,
		const Color *plain) {
	spacer = margin;
	headerText = Elements::AddText(object, text, {}, {.size = letterSize, .alignment = TextAlignment::TOP_LEFT,
		.face = plain ? *plain : FACE, .outline = plain ? NO_OUTLINE : OUTLINE,
		.prefab = plain ? PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB : PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB,
		.wrapWidth = width - 2 * margin - totalImageWidth});
	LayOut();
}

void ComponentMultilineText::SetText(const std::string &text) {
	headerText->AddText().SetText(text);
	LayOut();
}

void ComponentMultilineText::LayOut() {
	const float textHeight = Elements::TextHeight(*headerText);
	height = std::max(textHeight, imageHeight);
	// The text hangs from this point. With a text 60 high beside a picture of 100, orientation 1
	// gives 100 and aligns the tops, 0 gives 60 and aligns the bottoms, and 0.5 gives 80, the
	// middle.
	headerText->SetPosition(totalImageWidth, textHeight + (height - textHeight) * orientation, -0.1f);
	if(image)
		image->SetPosition(totalImageWidth / 2 - spacer, height - imageHeight / 2, -0.1f);
}

void ComponentMultilineText::SetImage(const std::string &newImage) {
	// Does nothing in a row created without a picture. Scale and measured size stay those of the
	// first picture, so the layout suits a new one of the same size.
	if(image)
		image->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + newImage));
}

void ComponentMultilineText::SetColor(Color face, Color outline) {
	headerText->AddText().SetColor(face);
	headerText->AddText().SetOutlineColor(outline);
}
