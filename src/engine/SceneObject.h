#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"
#include "engine/Sprite.h"
#include "engine/Transform.h"
#include "engine/Vector.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Text;

// One thing in the scene: a place in the tree, at most one sprite and one text, and the behaviours that drive it.
// It belongs to its parent (or to the scene). Children inherit place, scale, turn and being switched off, but no colour.
class SceneObject {
public:
	// Makes an empty object at the top of the scene. Templates are made through Templates::Create.
	static SceneObject *Create(std::string_view name);

	// The object takes no further step and is not drawn, nor are its children; all handles to them read as none at once.
	// The memory goes at the end of the frame, so a running step may go on to its end.
	void Destroy();
	bool IsDestroyed() const { return destroyed; }

	const std::string &Name() const { return *name; }
	void SetName(std::string_view name);

	// Hangs the object under another one (none: the top of the scene). Its local place, scale and turn count from there on.
	void SetParent(SceneObject *newParent);
	SceneObject *Parent() const { return parent; }
	SceneObject *FirstChild() const { return firstChild; }
	SceneObject *LastChild() const { return lastChild; }
	SceneObject *NextSibling() const { return nextSibling; }

	// Local place and scale, and turns in degrees.
	void SetPosition(Vector3 place) { position = place; }
	void SetPosition(float x, float y, float z) { position = {x, y, z}; }
	const Vector3 &Position() const { return position; }
	void SetScale(Vector3 factors) { scale = factors; }
	void SetScale(float x, float y, float z) { scale = {x, y, z}; }
	const Vector3 &Scale() const { return scale; }
	// About the view axis, anticlockwise.
	void SetTurn(float degrees) { turn = degrees; }
	float Turn() const { return turn; }
	// About the vertical axis: at 90 nothing shows, at 180 the object is mirrored and what lay behind lies in front.
	void SetFlip(float degrees) { flip = degrees; }
	float Flip() const { return flip; }

	// Right at once after a move of the object or of any parent.
	Vector3 WorldPosition() const;
	void SetWorldPosition(Vector3 place);
	// The product of the scales of the object and all its parents.
	Vector3 WorldScale() const;
	// Where a local point lies in the world.
	Vector3 ToWorld(Vector3 local) const;

	// An inactive object neither steps nor draws, nor do its children; it still gets events and touches.
	void SetActive(bool active) { activeSelf = active; }
	bool IsActiveSelf() const { return activeSelf; }
	// Whether it and all its parents are active.
	bool IsActive() const;

	// The picture on the object. Every object has one; without a picture it shows nothing.
	Sprite &GetSprite() { return sprite; }
	const Sprite &GetSprite() const { return sprite; }
	// The text on the object, or none. AddText makes it at the first call.
	Text *GetText() const { return text.get(); }
	Text &AddText();

	// Adds a behaviour; its OnCreated runs before this returns.
	template <class T> T *Add() { return static_cast<T *>(AddBehaviour(std::make_unique<T>())); }
	Behaviour *AddBehaviour(std::unique_ptr<Behaviour> behaviour);
	// The first behaviour of that class or of one derived from it, or none.
	template <class T> T *Get() const {
		for(const std::unique_ptr<Behaviour> &behaviour : behaviours)
			if(T *found = dynamic_cast<T *>(behaviour.get()))
				return found;
		return nullptr;
	}
	const std::vector<std::unique_ptr<Behaviour>> &Behaviours() const { return behaviours; }

	LifeCell *Life() const { return life; }

	SceneObject(const SceneObject &) = delete;
	SceneObject &operator=(const SceneObject &) = delete;
	~SceneObject();

private:
	friend class Scene;
	friend class Renderer;
	explicit SceneObject(std::string_view name);
	// From this object's own coordinates to the world's.
	Transform ToWorld() const;
	void Link();
	void Unlink();
	void MarkDestroyed();

	// What drawing reads comes first and together.
	Vector3 position;
	Vector3 scale{1, 1, 1};
	float turn = 0;
	float flip = 0;
	bool activeSelf = true;
	bool destroyed = false;
	// Counts up over the run: ties in depth are drawn in the order of creation.
	unsigned creationNumber = 0;
	Sprite sprite;
	std::unique_ptr<Text> text;
	SceneObject *firstChild = nullptr;
	SceneObject *nextSibling = nullptr;

	SceneObject *parent = nullptr;
	SceneObject *lastChild = nullptr;
	SceneObject *previousSibling = nullptr;
	std::vector<std::unique_ptr<Behaviour>> behaviours;
	LifeCell *life;
	// Many objects share a name, so each is kept only once.
	const std::string *name;
};
