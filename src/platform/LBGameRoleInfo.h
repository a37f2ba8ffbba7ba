#pragma once

#include <string>

// Who plays, in the form of the payment channel.
struct LBGameRoleInfo {
	std::string serverName;
	std::string serverID;
	std::string gameRoleName;
	std::string gameRoleID;
	std::string gameRoleBalance;
	std::string vipLevel;
	std::string gameRoleLevel;
	std::string partyName;
	std::string roleCreateTime;
	std::string gameRoleGender;
	std::string gameRolePower;
	std::string partyId;
	std::string professionId;
	std::string profession;
	std::string partyRoleId;
	std::string partyRoleName;
	std::string friendlist;
};
