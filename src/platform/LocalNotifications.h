#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The notifications of a machine that shows none. They are planned, kept over a restart and withdrawn as on a phone, but one
// that is due only writes a line to the log. A publisher puts the phone's own service in its place.
class LocalNotifications {
public:
	LocalNotifications();

	// At that time; the number is never 0 and never used again.
	int Schedule(const std::string &title, const std::string &text, int64_t time);
	// Planned, or shown already.
	bool IsKnown(int id) const;
	void Cancel(int id);
	void CancelAll();
	// Delivers what is due, and stores what has changed.
	void Update();

private:
	struct Entry {
		int id = 0;
		int64_t time = 0;
		std::string title;
		std::string text;
		bool isDelivered = false;
	};

	void Read();
	void Write();
	void Deliver();

	std::vector<Entry> entries;
	int lastId = 0;
	bool isChanged = false;
};
