#pragma once

#include <cstdint>
#include <string>

// Who the player is in rankings, and whether he keeps his game in the cloud. The cloud itself is switched off: its calls
// do nothing.
class ServerConfig {
public:
	enum class DailyChallengeMode { LOCAL, SEND, FULL };

	void Init();
	void SetAuthStatus(int status, bool save);
	void Logout() {}
	void LoginForCloudSave(bool) {}

	DailyChallengeMode dailyChallengeMode = DailyChallengeMode::LOCAL;
	int64_t sessionToken = 0;
	std::string userID;
	std::string userName;
	int globalScore = 0;
	int globalRank = 0;
	int globalMaxRank = 0;
	// 0 not asked yet, 1 connected, -1 declined or not offered.
	int authStatus = 0;
};
