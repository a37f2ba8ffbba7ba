#include "town/HeroSelectOverlay.h"

#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/HeroCard2.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<HeroSelectOverlay> TEMPLATE(PrefabFactory::HERO_SELECT_OVERLAY);

static constexpr int PICKS_BEFORE_REFILL = 2, ALL_PICKS = 3;
static constexpr int COLUMNS = 2;
static constexpr float MARGIN = 1.1f;
static constexpr float MOVE_SPEED = 5, SLOWEST_MOVE = 300;
static constexpr float CLICK_SCALE_SPEED = 1;
static constexpr float PRESSED_SCALE = 1.05f, SELECTED_SCALE = 1.025f;
// Two taps so close together pick a hero, too.
static constexpr float DOUBLE_TAP_SECONDS = 0.5f;
static constexpr float VEIL = 0.4f;
static constexpr float HEADER_HEIGHT = 96;
static constexpr float HUD_HEIGHT = 312;
static constexpr float HEADER_ROOM = 72;
static constexpr float OUTSIDE = 32;
static constexpr float GLOW = 0.045f;

// Among the first six heroes of a game, these suit a beginner.
static bool IsRecommended(const HeroData &hero) {
	return hero.uniqueID == 0 || hero.uniqueID == 3 || hero.uniqueID == 5;
}

static bool IsFirstSelection() {
	const PlayerData &player = Player();
	return player.cityLevel == 1 && player.heroCount == 0;
}

void HeroSelectOverlay::Create() {
	hintShown = Heroes().currentUniqueIDCount > 0;
	HeroFactory factory;
	for(int i = 0; i < CARDS; ++i) {
		cards[i].hero = factory.CreateHero();
		AddCard(i);
	}
	cardWidth = cards[0].card->GetWidth();
	cardHeight = cards[0].card->GetHeight();
	outside = {-MARGIN * cardWidth, BoardPlace(0).y};
	for(int i = 0; i < CARDS; ++i) {
		Card &card = cards[i];
		card.center = outside;
		card.target = BoardPlace(i % BOARD);
		card.isRequested = i < BOARD;
		MoveCard(card, i, 0);
	}
	AddHeader();
	GameManager &game = Game();
	game.Pause();
	game.GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(),
		InputControlManager::HUD_HERO_SELECTION_Z);
	if(IsFirstSelection())
		Hints().QueueHint(HintType::HINT_TUTORIAL_SELECT_HERO, 0.5f);
}

void HeroSelectOverlay::AddCard(int index) {
	Card &card = cards[index];
	card.card = PrefabFactory::Create<HeroCard2>(PrefabFactory::HERO_CARD_2);
	card.card->object->SetParent(object);
	card.card->Create(card.hero.get());
	const float width = card.card->GetWidth(), height = card.card->GetHeight(), scale = card.card->GetCardScale();
	card.glow = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	card.glow->Create({"HeroCard/herocard_glow_box2_192"}, width * (1 + 2 * GLOW) / scale, height * (1 + 2 * GLOW) / scale);
	card.glow->object->SetParent(card.card->object);
	card.glow->object->SetPosition(-GLOW * width, -GLOW * height, 1);
	card.glow->object->SetScale(scale, scale, 1);
	card.glow->object->SetActive(IsRecommended(*card.hero));
	card.card->object->SetActive(false);
}

// From the upper right to the lower left. On low screens the cards stand lower, so that the headline stays clear of the HUD.
Vector2 HeroSelectOverlay::BoardPlace(int slot) const {
	const float covered = MARGIN * cardHeight + HEADER_HEIGHT + HUD_HEIGHT - Screen::Height() / 2;
	const float down = std::max(std::min(covered, HEADER_ROOM), std::pow(MissingHeight(), 2.f) * 875);
	const float column = static_cast<float>((BOARD - 1 - slot) % COLUMNS), row = static_cast<float>(slot / COLUMNS);
	return {Screen::Width() / 2 + MARGIN * cardWidth * (column - 0.5f),
		Screen::Height() / 2 + MARGIN * cardHeight * (0.5f - row) - down};
}

