#pragma once

#include <cstddef>
#include <type_traits>
#include <utility>

class SceneObject;
class Behaviour;

// Shared by a scene object and all handles to it: says whether the object still lives.
struct LifeCell {
	int users = 1;
	bool alive = true;
};

// Points at a scene object or one of its behaviours that somebody else owns, and reads as none from the moment in which
// that object is destroyed.
template <class T>
class Handle {
public:
	Handle() = default;
	Handle(std::nullptr_t) {}
	Handle(T *target) : cell(target ? LifeOf(*target) : nullptr), target(cell && cell->alive ? target : nullptr) { Hold(); }
	Handle(const Handle &other) : cell(other.cell), target(other.target) { Hold(); }
	Handle(Handle &&other) noexcept : cell(std::exchange(other.cell, nullptr)), target(other.target) {}
	template <class U> requires(std::is_convertible_v<U *, T *> && !std::is_same_v<U, T>)
	Handle(const Handle<U> &other) : Handle(other.Get()) {}
	~Handle() { Release(); }

	Handle &operator=(Handle other) noexcept {
		std::swap(cell, other.cell);
		std::swap(target, other.target);
		return *this;
	}

	// None, once the object is destroyed.
	T *Get() const { return cell && cell->alive ? target : nullptr; }
	T *operator->() const { return Get(); }
	T &operator*() const { return *Get(); }
	operator T *() const { return Get(); }

private:
	void Hold() {
		if(cell)
			++cell->users;
	}
	void Release() {
		if(cell && --cell->users == 0)
			delete cell;
	}
	static LifeCell *LifeOf(T &target) { return target.Life(); }

	LifeCell *cell = nullptr;
	T *target = nullptr;
};
