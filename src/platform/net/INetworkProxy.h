#pragma once

#include "platform/net/Scrambler.h"

#include <deque>
#include <map>
#include <memory>
#include <string>

namespace com::lumbrook::net {
	class LBPackage;

	// The road to the order server. Every package comes back to its handler in a later frame, answered or failed. The
	// packages themselves stay on the main thread: what travels is their number and their text.
	class INetworkProxy {
	public:
		INetworkProxy();
		virtual ~INetworkProxy() = default;

		void sendPackage(const std::shared_ptr<LBPackage> &pkg);
		// Hands back one package a frame.
		void MainThreadLateUpdate();

	protected:
		struct Request {
			int number = 0;
			std::string command;
			std::string body;
		};
		// Without a number it is none.
		struct Reply {
			int number = 0;
			int failedCode = 0;
			std::string body;
		};
		// At most so many requests are on their way.
		static constexpr size_t QUEUE_BUFFER_SIZE = 128;

		// False if no road leads to the server now.
		virtual bool Post(Request request) = 0;
		virtual Reply TakeReply() = 0;

	private:
		Reply NextReply();

		const Scrambler scrambler;
		std::map<int, std::shared_ptr<LBPackage>> packages;
		// Those that couldn't be sent.
		std::deque<int> refused;
		int lastNumber = 0;
	};
}
