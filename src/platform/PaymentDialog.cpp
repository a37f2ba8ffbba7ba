#include "platform/PaymentDialog.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "platform/IAPManager.h"
#include "platform/LBOrderInfo.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<PaymentDialog> TEMPLATE(PaymentDialog::PREFAB);

static constexpr float NOTICE_SECONDS = 4;
static constexpr float HEADLINE_SIZE = 42, TEXT_SIZE = 32;

namespace {
	class PaymentQuestion : public MenuBaseComponent {
	public:
		std::string goods;
		std::string price;

		// The rows, from the lowest.
		void AddComponents() override {
			baseComponentSpacer = spacer;
			ComponentFullButton &fail = AddButtons(1, TEXT_SIZE);
			fail.AddNeutralButton(EventType::GAME_EVENT_ANSWER_PAYMENT, false, GetText("PAYMENT_FAIL"));
			ComponentFullButton &others = AddButtons(2, HEADLINE_SIZE);
			others.AddButton(EventType::GAME_EVENT_ANSWER_PAYMENT, true, 0, GetText("PAYMENT_PAY"), true, true,
				Currency::OTHER);
			others.AddButton(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ,
				GetText("ABORT"), false, false);
			AddText(goods + "\n" + price + "\n\n" + GetText("PAYMENT_TEST_DESC"));
			const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
			headline->Create(GetText("PAYMENT_TEST"), HEADLINE_SIZE, spacer);
			AddRow(headline);
		}

	private:
		ComponentFullButton &AddButtons(int count, float fontSize) {
			const auto row = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
			row->Create(this, count, fontSize, width - 2 * spacer, spacer, scale);
			AddRow(row);
			return *row;
		}
		void AddText(const std::string &text) {
			const auto row = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
			row->Create(text, TEXT_SIZE, width, spacer);
			AddRow(row);
		}
	};
}

// The sign of the running purchase makes way: the player has something to do again.
Handle<PaymentDialog> PaymentDialog::Open(const LBOrderInfo &order) {
	GameManager &game = Game();
	const Handle<PaymentDialog> dialog = game.GetScreens().Make<PaymentDialog>(ScreenKind::PAYMENT);
	if(!dialog)
		return nullptr;
	game.RemoveVisualPending();
	dialog->goods = IAPManager::GetGoodsText(order.goodsID);
	dialog->price = "¥" + std::to_string(static_cast<int>(order.amount));
	dialog->Create(DEPTH);
	return dialog;
}

void PaymentDialog::ShowFailure() {
	InfoTouchText::ShowNotice(GetText("PAYMENT_NOT_POSSIBLE"), Screen::Width() / 2, Screen::Height() / 2, NOTICE_SECONDS);
}

void PaymentDialog::InitComponents() {
	StaticOverlayMenu::InitComponents();
	PaymentQuestion *question = SceneObject::Create("PaymentQuestion")->Add<PaymentQuestion>();
	question->goods = goods;
	question->price = price;
	question->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(question);
}

void PaymentDialog::OnEventReceived(const GameEvent &event) {
	StaticOverlayMenu::OnEventReceived(event);
	if(event.eventType == EventType::GAME_EVENT_ANSWER_PAYMENT)
		Close();
}
