#include "platform/NetworkMono.h"

#include "engine/Folders.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "platform/IAPManager.h"
#include "platform/LBPayOrderData.h"
#include "platform/LocalChannel.h"
#include "platform/OrderDesk.h"
#include "platform/PaymentDialog.h"
#include "platform/net/LBPackage.h"
#include "platform/net/LocalNetworkProxy.h"
#include "platform/net/NetworkCommand.h"
#include "platform/net/NetworkProxy.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"

#include <algorithm>
#include <charconv>

using namespace com::lumbrook::net;

static constexpr const char *DESK_FILE = "/orders.json";
// In place of the product while an order is not paid.
static constexpr const char *NOT_PAID = "0";
static constexpr float SECONDS_BETWEEN_CHECKS = 5;
// Whoever has paid may go on playing and buying, even if the order server is silent.
static constexpr float LONGEST_LOCK_AFTER_PAYMENT = 20;
// All of them hold the goods then.
static constexpr int AUTOSAVE_FILES = 3;
// A count that is a little too low after a crash does no harm.
static constexpr int ANSWERS_BETWEEN_WRITES = 10;
// This channel is known to report late.
static constexpr int SLOW_CHANNEL = 8006;
static constexpr int SLOW_CHANNEL_ANSWERS = 2;

NetworkMono *NetworkMono::mInstance = nullptr;

NetworkMono::NetworkMono() = default;

NetworkMono::~NetworkMono() {
	mInstance = nullptr;
}

void NetworkMono::OnCreated() {
	mInstance = this;
	const std::string server = Settings::Text("ORDER_SERVER");
	if(!server.empty()) {
		mNetworkProxy = std::make_unique<NetworkProxy>(server, Settings::Text("ORDER_SERVER_AUTHORITY"));
		return;
	}
	// Only the local channel tells it who has paid. With any other one and no server, payments bring nothing.
	const auto desk = std::make_shared<OrderDesk>(Folders::Data() + DESK_FILE);
	ChannelGlue::getInstance()->channel->desk = desk;
	mNetworkProxy = std::make_unique<LocalNetworkProxy>(desk);
}

void NetworkMono::OnFirstFrame() {
	GameEventManager::instance->Register(this);
}

void NetworkMono::Update(float seconds) {
	Behaviour::Update(seconds);
	mNetworkProxy->MainThreadLateUpdate();
	ForgetSavedOrders();
}

void NetworkMono::OnEventReceived(const GameEvent &event) {
	const Order order = Share(event.eventObject.Get<LBPayOrderData>());
	switch(event.eventType) {
		case EventType::GAME_EVENT_REQUEST_ORDER_CREATE:
			if(order)
				requestOrderCreate(order);
			break;
		case EventType::GAME_EVENT_REQUEST_ORDER_RESULT:
			if(const Order listed = order ? mOrderMgr.getPendingOrder(order->cpOrderId) : nullptr; listed && MayAsk(*listed))
				requestOrderResult(listed);
			break;
		case EventType::GAME_EVENT_ORDER_CANCEL_OR_FAILED:
			if(const std::string *id = event.eventObject.As<std::string>())
				OnPaymentEnded(*id);
			break;
		// A game has begun, or another one.
		case EventType::GAME_EVENT_HUD_STARTED: StartAgain(); break;
		default: break;
	}
}

// --- The order is made

void NetworkMono::requestOrderCreate(const Order &order) {
	lockOwner = order;
	const std::shared_ptr<LBPackage> package = NetworkCommand::getOrderCreate(*order);
	package->mResponseHandler = [this, order](const LBPackage &answer) { handleRespOrderCreate(answer, order); };
	mNetworkProxy->sendPackage(package);
}

static int WholeNumber(const std::string &text) {
	int number = 0;
	const char *end = text.data() + text.size();
	return std::from_chars(text.data(), end, number).ptr == end ? number : 0;
}

