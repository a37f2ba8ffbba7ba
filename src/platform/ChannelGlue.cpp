#include "platform/ChannelGlue.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "shell/GameManager.h"

static constexpr const char *DEFAULT_USER = "player";

ChannelGlue *ChannelGlue::instance = nullptr;
bool ChannelGlue::isLoggedInUser = false;
std::string ChannelGlue::username;

void ChannelGlue::OnCreated() {
	if(!instance)
		instance = this;
	isLoggedInUser = false;
}

ChannelGlue::~ChannelGlue() {
	if(instance == this)
		instance = nullptr;
}

void ChannelGlue::OnFirstFrame() {
	onLogin();
}

void ChannelGlue::onLogin() {
	mLoginFailedPending = false;
	After(0, [this] {
		if(Settings::Switch("CHANNEL_LOGIN_FAILS", false))
			LoginFailed("The settings ask for a failed login");
		else
			LoginSucceeded(Settings::Text("CHANNEL_USER_NAME", DEFAULT_USER), Settings::Text("CHANNEL_USER_ID", "1"));
	});
}

void ChannelGlue::onLogout() {
	mLogoutMark = true;
	GameManager::instance->restartGame();
	onLogin();
}

void ChannelGlue::onSwitchAccount(const std::string &name, const std::string &uid) {
	mLogoutMark = true;
	GameManager::instance->restartGame();
	After(0, [this, name, uid] { LoginSucceeded(name, uid); });
}

void ChannelGlue::LoginSucceeded(const std::string &name, const std::string &uid) {
	Log("Logged in: " + name + " (" + uid + ")");
	const bool comesBack = mLogoutMark;
	mLogoutMark = false;
	username = name;
	userdata = {uid, name, "", ""};
	const bool isKnown = userdata.ReadUserName(name);
	isLoggedInUser = true;
	if(!isKnown)
		userdata.WirteUserName();
	if(comesBack) {
		GameManager::instance->SwitchUser(name);
		GameManager::instance->restartGameComplete();
		onEnterGame();
	}
}

void ChannelGlue::LoginFailed(const std::string &message) {
	Log("Login failed: " + message);
	mLoginFailedPending = true;
	if(mLogoutMark)
		onLogin();
}

void ChannelGlue::onPay(const std::string &) {
	GameManager::instance->SetPurchasePending(false);
}

void ChannelGlue::onExit() {
	if(Application::Get())
		Application::Get()->Quit();
}

bool ChannelGlue::CheckIsChannel(int channelType) const {
	return Settings::Int("CHANNEL_ID", 1) == channelType;
}
