#include "shop/ItemDiamondsSale.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/IAPManager.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/DiamondSpawn.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

#include <cmath>

static const TemplateOf<ItemDiamondsSale> TEMPLATE(PrefabFactory::ITEM_DIAMONDS_SALE);

static constexpr float SPACER = 16;
static constexpr float BUTTON_HEIGHT = 80;
static constexpr float BAR_WIDTH = ItemDiamondsSale::WIDTH - 2 * SPACER;
static constexpr float PICTURE_SCALE = 0.825f;

void ItemDiamondsSale::Create(const std::string &product, int number, float touchDepth, float scale) {
	BaseItem::Create(WIDTH, HEIGHT, touchDepth);
	const IAPManager::ProductInfo &pack = *IAPManager::GetProduct(product);
	amount = pack.count;
	price = pack.otherPrice;
	diamondGFX = Elements::AddSprite(object, "GFX/Items/diamonds/diamond_bundle" + std::to_string(number), {0, 0, 0},
		PICTURE_SCALE);
	const float pictureHeight = diamondGFX->GetSprite().Size().y * PICTURE_SCALE;
	diamondGFX->SetPosition(WIDTH / 2, BUTTON_HEIGHT + SPACER + pictureHeight / 2 + 8, -0.1f);
	AddAmount(pictureHeight + BUTTON_HEIGHT + 3 * SPACER);
	AddPriceButton(product, scale);
}

void ItemDiamondsSale::AddAmount(float y) {
	const SceneObject *number = Elements::AddText(object, GetNumberText(amount), {WIDTH / 2 - 20, y, -0.1f},
		{.size = LocalizationManager::IsChinese() ? 37.f : 40.f, .alignment = TextAlignment::CENTER});
	Elements::AddSprite(object, "GFX/HUD/diamond", {WIDTH / 2 + Elements::TextWidth(*number) / 2 + 8, y + 1, -0.1f}, 0.375f);
}

void ItemDiamondsSale::AddPriceButton(const std::string &product, float scale) {
	const Handle<DefaultButton> button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(SPACER, SPACER, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5"}, BAR_WIDTH, BUTTON_HEIGHT);
	bar->object->SetParent(button->object);
	if(GameManager::USE_VORLIND_AS_CURRENCY)
		AddVorlinds(bar->object);
	else
		Elements::AddText(bar->object, IAPManager::GetPriceString(product), {BAR_WIDTH / 2, BUTTON_HEIGHT / 2, -0.1f},
			{.size = 34, .alignment = TextAlignment::CENTER, .maxWidth = BAR_WIDTH - 2 * SPACER});
	button->CreateDynamic(bar->object, BAR_WIDTH, BUTTON_HEIGHT, scale, touchZ + 1);
	button->SetClickEvent(EventType::GAME_EVENT_BUY_DIAMONDS_START, amount, price);
	button->AddSwitchableComponent(bar->object);
}

void ItemDiamondsSale::AddVorlinds(SceneObject *bar) const {
	const int vorlinds = static_cast<int>(std::floor(price / GameManager::VORLIND_TO_EURO));
	const SceneObject *text = Elements::AddText(bar, GetNumberText(vorlinds),
		{BAR_WIDTH / 2 - 25, BUTTON_HEIGHT / 2, -0.1f}, {.size = 34, .alignment = TextAlignment::CENTER});
	Elements::AddSprite(bar, "GFX/HUD/vorlind128",
		{BAR_WIDTH / 2 + Elements::TextWidth(*text) / 2 + 3, BUTTON_HEIGHT / 2, -0.1f}, 0.35f);
}

void ItemDiamondsSale::ShowDiamonds() const {
	const Handle<DiamondSpawn> burst = PrefabFactory::Create<DiamondSpawn>(PrefabFactory::DIAMOND_SPAWN);
	burst->Create(diamondGFX, amount, 0.5f, 1);
	burst->object->SetParent(diamondGFX);
	burst->object->SetPosition(0, 0, 0);
}
