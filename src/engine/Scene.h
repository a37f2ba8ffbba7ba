#pragma once

#include <cstdint>
#include <functional>
#include <vector>

class Behaviour;
class SceneObject;
enum class FrameStage;

// All objects, and the order of a frame: events, touches, every behaviour in the order of creation, then what was
// destroyed is freed. Drawing follows outside. There is one scene, alive as long as this object.
class Scene {
public:
	Scene();
	~Scene();
	static Scene &Get();

	// One frame. What is made during it takes its first step in the next.
	void Update(float seconds);
	// Counts the frames of the run.
	uint64_t Frame() const { return frame; }

	void Pause(bool paused);
	void Focus(bool focused);
	void Quit();

	SceneObject *FirstObject() const { return firstObject; }
	size_t ObjectCount() const { return objectCount; }

private:
	friend class SceneObject;
	friend class Behaviour;
	struct Waiting {
		int number;
		Behaviour *owner;
		float seconds;
		std::function<void()> action;
	};
	struct Member {
		Behaviour *behaviour;
		bool started;
	};

	void Join(Behaviour *behaviour);
	void Step(FrameStage stage, size_t count, float seconds);
	void CallWaiting(size_t count, float seconds);
	void FreeDestroyed();
	// Tells every behaviour that lives now, in the order of the frame.
	template <class Call> void TellAll(Call call);

	std::vector<Member> stages[3];
	std::vector<Waiting> waiting;
	std::vector<SceneObject *> destroyed;
	SceneObject *firstObject = nullptr;
	SceneObject *lastObject = nullptr;
	size_t objectCount = 0;
	unsigned created = 0;
	int lastWaiting = 0;
	uint64_t frame = 0;
};
