#pragma once

#include "engine/Behaviour.h"
#include "shell/GameEventReceiver.h"

#include <memory>
#include <string>

class OrderDesk;
class PaymentDialog;
struct LBGameRoleInfo;
struct LBOrderInfo;

// The channel of a game without a publisher: it logs in the user whom the settings name, and has a till where nothing is
// charged. A publisher puts his own channel in its place. Whatever is asked of it is answered to ChannelGlue in a later
// frame.
class LocalChannel : public Behaviour, public GameEventReceiver {
public:
	void OnFirstFrame() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	void Login();
	void Logout();
	void SwitchAccount(const std::string &name);
	const std::string &GetUserId() const { return userId; }
	int GetChannelType() const;
	bool HasExitDialog() const { return false; }
	void EndGame();
	// Here nobody is interested in who plays.
	void RoleCreated(const LBGameRoleInfo &) {}
	void RoleEntered(const LBGameRoleInfo &) {}
	void RoleUpdated(const LBGameRoleInfo &) {}
	// The player answers in a dialog, unless CHANNEL_PAYMENT answers for him: pay, cancel or fail.
	void Pay(const LBOrderInfo &order, const LBGameRoleInfo &role);

	// Where payments are written down. Without it nobody can pay.
	std::shared_ptr<OrderDesk> desk;
	// The order at the till, or none.
	std::string payingOrder;

private:
	enum class Answer { PAY, CANCEL, FAIL };
	void EndPayment(Answer answer);

	std::string userId;
	bool isAsking = false;
	Handle<PaymentDialog> dialog;
};
