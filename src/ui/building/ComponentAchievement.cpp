#include "ui/building/ComponentAchievement.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentProgressBar.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/HonorSpawn.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

static const TemplateOf<ComponentAchievement> TEMPLATE(PrefabFactory::COMPONENT_ACHIEVEMENT);

static constexpr float SPACER = MenuBaseComponent::SPACER;
static constexpr float ICON = 168, BAR_HEIGHT = 64, BUTTON_WIDTH = 168;
static constexpr float CHECK_BOX = 48, CHECK_BOX_SCALE = 0.75f;
static constexpr float FONT_SIZE = 32, BAR_FONT_SIZE = 35, BUTTON_FONT_SIZE = 38;
static constexpr float HONOR_ICON = 48, BUTTON_BORDER = 14;
static constexpr float POP_SPEED = 3;
static constexpr const char *EMPTY_BOX = "GFX/Menu/button_checkbox_empty_64";
static constexpr const char *TICKED_BOX = "GFX/Menu/button_checkbox3_checked_64";
static constexpr const char *LOCKED_FRAME = "GFX/HUD/button_achievement_locked_168";
static constexpr const char *FRAMES[AchievementManager::MAX_STATUE_LEVEL] = {"GFX/HUD/button_achievement_bronze_168",
	"GFX/HUD/button_achievement_silver_168", "GFX/HUD/button_achievement_gold_168", "GFX/HUD/button_achievement_platin_168",
	"GFX/HUD/button_achievement_devil_168"};

static Handle<SceneObject> AddParagraph(SceneObject *parent, const std::string &text, float width) {
	return Elements::AddText(parent, text, {0, 0, 0}, {.size = FONT_SIZE, .face = {0.9f, 0.9f, 0.9f, 1},
		.outline = {0.3f, 0.3f, 0.3f, 0.5f}, .prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = width});
}

// From below: what it brings, the bar with the button beside it, what is to be done.
void ComponentAchievement::Create(MenuBaseComponent *section, const std::shared_ptr<AchievementData> &achievement,
		float newWidth) {
	menuComponentParent = section;
	data = achievement;
	width = newWidth;
	isLocked = Achievements().GetStatueLevel() < data->statueLevel;
	visualCollected = data->collected;
	const float left = ICON + 2 * SPACER, right = width - SPACER;

	const Handle<SceneObject> reward = AddParagraph(object, data->rewardText, right - left - CHECK_BOX - SPACER);
	const float rewardHeight = std::max(Elements::TextHeight(*reward), CHECK_BOX);
	reward->SetPosition(left + CHECK_BOX + SPACER, SPACER + rewardHeight / 2, -0.1f);
	checkBox = Elements::AddSprite(object, EMPTY_BOX, {left + CHECK_BOX / 2, SPACER + rewardHeight - CHECK_BOX / 2, -0.1f},
		CHECK_BOX_SCALE);

	const float barY = rewardHeight + 1.5f * SPACER;
	const float barWidth = right - left - BUTTON_WIDTH - SPACER / 2;
	bar = ComponentProgressBar::Make(barWidth, BAR_HEIGHT, BAR_FONT_SIZE,
		isLocked ? "HUD/default_blue_gray_bar" : "HUD/default_yellow_bar2");
	bar->object->SetParent(object);
	bar->object->SetPosition(left, barY, -0.1f);
	const float buttonX = right - BUTTON_WIDTH;
	if(!visualCollected)
		AddButton({buttonX, barY, -0.1f});
	checkMark = Elements::AddSprite(object, TICKED_BOX, {buttonX + BUTTON_WIDTH / 2, barY + BAR_HEIGHT / 2, -0.2f});

	const Handle<SceneObject> description = AddParagraph(object, data->descriptionText, right - left);
	const float descriptionY = barY + BAR_HEIGHT + SPACER, descriptionHeight = Elements::TextHeight(*description);
	description->SetPosition(left, descriptionY + descriptionHeight / 2, -0.1f);
	height = std::max(descriptionY + descriptionHeight + SPACER, ICON);

	const Handle<TiledBar> panel = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	panel->Create({"HUD/default_brown_bar"}, width - SPACER - ICON, height);
	panel->object->SetParent(object);
	panel->object->SetPosition(ICON + SPACER, 0, 0);
	AddPicture();
	ShowProgress();
	ShowState();
}

