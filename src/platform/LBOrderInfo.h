#pragma once

#include <string>

// What is bought, in the form of the payment channel.
struct LBOrderInfo {
	std::string goodsID;
	std::string goodsName;
	std::string goodsDesc;
	std::string quantifier;
	// The order server's number of the order.
	std::string cpOrderID;
	std::string callbackUrl;
	std::string extrasParams;
	// The list price in dollars, and what is charged in yuan.
	double price = 0;
	double amount = 0;
	int count = 0;
};