void HeroSelectOverlay::AddHeader() {
	layer = Elements::AddVeil(object, 30.1f);
	const float y = BoardPlace(0).y + 0.55f * cardHeight;
	selectHeaderBox = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	selectHeaderBox->Create({"HUD/default_HUD_alpha_bar_h88"}, 1.1f * Screen::Width(), HEADER_HEIGHT);
	selectHeaderBox->object->SetParent(object);
	selectHeaderBox->object->SetPosition(-0.05f * Screen::Width(), y, 0);
	selectHeaderText = Elements::AddText(
		object, "", {Screen::Width() / 2, y + HEADER_HEIGHT / 2, -0.1f}, {.alignment = TextAlignment::CENTER});
	UpdateSelectedCount(0);
	FadeHeader(0);
}

// --- Touch

HeroSelectOverlay::Card *HeroSelectOverlay::GetCardByPosition(float x, float y) {
	for(Card &card : cards) {
		const float dx = std::abs(x - card.center.x), dy = std::abs(y - card.center.y);
		if(!card.leaves && dx <= cardWidth / 2 && dy <= cardHeight / 2)
			return &card;
	}
	return nullptr;
}

void HeroSelectOverlay::CancelCard() {
	if(selectedPressedCard)
		selectedPressedCard->targetScale = selectedPressedCard->isSelected ? SELECTED_SCALE : 1;
	selectedPressedCard = nullptr;
}

bool HeroSelectOverlay::OnPress(float x, float y) {
	selectedPressedCard = GetCardByPosition(x, y);
	if(selectedPressedCard)
		selectedPressedCard->targetScale = PRESSED_SCALE;
	return true;
}

bool HeroSelectOverlay::OnPressCanceled(float, float) {
	CancelCard();
	return true;
}

bool HeroSelectOverlay::OnPinchZoom(float, float, float) {
	CancelCard();
	return true;
}

// After the refill what is picked stays picked.
bool HeroSelectOverlay::OnClick(float x, float y) {
	selectedPressedCard = nullptr;
	Card *card = GetCardByPosition(x, y);
	if(!card || finishSelection)
		return true;
	if(!card->isSelected) {
		card->isSelected = true;
		card->pickTime = timePassed;
		card->targetScale = SELECTED_SCALE;
		UpdateSelectedCount(1);
		Play(SFX::PLOPP_2);
	} else if(!isRefilled && timePassed - card->pickTime > DOUBLE_TAP_SECONDS) {
		card->isSelected = false;
		card->targetScale = 1;
		UpdateSelectedCount(-1);
		Play(SFX::PLOPP_DOWN);
	} else
		card->targetScale = SELECTED_SCALE;
	card->glow->object->SetActive(card->isSelected);
	card->glow->SetOpacity(1);
	return true;
}

void HeroSelectOverlay::UpdateSelectedCount(int change) {
	selectedCount += change;
	selectHeaderText->GetText()->SetText(GetText(
		selectedCount == 0 ? "CHOOSE_TWO_HEROES" : selectedCount == 1 ? "CHOOSE_ONE_HERO" : "CHOOSE_EXTRA_HERO"));
}

// --- Each frame

void HeroSelectOverlay::Update(float seconds) {
	Behaviour::Update(seconds);
	if(isEnded)
		return;
	FadeHeader(seconds);
	finishDelay -= seconds;
	StartNextCard(seconds);
	bool isSettled = true;
	for(int i = 0; i < CARDS; ++i)
		isSettled &= MoveCard(cards[i], i, seconds);
	if(finishSelection && isSettled && finishDelay <= 0) {
		End();
		return;
	}
	if(selectedCount == PICKS_BEFORE_REFILL && !isRefilled)
		Refill();
	if(selectedCount == ALL_PICKS && !finishSelection)
		FinishSelection();

	timePassed += seconds;
	if(timePassed > 2 && !hintShown) {
		hintShown = true;
		Hints().RequestHint(HintType::HINT_TUTORIAL_SELECT_HERO);
	}
	sfxWuuschRequestsDelay -= seconds;
	if(sfxWuuschRequests > 0 && sfxWuuschRequestsDelay <= 0) {
		--sfxWuuschRequests;
		sfxWuuschRequestsDelay = 0.2f;
		Play(SFX::WUUSCH_2);
	}
	animT += seconds;
	for(const Card &card : cards)
		if(!card.isSelected && IsRecommended(*card.hero))
			card.glow->SetOpacity(0.5f + 0.15f * std::sin(3 * animT));
}

void HeroSelectOverlay::FadeHeader(float seconds) {
	const bool isGoing = finishSelection && finishDelay <= 0;
	headerBarAlpha = std::clamp(headerBarAlpha + (isGoing ? -2 : 2) * seconds, 0.f, 1.f);
	selectHeaderBox->SetOpacity(headerBarAlpha);
	selectHeaderText->GetText()->SetAlpha(headerBarAlpha);
	layerAlpha = std::clamp(layerAlpha + (finishSelection ? -seconds : seconds), 0.f, VEIL);
	layer->GetSprite().SetAlpha(layerAlpha);
}