// The player may pay only for an order that can be confirmed later and that no crash makes us forget.
void NetworkMono::handleRespOrderCreate(const LBPackage &package, const Order &order) {
	const PlayerData &player = Player();
	if(order != lockOwner || !player.purchasePending)
		return;
	const std::string id = package.getResponseText("cpOrderID").value_or("");
	const std::string productId = package.getResponseText("productId").value_or("");
	const int amount = WholeNumber(package.getResponseText("amount").value_or(""));
	const Order known = mOrderMgr.getPendingOrder(id);
	const bool isTaken = player.orders.IsGranted(id) || (known && (known->payed || known->userId != order->userId));
	if(package.FailedCode || id.empty() || isTaken || !IAPManager::GetProduct(productId) || amount < 1) {
		RefusePayment(order);
		return;
	}
	order->cpOrderId = order->orderInfo.cpOrderID = order->orderInfo.extrasParams = id;
	order->orderInfo.goodsID = productId;
	order->orderInfo.goodsName = package.getResponseText("productName").value_or("");
	order->orderInfo.amount = amount;
	const Order listed = mOrderMgr.addPendingOrder(order);
	if(!mOrderMgr.serializePendingOrder()) {
		mOrderMgr.clearOrder(id);
		RefusePayment(order);
		return;
	}
	Log("handle [orderCreate] cpOrderId:" + id + " productId:" + productId);
	lockOwner = listed;
	listed->sdkPaying = true;
	ChannelGlue::getInstance()->payImpl(listed);
}

void NetworkMono::RefusePayment(const Order &order) {
	EndLock(order);
	PaymentDialog::ShowFailure();
}

// --- The player has paid, or not

void NetworkMono::MarkPaid(const Order &order) {
	Order listed = mOrderMgr.getPendingOrder(order->cpOrderId);
	if(!listed)
		listed = mOrderMgr.addPendingOrder(order);
	listed->payResult = order->payResult;
	listed->productId = listed->orderInfo.goodsID;
	listed->payed = true;
	listed->sdkPaying = false;
	mOrderMgr.serializePendingOrder();
	After(LONGEST_LOCK_AFTER_PAYMENT, [this, listed] { EndLock(listed); });
}

// What was paid stays, whatever the channel says afterwards. Without a number it means the payment that is going on.
void NetworkMono::OnPaymentEnded(const std::string &cpOrderId) {
	const Order order = cpOrderId.empty() ? lockOwner : mOrderMgr.getPendingOrder(cpOrderId);
	if(!order || order->cpOrderId.empty())
		return;
	order->sdkPaying = false;
	if(!order->payed)
		mOrderMgr.clearOrder(order->cpOrderId);
	EndLock(order);
}

void NetworkMono::EndLock(const Order &order) {
	if(order != lockOwner)
		return;
	lockOwner = nullptr;
	Game().SetPurchasePending(false);
}

// For a moment another player may be logged in than the one whose game still runs.
static bool IsFromPlayer(const LBPayOrderData &order) {
	return order.userId == ChannelGlue::getInstance()->GetUserId()
		&& Game().playingUser == ChannelGlue::username;
}

bool NetworkMono::HasPaidOrder(const std::string &productId) const {
	return std::ranges::any_of(mOrderMgr.PendingOrderList(), [&](const Order &order) {
		return order->payed && order->orderInfo.goodsID == productId && IsFromPlayer(*order)
			&& !Player().orders.IsGranted(order->cpOrderId);
	});
}

// --- Is it paid?

// Every game begins with all questions open.
void NetworkMono::StartAgain() {
	lockOwner = nullptr;
	for(const Order &order : mOrderMgr.PendingOrderList()) {
		order->requesting = order->sdkPaying = false;
		order->requestCount = order->autosavesBefore = 0;
	}
	delayCheckOrdersStart();
}

