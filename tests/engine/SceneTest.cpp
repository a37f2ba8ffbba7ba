#include "engine/Scene.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"

#include <gtest/gtest.h>

static std::string journal;

// Writes down what happens to it, and does what the test asks for in its step.
class Actor : public Behaviour {
public:
	using Behaviour::After;
	using Behaviour::StopWaiting;
	~Actor() override { journal += "~" + name + " "; }
	void OnFirstFrame() override { journal += "first" + name + " "; }
	void Update(float seconds) override {
		Behaviour::Update(seconds);
		journal += name + " ";
		if(step)
			step(*this);
	}
	FrameStage Stage() const override { return stage; }

	std::string name;
	std::function<void(Actor &)> step;
	static inline FrameStage stage = FrameStage::STEP;
};

static Actor *Make(const std::string &name, SceneObject *parent = nullptr, std::function<void(Actor &)> step = nullptr) {
	SceneObject *object = SceneObject::Create(name);
	object->SetParent(parent);
	Actor *actor = object->Add<Actor>();
	actor->name = name;
	actor->step = std::move(step);
	return actor;
}

class SceneTest : public testing::Test {
protected:
	SceneTest() { journal.clear(); }
	std::string Frame() {
		journal.clear();
		scene.Update(0.1f);
		return journal;
	}
	Scene scene;
};

TEST_F(SceneTest, StepsComeInTheOrderOfCreationAfterEventsAndTouch) {
	Make("A", nullptr, [](Actor &actor) {
		Make("New", actor.object);
		actor.step = nullptr;
	});
	Make("B");
	Actor::stage = FrameStage::TOUCH;
	Make("Touch");
	Actor::stage = FrameStage::EVENTS;
	Make("Events");
	Actor::stage = FrameStage::STEP;
	EXPECT_EQ(Frame(), "firstEvents Events firstTouch Touch firstA A firstB B ");
	EXPECT_EQ(Frame(), "Events Touch A B firstNew New ");
}

TEST_F(SceneTest, ADestroyedObjectEndsItsStepAndTakesItsChildrenAlong) {
	Handle<Actor> parent = Make("Parent");
	Handle<Actor> child = Make("Child", parent->object);
	Make("Killer", nullptr, [&](Actor &) {
		parent->object->Destroy();
		EXPECT_FALSE(parent);
		EXPECT_FALSE(child);
	});
	Make("Suicide", nullptr, [](Actor &actor) {
		actor.object->Destroy();
		// Still builds something below itself; it lives until the frame ends.
		const Handle<Actor> late = Make("Late", actor.object);
		EXPECT_TRUE(late);
		EXPECT_FALSE(Handle<Actor>(&actor));
	});
	Frame();
	EXPECT_EQ(scene.ObjectCount(), 1u);
	EXPECT_FALSE(parent);
}

TEST_F(SceneTest, ObjectsMayGoInsideCallbacksAndDestructors) {
	class Heir : public Behaviour {
	public:
		~Heir() override {
			if(next)
				next->object->Destroy();
		}
		Handle<Actor> next;
	};
	Actor *outer = Make("Outer");
	Actor *inner = Make("Inner", outer->object);
	Actor *heir = Make("Heir");
	inner->object->Add<Heir>()->next = heir;
	inner->After(0, [=] {
		inner->object->Destroy();
		outer->object->Destroy();
	});
	EXPECT_EQ(scene.ObjectCount(), 3u);
	Frame();
	EXPECT_EQ(scene.ObjectCount(), 0u);
}

TEST_F(SceneTest, AnObjectThatDestroysItselfWhileItIsMadeIsNotGivenOut) {
	class Second : public Behaviour {
	public:
		void OnCreated() override { object->Destroy(); }
	};
	const TemplateOf<Second> registered("Test/second");
	EXPECT_FALSE(Templates::Create("Test/second"));
	EXPECT_FALSE(Templates::Create("Test/unknown"));
	Frame();
	EXPECT_EQ(scene.ObjectCount(), 0u);
}

TEST_F(SceneTest, WaitingCallsCountFrameTimeAndCanBeStopped) {
	Actor *actor = Make("A");
	const int stopped = actor->After(0.1f, [] { journal += "stopped "; });
	actor->After(0.25f, [] { journal += "late "; });
	actor->After(0, [=] {
		journal += "next ";
		actor->After(0, [] { journal += "afterNext "; });
	});
	actor->StopWaiting(stopped);
	Frame();
	EXPECT_EQ(journal, "firstA A next ");
	EXPECT_EQ(Frame(), "A afterNext ");
	EXPECT_EQ(Frame(), "A late ");
	EXPECT_EQ(Frame(), "A ");
}

TEST_F(SceneTest, InactiveObjectsAndTheirChildrenRest) {
	Actor *parent = Make("A");
	Make("B", parent->object);
	parent->object->SetActive(false);
	EXPECT_EQ(Frame(), "");
	parent->object->SetActive(true);
	EXPECT_EQ(Frame(), "firstA A firstB B ");
}

TEST_F(SceneTest, PlacesFollowAllParents) {
	SceneObject *town = SceneObject::Create("town");
	SceneObject *card = SceneObject::Create("card");
	SceneObject *icon = SceneObject::Create("icon");
	card->SetParent(town);
	icon->SetParent(card);
	town->SetPosition(100, 200, 20);
	town->SetScale(2, 2, 0.1f);
	card->SetPosition(10, 0, 5);
	icon->SetPosition(3, 4, -1);
	const auto expectPlace = [&](float x, float y, float z) {
		const Vector3 place = icon->WorldPosition();
		EXPECT_NEAR(place.x, x, 0.001f);
		EXPECT_NEAR(place.y, y, 0.001f);
		EXPECT_NEAR(place.z, z, 0.0001f);
	};
	expectPlace(126, 208, 20.4f);
	card->SetTurn(90);
	expectPlace(112, 206, 20.4f);
	card->SetTurn(0);
	// Turned over, the card is mirrored and what lay in front of it lies behind.
	card->SetFlip(180);
	expectPlace(114, 208, 20.6f);
	icon->SetWorldPosition({1, 2, 3});
	expectPlace(1, 2, 3);
	card->SetScale(0, 0, 0);
	icon->SetWorldPosition({1, 2, 3});
	expectPlace(120, 200, 20.5f);
}
