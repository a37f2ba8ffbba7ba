#include "tutorial/TutorialDialog.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "engine/Utf8.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TabToContinue.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static const TemplateOf<TutorialDialog> TEMPLATE(PrefabFactory::TUTORIAL_DIALOG);

static constexpr float MOVE_SPEED = 5;
static constexpr float SLIM_SCREEN = 1.7f;
static constexpr float SPEAKER_SCALE = 0.8f;
static constexpr float TEXT_WIDTH = 0.6f;
static constexpr float BUBBLE_MARGIN = 48;
// The bubble hangs over the speaker's head.
static constexpr float BUBBLE_GAP = 16;
static constexpr Color DARK{0.15f, 0.15f, 0.15f, 1};
// The prompt waits until even a slow reader is through.
static constexpr float FIRST_PROMPT_SECONDS = 2.5f, PROMPT_SECONDS = 5, PROMPT_SECONDS_PER_LETTER = 0.05f;

static const char *PictureOf(TutorialSpeaker speaker) {
	switch(speaker) {
		case TutorialSpeaker::OLD_MAN: return "GFX/Tutorial/speaker_old_guy_1";
		case TutorialSpeaker::VAMPIRE: return "GFX/Tutorial/speaker_vampire_1";
		default: return "GFX/Tutorial/speaker_unicorn_1";
	}
}

void TutorialDialog::Create(const TutorialScriptDialog &tsd) {
	dialog = tsd;
	const float missing = std::max(SLIM_SCREEN - GameManager::GetScreenRatio(), 0.f);
	scale = GameManager::GetDefaultScale() - 1.875f * missing * missing;
	scaledWidth = Screen::Width() / scale;
	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);
	AddSpeaker();
	AddBubble();
	AddPrompt();
	UpdateDialogPart();
	ShowBubble(false);
	GameEventManager::instance->Register(this);
}

// All speakers are drawn looking to the right; at the right edge they are mirrored.
void TutorialDialog::AddSpeaker() {
	speakerPicture = PictureOf(dialog.speaker);
	speaker = Elements::AddSprite(contentHolder, speakerPicture, {}, SPEAKER_SCALE);
	speakerSize = {speaker->GetSprite().Size().x * SPEAKER_SCALE, speaker->GetSprite().Size().y * SPEAKER_SCALE};
	speakerFaceOverlay = Elements::AddSprite(speaker, speakerPicture, {0, 0, dialog.isLeft ? -0.1f : 0.1f});
	speaker->SetFlip(dialog.isLeft ? 0 : 180);
	PlaceSpeaker();
}

// He slides in from beyond the edge.
void TutorialDialog::PlaceSpeaker() {
	const float middle = (status - 0.5f) * speakerSize.x;
	speaker->SetPosition(dialog.isLeft ? middle : scaledWidth - middle, speakerSize.y / 2, -0.1f);
}

void TutorialDialog::AddBubble() {
	speechBubbleBody = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	speechBubbleBody->Create({"Tutorial/speech_bubble_body"}, 2 * BUBBLE_MARGIN, 2 * BUBBLE_MARGIN);
	speechBubbleBody->object->SetParent(contentHolder);
	speechBubbleBody->object->SetScale(1, 1, 1);
	speechBubbleFinish = Elements::AddSprite(contentHolder, "GFX/Tutorial/speech_bubble_finish", {});
	speechBubbleFinish->SetFlip(dialog.isLeft ? 0 : 180);
	dialogText = Elements::AddText(contentHolder, "", {}, {.size = 34, .face = DARK, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = scaledWidth * TEXT_WIDTH});
}

void TutorialDialog::AddPrompt() {
	static bool isFirstInSession = true;
	const float letters = static_cast<float>(CountCharacters(dialog.dialogParts.front().text));
	tabToContinue = PrefabFactory::Create<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
	tabToContinue->Create(std::exchange(isFirstInSession, false) ? FIRST_PROMPT_SECONDS
		: PROMPT_SECONDS + PROMPT_SECONDS_PER_LETTER * letters);
	tabToContinue->object->SetParent(contentHolder);
	tabToContinue->object->SetScale(1, 1, 1);
	const float barHeight = Game().GetBottomBarManager()->GetBottomBarHeight() / scale;
	tabToContinue->object->SetPosition(scaledWidth * (dialog.isLeft ? 0.75f : 0.25f), barHeight + 48, -5);
}

void TutorialDialog::UpdateDialogPart() {
	const TutorialScriptDialog::DialogPart &part = dialog.dialogParts[currentDialogPart];
	speakerFaceOverlay->SetActive(part.frame > 0);
	if(part.frame > 0)
		speakerFaceOverlay->GetSprite().SetPicture(SpriteResourceManager::Load(speakerPicture + std::to_string(part.frame)));

	dialogText->GetText()->SetText(part.text);
	const float w = Elements::TextWidth(*dialogText), h = Elements::TextHeight(*dialogText);
	const float x = dialog.isLeft ? speakerSize.x / 2 : scaledWidth - speakerSize.x / 2 - w;
	const float y = speakerSize.y + BUBBLE_GAP;
	speechBubbleBody->SetSize(w + 2 * BUBBLE_MARGIN, h + 2 * BUBBLE_MARGIN);
	speechBubbleBody->object->SetPosition(x - BUBBLE_MARGIN, y, -0.3f);
	speechBubbleFinish->SetPosition(x + w / 2, y + 10, -0.4f);
	dialogText->SetPosition(x, y + BUBBLE_MARGIN + h / 2, -0.5f);
}

void TutorialDialog::ShowBubble(bool isShown) {
	speechBubbleBody->SetOpacity(isShown ? 1 : 0);
	speechBubbleFinish->SetActive(isShown);
	dialogText->SetActive(isShown);
}

void TutorialDialog::NextDialogPart() {
	if(++currentDialogPart < dialog.dialogParts.size()) {
		UpdateDialogPart();
		return;
	}
	phase = MOVE_OUT;
	ShowBubble(false);
	tabToContinue->Remove();
}

void TutorialDialog::Update(float seconds) {
	Behaviour::Update(seconds);
	status = Approach(status, phase == MOVE_OUT ? 0 : 1, seconds * MOVE_SPEED);
	if(phase == MOVE_IN && status >= 1) {
		phase = READING;
		ShowBubble(true);
	}
	PlaceSpeaker();
	if(phase == MOVE_OUT && status <= 0) {
		object->Destroy();
		Tutorial().TriggerTutorialDialogDone();
	}
}

// A tap while he slides only hurries him, so that nobody misses his first page.
void TutorialDialog::OnEventReceived(const GameEvent &event) {
	if(event.eventType != EventType::GAME_EVENT_CLICKED_DURING_TUTORIAL)
		return;
	if(phase == READING)
		NextDialogPart();
	else
		status = phase == MOVE_IN ? 1 : 0;
}
