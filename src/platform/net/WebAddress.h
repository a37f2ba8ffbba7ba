#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace com::lumbrook::net {
	// Where a server is asked, in its parts.
	struct WebAddress {
		// None for what is no address of a web server.
		static std::optional<WebAddress> Parse(std::string_view text);
		// Where a server sends us instead: another address, or another path of its own.
		std::optional<WebAddress> Follow(const std::string &location) const;
		bool IsLoopback() const;
		bool operator==(const WebAddress &other) const = default;

		bool isSecure = false;
		std::string host;
		int port = 0;
		std::string path;
	};
}
