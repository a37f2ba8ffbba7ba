#include "platform/ChannelGlue.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "platform/IAPManager.h"
#include "platform/LBPayOrderData.h"
#include "platform/LocalChannel.h"
#include "platform/NetworkMono.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"

static constexpr const char *ROLE_NAME = "Keeper of the vale";

ChannelGlue *ChannelGlue::instance = nullptr;
bool ChannelGlue::isLoggedInUser = false;
std::string ChannelGlue::username;

void ChannelGlue::OnCreated() {
	if(!instance)
		instance = this;
	isLoggedInUser = false;
	channel = object->Add<LocalChannel>();
}

ChannelGlue::~ChannelGlue() {
	if(instance == this)
		instance = nullptr;
}

bool ChannelGlue::hasOwnExitDialog() const {
	return channel->HasExitDialog();
}

void ChannelGlue::onExit() {
	channel->EndGame();
}

bool ChannelGlue::CheckIsChannel(int channelType) const {
	return channel->GetChannelType() == channelType;
}

const std::string &ChannelGlue::GetUserId() const {
	return channel->GetUserId();
}

std::string ChannelGlue::GetChannelType() const {
	return std::to_string(channel->GetChannelType());
}

// --- Login

void ChannelGlue::onInitSuccess() {
	onLogin();
}

void ChannelGlue::onLogin() {
	mLoginFailedPending = false;
	channel->Login();
}

void ChannelGlue::onLogoutSuccess() {
	mLogoutMark = true;
	Game().restartGame();
	onLogin();
}

void ChannelGlue::onSwitchAccountSuccess(const UserData &user) {
	mLogoutMark = true;
	Game().restartGame();
	onLoginSuccess(user);
}

void ChannelGlue::onLoginSuccess(const UserData &user) {
	Log("Logged in: " + user.username + " (" + user.useruid + ")");
	const bool comesBack = mLogoutMark;
	mLogoutMark = false;
	username = user.username;
	userdata = user;
	const bool isKnown = userdata.ReadUserName(username);
	isLoggedInUser = true;
	if(!isKnown)
		userdata.WirteUserName();
	if(comesBack) {
		Game().SwitchUser(username);
		Game().restartGameComplete();
		onEnterGame();
	}
}

void ChannelGlue::onLoginFailed(const std::string &message) {
	Log("Login failed: " + message);
	mLoginFailedPending = true;
	if(mLogoutMark)
		onLogin();
}

// --- Who plays

// Channels want every field filled. What this game doesn't have is a fixed word, here and in onPay, spelled as they know it.
LBGameRoleInfo ChannelGlue::createGameRoleInfo() const {
	const PlayerData &player = Player();
	LBGameRoleInfo role;
	role.serverName = "服务器";
	role.serverID = "1";
	role.gameRoleName = ROLE_NAME;
	role.gameRoleID = "000001";
	role.gameRoleBalance = std::to_string(player.diamonds);
	role.vipLevel = "1";
	role.gameRoleLevel = std::to_string(player.cityLevel);
	role.partyName = "partyName";
	role.roleCreateTime = "roleCreateTime";
	return role;
}

void ChannelGlue::onRoleCreated() {
	channel->RoleCreated(createGameRoleInfo());
}

void ChannelGlue::onEnterGame() {
	channel->RoleEntered(createGameRoleInfo());
}

void ChannelGlue::onRoleUpdated() {
	channel->RoleUpdated(createGameRoleInfo());
}

// --- Payments

void ChannelGlue::onPay(const std::string &productId) {
	const IAPManager::ProductInfo &product = *IAPManager::GetProduct(productId);
	const auto order = std::make_shared<LBPayOrderData>();
	order->userId = GetUserId();
	order->channelType = GetChannelType();
	order->gameRoleInfo = createGameRoleInfo();
	LBOrderInfo &info = order->orderInfo;
	info.goodsID = product.id;
	info.goodsName = std::string("(") + product.name + ")";
	info.goodsDesc = product.desc;
	info.quantifier = "个";
	info.extrasParams = "extparma";
	info.price = product.otherPrice;
	info.amount = product.price;
	info.count = product.count;
	GameEventManager::SendEvent(EventType::GAME_EVENT_REQUEST_ORDER_CREATE, order);
}

void ChannelGlue::payImpl(const std::shared_ptr<LBPayOrderData> &order) {
	Log("payImpl cpOrderId:" + order->cpOrderId);
	lastPayment = order->cpOrderId;
	payments[lastPayment] = order;
	channel->Pay(order->orderInfo, order->gameRoleInfo);
}

static void LogAnswer(const char *title, const LBPayResult &result) {
	Log(std::string(title) + " orderId: " + result.orderId + ", cpOrderId: " + result.cpOrderId);
}

// Some channels don't say which payment they mean: then it is the last one.
void ChannelGlue::onPaySuccess(const LBPayResult &answer) {
	LogAnswer("onPaySuccess", answer);
	LBPayResult result = answer;
	if(result.orderId.empty() || result.cpOrderId.empty())
		result = {lastPayment, lastPayment, lastPayment};
	if(result.cpOrderId.empty()) {
		Log("onPaySuccess payResult is empty, pendingPayResult == null");
		return;
	}
	std::shared_ptr<LBPayOrderData> &order = payments[result.cpOrderId];
	if(!order) {
		order = std::make_shared<LBPayOrderData>();
		order->cpOrderId = result.cpOrderId;
		order->userId = GetUserId();
		order->channelType = GetChannelType();
	}
	order->payResult = result;
	NetworkMono::mInstance->MarkPaid(order);
	GameEventManager::SendEvent(EventType::GAME_EVENT_REQUEST_ORDER_RESULT, order);
}

void ChannelGlue::onPayFailed(const LBPayResult &result) {
	LogAnswer("onPayFailed", result);
	GameEventManager::SendEvent(EventType::GAME_EVENT_ORDER_CANCEL_OR_FAILED, result.cpOrderId);
}

void ChannelGlue::onPayCancel(const LBPayResult &result) {
	LogAnswer("onPayCancel", result);
	GameEventManager::SendEvent(EventType::GAME_EVENT_ORDER_CANCEL_OR_FAILED, result.cpOrderId);
}
