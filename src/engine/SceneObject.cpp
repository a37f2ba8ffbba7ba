#include "engine/SceneObject.h"

#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/Text.h"

#include <unordered_set>

static const std::string *Shared(std::string_view name) {
	static std::unordered_set<std::string> names;
	return &*names.emplace(name).first;
}

SceneObject::SceneObject(std::string_view name) : life(new LifeCell), name(Shared(name)) {
	Scene &scene = Scene::Get();
	creationNumber = ++scene.created;
	++scene.objectCount;
	Link();
}

SceneObject *SceneObject::Create(std::string_view name) {
	return new SceneObject(name);
}

// Behaviours go one by one, so that a destructor which looks around finds only whole ones.
SceneObject::~SceneObject() {
	while(!behaviours.empty()) {
		const std::unique_ptr<Behaviour> last = std::move(behaviours.back());
		behaviours.pop_back();
	}
	while(firstChild) {
		SceneObject *child = firstChild;
		child->Unlink();
		// Only a destructor can have hung a living one here; it leaves in the scene's next round.
		if(child->destroyed)
			delete child;
		else
			child->Destroy();
	}
	--Scene::Get().objectCount;
	if(--life->users == 0)
		delete life;
}

void SceneObject::Destroy() {
	if(destroyed)
		return;
	MarkDestroyed();
	Scene::Get().destroyed.push_back(this);
}

void SceneObject::MarkDestroyed() {
	destroyed = true;
	life->alive = false;
	for(SceneObject *child = firstChild; child; child = child->nextSibling)
		child->MarkDestroyed();
}

void SceneObject::SetName(std::string_view newName) {
	name = Shared(newName);
}

// Appends the object to the children of its parent, or to the scene.
void SceneObject::Link() {
	SceneObject *&first = parent ? parent->firstChild : Scene::Get().firstObject;
	SceneObject *&last = parent ? parent->lastChild : Scene::Get().lastObject;
	previousSibling = last;
	nextSibling = nullptr;
	(last ? last->nextSibling : first) = this;
	last = this;
}

// Takes the object out of the tree; its parent is none from here on.
void SceneObject::Unlink() {
	SceneObject *&first = parent ? parent->firstChild : Scene::Get().firstObject;
	SceneObject *&last = parent ? parent->lastChild : Scene::Get().lastObject;
	if(previousSibling)
		previousSibling->nextSibling = nextSibling;
	else if(first == this)
		first = nextSibling;
	if(nextSibling)
		nextSibling->previousSibling = previousSibling;
	else if(last == this)
		last = previousSibling;
	previousSibling = nextSibling = parent = nullptr;
}

void SceneObject::SetParent(SceneObject *newParent) {
	for(const SceneObject *above = newParent; above; above = above->parent)
		if(above == this) {
			Log("\"" + *name + "\" can't hang below itself");
			return;
		}
	Unlink();
	parent = newParent;
	Link();
}

Transform SceneObject::ToWorld() const {
	return (parent ? parent->ToWorld() : Transform()).Child(position, scale, turn, flip);
}

Vector3 SceneObject::ToWorld(Vector3 local) const {
	return ToWorld() * local;
}

Vector3 SceneObject::WorldPosition() const {
	return parent ? parent->ToWorld() * position : position;
}

void SceneObject::SetWorldPosition(Vector3 place) {
	if(!parent) {
		position = place;
		return;
	}
	// Below a scale of 0 every place is the same; the object stays where it was then.
	const Transform above = parent->ToWorld();
	const Vector3 way = place - Vector3{above.x, above.y, above.z};
	if(const float area = above.xx * above.yy - above.xy * above.yx; area != 0) {
		position.x = (above.yy * way.x - above.xy * way.y) / area;
		position.y = (above.xx * way.y - above.yx * way.x) / area;
	}
	if(above.zz != 0)
		position.z = way.z / above.zz;
}

Vector3 SceneObject::WorldScale() const {
	Vector3 product = scale;
	for(const SceneObject *above = parent; above; above = above->parent)
		product = {product.x * above->scale.x, product.y * above->scale.y, product.z * above->scale.z};
	return product;
}

bool SceneObject::IsActive() const {
	for(const SceneObject *object = this; object; object = object->parent)
		if(!object->activeSelf)
			return false;
	return true;
}

Text &SceneObject::AddText() {
	if(!text)
		text = std::make_unique<Text>();
	return *text;
}

Behaviour *SceneObject::AddBehaviour(std::unique_ptr<Behaviour> behaviour) {
	Behaviour *added = behaviour.get();
	added->object = this;
	behaviours.push_back(std::move(behaviour));
	Scene::Get().Join(added);
	added->OnCreated();
	return added;
}
