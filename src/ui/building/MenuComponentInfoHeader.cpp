#include "ui/building/MenuComponentInfoHeader.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TextFX.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

static const TemplateOf<MenuComponentInfoHeader> TEMPLATE(PrefabFactory::MENU_COMPONENT_INFO_HEADER);

static constexpr float PICTURE_SIZE = 200;
static constexpr float BAR_HEIGHT = 64;
static constexpr float INNER_BAR_BORDER = 4;
static constexpr float BAR_TEXT_BORDER = 16;
static constexpr float ADD_BUTTON_WIDTH = 216;
static constexpr float ADD_BUTTON_HEIGHT = 64;
static constexpr float LOCK_BUTTON_SIZE = 108;
static constexpr float PREVIE_STATUE_WIDTH = 80;
static constexpr float CLOSE_ICON_SIZE = 64;
static constexpr float CONFIG_SIZE = 48;
static constexpr float PLUS_SIZE = 45;
static constexpr float AMOUNT_X = 68;
static constexpr float AMOUNT_BORDER = 12;
static constexpr float CLOSE_BUTTON_SCALE = 1.25f;
static constexpr float CLOSE_BUTTON_BORDER = 2.5f;
// From here on the amount stands without its unit.
static constexpr int LONG_AMOUNT = 1000;
static constexpr int LAST_STATUE_WITH_SUCCESSOR = 4;
static constexpr int LOCK_FROM_CITY_LEVEL = 8;
static constexpr float HAND_DISTANCE = 90;
static constexpr float HONOR_DELAY = 1.5f;
static constexpr const char *BUILDING_PICTURES = "GFX/Buildings/common/";

static float BarFontSize() {
	return LocalizationManager::IsChinese() ? 31.f : 35.f;
}

static float AmountFontSize() {
	return LocalizationManager::IsChinese() ? 27.f : 32.f;
}

bool MenuComponentInfoHeader::IsStatue() const {
	return buildingData->bType == BuildingType::STATUE;
}

bool MenuComponentInfoHeader::IsLastStatue() const {
	return IsStatue() && buildingData->level > LAST_STATUE_WITH_SUCCESSOR;
}

bool MenuComponentInfoHeader::IsAtTopLevel() const {
	return buildingData->level >= GameManager::MAX_BUILDING_LEVEL;
}

void MenuComponentInfoHeader::AddComponents() {
	totalHeight = 2 * spacer + PICTURE_SIZE;
	centerStartX = 2 * spacer + PICTURE_SIZE;
	AddPicture();
	AddTexts();
	AddBar();
	AddButtons();
	GameEventManager::instance->Register(this);
}

void MenuComponentInfoHeader::AddPicture() {
	buildingButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	buildingBackground = Elements::AddSprite(buildingButton->object, "GFX/HUD/button_brown_focus_168x168", {0, 0, 0});
	frameWidth = buildingBackground->GetSprite().Size().x;
	const float frameScale = PICTURE_SIZE / frameWidth;
	buildingButton->object->SetParent(object);
	buildingButton->object->SetPosition(spacer, spacer, -0.1f);
	buildingButton->object->SetScale(frameScale, frameScale, 1);
	buildingButton->CreateDynamic(
		buildingBackground, frameWidth, frameWidth, scale * frameScale, menuParent->touchBaseZ + 1);
	buildingButton->AddSwitchableComponent(buildingBackground);

	SceneObject *config = Elements::AddSprite(buildingBackground, "GFX/HUD/config", {8, 8, -0.3f});
	Elements::FitSprite(*config, CONFIG_SIZE);
	config->GetSprite().SetAlpha(0.7f);
	buildingLocked = Elements::AddSprite(buildingBackground, "GFX/HUD/icon_dungeon_lock",
		{frameWidth / 2, frameWidth / 2, -0.3f}, 0);
	buildingLevel = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	buildingLevel->Create(1);
	buildingLevel->object->SetParent(buildingBackground);
	buildingLevel->object->SetPosition(frameWidth - spacer / 2, frameWidth - spacer / 2, -0.2f);
	buildingLevel->object->SetScale(1.45f, 1.45f, 1);
}

