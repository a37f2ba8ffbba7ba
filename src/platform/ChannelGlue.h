#pragma once

#include "engine/Behaviour.h"
#include "shell/UserData.h"

#include <map>
#include <memory>
#include <string>

class LBPayOrderData;
class LocalChannel;
struct LBGameRoleInfo;
struct LBPayResult;

// Between the game and the channel that logs the player in and takes his payments: asks the channel, and hears its answers.
class ChannelGlue : public Behaviour {
public:
	static ChannelGlue *getInstance() { return instance; }

	// Nothing of the game runs before the first login.
	static bool isLoggedInUser;
	// Names the folder of the saves.
	static std::string username;

	void OnCreated() override;
	~ChannelGlue() override;

	void onLogin();
	void onRoleCreated();
	void onEnterGame();
	void onRoleUpdated();
	bool hasOwnExitDialog() const;
	// Ends the game. The caller has saved.
	void onExit();
	bool CheckIsChannel(int channelType) const;
	const std::string &GetUserId() const;
	std::string GetChannelType() const;

	// Begins the purchase of a product: its order goes to the order server first.
	void onPay(const std::string &productId);
	// The server has made the order: now the player pays.
	void payImpl(const std::shared_ptr<LBPayOrderData> &order);

	// --- The channel's answers
	void onInitSuccess();
	void onLoginSuccess(const UserData &user);
	void onLoginFailed(const std::string &message);
	void onLogoutSuccess();
	void onSwitchAccountSuccess(const UserData &user);
	void onPaySuccess(const LBPayResult &result);
	void onPayFailed(const LBPayResult &result);
	void onPayCancel(const LBPayResult &result);

	UserData userdata;
	// A tap on the loading screen tries again.
	bool mLoginFailedPending = false;
	Handle<LocalChannel> channel;

private:
	LBGameRoleInfo createGameRoleInfo() const;

	static ChannelGlue *instance;
	// Set by a logout or a change of user, until somebody is in again.
	bool mLogoutMark = false;
	// Every payment of this run: the channel may report one again, or change its mind.
	std::map<std::string, std::shared_ptr<LBPayOrderData>> payments;
	std::string lastPayment;
};
