#include "platform/net/NetworkProxy.h"

#include "engine/Log.h"
#include "platform/net/LBPackage.h"

#include <csignal>
#include <utility>

#include <ifaddrs.h>
#include <net/if.h>

using namespace com::lumbrook::net;
using namespace std::chrono_literals;

static constexpr auto SEND_INTERVAL = 50ms;
static constexpr auto NORESPONSE_TIMEOUT = 25s;
static constexpr size_t MOST_CALLS = 64;
static constexpr int HTTP_OK = 200;

NetworkProxy::NetworkProxy(const std::string &url, std::string authority)
	: server(WebAddress::Parse(url)), authority(std::move(authority)) {
	if(!server)
		Log("ORDER_SERVER is no address of a web server");
	else {
		Log("setURL:" + url);
		if(!server->path.ends_with('/'))
			server->path += '/';
		if(!server->isSecure && !server->IsLoopback())
			Log("The connection to the order server isn't safe: anybody on the way can read and change it");
	}
	// A safe connection that breaks while we write would end the program.
	std::signal(SIGPIPE, SIG_IGN);
	m_sendThread = std::thread([this] { Send(); });
}

NetworkProxy::~NetworkProxy() {
	{
		const std::lock_guard lock(guard);
		m_loopMark = false;
	}
	leaving.notify_one();
	m_sendThread.join();
}

bool NetworkProxy::Post(Request request) {
	if(!server || !IsNetworkAvailable())
		return false;
	const std::lock_guard lock(guard);
	m_sendQueue.enqueue(std::move(request));
	return true;
}

INetworkProxy::Reply NetworkProxy::TakeReply() {
	const std::lock_guard lock(guard);
	return m_receiveQueue.dequeue();
}

// Any connection will do; this machine needs none to reach itself.
bool NetworkProxy::IsNetworkAvailable() const {
	if(server->IsLoopback())
		return true;
	ifaddrs *all = nullptr;
	if(getifaddrs(&all) != 0)
		return true;
	bool isUp = false;
	for(const ifaddrs *one = all; one; one = one->ifa_next)
		isUp |= one->ifa_addr && (one->ifa_flags & IFF_UP) && !(one->ifa_flags & IFF_LOOPBACK);
	freeifaddrs(all);
	return isUp;
}

// --- On the sender's thread

void NetworkProxy::Send() {
	std::unique_lock lock(guard);
	while(m_loopMark) {
		const Request request = calls.size() < MOST_CALLS ? m_sendQueue.dequeue() : Request();
		lock.unlock();
		if(request.number) {
			WebAddress address = *server;
			address.path += request.command;
			calls.try_emplace(request.number, address, request.body, authority);
		}
		TakeAnswers();
		lock.lock();
		leaving.wait_for(lock, SEND_INTERVAL, [this] { return !m_loopMark; });
	}
	lock.unlock();
	calls.clear();
}

void NetworkProxy::TakeAnswers() {
	for(auto next = calls.begin(); next != calls.end();) {
		const auto call = next++;
		if(!call->second.IsOver()) {
			if(call->second.TakesTooLong())
				call->second.Cut();
			continue;
		}
		Reply reply{call->first, FailedCodeOf(call->second), call->second.Answer()};
		calls.erase(call);
		const std::lock_guard lock(guard);
		m_receiveQueue.enqueue(std::move(reply));
	}
}

// Whoever gets no answer for long has no connection.
int NetworkProxy::FailedCodeOf(const HttpCall &call) {
	if(call.Status() != HttpCall::NO_STATUS) {
		m_noResponseTimeStart.reset();
		return call.Status() == HTTP_OK ? 0 : HTTP_STATUS_FAILED;
	}
	const auto now = std::chrono::steady_clock::now();
	if(!m_noResponseTimeStart)
		m_noResponseTimeStart = now;
	return now - *m_noResponseTimeStart < NORESPONSE_TIMEOUT ? HTTP_STATUS_FAILED : NOCONNECTION;
}
