#include "drive/EventNames.h"

#include <array>
#include <utility>

// The compiler knows the names: they stand in the signature of each instance, "... [with EventType TYPE = EventType::X]".
template <EventType TYPE>
static constexpr std::string_view Name() {
	std::string_view signature = __PRETTY_FUNCTION__;
	signature = signature.substr(signature.find("TYPE = "));
	signature = signature.substr(signature.find("::") + 2);
	return signature.substr(0, signature.find_first_of(";]"));
}

template <size_t... NUMBERS>
static constexpr auto Names(std::index_sequence<NUMBERS...>) {
	return std::array{Name<static_cast<EventType>(NUMBERS)>()...};
}

static constexpr auto NAMES = Names(std::make_index_sequence<size_t(EventType::COUNT)>());

EventType EventByName(std::string_view name) {
	for(size_t number = 0; number < NAMES.size(); ++number)
		if(NAMES[number] == name)
			return static_cast<EventType>(number);
	return EventType::NONE;
}
