#pragma once

#include <string>

// How a payment went: the channel's number of it, and the order server's.
struct LBPayResult {
	std::string orderId;
	std::string cpOrderId;
	std::string extraParam;
};
