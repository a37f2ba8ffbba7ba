#include "platform/LocalNotifications.h"

#include "engine/Log.h"
#include "engine/Preferences.h"
#include "shell/GameManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <utility>

using Json = nlohmann::json;

static constexpr const char *KEY = "notifications";
static constexpr const char *LAST_ID_KEY = "last_notification";

LocalNotifications::LocalNotifications() : lastId(Preferences::GetInt(LAST_ID_KEY)) {
	Read();
}

// What can't be read is forgotten: each start plans anew.
void LocalNotifications::Read() {
	const Json json = Json::parse(Preferences::GetText(KEY, "[]"), nullptr, false);
	for(const Json &entry : json)
		if(entry.is_array() && entry.size() == 5 && entry[0].is_number_integer() && entry[1].is_number_integer()
				&& entry[2].is_string() && entry[3].is_string() && entry[4].is_boolean())
			entries.push_back({entry[0], entry[1], entry[2], entry[3], entry[4]});
}

void LocalNotifications::Write() {
	Json json = Json::array();
	for(const Entry &entry : entries)
		json.push_back({entry.id, entry.time, entry.title, entry.text, entry.isDelivered});
	Preferences::SetText(KEY, json.dump(-1, ' ', false, Json::error_handler_t::replace));
	Preferences::SetInt(LAST_ID_KEY, lastId);
	Preferences::Save();
}

int LocalNotifications::Schedule(const std::string &title, const std::string &text, int64_t time) {
	entries.push_back({++lastId, time, title, text});
	isChanged = true;
	return lastId;
}

bool LocalNotifications::IsKnown(int id) const {
	return std::ranges::count(entries, id, &Entry::id) > 0;
}

void LocalNotifications::Cancel(int id) {
	// What was due has reached the player by now.
	Deliver();
	isChanged |= std::erase_if(entries, [&](const Entry &entry) { return entry.id == id; }) > 0;
}

void LocalNotifications::CancelAll() {
	isChanged |= !entries.empty();
	entries.clear();
}

void LocalNotifications::Deliver() {
	for(Entry &entry : entries) {
		if(entry.isDelivered || entry.time > GameManager::Now())
			continue;
		Log("Notification: " + entry.title + " - " + entry.text);
		entry.isDelivered = isChanged = true;
	}
}

void LocalNotifications::Update() {
	Deliver();
	if(std::exchange(isChanged, false))
		Write();
}
