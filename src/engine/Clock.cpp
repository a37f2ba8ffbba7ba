#include "engine/Clock.h"

#include <cmath>
#include <ctime>

static bool isSet = false;
static int64_t setTime = 0;
static int64_t advanced = 0;

int64_t Clock::Now() {
	if(isSet)
		return setTime;
	timespec now{};
	clock_gettime(CLOCK_REALTIME, &now);
	tm local{};
	localtime_r(&now.tv_sec, &local);
	return (int64_t(now.tv_sec) + local.tm_gmtoff) * TICKS_PER_SECOND + now.tv_nsec / 100;
}

int64_t Clock::Passed() {
	if(isSet)
		return advanced;
	timespec now{};
	clock_gettime(CLOCK_BOOTTIME, &now);
	return now.tv_sec * TICKS_PER_SECOND + now.tv_nsec / 100;
}

void Clock::Set(int64_t ticks) {
	isSet = true;
	setTime = ticks;
}

void Clock::Advance(double seconds) {
	const int64_t ticks = std::llround(seconds * TICKS_PER_SECOND);
	setTime += ticks;
	advanced += ticks;
}

void Clock::Release() {
	isSet = false;
}