// One after the other.
void HeroSelectOverlay::StartNextCard(float seconds) {
	cardInitDelay -= seconds;
	if(cardInitDelay >= 0)
		return;
	cardInitDelay = 0.1f;
	const auto next = std::ranges::find_if(cards, [](const Card &card) { return card.isRequested && !card.isActive; });
	if(next == cards.end())
		return;
	next->isActive = true;
	next->card->object->SetActive(true);
}

// Slow frames take longer strides.
static float EaseScale(float step) {
	return std::min(step + 0.5f, 1.f) * step;
}

bool HeroSelectOverlay::MoveCard(Card &card, int index, float seconds) {
	card.delay -= seconds;
	bool isThere = true;
	if(card.isActive && card.delay <= 0) {
		card.scale = Approach(card.scale, card.targetScale, EaseScale(card.scaleSpeed * seconds));
		if(card.scale == card.targetScale)
			card.scaleSpeed = CLICK_SCALE_SPEED;
		isThere = card.center.x == card.target.x && card.center.y == card.target.y;
		if(!isThere && finishDelay <= 0) {
			const auto step = [&](float distance) {
				return seconds * std::max(MOVE_SPEED * std::abs(distance), SLOWEST_MOVE);
			};
			card.center.x = Approach(card.center.x, card.target.x, step(card.target.x - card.center.x));
			card.center.y = Approach(card.center.y, card.target.y, step(card.target.y - card.center.y));
		}
		if(isThere && card.leaves) {
			card.isRequested = card.isActive = false;
			card.card->object->SetActive(false);
		}
	}
	card.card->object->SetScale(card.scale, card.scale, 1);
	card.card->object->SetPosition(
		card.center.x - card.scale * cardWidth / 2, card.center.y - card.scale * cardHeight / 2,
		static_cast<float>(-2 * index));
	return isThere;
}

// The picked ones move up, the others make room for two new ones.
void HeroSelectOverlay::Refill() {
	isRefilled = true;
	std::vector<Card *> picked;
	for(int i = 0; i < BOARD; ++i) {
		if(cards[i].isSelected)
			picked.push_back(&cards[i]);
		else {
			cards[i].target.x = outside.x;
			cards[i].leaves = true;
		}
	}
	// They don't cross on the way.
	if(picked[0]->target.x < picked[1]->target.x || (picked[0]->target.x == picked[1]->target.x && picked[0] == &cards[0]))
		std::swap(picked[0], picked[1]);
	picked[0]->target = BoardPlace(0);
	picked[1]->target = BoardPlace(1);
	for(int i = BOARD; i < CARDS; ++i) {
		cards[i].target = BoardPlace(i - BOARD + 2);
		cards[i].isRequested = true;
		cards[i].delay = Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_SEND_UNICORN) ? 0.5f : 1;
	}
	if(IsFirstSelection()) {
		Hints().RemoveHint();
		Hints().QueueHint(HintType::HINT_TUTORIAL_SELECT_HERO2, 1);
	}
	sfxWuuschRequests = 2;
	sfxWuuschRequestsDelay = 0.4f;
}

// The chosen heroes leave towards the town, the others the way they came.
void HeroSelectOverlay::FinishSelection() {
	GameManager &game = Game();
	finishSelection = true;
	finishDelay = 0.5f;
	for(Card &card : cards) {
		card.target.x = card.isSelected ? Screen::Width() + OUTSIDE + cardWidth : -OUTSIDE - cardWidth;
		if(!card.isSelected)
			continue;
		Heroes().AddToSpawningQueue(card.hero.get());
		Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_UNICORN_TRAINING, 1);
	}
	if(Player().cityLevel == 1)
		Hints().RemoveHint();
	Play(SFX::KACHING_1);
	game.GetInputControlManager()->Unregister(this);
	game.Resume();
}

void HeroSelectOverlay::LookAway() {
	if(finishSelection && !isEnded)
		End();
}

void HeroSelectOverlay::End() {
	isEnded = true;
	GameEventManager::SendEvent(EventType::GAME_EVENT_REMOVE_HERO_SELECT_OVERLAY);
	GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_START_RETURN_UNICORN);
}