void MenuComponentInfoHeader::AddTexts() {
	buildingText = Elements::AddText(object, "", {centerStartX, totalHeight - 52, -0.1f}, {.size = 45});
	buildingSubText = Elements::AddText(object, "", {centerStartX, totalHeight - 104, -0.1f}, {.size = 34});
	addPriceText = Elements::AddText(object, "", {width - spacer, spacer + 26 + ADD_BUTTON_HEIGHT, -0.1f},
		{.size = 28, .alignment = TextAlignment::RIGHT, .outline = {0.5f, 0.5f, 0.5f, 1}});
}

void MenuComponentInfoHeader::AddBar() {
	outerBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	outerBar->Create({"HUD/default_white_outline_bar"}, PICTURE_SIZE, BAR_HEIGHT);
	outerBar->object->SetParent(object);
	outerBar->object->SetPosition(centerStartX, spacer, -0.1f);
	innerBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	innerBar->Create({"HUD/default_yellow_bar2"}, PICTURE_SIZE, BAR_HEIGHT - 2 * INNER_BAR_BORDER);
	innerBar->object->SetParent(object);
	innerBar->object->SetPosition(centerStartX + INNER_BAR_BORDER, spacer + INNER_BAR_BORDER, -0.2f);
	const Vector3 middle{centerStartX, spacer + BAR_HEIGHT / 2, -0.3f};
	xpText = Elements::AddText(object, "", middle, {.size = BarFontSize(), .alignment = TextAlignment::CENTER,
		.face = {0, 0, 0, 1}, .outline = {1, 1, 1, 1}});
	xpTextIcon = Elements::AddSprite(object, "GFX/HUD/honor_64", middle, 0.7f);
}

void MenuComponentInfoHeader::AddButtons() {
	const float touchZ = menuParent->touchBaseZ + 1;

	addButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	addBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	addBar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, ADD_BUTTON_WIDTH, ADD_BUTTON_HEIGHT);
	addBar->object->SetParent(addButton->object);
	SceneObject *addIcon = Elements::AddSprite(addBar->object, "GFX/Menu/plus", {32, 32, -0.1f});
	Elements::FitSprite(*addIcon, PLUS_SIZE);
	addText = Elements::AddText(addBar->object, "", {AMOUNT_X, 30, -0.1f}, {.size = AmountFontSize(),
		.face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.1f, 0.1f, 0.1f, 0.7f}});
	addButton->object->SetParent(object);
	addButton->object->SetPosition(width - spacer - ADD_BUTTON_WIDTH, spacer, -0.1f);
	addButton->CreateDynamic(addBar->object, ADD_BUTTON_WIDTH, ADD_BUTTON_HEIGHT, scale, touchZ);
	for(SceneObject *part : {addBar->object, addIcon, addText.Get()})
		addButton->AddSwitchableComponent(part);

	lockButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	lockButtonBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	lockButtonBar->Create({"HUD/default_green_bar5"}, LOCK_BUTTON_SIZE, LOCK_BUTTON_SIZE);
	lockButtonBar->object->SetParent(lockButton->object);
	SceneObject *lockIcon = Elements::AddSprite(lockButtonBar->object, "GFX/HUD/icon_dungeon_lock",
		{LOCK_BUTTON_SIZE / 2, LOCK_BUTTON_SIZE / 2, -0.1f}, 0.6f);
	lockButton->object->SetParent(object);
	lockButton->object->SetPosition(centerStartX, totalHeight - LOCK_BUTTON_SIZE - spacer, -0.1f);
	lockButton->CreateDynamic(lockButtonBar->object, LOCK_BUTTON_SIZE, LOCK_BUTTON_SIZE, scale, touchZ);
	lockButton->AddSwitchableComponent(lockButtonBar->object);
	lockButton->AddSwitchableComponent(lockIcon);

	exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	SceneObject *exitIcon = Elements::AddSprite(exitButton->object, "GFX/Menu/button_close_64", {0, 0, 0});
	exitButton->object->SetParent(object);
	exitButton->object->SetPosition(width - 2 * spacer - 48, totalHeight - 2 * spacer - 48, -0.1f);
	exitButton->object->SetScale(CLOSE_BUTTON_SCALE, CLOSE_BUTTON_SCALE, 1);
	exitButton->CreateDynamic(exitIcon, CLOSE_ICON_SIZE, CLOSE_ICON_SIZE, scale * CLOSE_BUTTON_SCALE, touchZ,
		CLOSE_BUTTON_BORDER);
	exitButton->AddSwitchableComponent(exitIcon);
}

