#pragma once

#include "platform/net/INetworkProxy.h"

#include <memory>
#include <utility>

class OrderDesk;

namespace com::lumbrook::net {
	// Leads to the order desk in the game itself. Nothing leaves the machine.
	class LocalNetworkProxy : public INetworkProxy {
	public:
		explicit LocalNetworkProxy(std::shared_ptr<OrderDesk> desk) : desk(std::move(desk)) {}

	protected:
		bool Post(Request request) override;
		Reply TakeReply() override;

	private:
		const std::shared_ptr<OrderDesk> desk;
		std::deque<Request> requests;
	};
}
