#pragma once

#include "engine/Record.h"
#include "platform/LBGameRoleInfo.h"
#include "platform/LBOrderInfo.h"
#include "platform/LBPayResult.h"

#include <string>

// A purchase for money on its way from the order to the goods.
class LBPayOrderData : public Record {
public:
	// After so many answers "not paid" an order is given up, unless the channel has reported it as paid.
	static constexpr int MAX_FAILED_COUNT = 100;

	// Who ordered. Nobody else gets the goods.
	std::string userId;
	std::string channelType;
	LBOrderInfo orderInfo;
	LBGameRoleInfo gameRoleInfo;
	LBPayResult payResult;
	std::string cpOrderId;
	std::string productId;
	// It has left the list.
	bool done = false;
	int state = 0;
	// The channel says so; only the order server decides.
	bool payed = false;
	int failedResponseCount = 0;

	// --- For this run only
	// The order server is being asked.
	bool requesting = false;
	// The player is at the till.
	bool sdkPaying = false;
	// How often the server was asked since the game was loaded.
	int requestCount = 0;
	// How many autosaves there were when the goods came.
	int autosavesBefore = 0;
};
