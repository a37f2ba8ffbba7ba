#include "shop/MenuComponentDiamonds.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/IAPManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shop/ItemDiamondsSale.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/InfoTouchText.h"

#include <vector>

static const TemplateOf<MenuComponentDiamonds> TEMPLATE(PrefabFactory::MENU_COMPONENT_DIAMONDS);

static std::vector<const char *> GetPacks() {
	std::vector<const char *> packs;
	for(const IAPManager::ProductInfo &product : IAPManager::productList)
		if(product.grantEvent == EventType::GAME_EVENT_BUY_DIAMONDS_FINISH)
			packs.push_back(product.id);
	return packs;
}

void MenuComponentDiamonds::AddComponents() {
	const std::vector<const char *> packs = GetPacks();
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	itemListComponent->Create(this, width - 2 * spacer, ItemDiamondsSale::WIDTH, ItemDiamondsSale::HEIGHT, spacer,
		static_cast<int>(packs.size()), scale, {"background_diamond_blue_280x360"});
	AddRow(itemListComponent);
	int number = 0;
	for(const char *pack : packs) {
		const Handle<ItemDiamondsSale> tile = PrefabFactory::Create<ItemDiamondsSale>(PrefabFactory::ITEM_DIAMONDS_SALE);
		tile->Create(pack, number + 1, menuParent->touchBaseZ, scale);
		itemListComponent->AddItem(tile->object, number++);
	}
	const Handle<ComponentText> title = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	title->Create(GetText("BUY_DIAMONDS"), 42, spacer);
	AddRow(title);
	GameEventManager::instance->Register(this);
}

void MenuComponentDiamonds::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	const bool isWaiting = !Player().paymentPendingList.empty();
	if(isWaiting != showRestoreButton)
		ShowRestoreButton(isWaiting);
}

void MenuComponentDiamonds::ShowRestoreButton(bool isShown) {
	showRestoreButton = isShown;
	if(isShown) {
		const auto row = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
		row->Create(this, 1, 41, width - 2 * spacer, spacer, scale);
		row->AddButton(EventType::GAME_EVENT_RESTORE_TRANSACTION, {}, GetText("PAYMENT_CHECK_MY_ORDER"), true, false);
		InsertRow(row, 0);
	} else
		RemoveRow(0);
	ForceHeightCorrection();
	UpdateBasePositions();
}

void MenuComponentDiamonds::OnObjectClicked(SceneObject *object) {
	const ItemDiamondsSale *tile = object->Get<ItemDiamondsSale>();
	if(!tile)
		return;
	const Vector3 place = object->WorldPosition();
	PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)->Create(
		Fill(GetText("NUMBER_OF_DIAMONDS"), "$NUMBER", tile->GetAmount()),
		GetText("DIAMONDS_SHOP_DESCRIPTION"), place.x + ItemDiamondsSale::WIDTH / 2 * scale,
		place.y + ItemDiamondsSale::HEIGHT / 2 * scale, InfoTouchText::FRONT);
}

void MenuComponentDiamonds::OnEventReceived(const GameEvent &event) {
	if(event.eventType != EventType::GAME_EVENT_BUY_DIAMONDS_FINISH)
		return;
	for(const auto &cell : itemListComponent->itemList) {
		const ItemDiamondsSale &tile = *cell.item->Get<ItemDiamondsSale>();
		if(tile.GetAmount() == event.eventObject.Number())
			tile.ShowDiamonds();
	}
}
