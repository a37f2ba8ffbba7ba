#include "ui/quests/ComponentQuestHeader.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<ComponentQuestHeader> TEMPLATE(PrefabFactory::COMPONENT_QUEST_HEADER);

static constexpr float HEIGHT = 96;
static constexpr float RIGHT_BORDER = 10;
static constexpr float BUTTON_SIZE = 64;

static const char *ButtonPicture(const QuestData &quest) {
	return quest.hasTimeLimit && quest.isActive ? "GFX/Menu/button_set_back_64" : "GFX/Menu/button_exchange1_64";
}

float ComponentQuestHeader::GetHeight() const {
	return HEIGHT;
}

void ComponentQuestHeader::Create(MenuBaseComponent *section, QuestData *quest, float newWidth, float spacer, float scale) {
	menuComponentParent = section;
	questData = Share(quest);
	width = newWidth;
	float right = width - spacer - RIGHT_BORDER;
	const bool canChange = questData->questType == QuestType::NORMAL || questData->questType == QuestType::WITH_TIME_LIMIT;
	if(canChange && !questData->isSolved) {
		AddButton(spacer, scale);
		right -= BUTTON_SIZE + spacer / 2;
	}
	if(questData->hasTimeLimit) {
		timerText = Elements::AddText(object, LongestTime(), {right, HEIGHT / 2, -0.1f},
			{.size = 28, .alignment = TextAlignment::RIGHT, .face = {0.1f, 0.1f, 0.1f, 1}, .outline = {0, 0, 0, 0},
				.prefab = PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB});
		right -= Elements::TextWidth(*timerText) + spacer;
		timerText->SetActive(false);
	}
	Elements::AddText(object, questData->GetHeaderString(), {spacer, HEIGHT / 2, -0.1f},
		{.size = 42, .maxWidth = right - spacer});
}

void ComponentQuestHeader::AddButton(float spacer, float scale) {
	exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	exitButton->object->SetParent(object);
	exitButton->object->SetPosition(width - spacer - RIGHT_BORDER - BUTTON_SIZE + spacer / 2, (HEIGHT - BUTTON_SIZE) / 2,
		-0.1f);
	exitIcon = Elements::AddSprite(exitButton->object, ButtonPicture(*questData), {0, 0, -0.1f});
	exitButton->CreateDynamic(exitIcon, BUTTON_SIZE, BUTTON_SIZE, scale, menuComponentParent->menuParent->touchBaseZ + 1, 2);
	exitButton->SetClickEvent(EventType::GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON, questData);
	exitButton->AddSwitchableComponent(exitIcon);
	showsSetBack = questData->isActive;
}

static std::string TimeText(std::string_view label, int seconds) {
	const std::string &text = GetText(label);
	return seconds < 0 ? text : text + " " + CountdownToLongString(seconds);
}

// The title keeps out of its way.
std::string ComponentQuestHeader::LongestTime() const {
	static constexpr int LONG = 20 * 3600;
	switch(questData->questType) {
		case QuestType::DAILY_CHALLENGE: return TimeText("ENDS_IN", LONG);
		case QuestType::SUPER_TRADER_CHALLENGE: return TimeText("READY_IN", LONG);
		default: return TimeText("STILL", 0);
	}
}

// Between two tries the challenges tell how long the day lasts, or when the trader has time again.
ComponentQuestHeader::Clock ComponentQuestHeader::GetClock() const {
	if(questData->isActive)
		return {"STILL", static_cast<int>(questData->timeLeft)};
	const QuestManager &quests = Quests();
	if(questData->questType == QuestType::DAILY_CHALLENGE) {
		const int seconds = quests.GetSecondsToChallengeEnd();
		return seconds > 0 ? Clock{"ENDS_IN", seconds} : Clock{};
	}
	if(questData->questType == QuestType::SUPER_TRADER_CHALLENGE) {
		const int seconds = quests.GetSecondsToSuperTraderChallenge();
		return seconds > 0 ? Clock{"READY_IN", seconds} : questData->isFailed ? Clock{"READY", -1} : Clock{};
	}
	return questData->isFailed ? Clock{"STILL", 0} : Clock{};
}

void ComponentQuestHeader::Update(float seconds) {
	BaseComponent::Update(seconds);
	if(timerText) {
		if(const Clock clock = GetClock(); clock != visualClock) {
			visualClock = clock;
			timerText->SetActive(!clock.label.empty());
			if(!clock.label.empty())
				timerText->GetText()->SetText(TimeText(clock.label, clock.seconds));
		}
	}
	if(!exitButton)
		return;
	// What is earned can't be changed any more.
	if(questData->isSolved)
		exitButton->object->Destroy();
	else if(questData->hasTimeLimit && questData->isActive != showsSetBack) {
		showsSetBack = questData->isActive;
		exitIcon->GetSprite().SetPicture(SpriteResourceManager::Load(ButtonPicture(*questData)));
	}
}

void ComponentQuestHeader::Show() {
	if(exitButton)
		exitButton->Show();
}

void ComponentQuestHeader::Hide() {
	if(exitButton)
		exitButton->Hide();
}
