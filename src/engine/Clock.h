#pragma once

#include <cstdint>

// The local wall clock in steps of 100 ns since 1970-01-01 00:00. A script sets it and moves it on by itself; everything
// that asks for the time asks here.
namespace Clock {
	constexpr int64_t TICKS_PER_SECOND = 10'000'000;

	int64_t Now();
	// What has passed since some moment long ago, asleep or awake. Setting the clock doesn't change it.
	int64_t Passed();
	// From here on the clock stands at this time and moves only by Advance.
	void Set(int64_t ticks);
	void Advance(double seconds);
	// Back to the machine's clock.
	void Release();
}
