#pragma once

#include <memory>

class LBPayOrderData;

namespace com::lumbrook::net {
	class LBPackage;

	// The two things that one can ask of the order server.
	namespace NetworkCommand {
		inline constexpr const char *cmd_order_create = "order/create";
		inline constexpr const char *cmd_order_result = "order/result";

		// Make an order.
		std::shared_ptr<LBPackage> getOrderCreate(const LBPayOrderData &order);
		// Is the order paid?
		std::shared_ptr<LBPackage> getOrderResult(const LBPayOrderData &order);
	}
}
