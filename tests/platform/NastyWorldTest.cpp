#include "engine/Input.h"
#include "platform/ChannelGlue.h"
#include "platform/LBPayResult.h"
#include "platform/LocalChannel.h"
#include "platform/NetworkMono.h"
#include "platform/OrderDesk.h"
#include "platform/net/INetworkProxy.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <deque>
#include <map>
#include <random>

using namespace com::lumbrook::net;

// Loses, delays and doubles answers, as long as the world is nasty.
class NastyProxy : public INetworkProxy {
public:
	NastyProxy(std::shared_ptr<OrderDesk> desk, std::mt19937 &chance) : desk(std::move(desk)), chance(chance) {}

	bool isNasty = true;

protected:
	bool Post(Request request) override {
		if(isNasty && chance() % 10 == 0)
			return false;
		const Reply reply{request.number, 0, desk->Answer(request.command, request.body)};
		if(isNasty && chance() % 5 == 0)
			replies.push_back({request.number, HTTP_FAILED, ""});
		else
			replies.push_back(reply);
		if(isNasty && chance() % 5 == 0)
			replies.push_back(reply);
		return true;
	}
	Reply TakeReply() override {
		if(replies.empty() || (isNasty && chance() % 200 != 0))
			return {};
		std::swap(replies.front(), replies[chance() % replies.size()]);
		const Reply reply = replies.front();
		replies.pop_front();
		return reply;
	}

private:
	static constexpr int HTTP_FAILED = 2;

	const std::shared_ptr<OrderDesk> desk;
	std::mt19937 &chance;
	std::deque<Reply> replies;
};

// Two players share a device. They buy, pay, cancel and change places, while the channel reports late, twice, and first one
// thing and then the other.
static void Live(unsigned seed) {
	SCOPED_TRACE("seed " + std::to_string(seed));
	std::mt19937 chance(seed);
	GameRun run;
	run.Start("Ida", "en");
	ChannelGlue &glue = *ChannelGlue::getInstance();
	const std::shared_ptr<OrderDesk> desk = glue.channel->desk;
	auto ownProxy = std::make_unique<NastyProxy>(desk, chance);
	NastyProxy &proxy = *ownProxy;
	NetworkMono::mInstance->mNetworkProxy = std::move(ownProxy);

	// Who has paid which order.
	std::map<std::string, std::string> paid;
	const auto report = [&](const std::string &id, bool isPaid) {
		const LBPayResult result{"channel-" + id, id, ""};
		isPaid ? glue.onPaySuccess(result) : glue.onPayCancel(result);
	};
	for(int i = 0; i < 200; ++i) {
		run.Run(chance() % 100 / 10.0);
		const std::string order = glue.channel->payingOrder;
		switch(chance() % 8) {
			case 0:
			case 1: GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_DIAMONDS_START, 50); break;
			case 2:
			case 3:
				if(!order.empty() && desk->Pay(order)) {
					paid[order] = glue.GetUserId();
					if(chance() % 2)
						report(order, chance() % 2);
				}
				break;
			case 4:
				if(!paid.empty())
					report(std::next(paid.begin(), chance() % paid.size())->first, chance() % 3);
				break;
			case 5: Input::Get().PressBack(); break;
			case 6:
				if(chance() % 4 == 0)
					glue.channel->SwitchAccount(chance() % 2 ? "Ida" : "Max");
				break;
			default: GameEventManager::SendEvent(EventType::GAME_EVENT_PUSH_UPLOAD_SAVEGAME); break;
		}
	}

	// At the end the channel knows who has paid, and the server answers.
	proxy.isNasty = false;
	for(const auto &[order, user] : paid)
		report(order, true);
	for(const std::string user : {"Ida", "Max"}) {
		glue.channel->SwitchAccount(user);
		run.Run(20);
		if(!glue.channel->payingOrder.empty())
			Input::Get().PressBack();
		run.Run(20);
		const auto count = std::ranges::count_if(paid, [&](const auto &entry) { return entry.second == user; });
		EXPECT_EQ(Player().diamonds, 50 * count) << user;
		EXPECT_FALSE(Player().purchasePending);
	}
}

// NASTY_WORLDS asks for more of them.
TEST(NastyWorld, GivesEverybodyWhatHePaidFor) {
	const char *wish = std::getenv("NASTY_WORLDS");
	for(int seed = 0; seed < (wish ? std::atoi(wish) : 5) && !testing::Test::HasFailure(); ++seed)
		Live(seed);
}
