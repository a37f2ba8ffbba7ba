#include "ui/chests/RewardPanel.h"

#include "employees/EmployeeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "progress/EmployeeReward.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/SoundManager.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static constexpr float SPACE = 24;
static constexpr float WIDTH = 720, HEIGHT = 300;
static constexpr float FIRST_SCALE = 0.1f;
static constexpr float SCALE_SPEED = 1.5f, MOVE_SPEED = 1600;
static constexpr float TEXT_X = ChestReward::CARD_WIDTH + 2 * SPACE - WIDTH / 2;
static constexpr float NAME_SIZE = 44, STACK_SIZE = 38;
// A small stack is counted card by card; a large one takes a second.
static constexpr float SLOWEST_CARD = 0.25f;

// How each quality is called, shown and heard.
static constexpr struct {
	const char *text;
	Color color;
	float size;
	SFX sound;
} QUALITIES[] = {{"COMMON_CARD", {0.8f, 0.8f, 0.8f, 1}, 34, SFX::TREASURE_SMALL},
	{"RARE_CARD", {0.55f, 0.755f, 0.9f, 1}, 38, SFX::TREASURE_MEDIUM},
	{"LEGENDARY_CARD", {0.75f, 0.5f, 1, 1}, 42, SFX::TREASURE_BIG}};

void RewardPanel::Create(Vector2 chest, float newRestingHeight, float newWidestName) {
	start = chest;
	restingHeight = newRestingHeight;
	widestName = newWidestName;
	for(Handle<SceneObject> *line : {&nameText, &rarityText, &stackText})
		*line = Elements::AddText(object, "", {}, {});
	object->SetActive(false);
}

void RewardPanel::SetLine(SceneObject &line, const std::string &content, float size, float drop) {
	line.GetText()->SetText(content);
	Elements::FitText(line, size, widestName);
	line.SetPosition(TEXT_X, HEIGHT / 2 - SPACE - drop, -0.1f);
}

void RewardPanel::Show(const ChestReward &newReward) {
	reward = newReward;
	shownSeconds = nextCard = 0;
	shownAmount = -1;
	scale = FIRST_SCALE;
	object->SetPosition(start.x, start.y, 0);
	object->SetScale(scale, scale, 1);
	object->SetActive(true);
	card = reward.MakeCard(true);
	card->object->SetParent(object);
	card->object->SetPosition(SPACE - WIDTH / 2, SPACE - HEIGHT / 2, -0.1f);
	if(reward.GetEmployee())
		ShowEmployee();
	else
		ShowAmount();
}

void RewardPanel::Hide() {
	card->object->Destroy();
	object->SetActive(false);
}

// Counts up together with the number on the card.
void RewardPanel::ShowAmount() {
	const bool isGold = reward.kind == ChestReward::GOLD;
	const float part = std::min(shownSeconds / (isGold ? ChestReward::GOLD_SECONDS : ChestReward::FOOD_SECONDS), 1.f);
	const int shown = static_cast<int>(part * static_cast<float>(reward.amount));
	if(shown == shownAmount)
		return;
	shownAmount = shown;
	SetLine(*nameText, Fill(GetText(isGold ? "OFFER_CONTAINS_GOLD" : "OFFER_CONTAINS_UNICORN_FOOD"),
		"$NUMBER", shown), NAME_SIZE, SPACE);
}

void RewardPanel::ShowEmployee() {
	const EmployeeData &employee = *reward.GetEmployee();
	const auto &quality = QUALITIES[std::min(employee.qualityLevel, EmployeeData::QUALITY_LEGENDARY)];
	const bool isNew = reward.IsNew();
	SetLine(*nameText, employee.GetName(), NAME_SIZE, isNew ? 24 : 100);
	SetLine(*rarityText, GetText(quality.text), quality.size, isNew ? 80 : 156);
	rarityText->GetText()->SetColor(quality.color);
	if(isNew) {
		SetLine(*stackText, GetText("NEW_IN_TEAM"), STACK_SIZE, 164);
		reward.cards->PayOut(0);
	} else
		ShowCardCount();
	Play(isNew ? SFX::TREASURE_NEW : quality.sound);
}

void RewardPanel::ShowCardCount() {
	const int counted = reward.cards->ammount - reward.cards->remainingPayouts;
	const std::string &cards = GetText(counted == 1 ? "EMPLOYEE_TRAINING_ONE" : "EMPLOYEE_TRAINING_FOR");
	SetLine(*stackText, LocalizationManager::WithCount(cards, counted), STACK_SIZE, SPACE);
}

void RewardPanel::PayCards(float seconds) {
	EmployeeReward &cards = *reward.cards;
	nextCard -= seconds;
	if(cards.remainingPayouts < 1 || nextCard >= 0)
		return;
	nextCard = std::min(1 / static_cast<float>(cards.ammount), SLOWEST_CARD);
	cards.PayOut(1);
	ItemEmployee &tile = *card->object->Get<ItemEmployee>();
	++tile.stackSizeGain;
	tile.UpdateStackSize();
	ShowCardCount();
}

void RewardPanel::Update(float seconds) {
	Behaviour::Update(seconds);
	shownSeconds += seconds;
	scale = Approach(scale, 1, SCALE_SPEED * seconds);
	object->SetScale(scale, scale, 1);
	object->SetPosition(start.x, Approach(object->Position().y, restingHeight, MOVE_SPEED * seconds), 0);
	if(!reward.GetEmployee())
		ShowAmount();
	else if(!reward.IsNew())
		PayCards(seconds);
}