void ComponentAchievement::AddPicture() {
	const Vector3 corner{0, height - ICON, 0};
	frame = Elements::AddSprite(object, isLocked ? LOCKED_FRAME : FRAMES[data->statueLevel - 1], corner);
	icon = Elements::AddSprite(object, "GFX/Items/achievements/" + data->gfx,
		{corner.x + ICON / 2, corner.y + ICON / 2, -0.1f});
	// Its golden light stands behind the picture.
	overlay = Elements::AddSprite(object, "GFX/HUD/button_achievement_overlay1_168", {corner.x, corner.y, -0.05f});
}

// Honour for the taking. Grey until the goal is reached and the statue is high enough; then a tap tells what is missing.
void ComponentAchievement::AddButton(Vector3 corner) {
	button = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(corner);
	const Handle<TiledBar> face = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	face->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BUTTON_WIDTH, BAR_HEIGHT);
	face->object->SetParent(button->object);
	SceneObject *amount = Elements::AddText(face->object, "+" + std::to_string(data->honorPoints), {0, 0, 0},
		{.size = BUTTON_FONT_SIZE, .maxWidth = BUTTON_WIDTH - HONOR_ICON - 2 * BUTTON_BORDER});
	const float textWidth = Elements::TextWidth(*amount), x = (BUTTON_WIDTH - textWidth - HONOR_ICON) / 2;
	amount->SetPosition(x, BAR_HEIGHT / 2, -0.1f);
	SceneObject *honor = Elements::AddSprite(face->object, "GFX/HUD/honor_64",
		{x + textWidth + HONOR_ICON / 2, BAR_HEIGHT / 2, -0.1f}, 0.75f);

	button->CreateDynamic(face->object, BUTTON_WIDTH, BAR_HEIGHT, menuComponentParent->scale,
		menuComponentParent->menuParent->touchBaseZ - 1);
	button->SetAchievementCondition(data.get());
	button->SetClickEvent(EventType::GAME_EVENT_COMPLETE_ACHIEVEMENT, data);
	for(SceneObject *part : {face->object, amount, honor})
		button->AddSwitchableComponent(part);
	button->UpdateVisibleAffordable();
}

// Counts can fall below a goal that was reached; the bar stays full.
void ComponentAchievement::ShowProgress() {
	const int goal = data->amountRequirement;
	const int progress = data->achieved ? std::max(data->amount, goal) : data->amount;
	if(progress == visualProgress)
		return;
	visualProgress = progress;
	bar->SetText(GetNumberText(progress) + " / " + GetNumberText(goal));
	bar->SetFill(static_cast<float>(progress) / static_cast<float>(goal));
}

void ComponentAchievement::ShowState() {
	visualAchieved = data->achieved;
	visualCollected = data->collected;
	if(isLocked)
		icon->GetSprite().SetColor({0.7f, 0.7f, 0.7f, 0.8f});
	else {
		frame->GetSprite().SetColor(visualAchieved ? Color{1, 1, 1, 1} : Color{0.8f, 0.8f, 0.8f, 1});
		icon->GetSprite().SetColor(visualAchieved ? Color{1, 1, 1, 1} : Color{0.9f, 0.9f, 0.9f, 0.9f});
	}
	overlay->SetActive(visualCollected);
	checkMark->SetActive(visualCollected);
	checkBox->GetSprite().SetPicture(SpriteResourceManager::Load(visualCollected ? TICKED_BOX : EMPTY_BOX));
}

void ComponentAchievement::Update(float seconds) {
	BaseComponent::Update(seconds);
	ShowProgress();
	if(visualCollected != data->collected)
		Celebrate();
	if(visualAchieved != data->achieved || visualCollected != data->collected)
		ShowState();
	if(popTime > 0) {
		popTime = std::max(popTime - POP_SPEED * seconds, 0.f);
		Pop(std::min(popTime, 1 - popTime));
	}
}

void ComponentAchievement::Celebrate() {
	if(button)
		button->object->Destroy();
	const Handle<HonorSpawn> fountain = PrefabFactory::Create<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
	const Vector3 mark = checkMark->Position();
	fountain->Create(object, data->honorPoints, 1, 1);
	fountain->object->SetParent(object);
	fountain->object->SetPosition(mark.x, mark.y + BAR_HEIGHT / 2, -1);
	popTime = 1;
}

void ComponentAchievement::Pop(float size) {
	const float box = CHECK_BOX_SCALE * (1 + size), mark = 1 + size, picture = 1 + size / 3;
	checkBox->SetScale(box, box, 1);
	checkMark->SetScale(mark, mark, 1);
	icon->SetScale(picture, picture, 1);
}

void ComponentAchievement::Show() {
	if(button)
		button->Show();
}

void ComponentAchievement::Hide() {
	if(button)
		button->Hide();
}
