#include "shell/ServerConfig.h"

#include "engine/Preferences.h"
#include "shell/LocalizationManager.h"

static constexpr const char *USE_AUTH = "use_auth";
static constexpr const char *FAULTY_LOGINS = "faulty_login_count";
static constexpr int QUIET_FAULTY_LOGINS = 2;

void ServerConfig::Init() {
	userID = "local";
	userName = LocalizationManager::GetText("ME");
	globalScore = globalRank = globalMaxRank = 0;
	authStatus = Preferences::GetInt(USE_AUTH);
	cloudUserData = {userName, "none", 0, 0, 0};
}

void ServerConfig::SetAuthStatus(int status, bool save) {
	authStatus = status;
	if(!save)
		return;
	Preferences::SetInt(USE_AUTH, status);
	Preferences::Save();
}

// The first failures keep the question about the cloud away for the rest of the run.
void ServerConfig::LoginFaulty() {
	const int count = Preferences::GetInt(FAULTY_LOGINS) + 1;
	authStatus = 0;
	checkOnLoginTimeout = false;
	if(count <= QUIET_FAULTY_LOGINS)
		surpressLoginPopup = true;
	Preferences::SetInt(FAULTY_LOGINS, count);
	Preferences::Save();
}
