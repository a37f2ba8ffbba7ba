#include "platform/net/LBPackage.h"

#include "engine/Log.h"

#include <nlohmann/json.hpp>

#include <limits>

using namespace com::lumbrook::net;

// In the order of setting, in plain letters.
std::string LBPackage::getParamsJson() const {
	nlohmann::ordered_json json = nlohmann::ordered_json::object();
	for(const auto &[key, value] : mSendParams)
		json[key] = value;
	return json.dump(-1, ' ', true, nlohmann::ordered_json::error_handler_t::replace);
}

// An error that is no whole number, or too large for one, is an error all the same.
static int ErrorCode(const nlohmann::json &json) {
	const auto code = json.find("errorCode");
	if(code == json.end() || (code->is_number_integer() && !code->is_number_unsigned()))
		return 0;
	const bool isPlain = code->is_number_unsigned() && code->get<uint64_t>() <= std::numeric_limits<int>::max();
	return isPlain ? code->get<int>() : PARSE_RESPONSE_FAILED;
}

void LBPackage::setResponse(const std::string &text) {
	const nlohmann::json json = nlohmann::json::parse(text, nullptr, false);
	if(!json.is_object()) {
		Log("The order server's answer can't be read");
		FailedCode = PARSE_RESPONSE_FAILED;
		return;
	}
	FailedCode = ErrorCode(json);
	for(const auto &[key, value] : json.items())
		if(value.is_primitive())
			mResponseParams[key] = {value.is_string() ? value.get<std::string>() : value.dump(), value.is_string()};
}

std::optional<std::string> LBPackage::getResponseParam(const std::string &key) const {
	const auto found = mResponseParams.find(key);
	return found == mResponseParams.end() ? std::nullopt : std::optional(found->second.text);
}

std::optional<std::string> LBPackage::getResponseText(const std::string &key) const {
	const auto found = mResponseParams.find(key);
	return found == mResponseParams.end() || !found->second.isText ? std::nullopt : std::optional(found->second.text);
}
