#include "ui/quests/MenuComponentDailyChallengeStatus.h"

#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/quests/Medals.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentProgressBar.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<MenuComponentDailyChallengeStatus> TEMPLATE(PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_STATUS);

static constexpr int POINTS_PER_MEDAL = PlayerData::CHALLENGE_POINTS_PER_RANK;
static constexpr int LAST_MEDAL = static_cast<int>(std::size(MEDALS)) - 1;
static constexpr float BAR_HEIGHT = 64;
static constexpr float PICTURE_SCALE = 1.5f;
static constexpr Color INK{0.1f, 0.1f, 0.1f, 1};
static constexpr float SECONDS_BEFORE_COUNT = 1;
// Each frame counts one part of so many, and one point more.
static constexpr int COUNT_PARTS = 17;

void MenuComponentDailyChallengeStatus::AddComponents() {
	visualPoints = Player().challengePoints;
	visualMedal = std::clamp(Player().challengeRank, 0, LAST_MEDAL);
	Player().AddOutStandingChallengePoints();
	if(Player().challengePoints != visualPoints)
		countDelay = SECONDS_BEFORE_COUNT;

	const float rowWidth = width - 2 * spacer;
	const auto overview = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	overview->Create(this, 1, 38, rowWidth, spacer, scale);
	overview->AddButton(EventType::GAME_EVENT_SHOW_DAILY_CHALLENGE_OVERVIEW, {},
		GetText("AWARDS_OVERVIEW"), true, false);
	AddRow(overview);
	bar = ComponentProgressBar::Make(rowWidth, BAR_HEIGHT, 35);
	AddRow(bar);
	medalText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	medalText->CreateWithImage("", 30, rowWidth, spacer / 2, MEDALS[visualMedal].picture, PICTURE_SCALE, INK);
	AddRow(medalText);
	resultText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	resultText->Create("", 30, rowWidth, 0, INK);
	AddRow(resultText);
	headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(" ", 42, spacer);
	AddRow(headline);
	ShowMedal();
	GameEventManager::instance->Register(this);
}

void MenuComponentDailyChallengeStatus::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_SHOW_DAILY_CHALLENGE_OVERVIEW)
		Game().CreateDailyChallengeOverviewMenu();
}

// --- Texts

void MenuComponentDailyChallengeStatus::ShowMedal() {
	const Medal &medal = MEDALS[visualMedal];
	headline->SetText(
		GetText("AWARD") + LocalizationManager::GetColon() + GetText(medal.name));
	medalText->SetImage(medal.picture);
	medalText->SetText(GetText(medal.description));
	ShowResult();
}

// The running try counts as soon as it is better than the others.
static int BestScore(const QuestManager &quests) {
	const QuestData *running = quests.GetDailyQuestRunning();
	return std::max(quests.ladder.dailyChallengeBestScore, running ? running->tasks[0]->ammount : 0);
}

MenuComponentDailyChallengeStatus::Result MenuComponentDailyChallengeStatus::GetResult() const {
	const QuestManager &quests = Quests();
	const int score = BestScore(quests);
	const int points = quests.ladder.GetDailyChallengePointsResult(&Player(), score);
	if(points > 0)
		return {"AWARD_DESC_QUEST_POSITIVE", points, points};
	if(points == 0 || quests.ladder.dailyChallengeBestScore <= 0)
		return {};
	const bool isOver = !quests.HasDailyTry() && !quests.GetDailyQuestRunning();
	return {isOver ? "AWARD_DESC_QUEST_NOT_ENOUGH_POINTS" : "AWARD_DESC_QUEST_MORE_POINTS",
		quests.ladder.GetScoreForImprovement(&Player()) - score};
}

void MenuComponentDailyChallengeStatus::ShowResult() {
	visualResult = GetResult();
	resultText->SetText(Fill(GetText(visualResult.key), "$NUMBER", visualResult.number));
	LayOut();
	ShowPoints();
}

// With those that are still to be counted, or else those that today's result will bring.
void MenuComponentDailyChallengeStatus::ShowPoints() {
	const int from = visualMedal * POINTS_PER_MEDAL;
	const int missing = Player().challengePoints - visualPoints;
	const int gain = missing != 0 ? missing : visualResult.gain;
	std::string text = GetNumberText(visualPoints);
	if(visualMedal < LAST_MEDAL)
		text += " / " + GetNumberText(from + POINTS_PER_MEDAL);
	if(gain != 0)
		text += LocalizationManager::InBrackets((gain > 0 ? "+" : "-") + GetNumberText(std::abs(gain)));
	bar->SetText(text);
	bar->SetFill(static_cast<float>(visualPoints - from) / POINTS_PER_MEDAL);
}

void MenuComponentDailyChallengeStatus::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(visualPoints == Player().challengePoints) {
		if(GetResult() != visualResult)
			ShowResult();
	} else if((countDelay -= seconds) <= 0)
		CountPoints();
}

void MenuComponentDailyChallengeStatus::CountPoints() {
	const int missing = Player().challengePoints - visualPoints;
	visualPoints += missing / COUNT_PARTS + (missing > 0 ? 1 : -1);
	const int medal = std::clamp(visualPoints / POINTS_PER_MEDAL, 0, LAST_MEDAL);
	if(medal > visualMedal)
		Play(SFX::TREASURE_BIG);
	if(medal == visualMedal) {
		ShowPoints();
		return;
	}
	visualMedal = medal;
	ShowMedal();
}
