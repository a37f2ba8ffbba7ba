#include "shell/ServerConfig.h"

#include "engine/Preferences.h"
#include "shell/LocalizationManager.h"

static constexpr const char *USE_AUTH = "use_auth";

void ServerConfig::Init() {
	userID = "local";
	userName = GetText("ME");
	globalScore = globalRank = globalMaxRank = 0;
	authStatus = Preferences::GetInt(USE_AUTH);
}

void ServerConfig::SetAuthStatus(int status, bool save) {
	authStatus = status;
	if(!save)
		return;
	Preferences::SetInt(USE_AUTH, status);
	Preferences::Save();
}