void MenuComponentInfoHeader::UpdateComponents() {
	BuildingData *building = buildingData.get();
	refreshXPBar = showVisualChangeDif = visualCountdownRunning = false;
	addVisualXP = 0;
	visualChangeDelay = 0;
	visualXP = building->levelXP;
	visualLevel = building->level;
	visualMaxXP = building->GetCurrentLevelMaxXP();

	buildingText->AddText().SetText(building->GetBuildingName());
	buildingSubText->AddText().SetText(GetText("LEVEL") + " " + std::to_string(building->level));
	buildingLevel->SetLevel(building->level);
	UpdateBuildingIcon();
	UpdatePreviewIcon();

	barWidth = width - 3 * spacer - PICTURE_SIZE;
	if(!IsStatue())
		barWidth -= ADD_BUTTON_WIDTH + spacer;
	else if(!IsLastStatue())
		barWidth -= PREVIE_STATUE_WIDTH + spacer;
	outerBar->SetWidth(barWidth);
	UpdateBarFill();
	UpdateBarText();
	if(IsStatue())
		CreditStoredHonor();
	xpTextIcon->SetActive(IsStatue());
	PlaceBarText();

	UpdateForLockedState();
	buildingText->SetPosition(centerStartX + additionalLockButtonOffset, totalHeight - 52, -0.1f);
	buildingSubText->SetPosition(centerStartX + additionalLockButtonOffset, totalHeight - 104, -0.1f);

	buildingButton->SetClickEvent(EventType::GAME_EVENT_SHOW_MORE_BUILDING_INFO, building);
	exitButton->SetClickEvent(EventType::GAME_EVENT_CLOSE_BUILDING_MENU, building);
	UpdatePurchase();
	addButton->ForceRefreshVisibleAffordable();
}

// Honour that was won while the statue's menu was closed is paid in now, before the player's eyes.
void MenuComponentInfoHeader::CreditStoredHonor() {
	AchievementManager &achievements = Achievements();
	const int honor = achievements.storedHonorPoints;
	if(honor <= 0)
		return;
	achievements.storedHonorPoints = 0;
	buildingData->GainXP(honor);
	showVisualChangeDif = refreshXPBar = true;
	visualCountdownRunning = false;
	visualChangeDelay = HONOR_DELAY;
	addVisualXP += honor;
	UpdateBarText();
}

void MenuComponentInfoHeader::UpdatePurchase() {
	addValue = buildingData->GetBuyXPProgressValue();
	addPrice = buildingData->GetBuyXPProgressPrice();
	const bool canBuy = !IsStatue() && !IsAtTopLevel();
	addButton->object->SetActive(!IsStatue());
	if(IsStatue())
		addButton->Hide();
	addButton->SetClickEvent(canBuy ? EventType::GAME_EVENT_BUY_HOUSE_XP : EventType::NONE, buildingData);
	addButton->SetCosts(canBuy ? addPrice : 0, canBuy ? Currency::GOLD : Currency::CONDITIONAL_ALWAYS_DISABLED);
	const std::string amount = GetNumberText(addValue);
	addText->AddText().SetText(addValue < LONG_AMOUNT ? amount + " " + GetText("RP") : amount);
	Elements::FitText(*addText, AmountFontSize(), ADD_BUTTON_WIDTH - AMOUNT_X - AMOUNT_BORDER);
	addPriceText->AddText().SetText(!canBuy ? "" : GetText("COSTS") + LocalizationManager::GetColon()
		+ GetNumberText(addPrice) + " " + LocalizationManager::GetTextInside("GOLD"));
}

// In the story gold is to become experience, and nowhere is it cheaper.
void MenuComponentInfoHeader::UpdateTutorialPointer() {
	if(Tutorial().currentTutorialPointer == TutorialPointerTarget::POINT_TO_IMPROVE_BUILDINGS && !IsStatue()
			&& Player().GetGold() >= addPrice)
		TutorialHand::Add(tutorialPointer, addButton->object, {ADD_BUTTON_WIDTH / 2, -HAND_DISTANCE, -0.6f},
			TutorialPointer::SHOP, TutorialHand::UP);
	else
		TutorialHand::Remove(tutorialPointer);
}

