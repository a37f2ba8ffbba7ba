#pragma once

#include <memory>

// Base of everything that the game remembers about a thing: buildings, heroes, items, quests... Records are made with
// std::make_shared. Their owner holds them, and so does whoever still works with one.
class Record : public std::enable_shared_from_this<Record> {
public:
	virtual ~Record() = default;
};

// Another owner for a record that is at hand as a plain pointer; none for none.
template <class T>
std::shared_ptr<T> Share(T *record) {
	return record ? std::static_pointer_cast<T>(record->weak_from_this().lock()) : nullptr;
}

// Points back at a record that others own, and reads as none once it is gone.
template <class T>
class Link {
public:
	Link() = default;
	Link(T *record) : owner(record ? record->weak_from_this() : std::weak_ptr<Record>()), record(record) {}
	Link(const std::shared_ptr<T> &record) : Link(record.get()) {}

	T *Get() const { return owner.expired() ? nullptr : record; }
	T *operator->() const { return Get(); }
	T &operator*() const { return *Get(); }
	operator T *() const { return Get(); }

private:
	std::weak_ptr<Record> owner;
	T *record = nullptr;
};
