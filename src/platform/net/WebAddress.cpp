#include "platform/net/WebAddress.h"

#include "engine/Utf8.h"

#include <algorithm>
#include <charconv>

using namespace com::lumbrook::net;

static constexpr int HTTP_PORT = 80, HTTPS_PORT = 443, LAST_PORT = 65535;

// Anything else could smuggle something into the request.
static bool IsPlain(std::string_view text) {
	return std::ranges::all_of(text,
		[](char letter) { return letter > ' ' && letter <= '~' && letter != '@' && letter != '\\'; });
}

std::optional<WebAddress> WebAddress::Parse(std::string_view text) {
	const size_t colon = text.find("://");
	if(colon == std::string_view::npos || !IsPlain(text))
		return std::nullopt;
	const std::string scheme = LowerCase(std::string(text.substr(0, colon)));
	if(scheme != "http" && scheme != "https")
		return std::nullopt;
	WebAddress address;
	address.isSecure = scheme == "https";
	address.port = address.isSecure ? HTTPS_PORT : HTTP_PORT;
	text.remove_prefix(colon + 3);
	const size_t slash = std::min(text.find('/'), text.size());
	address.path = slash == text.size() ? "/" : text.substr(slash);
	text = text.substr(0, slash);

	// The new kind of numeric address has colons of its own, and stands in brackets.
	const size_t hostEnd = text.starts_with('[') ? text.find(']') : std::min(text.find(':'), text.size());
	if(hostEnd == std::string_view::npos)
		return std::nullopt;
	const bool isBracketed = text.starts_with('[');
	address.host = isBracketed ? text.substr(1, hostEnd - 1) : text.substr(0, hostEnd);
	text.remove_prefix(hostEnd + isBracketed);
	if(!text.empty()) {
		const char *end = text.data() + text.size();
		address.port = 0;
		if(text[0] != ':' || std::from_chars(text.data() + 1, end, address.port).ptr != end || address.port < 1
				|| address.port > LAST_PORT)
			return std::nullopt;
	}
	return address.host.empty() ? std::nullopt : std::optional(address);
}

std::optional<WebAddress> WebAddress::Follow(const std::string &location) const {
	if(!location.starts_with('/') || location.starts_with("//"))
		return Parse(location);
	if(!IsPlain(location))
		return std::nullopt;
	WebAddress next = *this;
	next.path = location;
	return next;
}

bool WebAddress::IsLoopback() const {
	return host == "localhost" || host == "::1" || host.starts_with("127.");
}
