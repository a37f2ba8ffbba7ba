#include "ui/toolkit/ComponentText.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "ui/toolkit/Elements.h"

#include <cmath>

static const TemplateOf<ComponentText> TEMPLATE(PrefabFactory::COMPONENT_TEXT);

void ComponentText::Create(const std::string &text, float letterSize, float) {
	fontSize = letterSize;
	headerText = Elements::AddText(object, text, {0, 0, 0}, {.size = fontSize});
	height = Elements::TextHeight(*headerText);
	headerText->SetPosition(0, height / 2, -0.1f);
}

void ComponentText::SetText(const std::string &text) {
	headerText->AddText().SetText(text);
}

void ComponentText::SetFontSize(float letterSize) {
	fontSize = letterSize;
	headerText->AddText().SetFontSize(letterSize);
}

void ComponentText::SetColor(Color face, Color outline) {
	headerText->AddText().SetColor(face);
	headerText->AddText().SetOutlineColor(outline);
}

void ComponentText::ScaleDownTextWidth(float maxWidth) {
	const float textWidth = Elements::TextWidth(*headerText);
	if(textWidth <= maxWidth)
		return;
	SetFontSize(std::trunc(fontSize / (textWidth / maxWidth)));
}
