#include "ui/building/MenuComponentStatueSelection.h"

#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/building/ComponentDonation.h"
#include "ui/building/Grid.h"
#include "ui/building/ItemStatueSelect.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentStatueSelection> TEMPLATE(PrefabFactory::MENU_COMPONENT_STATUE_SELECTION);

static constexpr float STATUE_ITEM_SIZE = 150;
static constexpr float TITLE_SIZE = 45, HEADING_SIZE = 38, TEXT_SIZE = 32;
static constexpr const char *LOCKED_TEXTS[] = {"", "STATUE_SILVER_NOT_UNLOCKED", "STATUE_GOLD_NOT_UNLOCKED",
	"STATUE_PLATINUM_NOT_UNLOCKED", "STATUE_DEVELISH_NOT_UNLOCKED"};

static Handle<ComponentText> MakeHeadline(const char *key, float size, float spacer) {
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText(key), size, spacer);
	return headline;
}

void MenuComponentStatueSelection::AddComponents() {
	GameEventManager::instance->Register(this);
}

void MenuComponentStatueSelection::UpdateComponents() {
	RemoveAllComponents();
	subText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	subText->Create("", TEXT_SIZE, width, spacer);
	subText->SetColor({1, 1, 1, 1}, {0, 0, 0, 1});
	AddRow(subText);
	AddGrid();
	AddRow(MakeHeadline("SELECT_STATUE", TITLE_SIZE, spacer));
	Refresh();
	ForceHeightCorrection();
	UpdateBasePositions();
}

void MenuComponentStatueSelection::AddGrid() {
	itemList = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	itemList->Create(this, width - 2 * spacer, STATUE_ITEM_SIZE, STATUE_ITEM_SIZE, spacer,
		AchievementManager::MAX_STATUE_LEVEL, scale);
	for(int number = 1; number <= AchievementManager::MAX_STATUE_LEVEL; ++number) {
		const Handle<ItemStatueSelect> tile = PrefabFactory::Create<ItemStatueSelect>(PrefabFactory::ITEM_STATUE_SELECT);
		tile->Create(number, STATUE_ITEM_SIZE, STATUE_ITEM_SIZE, menuParent->touchBaseZ);
		itemList->AddItem(tile->object, number - 1);
	}
	AddRow(itemList);
}

void MenuComponentStatueSelection::Refresh() {
	Grid::ForEach<ItemStatueSelect>(*itemList, [](const ItemStatueSelect &tile) { tile.Refresh(); });
	UpdateDonation();
	const int statue = Achievements().statueSelectionHighlight;
	if(statue >= Achievements().statueLevel)
		subText->SetText(GetText(LOCKED_TEXTS[statue]) + LocalizationManager::GetGap()
			+ GetText("INTRODUCTION_TO_UNLOCK_STATUE"));
	else if(donation)
		subText->SetText(Fill(GetText("DONATE_TO_EARN_HONOR_POINTS"), "$NUMBER", Achievements().GetMaxGold(statue)));
	else
		subText->SetText(GetText("DEVELISH_STATUE_UNLOCKED"));
	LayOut();
}

// Between the explanation and the grid, for an unlocked statue that has a target.
void MenuComponentStatueSelection::UpdateDonation() {
	const int statue = Achievements().statueSelectionHighlight;
	if(donation && donation->statue == statue)
		return;
	if(donation) {
		RemoveRow(2);
		RemoveRow(1);
	}
	if(statue >= Achievements().statueLevel || Achievements().GetMaxGold(statue) <= 0)
		return;
	donation = ComponentDonation::Make(this, width - 2 * spacer, statue);
	InsertRow(donation, 1);
	InsertRow(MakeHeadline("DONATE_GOLD", HEADING_SIZE, spacer), 2);
}

void MenuComponentStatueSelection::OnObjectClicked(SceneObject *tile) {
	SelectStatue(tile->Get<ItemStatueSelect>()->GetID());
	Refresh();
}

// The first tap looks at a statue, the second one puts it up.
void MenuComponentStatueSelection::SelectStatue(int number) {
	if(Achievements().statueSelectionHighlight != number - 1) {
		Achievements().statueSelectionHighlight = number - 1;
		Play(SFX::KLICK_1);
	} else if(number <= Achievements().statueLevel) {
		Achievements().SetStatueSelected(number);
		GameEventManager::SendEvent(EventType::GAME_EVENT_CHOOSE_STATUE, number);
		Play(SFX::PLOPP_1);
	}
}

// The first statue is announced while no menu is open.
void MenuComponentStatueSelection::OnEventReceived(const GameEvent &event) {
	if(!object->IsActive() || componentList.empty())
		return;
	if(event.eventType == EventType::GAME_EVENT_DONATE_AT_STATUE)
		Donate(event.eventObject.Number(-1));
	else if(event.eventType == EventType::GAME_EVENT_VISUAL_STATUE_LVL_UP)
		Refresh();
}

void MenuComponentStatueSelection::Donate(int statue) {
	const int gold = Achievements().GetDonationSize(statue), xp = Achievements().GetRPReward(statue);
	if(!donation || donation->statue != statue || !Achievements().Donate(statue))
		return;
	donation->ShowDonation(gold, xp);
	Refresh();
}
