#include "platform/net/HttpCall.h"

#include "engine/Log.h"
#include "platform/net/ServerConnection.h"

#include <algorithm>
#include <cstring>
#include <future>
#include <vector>

#include <netdb.h>

using namespace com::lumbrook::net;
using namespace std::chrono_literals;

static constexpr auto LONGEST_CALL = 30s;
static constexpr auto LOOK_UP_STEP = 10ms;
static constexpr const char *CONTENT_TYPE_POST = "text/plain";

HttpCall::HttpCall(WebAddress address, std::string body, std::string authority)
	: address(std::move(address)), body(std::move(body)), authority(std::move(authority)), thread([this] {
		Run();
		isOver = true;
	}) {}

HttpCall::~HttpCall() {
	while(!isOver) {
		Cut();
		std::this_thread::sleep_for(1ms);
	}
	thread.join();
}

void HttpCall::Cut() {
	isCut = true;
	hold.Cut();
}

bool HttpCall::TakesTooLong() const {
	return std::chrono::steady_clock::now() - start > LONGEST_CALL;
}

// Follows the server to another address, but never in a circle, and never out of a safe connection into an open one.
void HttpCall::Run() {
	std::vector<WebAddress> visited = {address};
	std::string location;
	while(Post(visited.back(), location) && status / 100 == 3) {
		const std::optional<WebAddress> next = visited.back().Follow(location);
		if(!next || (visited.back().isSecure && !next->isSecure) || std::ranges::find(visited, *next) != visited.end())
			return;
		visited.push_back(*next);
	}
}

// Nothing can interrupt the system's search for a name. So it runs by itself, and whoever can't wait leaves it behind.
static ServerConnection::Place FindHost(const std::string &name, const std::atomic<bool> &isCut) {
	const auto found = std::make_shared<std::promise<ServerConnection::Place>>();
	std::future<ServerConnection::Place> result = found->get_future();
	std::thread([name, found] {
		addrinfo wanted{};
		wanted.ai_socktype = SOCK_STREAM;
		wanted.ai_flags = AI_ADDRCONFIG;
		addrinfo *addresses = nullptr;
		ServerConnection::Place place;
		if(getaddrinfo(name.c_str(), nullptr, &wanted, &addresses) == 0) {
			place.size = addresses->ai_addrlen;
			std::memcpy(&place.address, addresses->ai_addr, place.size);
			freeaddrinfo(addresses);
		}
		found->set_value(place);
	}).detach();
	while(result.wait_for(LOOK_UP_STEP) != std::future_status::ready)
		if(isCut)
			return {};
	return result.get();
}

namespace {
	// Of the library's client only the language is wanted: the connection is ours.
	class Speaker : public httplib::ClientImpl {
	public:
		using ClientImpl::ClientImpl;
		using ClientImpl::process_request;
	};
}

bool HttpCall::Post(const WebAddress &server, std::string &location) {
	status = NO_STATUS;
	answer.clear();
	const ServerConnection::Place place = FindHost(server.host, isCut);
	if(!place.size) {
		Log("The order server's name isn't known");
		return false;
	}
	httplib::Request request;
	request.method = "POST";
	request.path = server.path;
	request.body = body;
	request.set_header("Content-Type", CONTENT_TYPE_POST);
	request.content_receiver = [this](const char *data, size_t size, uint64_t, uint64_t) {
		answer.append(data, size);
		return true;
	};
	httplib::Response response;
	httplib::Error error = httplib::Error::Connection;
	ServerConnection connection;
	Speaker speaker(server.host, server.port);
	speaker.set_decompress(false);
	if(isCut || !connection.Open(server, place, authority, hold)
			|| !speaker.process_request(connection, request, response, true, error)) {
		Log("No answer from the order server: " + httplib::to_string(error));
		return false;
	}
	status = response.status;
	location = response.get_header_value("Location");
	return true;
}
