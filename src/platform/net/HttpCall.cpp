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
static constexpr auto NO_LIMIT = 0ms;
static constexpr const char *CONTENT_TYPE_POST = "text/plain";

HttpCall::HttpCall(WebAddress address, std::string body, std::string authority, std::chrono::milliseconds patience)
	: address(std::move(address)), body(std::move(body)), authority(std::move(authority)), patience(patience),
	thread([this] {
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
static std::vector<MachineAddress> FindHost(const std::string &name, const std::atomic<bool> &isCut) {
	const auto found = std::make_shared<std::promise<std::vector<MachineAddress>>>();
	std::future<std::vector<MachineAddress>> result = found->get_future();
	std::thread([name, found] {
		addrinfo wanted{};
		wanted.ai_socktype = SOCK_STREAM;
		wanted.ai_flags = AI_ADDRCONFIG;
		addrinfo *addresses = nullptr;
		std::vector<MachineAddress> machines;
		if(getaddrinfo(name.c_str(), nullptr, &wanted, &addresses) == 0) {
			for(const addrinfo *one = addresses; one; one = one->ai_next) {
				MachineAddress &machine = machines.emplace_back();
				machine.size = one->ai_addrlen;
				std::memcpy(&machine.address, one->ai_addr, machine.size);
			}
			freeaddrinfo(addresses);
		}
		found->set_value(machines);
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

// The first machine that answers will do: many a network can't reach all of them. Asking twice does no harm, since an order
// that nobody pays is none.
bool HttpCall::Post(const WebAddress &server, std::string &location) {
	status = NO_STATUS;
	const std::vector<MachineAddress> machines = FindHost(server.host, isCut);
	if(machines.empty())
		Log("The order server's name isn't known");
	return std::ranges::any_of(machines, [&](const MachineAddress &machine) {
		return PostTo(machine, server, &machine == &machines.back() ? NO_LIMIT : patience, location);
	});
}

bool HttpCall::PostTo(const MachineAddress &machine, const WebAddress &server, std::chrono::milliseconds limit,
		std::string &location) {
	answer.clear();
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
	if(isCut || !connection.Open(server, machine, limit, authority, hold)
			|| !speaker.process_request(connection, request, response, true, error)) {
		Log("No answer from the order server: " + httplib::to_string(error));
		return false;
	}
	status = response.status;
	location = response.get_header_value("Location");
	return true;
}
