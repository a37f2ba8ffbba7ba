#include "platform/net/NetworkProxy.h"

#include "engine/Log.h"
#include "platform/net/LBPackage.h"

#include <csignal>
#include <memory>
#include <utility>

#include <ifaddrs.h>
#include <net/if.h>

using namespace com::lumbrook::net;
using namespace std::chrono_literals;

static constexpr long LONGEST_CALL = 30;
// With several machines behind its name, the first one has half of it to take the call.
static constexpr long LONGEST_CONNECTING = 10;
static constexpr long MOST_REDIRECTS = 5;
// An answer takes some hundred bytes.
static constexpr size_t LONGEST_ANSWER = 64 << 10;
// Older versions of the library try a server's next machine only when they are called again.
static constexpr int LONGEST_SLEEP_MS = 50;
static constexpr auto NORESPONSE_TIMEOUT = 25s;
static constexpr long HTTP_OK = 200;

// Empty if the address has none.
static std::string PartOf(CURLU *address, CURLUPart part) {
	char *text = nullptr;
	curl_url_get(address, part, &text, 0);
	const std::unique_ptr<char, decltype(&curl_free)> owner(text, curl_free);
	return text ? text : "";
}

NetworkProxy::NetworkProxy(const std::string &url, std::string authority) : authority(std::move(authority)) {
	const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> address(curl_url(), curl_url_cleanup);
	curl_url_set(address.get(), CURLUPART_URL, url.c_str(), CURLU_DISALLOW_USER);
	const std::string scheme = PartOf(address.get(), CURLUPART_SCHEME), host = PartOf(address.get(), CURLUPART_HOST);
	isSecure = scheme == "https";
	isLocal = host == "localhost" || host == "[::1]" || host.starts_with("127.");
	if(!isSecure && scheme != "http")
		Log("ORDER_SERVER is no address of a web server");
	else {
		server = url.ends_with('/') ? url : url + '/';
		Log("setURL:" + url);
		if(!isSecure && !isLocal)
			Log("The connection to the order server isn't safe: anybody on the way can read and change it");
	}
	// Nothing can interrupt the system's search for a name: whoever leaves leaves it behind. Older versions of the library
	// want to be told so at each call.
#if CURL_AT_LEAST_VERSION(8, 20, 0)
	curl_multi_setopt(multi, CURLMOPT_QUICK_EXIT, 1L);
#endif
	// A safe connection that breaks while we write would end the program.
	std::signal(SIGPIPE, SIG_IGN);
	m_sendThread = std::thread([this] { Send(); });
}

NetworkProxy::~NetworkProxy() {
	{
		const std::lock_guard lock(guard);
		m_loopMark = false;
	}
	curl_multi_wakeup(multi);
	m_sendThread.join();
	for(const auto &[call, answer] : calls) {
		curl_multi_remove_handle(multi, call);
		curl_easy_cleanup(call);
	}
	curl_multi_cleanup(multi);
	curl_slist_free_all(ownHeaders);
}

bool NetworkProxy::Post(Request request) {
	if(server.empty() || !IsNetworkAvailable())
		return false;
	{
		const std::lock_guard lock(guard);
		m_sendQueue.enqueue(std::move(request));
	}
	curl_multi_wakeup(multi);
	return true;
}

INetworkProxy::Reply NetworkProxy::TakeReply() {
	const std::lock_guard lock(guard);
	return m_receiveQueue.dequeue();
}

// Any connection will do; this machine needs none to reach itself.
bool NetworkProxy::IsNetworkAvailable() const {
	if(isLocal)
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
		const Request request = m_sendQueue.dequeue();
		lock.unlock();
		if(request.number)
			Begin(request);
		int running = 0;
		curl_multi_perform(multi, &running);
		TakeAnswers();
		curl_multi_poll(multi, nullptr, 0, request.number ? 0 : LONGEST_SLEEP_MS, nullptr);
		lock.lock();
	}
}