void MenuComponentInfoHeader::UpdateBarText() {
	std::string text = GetNumberText(visualXP);
	const std::string border = " / " + GetNumberText(visualMaxXP);
	if(!IsStatue())
		text = visualLevel >= GameManager::MAX_BUILDING_LEVEL ? GetText("MAX") : text + border + " " + GetText("RP");
	else {
		if(showVisualChangeDif && addVisualXP > 0)
			text += LocalizationManager::InBrackets("+" + GetNumberText(addVisualXP));
		if(!IsLastStatue())
			text += border;
	}
	xpText->AddText().SetText(text);
	Elements::FitText(*xpText, BarFontSize(), barWidth - 2 * BAR_TEXT_BORDER);
	PlaceBarText();
}

// The honour symbol stands right of the number, and the two of them in the middle of the bar.
void MenuComponentInfoHeader::PlaceBarText() {
	const float middle = centerStartX + barWidth / 2;
	const float y = spacer + BAR_HEIGHT / 2;
	xpText->SetPosition(middle - (IsStatue() ? 24 : 0), y, -0.3f);
	xpTextIcon->SetPosition(middle + Elements::TextWidth(*xpText) / 2, y, -0.3f);
}

void MenuComponentInfoHeader::UpdateBarFill() {
	const float whole = barWidth - 2 * INNER_BAR_BORDER;
	const bool isFull = IsLastStatue() || visualLevel >= GameManager::MAX_BUILDING_LEVEL || visualMaxXP <= 0;
	const float part = isFull ? 1 : static_cast<float>(visualXP) / static_cast<float>(visualMaxXP);
	innerBar->SetWidth(whole * std::min(part, 1.f));
}

void MenuComponentInfoHeader::UpdateBuildingIcon() {
	if(buildingIcon)
		buildingIcon->Destroy();
	buildingIcon = Elements::AddSprite(buildingBackground, BUILDING_PICTURES + buildingData->GetPictureName(),
		{frameWidth / 2, spacer / 2, -0.1f});
	const Vector2 size = buildingIcon->GetSprite().Size();
	buildingScale = iconScale = iconTargetScale = (frameWidth - spacer) / std::max(size.x, size.y);
	buildingIcon->SetScale(buildingScale, buildingScale, 1);
}

// The next statue waits at the end of the bar.
void MenuComponentInfoHeader::UpdatePreviewIcon() {
	if(buildingIconPreview)
		buildingIconPreview->Destroy();
	if(!IsStatue() || IsLastStatue())
		return;
	const int next = Achievements().statueLevel + 1;
	buildingIconPreview = Elements::AddSprite(object,
		BUILDING_PICTURES + buildingData->gfxFileNameUnlocked + std::to_string(next),
		{width - spacer - PREVIE_STATUE_WIDTH / 2, spacer, -0.1f}, 0.4f);
}

// Shops can be closed once the town is large enough.
void MenuComponentInfoHeader::UpdateForLockedState() {
	const BuildingData &building = *buildingData;
	const bool canLock = building.bGroup == BuildingGroup::DUNGEON ? building.isClosed
		|| Buildings().MayCloseDungeon(building) : building.IsShop() && Player().GetCityLevel() >= LOCK_FROM_CITY_LEVEL;
	lockButton->SetClickEvent(EventType::GAME_EVENT_TOGGLE_BUILDING_LOCK, buildingData);
	lockButtonBar->object->SetActive(canLock);
	if(canLock)
		lockButton->Show();
	else
		lockButton->Hide();
	additionalLockButtonOffset = canLock ? LOCK_BUTTON_SIZE + spacer / 2 : 0;
}

void MenuComponentInfoHeader::Show() {
	MenuBaseComponent::Show();
	exitButton->Show();
	buildingButton->Show();
	if(!IsStatue())
		addButton->Show();
	if(lockButtonBar->object->IsActiveSelf())
		lockButton->Show();
}

void MenuComponentInfoHeader::Hide() {
	MenuBaseComponent::Hide();
	exitButton->Hide();
	addButton->Hide();
	buildingButton->Hide();
	lockButton->Hide();
	for(const Handle<TextFX> &text : xpFXList)
		if(text)
			text->object->Destroy();
	xpFXList.clear();
}
