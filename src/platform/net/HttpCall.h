#pragma once

#include "platform/net/SocketHold.h"
#include "platform/net/WebAddress.h"

#include <atomic>
#include <chrono>
#include <string>
#include <thread>

namespace com::lumbrook::net {
	struct MachineAddress;

	// One message to a server and its answer, on a thread of its own. However badly the server behaves, the call can be cut
	// at any moment and is then over at once.
	class HttpCall {
	public:
		// Of a call that brought no answer.
		static constexpr int NO_STATUS = 0;

		// The authority is a file with the certificates to trust; without one the system's are. Where a name stands for
		// several machines, one that is silent for so long makes way for the next.
		HttpCall(WebAddress address, std::string body, std::string authority,
			std::chrono::milliseconds patience = std::chrono::seconds(3));
		~HttpCall();
		HttpCall(const HttpCall &) = delete;
		HttpCall &operator=(const HttpCall &) = delete;

		bool IsOver() const { return isOver; }
		bool TakesTooLong() const;
		// May have to be repeated until the call is over.
		void Cut();
		// Once it is over.
		int Status() const { return status; }
		const std::string &Answer() const { return answer; }

	private:
		void Run();
		bool Post(const WebAddress &server, std::string &location);
		bool PostTo(const MachineAddress &machine, const WebAddress &server, std::chrono::milliseconds limit,
			std::string &location);

		const WebAddress address;
		const std::string body;
		const std::string authority;
		const std::chrono::milliseconds patience;
		const std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
		std::atomic<bool> isCut = false;
		std::atomic<bool> isOver = false;
		int status = NO_STATUS;
		std::string answer;
		SocketHold hold;
		std::thread thread;
	};
}
