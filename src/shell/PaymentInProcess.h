#pragma once

#include <string>

// A payment that was started and is not yet confirmed.
struct PaymentInProcess {
	std::string id;
	std::string orderId;
	int failCount = 0;
};
