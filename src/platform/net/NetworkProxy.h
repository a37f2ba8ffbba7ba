#pragma once

#include "platform/net/HttpCall.h"
#include "platform/net/INetworkProxy.h"
#include "platform/net/LoopQueue.h"

#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <optional>
#include <thread>

namespace com::lumbrook::net {
	// Leads to an order server on the web. The game never waits for it: a thread of its own sends one request after the
	// other without waiting for answers, and cuts what takes too long.
	class NetworkProxy : public INetworkProxy {
	public:
		// The authority is a file with the certificates to trust; without one the system's are.
		NetworkProxy(const std::string &url, std::string authority);
		~NetworkProxy() override;

	protected:
		bool Post(Request request) override;
		Reply TakeReply() override;

	private:
		bool IsNetworkAvailable() const;
		void Send();
		void TakeAnswers();
		int FailedCodeOf(const HttpCall &call);

		std::optional<WebAddress> server;
		const std::string authority;
		// For the queues and the mark.
		std::mutex guard;
		LoopQueue<Request> m_sendQueue{QUEUE_BUFFER_SIZE};
		LoopQueue<Reply> m_receiveQueue{QUEUE_BUFFER_SIZE};
		bool m_loopMark = true;
		std::condition_variable leaving;
		// --- The sender's own: what is on its way, and since when nothing has come back.
		std::map<int, HttpCall> calls;
		std::optional<std::chrono::steady_clock::time_point> m_noResponseTimeStart;
		std::thread m_sendThread;
	};
}
