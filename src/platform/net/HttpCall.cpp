#include "platform/net/HttpCall.h"

#include "engine/Log.h"

#include <httplib.h>

#include <algorithm>
#include <future>
#include <vector>

#include <netdb.h>

using namespace com::lumbrook::net;
using namespace std::chrono_literals;

static constexpr auto LONGEST_CALL = 30s;
static constexpr auto LOOK_UP_STEP = 10ms;
// An answer takes some hundred bytes.
static constexpr size_t LONGEST_ANSWER = 64 << 10;
static constexpr uint64_t MOST_RECEIVED = 256 << 10;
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
	connection.Cut();
}

bool HttpCall::IsOutOfHand() {
	return std::chrono::steady_clock::now() - start > LONGEST_CALL || connection.BytesReceived() > MOST_RECEIVED;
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

bool HttpCall::Post(const WebAddress &server, std::string &location) {
	status = NO_STATUS;
	answer.clear();
	const std::string ip = FindHost(server.host);
	if(ip.empty()) {
		Log("The order server's name isn't known");
		return false;
	}
	const std::unique_ptr<httplib::ClientImpl> client = MakeClient(server, ip);
	httplib::Request request;
	request.method = "POST";
	request.path = server.path;
	request.body = body;
	request.set_header("Content-Type", CONTENT_TYPE_POST);
	request.content_receiver = [this](const char *data, size_t size, uint64_t, uint64_t) {
		answer.append(data, size);
		return answer.size() <= LONGEST_ANSWER;
	};
	httplib::Response response;
	httplib::Error error = httplib::Error::Success;
	if(isCut || !client->send(request, response, error)) {
		Log("No answer from the order server: " + httplib::to_string(error));
		return false;
	}
	status = response.status;
	location = response.get_header_value("Location");
	return true;
}

// The certificate has to carry the server's name where names belong today.
static void CheckName(SSL_CTX *context, const std::string &host) {
	X509_VERIFY_PARAM *check = SSL_CTX_get0_param(context);
	X509_VERIFY_PARAM_set_hostflags(check, X509_CHECK_FLAG_NEVER_CHECK_SUBJECT);
	if(!X509_VERIFY_PARAM_set1_ip_asc(check, host.c_str()))
		X509_VERIFY_PARAM_set1_host(check, host.c_str(), host.size());
}

std::unique_ptr<httplib::ClientImpl> HttpCall::MakeClient(const WebAddress &server, const std::string &ip) {
	std::unique_ptr<httplib::ClientImpl> client;
	if(server.isSecure) {
		auto secure = std::make_unique<httplib::SSLClient>(server.host, server.port);
		CheckName(secure->ssl_context(), server.host);
		if(!authority.empty())
			secure->set_ca_cert_path(authority);
		client = std::move(secure);
	} else
		client = std::make_unique<httplib::ClientImpl>(server.host, server.port);
	client->set_hostname_addr_map({{server.host, ip}});
	client->set_socket_options([this](int socket) { connection.Take(socket); });
	client->set_connection_timeout(LONGEST_CALL);
	client->set_read_timeout(LONGEST_CALL);
	client->set_write_timeout(LONGEST_CALL);
	client->set_decompress(false);
	return client;
}

// Nothing can interrupt the system's search for a name. So it runs by itself, and whoever can't wait leaves it behind.
std::string HttpCall::FindHost(const std::string &name) const {
	const auto found = std::make_shared<std::promise<std::string>>();
	std::future<std::string> result = found->get_future();
	std::thread([name, found] {
		addrinfo wanted{};
		wanted.ai_socktype = SOCK_STREAM;
		wanted.ai_flags = AI_ADDRCONFIG;
		addrinfo *addresses = nullptr;
		char text[NI_MAXHOST] = "";
		if(getaddrinfo(name.c_str(), nullptr, &wanted, &addresses) == 0) {
			getnameinfo(addresses->ai_addr, addresses->ai_addrlen, text, sizeof text, nullptr, 0, NI_NUMERICHOST);
			freeaddrinfo(addresses);
		}
		found->set_value(text);
	}).detach();
	while(result.wait_for(LOOK_UP_STEP) != std::future_status::ready)
		if(isCut)
			return "";
	return result.get();
}
