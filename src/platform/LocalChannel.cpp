#include "platform/LocalChannel.h"

#include "engine/Application.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "platform/LBOrderInfo.h"
#include "platform/LBPayResult.h"
#include "platform/OrderDesk.h"
#include "platform/PaymentDialog.h"
#include "shell/GameEventManager.h"

#include <utility>

static constexpr const char *DEFAULT_USER = "player";

void LocalChannel::OnFirstFrame() {
	GameEventManager::instance->Register(this);
	ChannelGlue::getInstance()->onInitSuccess();
}

int LocalChannel::GetChannelType() const {
	return Settings::Int("CHANNEL_ID", 1);
}

void LocalChannel::EndGame() {
	if(Application::Get())
		Application::Get()->Quit();
}

// --- Who plays

void LocalChannel::Login() {
	After(0, [this] {
		if(Settings::Switch("CHANNEL_LOGIN_FAILS", false)) {
			ChannelGlue::getInstance()->onLoginFailed("The settings ask for a failed login");
			return;
		}
		const std::string name = Settings::Text("CHANNEL_USER_NAME", DEFAULT_USER);
		userId = Settings::Text("CHANNEL_USER_ID", name);
		ChannelGlue::getInstance()->onLoginSuccess({userId, name, "", ""});
	});
}

void LocalChannel::Logout() {
	After(0, [] { ChannelGlue::getInstance()->onLogoutSuccess(); });
}

void LocalChannel::SwitchAccount(const std::string &name) {
	After(0, [this, name] {
		userId = name;
		ChannelGlue::getInstance()->onSwitchAccountSuccess({userId, name, "", ""});
	});
}

// --- The till

void LocalChannel::Pay(const LBOrderInfo &order, const LBGameRoleInfo &) {
	payingOrder = order.cpOrderID;
	const std::string answer = Settings::Text("CHANNEL_PAYMENT", "ask");
	if(answer == "ask" && desk)
		dialog = PaymentDialog::Open(order);
	isAsking = dialog != nullptr;
	if(!isAsking)
		After(0, [this, answer] {
			EndPayment(answer == "pay" ? Answer::PAY : answer == "cancel" ? Answer::CANCEL : Answer::FAIL);
		});
}

// A dialog that went without an answer was closed by the player, or with the game behind it.
void LocalChannel::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!isAsking || dialog)
		return;
	isAsking = false;
	EndPayment(Answer::CANCEL);
}

void LocalChannel::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_ANSWER_PAYMENT)
		EndPayment(event.eventObject == true ? Answer::PAY : Answer::FAIL);
}

// The order counts as paid as soon as that is written down.
void LocalChannel::EndPayment(Answer answer) {
	if(payingOrder.empty())
		return;
	const LBPayResult result{payingOrder, std::exchange(payingOrder, ""), ""};
	ChannelGlue &listener = *ChannelGlue::getInstance();
	if(answer == Answer::CANCEL)
		listener.onPayCancel(result);
	else if(answer == Answer::PAY && desk && desk->Pay(result.cpOrderId))
		listener.onPaySuccess(result);
	else {
		PaymentDialog::ShowFailure();
		listener.onPayFailed(result);
	}
}
