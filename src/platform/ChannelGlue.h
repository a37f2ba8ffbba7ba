#pragma once

#include "engine/Behaviour.h"
#include "shell/UserData.h"

#include <string>

// The door to the channel that logs the player in and takes his payments. This is the local channel: it knows one user,
// named in the settings, and answers in a later frame.
class ChannelGlue : public Behaviour {
public:
	static ChannelGlue *getInstance() { return instance; }

	// Nothing of the game runs before the first login.
	static bool isLoggedInUser;
	// Names the folder of the saves.
	static std::string username;

	void OnCreated() override;
	void OnFirstFrame() override;
	~ChannelGlue() override;

	void onLogin();
	void onLogout();
	// Another user takes over: his name, and his id.
	void onSwitchAccount(const std::string &name, const std::string &uid);
	void onRoleCreated() {}
	void onEnterGame() {}
	void onRoleUpdated() {}
	// Begins the purchase of a product: its order goes to the order server first.
	void onPay(const std::string &productId);
	bool hasOwnExitDialog() const { return false; }
	// Ends the game. The caller has saved.
	void onExit();
	bool CheckIsChannel(int channelType) const;

	UserData userdata;
	// A tap on the loading screen tries again.
	bool mLoginFailedPending = false;

private:
	void LoginSucceeded(const std::string &name, const std::string &uid);
	void LoginFailed(const std::string &message);

	static ChannelGlue *instance;
	// Set by a logout or a change of user, until somebody is in again.
	bool mLogoutMark = false;
};