void NetworkMono::delayCheckOrdersStart() {
	StopWaiting(waitingForCheck);
	waitingForCheck = After(SECONDS_BETWEEN_CHECKS, [this] { AskNextOrder(0); });
}

// One a frame. The list may change meanwhile; what is passed over has its turn in the next round.
void NetworkMono::AskNextOrder(size_t next) {
	if(Game().isLoading) {
		delayCheckOrdersStart();
		return;
	}
	const std::vector<Order> &orders = mOrderMgr.PendingOrderList();
	while(next < orders.size() && !MayAsk(*orders[next]))
		++next;
	if(next >= orders.size())
		return;
	requestOrderResult(orders[next]);
	After(0, [this, next] { AskNextOrder(next + 1); });
}

// Only for the player himself, and not forever: what was given up has one more chance in each game.
bool NetworkMono::MayAsk(const LBPayOrderData &order) const {
	const int chances = order.failedResponseCount < LBPayOrderData::MAX_FAILED_COUNT ? LBPayOrderData::MAX_FAILED_COUNT : 1;
	return !order.requesting && !order.sdkPaying && order.requestCount < chances
		&& IsFromPlayer(order)
		&& !Player().orders.IsGranted(order.cpOrderId);
}

void NetworkMono::requestOrderResult(const Order &order) {
	order->requesting = true;
	++order->requestCount;
	const std::shared_ptr<LBPackage> package = NetworkCommand::getOrderResult(*order);
	package->mResponseHandler = [this, order](const LBPackage &answer) { handleRespOrderResult(answer, order); };
	mNetworkProxy->sendPackage(package);
}

// The answer is for the order that we asked about, whatever else it names.
void NetworkMono::handleRespOrderResult(const LBPackage &package, const Order &order) {
	order->requesting = false;
	delayCheckOrdersStart();
	if(package.FailedCode || order->done || !IsFromPlayer(*order))
		return;
	const std::string productId = package.getResponseParam("productId").value_or("");
	if(productId == NOT_PAID)
		OnNotPaid(order);
	else if(!IAPManager::GetProduct(productId))
		Log("The order server names a product that isn't sold");
	else if(Player().orders.Confirm(order->cpOrderId, productId)) {
		Log("handle [orderResult] cpOrderId:" + order->cpOrderId + " productId:" + productId);
		Game().GetIAPManager()->ProcessPurchaseWithID(productId);
	}
}

void NetworkMono::OnNotPaid(const Order &order) {
	const int count = ++order->failedResponseCount;
	Log("handle [orderResult] productId=0, failedCount:" + std::to_string(count));
	if(count == SLOW_CHANNEL_ANSWERS && ChannelGlue::getInstance()->CheckIsChannel(SLOW_CHANNEL))
		EndLock(order);
	if(count >= LBPayOrderData::MAX_FAILED_COUNT && !order->payed)
		mOrderMgr.clearOrder(order->cpOrderId);
	else if(count % ANSWERS_BETWEEN_WRITES == 0)
		mOrderMgr.serializePendingOrder();
}

// --- The goods are there

void NetworkMono::OnGoodsGranted(const std::string &cpOrderId) {
	const Order order = mOrderMgr.getPendingOrder(cpOrderId);
	if(!order)
		return;
	order->autosavesBefore = Player().orders.autosaves;
	EndLock(order);
}

// An order may go once every autosave has its goods. Whichever file the next start takes, they are in it.
void NetworkMono::ForgetSavedOrders() {
	const PlayerData &player = Player();
	if(std::exchange(seenAutosaves, player.orders.autosaves) == player.orders.autosaves)
		return;
	const std::vector<Order> orders = mOrderMgr.PendingOrderList();
	for(const Order &order : orders)
		if(player.orders.IsGranted(order->cpOrderId) && player.orders.autosaves - order->autosavesBefore >= AUTOSAVE_FILES)
			mOrderMgr.clearOrder(order->cpOrderId);
}
