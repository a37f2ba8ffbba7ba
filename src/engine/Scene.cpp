#include "engine/Scene.h"

#include "engine/Behaviour.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"

#include <cstdlib>
#include <utility>

static Scene *current = nullptr;

Scene::Scene() {
	current = this;
}

// Behaviours release what they hold in their destructors and may still ask for the scene; all handles are empty by then.
Scene::~Scene() {
	while(firstObject) {
		for(SceneObject *object = firstObject; object; object = object->NextSibling())
			object->Destroy();
		FreeDestroyed();
	}
	FreeDestroyed();
	current = nullptr;
}

Scene &Scene::Get() {
	if(!current) {
		Log("An object was used without a scene");
		std::abort();
	}
	return *current;
}

void Scene::Update(float seconds) {
	++frame;
	// Who joins from here on waits for the next frame.
	const size_t members[] = {stages[0].size(), stages[1].size(), stages[2].size()};
	const size_t calls = waiting.size();
	for(const FrameStage stage : {FrameStage::EVENTS, FrameStage::TOUCH, FrameStage::STEP})
		Step(stage, members[int(stage)], seconds);
	CallWaiting(calls, seconds);
	FreeDestroyed();
}

void Scene::Join(Behaviour *behaviour) {
	stages[int(behaviour->Stage())].push_back({behaviour, false});
}

void Scene::Step(FrameStage stage, size_t count, float seconds) {
	std::vector<Member> &members = stages[int(stage)];
	for(size_t i = 0; i < count; ++i) {
		Behaviour *behaviour = members[i].behaviour;
		const SceneObject &object = *behaviour->object;
		if(object.IsDestroyed() || !object.IsActive())
			continue;
		if(!members[i].started) {
			members[i].started = true;
			behaviour->OnFirstFrame();
			if(object.IsDestroyed() || !object.IsActive())
				continue;
		}
		behaviour->Update(seconds);
	}
}

void Scene::CallWaiting(size_t count, float seconds) {
	for(size_t i = 0; i < count; ++i) {
		const SceneObject &object = *waiting[i].owner->object;
		if(!waiting[i].action || object.IsDestroyed() || !object.IsActive())
			continue;
		waiting[i].seconds -= seconds;
		if(waiting[i].seconds > 0)
			continue;
		// The call may add others, which moves the list.
		const std::function<void()> action = std::exchange(waiting[i].action, nullptr);
		action();
	}
	std::erase_if(waiting, [](const Waiting &call) { return !call.action; });
}

// First all doomed objects leave their parents, then they are deleted: one may hang below another. They take along what was
// hung below them in the meantime. What their destructors destroy in turn goes the same way.
void Scene::FreeDestroyed() {
	while(!destroyed.empty()) {
		const std::vector<SceneObject *> doomed = std::exchange(destroyed, {});
		for(SceneObject *object : doomed)
			object->MarkDestroyed();
		const auto isGone = [](const Behaviour *behaviour) { return behaviour->object->IsDestroyed(); };
		for(std::vector<Member> &members : stages)
			std::erase_if(members, [&](const Member &member) { return isGone(member.behaviour); });
		std::erase_if(waiting, [&](const Waiting &call) { return isGone(call.owner); });
		for(SceneObject *object : doomed)
			object->Unlink();
		for(SceneObject *object : doomed)
			delete object;
	}
}

template <class Call>
void Scene::TellAll(Call call) {
	for(std::vector<Member> &members : stages)
		for(size_t i = 0, count = members.size(); i < count; ++i)
			if(!members[i].behaviour->object->IsDestroyed())
				call(*members[i].behaviour);
}

void Scene::Pause(bool paused) {
	TellAll([&](Behaviour &behaviour) { behaviour.OnPause(paused); });
}

void Scene::Focus(bool focused) {
	TellAll([&](Behaviour &behaviour) { behaviour.OnFocus(focused); });
}

void Scene::Quit() {
	TellAll([](Behaviour &behaviour) { behaviour.OnQuit(); });
}
