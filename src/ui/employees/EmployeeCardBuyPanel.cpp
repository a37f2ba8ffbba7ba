#include "ui/employees/EmployeeCardBuyPanel.h"

#include "employees/EmployeeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static constexpr int FIRST_LEVEL = 4;
static constexpr float SPACER = EmployeeCard::SPACER;
static constexpr float WIDTH = 600, HEIGHT = 260;
static constexpr float BUTTON_WIDTH = WIDTH - 2 * SPACER, BUTTON_HEIGHT = 96;
static constexpr float EXIT_SIZE = 64;
static constexpr float SPEED = 6, FIRST_STATE = 0.1f;
static constexpr float HEADLINE_WIDTH = 470, PRICE_SIZE = 36, PRICE_WIDTH = 500;

bool EmployeeCardBuyPanel::IsOffered(const EmployeeData &employee) {
	return employee.employeeCollected && Player().cityLevel >= FIRST_LEVEL;
}

void EmployeeCardBuyPanel::Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 corner,
		float scale, float touchZ) {
	if(holder)
		return;
	employeeData = employee;
	isOpen = true;
	state = FIRST_STATE;
	holder = SceneObject::Create("BuyPanel");
	static constexpr const char *BOXES[]
		= {"HUD/employee_normal_box", "HUD/employee_rare_box", "HUD/employee_legendary_box"};
	box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({BOXES[std::min(employee->qualityLevel, EmployeeData::QUALITY_LEGENDARY)]}, WIDTH, HEIGHT);
	box->object->SetParent(holder);
	box->object->SetPosition(-WIDTH, -HEIGHT, 0);
	holder->SetParent(card);
	holder->SetPosition(corner.x, corner.y, -5);

	// Touches on the panel go no further.
	const Vector3 place = box->object->WorldPosition();
	BlockingLayer *blocker = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	blocker->object->SetParent(holder);
	blocker->Create(place.x, place.y, WIDTH * scale, HEIGHT * scale, touchZ);

	const Handle<DefaultButton> exit = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	exit->object->SetParent(box->object);
	exit->object->SetPosition(WIDTH - SPACER - 56, HEIGHT - SPACER - 56, -0.1f);
	SceneObject *cross = Elements::AddSprite(exit->object, "GFX/Menu/button_close_64", {0, 0, 0});
	exit->CreateDynamic(cross, EXIT_SIZE, EXIT_SIZE, scale, touchZ - 0.02f);
	exit->SetClickEvent(EventType::GAME_EVENT_CLOSE_BUY_INSTANT_POINTS);

	Elements::AddText(box->object, GetText("INSTANT_BUY"), {SPACER + 8, HEIGHT - 20 - SPACER, -0.1f},
		EmployeeCard::OnPaper(42, TextAlignment::LEFT, HEADLINE_WIDTH));
	priceText = Elements::AddText(
		box->object, "", {SPACER + 8, BUTTON_HEIGHT + 60, -0.1f}, EmployeeCard::OnPaper(PRICE_SIZE));
	priceIcon = Elements::AddSprite(box->object, "GFX/HUD/diamond", {0, 0, 0}, 0.35f);
	AddPriceButton(scale, touchZ - 0.1f);
	UpdatePrice();
	holder->SetScale(state, state, 1);
}

void EmployeeCardBuyPanel::AddPriceButton(float scale, float touchZ) {
	buyButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	buyButton->object->SetParent(box->object);
	buyButton->object->SetPosition(SPACER, SPACER, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BUTTON_WIDTH, BUTTON_HEIGHT);
	bar->object->SetParent(buyButton->object);
	buyText = Elements::AddText(bar->object, "", {BUTTON_WIDTH / 2 - 34, BUTTON_HEIGHT / 2, -0.1f},
		{.size = 38, .alignment = TextAlignment::CENTER});
	buyIcon = Elements::AddSprite(bar->object, "GFX/HUD/diamond", {0, 0, 0}, 0.4f);
	buyButton->CreateDynamic(bar->object, BUTTON_WIDTH, BUTTON_HEIGHT, scale, touchZ);
	buyButton->SetClickEvent(EventType::GAME_EVENT_BUY_INSTANT_POINT, employeeData);
	for(SceneObject *part : {bar->object, buyText.Get(), buyIcon.Get()})
		buyButton->AddSwitchableComponent(part);
}

// Each card makes the next one dearer.
void EmployeeCardBuyPanel::UpdatePrice() {
	visiblePointsBought = employeeData->pointsBought;
	const int price = employeeData->GetInstantBuyCost();
	priceText->AddText().SetText(LocalizationManager::WithCount(GetText("EMPLOYEE_TRAINING_ONE"), 1)
		+ LocalizationManager::GetColon() + std::to_string(price));
	Elements::FitText(*priceText, PRICE_SIZE, PRICE_WIDTH);
	priceIcon->SetPosition(SPACER + 8 + Elements::TextWidth(*priceText) + 32, BUTTON_HEIGHT + 60, -0.1f);
	buyText->AddText().SetText(GetText("BUY_FOR") + " " + std::to_string(price));
	buyIcon->SetPosition(BUTTON_WIDTH / 2 + Elements::TextWidth(*buyText) / 2 + 2, BUTTON_HEIGHT / 2, -0.1f);
	buyButton->SetCosts(price, Currency::DIAMONDS);
}

void EmployeeCardBuyPanel::Close() {
	if(!isOpen)
		return;
	isOpen = false;
	Play(SFX::WUUMP_1);
}

void EmployeeCardBuyPanel::Update(float seconds) {
	if(!holder)
		return;
	if(visiblePointsBought != employeeData->pointsBought)
		UpdatePrice();
	state = Approach(state, isOpen ? 1 : 0, SPEED * seconds);
	holder->SetScale(state, state, 1);
	if(state <= 0)
		holder->Destroy();
}
