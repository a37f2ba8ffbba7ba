#include "town/HeroSelectOverlay.h"

#include "engine/SceneObject.h"

void HeroSelectOverlay::Dispose() {
	object->Destroy();
}
