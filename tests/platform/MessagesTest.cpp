#include "platform/LBPayOrderData.h"
#include "platform/net/LBPackage.h"
#include "platform/net/NetworkCommand.h"
#include "platform/net/Scrambler.h"

#include <gtest/gtest.h>

#include <random>

using namespace com::lumbrook::net;

// The server reads exactly this.
TEST(OrderMessages, AreWrittenAsAgreed) {
	LBPayOrderData order;
	order.userId = "Ida \"the\\first\"";
	order.channelType = "8006";
	order.cpOrderId = "o1";
	order.orderInfo.goodsID = "diamond50";
	order.orderInfo.goodsName = "(50钻)";
	order.orderInfo.amount = 6;
	EXPECT_EQ(NetworkCommand::getOrderCreate(order)->getParamsJson(),
		R"_({"uid":"Ida \"the\\first\"","channelType":"8006","productId":"diamond50","productName":"(50\u94bb)","amount":"6"})_");
	EXPECT_EQ(NetworkCommand::getOrderResult(order)->getParamsJson(),
		R"_({"uid":"Ida \"the\\first\"","channelType":"8006","orderId":"o1"})_");
}

// The marker stands in front and once more inside, unless the text ends before.
TEST(OrderMessages, ComeBackFromTheScrambler) {
	const Scrambler scrambler("A 16");
	for(const std::string text : {"", "{}", "{\"uid\":\"\"}", "a text that is long enough for every marker"})
		for(int i = 0; i < 100; ++i) {
			const std::string body = scrambler.Scramble(text);
			const size_t letters = (text.size() + 2) / 3 * 4;
			const size_t number = body[0] - 'A';
			ASSERT_LT(number, 16u);
			ASSERT_EQ(body.size(), letters + (letters > number + 1 ? 2 : 1));
			ASSERT_EQ(scrambler.Unscramble(body), text);
		}
}

// Whatever a server sends, the game goes on.
TEST(OrderMessages, NonsenseIsAFailure) {
	const Scrambler scrambler("A 16");
	std::mt19937 chance(1);
	for(int i = 0; i < 10'000; ++i) {
		std::string body(chance() % 100, '\0');
		for(char &letter : body)
			letter = static_cast<char>(chance());
		LBPackage package("order/result");
		package.setResponse(scrambler.Unscramble(body));
		ASSERT_EQ(package.FailedCode, PARSE_RESPONSE_FAILED);
	}
}

TEST(OrderMessages, AnswersAreChecked) {
	static constexpr struct {
		const char *answer;
		int code;
	} ANSWERS[] = {
		{R"({"productId":"0"})", 0},
		{R"({"productId":"0","errorCode":0})", 0},
		{R"({"errorCode":-1})", 0},
		{R"({"errorCode":408})", SERVER_DEC_FAILED},
		{R"({"errorCode":1001})", LOGIN_AUTH_EXPIRED},
		// Cut to 32 bits this would be a success.
		{R"({"errorCode":4294967296})", PARSE_RESPONSE_FAILED},
		{R"({"errorCode":"none"})", PARSE_RESPONSE_FAILED},
		{R"({"errorCode":null})", PARSE_RESPONSE_FAILED},
		{R"(["productId"])", PARSE_RESPONSE_FAILED},
		{"\"productId\"", PARSE_RESPONSE_FAILED},
		{"{\"productId\":\"\xff\"}", PARSE_RESPONSE_FAILED},
		{"", PARSE_RESPONSE_FAILED},
	};
	for(const auto &[answer, code] : ANSWERS) {
		LBPackage package("order/result");
		package.setResponse(answer);
		EXPECT_EQ(package.FailedCode, code) << answer;
	}
	LBPackage package("order/result");
	package.setResponse(R"({"productId":0,"orderId":"7"})");
	EXPECT_EQ(package.getResponseParam("productId"), "0");
	EXPECT_EQ(package.getResponseText("productId"), std::nullopt);
	EXPECT_EQ(package.getResponseText("orderId"), "7");
	EXPECT_EQ(package.getResponseParam("amount"), std::nullopt);
}
