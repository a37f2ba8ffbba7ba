#include "platform/net/NetworkCommand.h"

#include "platform/LBPayOrderData.h"
#include "platform/net/LBPackage.h"

using namespace com::lumbrook::net;

static std::shared_ptr<LBPackage> MakePackage(const char *command, const LBPayOrderData &order) {
	auto package = std::make_shared<LBPackage>(command);
	package->setSendParams("uid", order.userId);
	package->setSendParams("channelType", order.channelType);
	return package;
}

std::shared_ptr<LBPackage> NetworkCommand::getOrderCreate(const LBPayOrderData &order) {
	const std::shared_ptr<LBPackage> package = MakePackage(cmd_order_create, order);
	package->setSendParams("productId", order.orderInfo.goodsID);
	package->setSendParams("productName", order.orderInfo.goodsName);
	package->setSendParams("amount", std::to_string(static_cast<int>(order.orderInfo.amount)));
	return package;
}

std::shared_ptr<LBPackage> NetworkCommand::getOrderResult(const LBPayOrderData &order) {
	const std::shared_ptr<LBPackage> package = MakePackage(cmd_order_result, order);
	package->setSendParams("orderId", order.cpOrderId);
	return package;
}
