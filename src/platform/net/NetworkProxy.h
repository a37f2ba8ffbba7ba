#pragma once

#include "platform/net/INetworkProxy.h"
#include "platform/net/LoopQueue.h"

#include <curl/curl.h>

#include <chrono>
#include <map>
#include <mutex>
#include <optional>
#include <thread>

namespace com::lumbrook::net {
	// Leads to an order server on the web. The game never waits for it: a thread of its own carries all questions and
	// answers, and leaves at once, however badly the server behaves.
	class NetworkProxy : public INetworkProxy {
	public:
		// The authority is a file with the certificates to trust; without one the system's are.
		NetworkProxy(const std::string &url, std::string authority);
		~NetworkProxy() override;

	protected:
		bool Post(Request request) override;
		Reply TakeReply() override;

	private:
		struct Answer {
			Reply reply;
			// Nobody reads them, but they may not grow without end either.
			std::string headers;
		};

		bool IsNetworkAvailable() const;
		void Send();
		void Begin(const Request &request);
		void TakeAnswers();
		int FailedCodeOf(CURLcode result, CURL *call);

		// Ends with a slash. Empty if there is none.
		std::string server;
		bool isSecure = false;
		bool isLocal = false;
		const std::string authority;
		// For the queues and the mark.
		std::mutex guard;
		LoopQueue<Request> m_sendQueue{QUEUE_BUFFER_SIZE};
		LoopQueue<Reply> m_receiveQueue{QUEUE_BUFFER_SIZE};
		bool m_loopMark = true;
		// --- The sender's own: what is on its way, and since when nothing has come back.
		CURLM *const multi = curl_multi_init();
		curl_slist *const ownHeaders = curl_slist_append(nullptr, "Content-Type: text/plain");
		std::map<CURL *, Answer> calls;
		std::optional<std::chrono::steady_clock::time_point> m_noResponseTimeStart;
		std::thread m_sendThread;
	};
}