// Taking less than all ends the call.
static size_t TakePiece(const char *data, size_t, size_t size, void *place) {
	std::string &text = *static_cast<std::string *>(place);
	if(text.size() + size > LONGEST_ANSWER)
		return 0;
	text.append(data, size);
	return size;
}

void NetworkProxy::Begin(const Request &request) {
	CURL *call = curl_easy_init();
	auto &[reply, headers] = calls[call];
	reply.number = request.number;
	curl_easy_setopt(call, CURLOPT_URL, (server + request.command).c_str());
	curl_easy_setopt(call, CURLOPT_HTTPHEADER, ownHeaders);
	curl_easy_setopt(call, CURLOPT_COPYPOSTFIELDS, request.body.c_str());
	curl_easy_setopt(call, CURLOPT_WRITEFUNCTION, TakePiece);
	curl_easy_setopt(call, CURLOPT_WRITEDATA, &reply.body);
	curl_easy_setopt(call, CURLOPT_HEADERDATA, &headers);
	// The same question follows the server to another address, but never out of a safe connection into an open one.
	curl_easy_setopt(call, CURLOPT_FOLLOWLOCATION, 1L);
	curl_easy_setopt(call, CURLOPT_MAXREDIRS, MOST_REDIRECTS);
	curl_easy_setopt(call, CURLOPT_POSTREDIR, CURL_REDIR_POST_ALL);
	curl_easy_setopt(call, CURLOPT_PROTOCOLS_STR, isSecure ? "https" : "http,https");
	if(!authority.empty()) {
		curl_easy_setopt(call, CURLOPT_CAINFO, authority.c_str());
		// The system's folder would count as well.
		curl_easy_setopt(call, CURLOPT_CAPATH, nullptr);
	}
	// No proxy leads back to this machine.
	if(isLocal)
		curl_easy_setopt(call, CURLOPT_PROXY, "");
	curl_easy_setopt(call, CURLOPT_CONNECTTIMEOUT, LONGEST_CONNECTING);
	curl_easy_setopt(call, CURLOPT_TIMEOUT, LONGEST_CALL);
	// Whoever has changed to another network would wait in vain on an old connection.
	curl_easy_setopt(call, CURLOPT_FORBID_REUSE, 1L);
	curl_easy_setopt(call, CURLOPT_NOSIGNAL, 1L);
	curl_easy_setopt(call, CURLOPT_QUICK_EXIT, 1L);
	curl_multi_add_handle(multi, call);
}

void NetworkProxy::TakeAnswers() {
	int left = 0;
	while(const CURLMsg *message = curl_multi_info_read(multi, &left)) {
		CURL *call = message->easy_handle;
		Reply reply = std::move(calls[call].reply);
		reply.failedCode = FailedCodeOf(message->data.result, call);
		curl_multi_remove_handle(multi, call);
		curl_easy_cleanup(call);
		calls.erase(call);
		const std::lock_guard lock(guard);
		m_receiveQueue.enqueue(std::move(reply));
	}
}

// Whoever gets no answer for long has no connection.
int NetworkProxy::FailedCodeOf(CURLcode result, CURL *call) {
	if(result == CURLE_OK) {
		m_noResponseTimeStart.reset();
		long status = 0;
		curl_easy_getinfo(call, CURLINFO_RESPONSE_CODE, &status);
		return status == HTTP_OK ? 0 : HTTP_STATUS_FAILED;
	}
	Log(result == CURLE_COULDNT_RESOLVE_HOST ? "The order server's name isn't known"
		: std::string("No answer from the order server: ") + curl_easy_strerror(result));
	const auto now = std::chrono::steady_clock::now();
	if(!m_noResponseTimeStart)
		m_noResponseTimeStart = now;
	return now - *m_noResponseTimeStart < NORESPONSE_TIMEOUT ? HTTP_STATUS_FAILED : NOCONNECTION;
}
