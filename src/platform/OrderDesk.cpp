#include "platform/OrderDesk.h"

#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/IAPManager.h"
#include "platform/net/LBPackage.h"
#include "platform/net/NetworkCommand.h"

#include <nlohmann/json.hpp>
#include <openssl/rand.h>

using namespace com::lumbrook::net;
using Json = nlohmann::json;

static constexpr int UNKNOWN = 404;
static constexpr int CANT_WRITE = 507;
// In place of the product.
static constexpr const char *NOT_PAID = "0";
static constexpr const char *PAID = "paid", *OPEN = "open";
static constexpr size_t ID_BYTES = 12;

OrderDesk::OrderDesk(std::string file) : file(std::move(file)), scrambler(Settings::Text("ORDER_MARKERS")) {
	Read();
}

static std::string TextOf(const Json &json, const char *key) {
	const auto found = json.find(key);
	return found != json.end() && found->is_string() ? found->get<std::string>() : "";
}

void OrderDesk::Read() {
	std::string text;
	if(!Folders::ReadFile(file, text))
		return;
	const Json json = Json::parse(text, nullptr, false);
	if(!json.is_object()) {
		Log("The orders in " + file + " can't be read");
		return;
	}
	for(const auto &[id, order] : json.items())
		if(order.is_object())
			orders[id] = {TextOf(order, "user"), TextOf(order, "product"), TextOf(order, "state") == PAID};
}

bool OrderDesk::Write() const {
	Json json = Json::object();
	for(const auto &[id, order] : orders)
		json[id] = {{"user", order.userId}, {"product", order.productId}, {"state", order.isPaid ? PAID : OPEN}};
	return Folders::WriteFile(file, json.dump(1, '\t', false, Json::error_handler_t::replace));
}

bool OrderDesk::Pay(const std::string &orderId) {
	const std::lock_guard lock(guard);
	const auto order = orders.find(orderId);
	if(order == orders.end())
		return false;
	order->second.isPaid = true;
	if(Write())
		return true;
	order->second.isPaid = false;
	return false;
}

std::string OrderDesk::Answer(const std::string &command, const std::string &body) {
	return scrambler.Scramble(AnswerText(command, scrambler.Unscramble(body)));
}

static std::string Refuse(int code) {
	return Json{{"errorCode", code}}.dump();
}

// Nobody can guess the number of another one's order.
static std::string NewId() {
	static constexpr char DIGITS[] = "0123456789abcdef";
	unsigned char bytes[ID_BYTES];
	RAND_bytes(bytes, sizeof bytes);
	std::string id;
	for(const unsigned char byte : bytes)
		id += {DIGITS[byte >> 4], DIGITS[byte & 15]};
	return id;
}

std::string OrderDesk::AnswerText(const std::string &command, const std::string &text) {
	const Json question = Json::parse(text, nullptr, false);
	if(!question.is_object())
		return Refuse(SERVER_DEC_FAILED);
	const std::string userId = TextOf(question, "uid");
	const std::lock_guard lock(guard);
	if(command == NetworkCommand::cmd_order_result) {
		const std::string id = TextOf(question, "orderId");
		const auto order = orders.find(id);
		if(order == orders.end())
			return Refuse(UNKNOWN);
		const bool isPaid = order->second.isPaid && order->second.userId == userId;
		return Json{{"orderId", id}, {"productId", isPaid ? order->second.productId : NOT_PAID}}.dump();
	}

	const std::string productId = TextOf(question, "productId");
	if(command != NetworkCommand::cmd_order_create || !IAPManager::GetProduct(productId))
		return Refuse(UNKNOWN);
	const std::string id = NewId();
	orders[id] = {userId, productId};
	if(!Write()) {
		orders.erase(id);
		return Refuse(CANT_WRITE);
	}
	return Json{{"cpOrderID", id}, {"productId", productId}, {"productName", TextOf(question, "productName")},
		{"amount", std::to_string(static_cast<int>(IAPManager::GetPriceForOrder(productId)))}}.dump();
}
