#include "platform/net/LocalNetworkProxy.h"

#include "platform/OrderDesk.h"

#include <utility>

using namespace com::lumbrook::net;

bool LocalNetworkProxy::Post(Request request) {
	requests.push_back(std::move(request));
	return true;
}

INetworkProxy::Reply LocalNetworkProxy::TakeReply() {
	if(requests.empty())
		return {};
	const Request request = std::move(requests.front());
	requests.pop_front();
	return {request.number, 0, desk->Answer(request.command, request.body)};
}
