#include "engine/SceneObject.h"
#include "engine/Settings.h"
#include "platform/VorlindsApi.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/ServerConfig.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

class ChatPlatform : public testing::Test {
protected:
	void SetUp() override {
		Settings::Set("VORLIND_CHECK_NUMBERS", "3 1000 5 7  11 900 2 9  13 800 4 6");
		run.Start("Ida", "en");
		api = SceneObject::Create("VorlindsApi")->Add<VorlindsApi>();
	}
	void TearDown() override { Settings::Clear(); }

	// What the platform answers, with the numbers from above.
	static std::string CodeOf(int id) {
		const int64_t a = (id + int64_t{3}) % 1000, b = (id + int64_t{11}) % 900, c = (id + int64_t{13}) % 800;
		const int64_t code = (a + (a % 2 ? 7 : 5)) * (b + ((b + 2) % 4 ? 2 : 9)) * (c + ((c + 4) % 4 ? 4 : 6));
		return std::to_string(static_cast<int32_t>(code));
	}

	GameRun run;
	VorlindsApi *api = nullptr;
};

TEST_F(ChatPlatform, SendsASaveInParts) {
	for(const char *message : {"slot:0", "version:3", "s1a:0123456789", "s1b:0123456789", "s2:0123456789", "s3:0123456789",
			"s4:0123456789", "s5:0123456789", "s6:0123456789", "s7:012345678", "", "s7", "s7:"})
		api->OnEvent(message);
	EXPECT_FALSE(api->IsSaveGameAvailable()) << "the last part is too short";
	api->OnEvent("s7:0123456789");
	EXPECT_TRUE(api->IsSaveGameAvailable());
	api->OnEvent("version:4");
	EXPECT_FALSE(api->IsSaveGameAvailable()) << "this version has a ninth part";
	api->OnEvent("s1c:0123456789");
	EXPECT_TRUE(api->IsSaveGameAvailable());
	api->OnEvent("slot:1");
	EXPECT_FALSE(api->IsSaveGameAvailable());
}

TEST_F(ChatPlatform, ConfiguresTheGame) {
	const ServerConfig &server = *Game().GetServerConfig();
	api->OnEvent("config:true:false:0:77:id7");
	EXPECT_TRUE(api->privacyAccepted);
	EXPECT_EQ(server.sessionToken, 77);
	EXPECT_FALSE(api->configReceived) << "the end is missing";
	api->OnEvent("config:true:false:0:x:id7:5:6:7:full:Ida:none");
	EXPECT_TRUE(api->configReceived);
	EXPECT_EQ(server.sessionToken, 77);
	EXPECT_EQ(server.globalMaxRank, 7);
}

TEST_F(ChatPlatform, GrantsWhatIsConfirmed) {
	api->OnEvent("prepareDiamondRequest:40");
	api->OnEvent("confirmDiamondRequest:40:1");
	EXPECT_EQ(Player().diamonds, 0) << "a wrong code";
	const std::string code = CodeOf(api->diamondAddID);
	for(int i = 0; i < 2; ++i)
		api->OnEvent("confirmDiamondRequest:40:" + code);
	EXPECT_EQ(Player().diamonds, 40);
	api->OnEvent("prepareDiamondRequest:-40");
	api->OnEvent("confirmDiamondRequest:-40:" + CodeOf(api->diamondAddID));
	EXPECT_EQ(Player().diamonds, 40) << "a request to take diamonds away";

	api->RequestPurchase("diamonds300");
	api->OnEvent("confirmPurchase:diamonds300:" + CodeOf(api->currentPurchaseID));
	run.Run(0.1);
	EXPECT_EQ(Player().diamonds, 340);
	Settings::Set("VORLIND_CHECK_NUMBERS", "");
	api->RequestPurchase("diamonds300");
	api->OnEvent("confirmPurchase:diamonds300:0");
	run.Run(0.1);
	EXPECT_EQ(Player().diamonds, 340) << "nobody has agreed on numbers";
}
