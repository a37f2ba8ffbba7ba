#pragma once

#include "engine/Handle.h"
#include "engine/Record.h"
#include "engine/SceneObject.h"

#include <concepts>
#include <memory>
#include <string>
#include <type_traits>
#include <variant>

// What an event carries: nothing, a flag, a whole number, a real number, a text, a record or a handle to a scene object.
// It never changes, and keeps its record alive until the event is delivered. Enumerations travel as whole numbers.
// Readers ask for an exact type: 40 is not 40.0, and 40.1f is not 40.1.
class EventPayload {
public:
	EventPayload() = default;
	EventPayload(std::nullptr_t) {}
	EventPayload(std::same_as<bool> auto flag) : value(flag) {}
	EventPayload(std::same_as<int> auto number) : value(number) {}
	EventPayload(std::same_as<float> auto number) : value(number) {}
	EventPayload(std::string text) : value(std::move(text)) {}
	EventPayload(const char *text) : value(std::string(text)) {}
	template <class T> requires std::is_enum_v<T>
	EventPayload(T kind) : value(static_cast<int>(kind)) {}
	template <std::derived_from<Record> T>
	EventPayload(T *record) : value(std::shared_ptr<Record>(Share(record))) {}
	template <std::derived_from<Record> T>
	EventPayload(const std::shared_ptr<T> &record) : value(std::shared_ptr<Record>(record)) {}
	template <std::derived_from<Record> T>
	EventPayload(const Link<T> &record) : EventPayload(record.Get()) {}
	EventPayload(SceneObject *object) : value(Handle<SceneObject>(object)) {}
	EventPayload(const Handle<SceneObject> &object) : value(object) {}

	// The flag, number or text, or none if it is of another type.
	template <class T> const T *As() const { return std::get_if<T>(&value); }
	// The whole number, or another value in its place.
	int Number(int missing = 0) const { return As<int>() ? *As<int>() : missing; }
	// The record of that class, or none.
	template <std::derived_from<Record> T> T *Get() const {
		const std::shared_ptr<Record> *record = std::get_if<std::shared_ptr<Record>>(&value);
		return record ? dynamic_cast<T *>(record->get()) : nullptr;
	}
	// The scene object, or none if it is gone.
	SceneObject *Object() const {
		const Handle<SceneObject> *object = std::get_if<Handle<SceneObject>>(&value);
		return object ? object->Get() : nullptr;
	}

	// Numbers and texts are equal by type and value, records and objects only if they are the very same.
	bool operator==(const EventPayload &other) const {
		if(value.index() != other.value.index())
			return false;
		if(std::holds_alternative<Handle<SceneObject>>(value))
			return Object() == other.Object();
		return value == other.value;
	}

private:
	std::variant<std::monostate, bool, int, float, std::string, std::shared_ptr<Record>, Handle<SceneObject>> value;
};
