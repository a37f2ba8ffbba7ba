#include "TestServer.h"

#include "engine/Folders.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "platform/LBPayResult.h"
#include "platform/LocalChannel.h"
#include "platform/OrderDesk.h"
#include "platform/net/LBPackage.h"
#include "platform/net/NetworkProxy.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <chrono>
#include <filesystem>
#include <semaphore>
#include <thread>

#include <dlfcn.h>
#include <netdb.h>
#include <netinet/in.h>
#include <unistd.h>

using namespace com::lumbrook::net;
using namespace std::chrono_literals;

static std::string Answer(const std::string &status, const std::string &headers, const std::string &body) {
	return "HTTP/1.1 " + status + "\r\n" + headers + "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

static std::string GoodAnswer() {
	return Answer("200 OK", "", Scrambler("").Scramble(R"({"productId":"0"})"));
}

static void Silence(Connection &client) {
	while(!client.ReadRequest().empty()) {}
}

static const std::string authorityFile
	= (std::filesystem::temp_directory_path() / ("keepvale-authority-" + std::to_string(getpid()))).string();

static const Certificate &Authority() {
	static const struct Saved : Certificate {
		Saved() : Certificate("Keepvale's test authority", "", -1, 1, nullptr) { Save(authorityFile); }
		~Saved() { std::filesystem::remove(authorityFile); }
	} authority;
	return authority;
}

// What comes of a question. The game's frames go on meanwhile.
static int Ask(const std::string &address, const std::string &authority) {
	NetworkProxy proxy(address, authority);
	const auto package = std::make_shared<LBPackage>("order/result");
	int code = -1;
	package->mResponseHandler = [&](const LBPackage &answer) { code = answer.FailedCode; };
	proxy.sendPackage(package);
	while(code < 0) {
		proxy.MainThreadLateUpdate();
		std::this_thread::sleep_for(1ms);
	}
	return code;
}

static constexpr struct {
	const char *name;
	TestServer::Talk talk;
	int code;
} SERVERS[] = {
	{"a good answer", [](Connection &client) {
		client.ReadRequest();
		client.Write(GoodAnswer());
	}, 0},
	{"an error", [](Connection &client) {
		client.ReadRequest();
		client.Write(Answer("500 Broken", "", "sorry"));
	}, HTTP_STATUS_FAILED},
	{"nonsense", [](Connection &client) {
		client.ReadRequest();
		client.Write(Answer("200 OK", "", "What?"));
	}, PARSE_RESPONSE_FAILED},
	{"boxes in boxes", [](Connection &client) {
		client.ReadRequest();
		const std::string boxes = std::string(20'000, '[') + std::string(20'000, ']');
		client.Write(Answer("200 OK", "", Scrambler("").Scramble(R"({"productId":)" + boxes + "}")));
	}, 0},
	{"no HTTP", [](Connection &client) {
		client.ReadRequest();
		client.Write("220 mail.example ESMTP\r\n\r\n");
	}, HTTP_STATUS_FAILED},
	{"closed at once", [](Connection &) {}, HTTP_STATUS_FAILED},
	{"closed in the headers", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 OK\r\nContent-");
	}, PARSE_RESPONSE_FAILED},
	{"closed in the answer", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\nA");
	}, HTTP_STATUS_FAILED},
	{"a first line without end", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 ");
		while(client.Write(std::string(10'000, 'x'))) {}
	}, HTTP_STATUS_FAILED},
	{"headers without end", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 OK\r\n");
		while(client.Write("X-More: " + std::string(1000, 'x') + "\r\n")) {}
	}, HTTP_STATUS_FAILED},
	{"an answer without end", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 OK\r\n\r\n");
		while(client.Write(std::string(10'000, 'x'))) {}
	}, HTTP_STATUS_FAILED},
	{"a huge answer is promised", [](Connection &client) {
		client.ReadRequest();
		client.Write("HTTP/1.1 200 OK\r\nContent-Length: 100000000000\r\n\r\n");
		while(client.Write(std::string(10'000, 'x'))) {}
	}, HTTP_STATUS_FAILED},
	{"sent on to another place", [](Connection &client) {
		const bool hasMoved = client.ReadRequest().starts_with("POST /new ");
		client.Write(hasMoved ? GoodAnswer() : Answer("301 Moved", "Location: /new\r\n", ""));
	}, 0},
	{"sent in a circle", [](Connection &client) {
		const bool isThere = client.ReadRequest().starts_with("POST /there ");
		client.Write(Answer("307 Moved", isThere ? "Location: /order/result\r\n" : "Location: /there\r\n", ""));
	}, HTTP_STATUS_FAILED},
};

TEST(OrderServer, AnswersAreTakenAsTheyCome) {
	const Certificate certificate("localhost", "DNS:localhost", -1, 1, &Authority());
	for(const bool isSecure : {false, true})
		for(const auto &[name, talk, code] : SERVERS) {
			const TestServer server(talk, isSecure ? &certificate : nullptr);
			EXPECT_EQ(Ask(server.Address(isSecure), authorityFile), code) << name << (isSecure ? " over https" : "");
		}
}

TEST(OrderServer, NeedsTheAddressOfAWebServer) {
	for(const char *address : {"", "localhost", "ftp://localhost", "file:///etc/passwd", "http://", "http://localhost:65536",
			"http://[::1", "http://ida:secret@localhost", "http://localhost/ HTTP/1.1\r\nHost: b"})
		EXPECT_EQ(Ask(address, ""), NOCONNECTION) << address;
}

// --- Names that only these tests know

// Both count as names of this machine: no other network is needed, and no proxy asked.
static constexpr const char *MANY_MACHINES = "127.orders.example", *LOST_NAME = "127.lost.example";
// The first one takes no more calls, and nobody is at the second.
static constexpr const char *MACHINES[] = {"::1", "127.0.0.2", "127.0.0.1"};
static std::counting_semaphore isSearching(0);

extern "C" int getaddrinfo(const char *name, const char *service, const addrinfo *wanted, addrinfo **found) {
	static const auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
	if(name && std::string(name) == LOST_NAME) {
		isSearching.release();
		std::this_thread::sleep_for(5s);
		return EAI_AGAIN;
	}
	if(!name || std::string(name) != MANY_MACHINES)
		return ask(name, service, wanted, found);
	int result = EAI_NONAME;
	for(const char *machine : MACHINES)
		if(ask(machine, service, wanted, found) == 0) {
			found = &(*found)->ai_next;
			result = 0;
		}
	return result;
}

// Many networks can reach only some of them.
TEST(OrderServer, IsFoundAtAnyOfItsMachines) {
	const TestServer server(SERVERS[0].talk);
	const std::string port = server.Address(false).substr(std::string("http://localhost:").size());
	const int busy = socket(AF_INET6, SOCK_STREAM, 0), client = socket(AF_INET6, SOCK_STREAM, 0);
	sockaddr_in6 place{};
	place.sin6_family = AF_INET6;
	place.sin6_port = htons(static_cast<uint16_t>(std::stoi(port)));
	place.sin6_addr = in6addr_loopback;
	bind(busy, reinterpret_cast<const sockaddr *>(&place), sizeof place);
	listen(busy, 0);
	connect(client, reinterpret_cast<const sockaddr *>(&place), sizeof place);
	EXPECT_EQ(Ask(std::string("http://") + MANY_MACHINES + ":" + port, ""), 0);
	close(client);
	close(busy);
}

// A safe question is never repeated where others can read it.
TEST(OrderServer, NeverLeadsOutOfTheSafeConnection) {
	static std::string openAddress;
	const TestServer open([](Connection &client) {
		client.ReadRequest();
		client.Write(GoodAnswer());
	});
	openAddress = open.Address(false);
	const Certificate certificate("localhost", "DNS:localhost", -1, 1, &Authority());
	const TestServer safe([](Connection &client) {
		client.ReadRequest();
		client.Write(Answer("307 Moved", "Location: " + openAddress + "/\r\n", ""));
	}, &certificate);
	EXPECT_EQ(Ask(safe.Address(true), authorityFile), HTTP_STATUS_FAILED);
}

TEST(OrderServer, HasToProveItsName) {
	const Certificate stranger("Somebody", "", -1, 1, nullptr);
	const struct {
		const char *name;
		const Certificate certificate;
	} CERTIFICATES[] = {
		{"another name", {"localhost", "DNS:elsewhere.example", -1, 1, &Authority()}},
		{"expired", {"localhost", "DNS:localhost", -2, -1, &Authority()}},
		{"not yet valid", {"localhost", "DNS:localhost", 1, 2, &Authority()}},
		{"a strange authority", {"localhost", "DNS:localhost", -1, 1, &stranger}},
	};
	for(const auto &[name, certificate] : CERTIFICATES) {
		const TestServer server(SERVERS[0].talk, &certificate);
		EXPECT_NE(Ask(server.Address(true), authorityFile), 0) << name;
	}
	const Certificate good("localhost", "DNS:localhost", -1, 1, &Authority());
	const TestServer server(SERVERS[0].talk, &good);
	EXPECT_NE(Ask(server.Address(true), ""), 0) << "an authority that the system doesn't know";
	EXPECT_NE(Ask(server.Address(true), authorityFile + ".missing"), 0) << "no authority's file";
	EXPECT_EQ(Ask(server.Address(true), authorityFile), 0);
}

static void ExpectToLeave(const std::string &address, const std::function<void()> &waitUntilAsked) {
	auto proxy = std::make_unique<NetworkProxy>(address, authorityFile);
	proxy->sendPackage(std::make_shared<LBPackage>("order/result"));
	waitUntilAsked();
	const auto start = std::chrono::steady_clock::now();
	proxy.reset();
	EXPECT_LT(std::chrono::steady_clock::now() - start, 1s) << address;
}

// A player who leaves doesn't wait for a server that is silent, in the handshake or after it, nor for its name.
TEST(OrderServer, HoldsNobodyBack) {
	const Certificate certificate("localhost", "DNS:localhost", -1, 1, &Authority());
	const struct {
		const Certificate *certificate;
		bool isSecure;
	} CASES[] = {{nullptr, false}, {nullptr, true}, {&certificate, true}};
	for(const auto &[ownCertificate, isSecure] : CASES) {
		TestServer server(Silence, ownCertificate);
		ExpectToLeave(server.Address(isSecure), [&] { server.WaitForClient(); });
	}
	ExpectToLeave(std::string("http://") + LOST_NAME, [] { isSearching.acquire(); });
}

// The whole game at a real server: the order is made there, and only its word brings the goods.
TEST(OrderServer, SellsDiamonds) {
	TestServer server([](Connection &client) {
		const bool isNew = client.ReadRequest().starts_with("POST /shop/order/create ");
		client.Write(Answer("200 OK", "", Scrambler("").Scramble(isNew
			? R"({"cpOrderID":"o1","productId":"diamond300","productName":"300","amount":"30"})"
			: R"({"orderId":"o1","productId":"diamond300"})")));
	});
	Settings::Set("ORDER_SERVER", server.Address(false) + "/shop");
	GameRun run;
	run.Start("Ida", "en");
	Settings::Clear();
	LocalChannel &channel = *ChannelGlue::getInstance()->channel;
	const PlayerData &player = Player();
	channel.desk = std::make_shared<OrderDesk>(Folders::Data() + "/till.json");
	GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_DIAMONDS_START, 300);
	const auto playUntil = [&](const auto &isDone) {
		const auto start = std::chrono::steady_clock::now();
		while(!isDone() && std::chrono::steady_clock::now() - start < 30s) {
			run.Frame();
			std::this_thread::sleep_for(1ms);
		}
	};
	playUntil([&] { return channel.payingOrder == "o1"; });
	ASSERT_EQ(channel.payingOrder, "o1");
	// Some channels don't say what was paid.
	ChannelGlue::getInstance()->onPaySuccess({});
	playUntil([&] { return player.diamonds > 0; });
	EXPECT_EQ(player.diamonds, 300);
}
