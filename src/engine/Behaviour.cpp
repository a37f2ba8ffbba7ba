#include "engine/Behaviour.h"

#include "engine/Scene.h"
#include "engine/SceneObject.h"

void Behaviour::Update(float) {}

void Behaviour::OnPause(bool) {}

void Behaviour::OnFocus(bool) {}

LifeCell *Behaviour::Life() const {
	return object ? object->Life() : nullptr;
}

int Behaviour::After(float seconds, std::function<void()> action) {
	Scene &scene = Scene::Get();
	scene.waiting.push_back({++scene.lastWaiting, this, seconds, std::move(action)});
	return scene.lastWaiting;
}

void Behaviour::StopWaiting(int number) {
	for(Scene::Waiting &waiting : Scene::Get().waiting)
		if(waiting.number == number && waiting.owner == this)
			waiting.action = nullptr;
}
