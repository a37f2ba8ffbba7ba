#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace com::lumbrook::net {
	// Why a request brought no answer. The order server's own numbers come on top.
	enum E_NETWORK_FAILED_TYPE {
		NOCONNECTION = 1,
		HTTP_STATUS_FAILED = 2,
		PARSE_RESPONSE_FAILED = 3,
		SERVER_DEC_FAILED = 408,
		LOGIN_AUTH_EXPIRED = 1001,
	};

	// A request to the order server, and later its answer.
	class LBPackage {
	public:
		explicit LBPackage(std::string url) : mUrl(std::move(url)) {}

		void setSendParams(std::string key, std::string value) {
			mSendParams.emplace_back(std::move(key), std::move(value));
		}
		std::string getParamsJson() const;
		// Reads the server's answer; without one the package has failed.
		void setResponse(const std::string &text);
		// The value as a text, whatever kind it has. None if it is missing.
		std::optional<std::string> getResponseParam(const std::string &key) const;
		// The same, but only for texts.
		std::optional<std::string> getResponseText(const std::string &key) const;

		// Of the command, without the server's address.
		std::string mUrl;
		// 0 for a good answer.
		int FailedCode = 0;
		// Called in any case, on the main thread.
		std::function<void(const LBPackage &)> mResponseHandler;

	private:
		struct Value {
			std::string text;
			bool isText;
		};

		std::vector<std::pair<std::string, std::string>> mSendParams;
		std::map<std::string, Value> mResponseParams;
	};
}
