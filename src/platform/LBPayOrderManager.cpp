#include "platform/LBPayOrderManager.h"

#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/Utf8.h"
#include "platform/LBPayOrderData.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <cmath>

static constexpr const char *ORDER_PERSISTENT_KEY = "pendingOrders";
static constexpr double HIGHEST_COUNT = 1'000'000'000;

using Json = nlohmann::ordered_json;

// --- The fields that are stored, in their order

template <class Visitor> static void VisitFields(LBOrderInfo &order, Visitor &&visit) {
	visit("goodsID", order.goodsID);
	visit("goodsName", order.goodsName);
	visit("goodsDesc", order.goodsDesc);
	visit("quantifier", order.quantifier);
	visit("cpOrderID", order.cpOrderID);
	visit("callbackUrl", order.callbackUrl);
	visit("extrasParams", order.extrasParams);
	visit("price", order.price);
	visit("amount", order.amount);
	visit("count", order.count);
}

template <class Visitor> static void VisitFields(LBGameRoleInfo &role, Visitor &&visit) {
	visit("serverName", role.serverName);
	visit("serverID", role.serverID);
	visit("gameRoleName", role.gameRoleName);
	visit("gameRoleID", role.gameRoleID);
	visit("gameRoleBalance", role.gameRoleBalance);
	visit("vipLevel", role.vipLevel);
	visit("gameRoleLevel", role.gameRoleLevel);
	visit("partyName", role.partyName);
	visit("roleCreateTime", role.roleCreateTime);
	visit("gameRoleGender", role.gameRoleGender);
	visit("gameRolePower", role.gameRolePower);
	visit("partyId", role.partyId);
	visit("professionId", role.professionId);
	visit("profession", role.profession);
	visit("partyRoleId", role.partyRoleId);
	visit("partyRoleName", role.partyRoleName);
	visit("friendlist", role.friendlist);
}

template <class Visitor> static void VisitFields(LBPayResult &result, Visitor &&visit) {
	visit("orderId", result.orderId);
	visit("cpOrderId", result.cpOrderId);
	visit("extraParam", result.extraParam);
}

template <class Visitor> static void VisitFields(LBPayOrderData &order, Visitor &&visit) {
	visit("userId", order.userId);
	visit("channelType", order.channelType);
	visit("orderInfo", order.orderInfo);
	visit("gameRoleInfo", order.gameRoleInfo);
	visit("payResult", order.payResult);
	visit("cpOrderId", order.cpOrderId);
	visit("productId", order.productId);
	visit("done", order.done);
	visit("state", order.state);
	visit("payed", order.payed);
	visit("failedResponseCount", order.failedResponseCount);
}

static Json ToJson(std::string &text) { return text; }
static Json ToJson(bool flag) { return flag; }
static Json ToJson(int number) { return number; }
static Json ToJson(double number) { return number; }
template <class T> static Json ToJson(T &record) {
	Json json = Json::object();
	VisitFields(record, [&](const char *name, auto &value) { json[name] = ToJson(value); });
	return json;
}

// What is missing or of another kind keeps its default.
static void Read(const Json &json, std::string &text) {
	if(json.is_string())
		json.get_to(text);
}
static void Read(const Json &json, bool &flag) {
	if(json.is_boolean())
		json.get_to(flag);
}
static void Read(const Json &json, double &number) {
	if(json.is_number())
		json.get_to(number);
}
static void Read(const Json &json, int &number) {
	if(json.is_number() && std::abs(json.get<double>()) <= HIGHEST_COUNT)
		json.get_to(number);
}
template <class T> static void Read(const Json &json, T &record) {
	VisitFields(record, [&](const char *name, auto &value) {
		if(const auto found = json.find(name); found != json.end())
			Read(*found, value);
	});
}

// --- The list

// An order without a number was never made by the server, so it can't be asked for. A text that makes no sense is dropped.
void LBPayOrderManager::deserializeOrder() {
	const std::string text = Preferences::GetText(ORDER_PERSISTENT_KEY);
	if(text.empty())
		return;
	const Json json = Json::parse(text, nullptr, false);
	if(!json.is_object() || !json.contains("target") || !json["target"].is_array()) {
		Log("The list of open orders can't be read");
		Preferences::Delete(ORDER_PERSISTENT_KEY);
		Preferences::Save();
		return;
	}
	for(const Json &entry : json["target"]) {
		const Order order = std::make_shared<LBPayOrderData>();
		Read(entry, *order);
		if(!order->cpOrderId.empty())
			mPendingOrderList.push_back(order);
	}
}

bool LBPayOrderManager::serializePendingOrder() const {
	Json orders = Json::array();
	for(const Order &order : mPendingOrderList)
		orders.push_back(ToJson(*order));
	const Json list = {{"target", orders}};
	Preferences::SetText(ORDER_PERSISTENT_KEY, list.dump(-1, ' ', false, Json::error_handler_t::replace));
	return Preferences::Save();
}

LBPayOrderManager::Order LBPayOrderManager::getPendingOrder(const std::string &cpOrderId) const {
	const auto found = std::ranges::find(mPendingOrderList, LowerCase(cpOrderId),
		[](const Order &order) { return LowerCase(order->cpOrderId); });
	return found == mPendingOrderList.end() ? nullptr : *found;
}

LBPayOrderManager::Order LBPayOrderManager::addPendingOrder(const Order &order) {
	if(const Order listed = getPendingOrder(order->cpOrderId)) {
		listed->orderInfo = order->orderInfo;
		listed->gameRoleInfo = order->gameRoleInfo;
		listed->userId = order->userId;
		return listed;
	}
	order->done = false;
	mPendingOrderList.push_back(order);
	return order;
}

void LBPayOrderManager::clearOrder(const std::string &cpOrderId) {
	const auto found = std::ranges::find(mPendingOrderList, cpOrderId, [](const Order &order) { return order->cpOrderId; });
	if(found == mPendingOrderList.end())
		return;
	(*found)->done = true;
	mPendingOrderList.erase(found);
	Log("---clear Order : " + cpOrderId);
	serializePendingOrder();
}
