#include "tutorial/VisualBlockingLayer.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"

static const TemplateOf<VisualBlockingLayer> TEMPLATE(PrefabFactory::VISUAL_BLOCKING_LAYER);

void VisualBlockingLayer::Create(float zOrder) {
	layer = Elements::AddVeil(object, zOrder + 1);
}

void VisualBlockingLayer::SetAlpha(float alpha) {
	layer->GetSprite().SetAlpha(alpha);
}
