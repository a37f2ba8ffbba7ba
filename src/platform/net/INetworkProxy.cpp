#include "platform/net/INetworkProxy.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/net/LBPackage.h"

#include <utility>

using namespace com::lumbrook::net;

INetworkProxy::INetworkProxy() : scrambler(Settings::Text("ORDER_MARKERS")) {}

void INetworkProxy::sendPackage(const std::shared_ptr<LBPackage> &pkg) {
	Log("post req cmd:" + pkg->mUrl);
	const bool hasRoom = packages.size() < QUEUE_BUFFER_SIZE;
	packages[++lastNumber] = pkg;
	if(!hasRoom || !Post({lastNumber, pkg->mUrl, scrambler.Scramble(pkg->getParamsJson())}))
		refused.push_back(lastNumber);
}

INetworkProxy::Reply INetworkProxy::NextReply() {
	if(refused.empty())
		return TakeReply();
	const int number = refused.front();
	refused.pop_front();
	return {number, NOCONNECTION, ""};
}

// An answer that comes twice finds its package gone, and none finds nothing.
void INetworkProxy::MainThreadLateUpdate() {
	const Reply reply = NextReply();
	const auto found = packages.find(reply.number);
	if(found == packages.end())
		return;
	const std::shared_ptr<LBPackage> package = std::move(found->second);
	packages.erase(found);
	package->FailedCode = reply.failedCode;
	if(!reply.failedCode)
		package->setResponse(scrambler.Unscramble(reply.body));
	if(package->FailedCode)
		Log("failedProcess code:" + std::to_string(package->FailedCode));
	package->mResponseHandler(*package);
}
