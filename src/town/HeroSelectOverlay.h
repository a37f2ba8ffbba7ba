#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "town/InputControlElement.h"

#include <array>
#include <memory>

class HeroCard2;
class HeroData;
class TiledBar;
class TiledBox;

// The heroes that the unicorn has found. The player picks two of four, and then a third from the two that are left and two
// new ones.
class HeroSelectOverlay : public Behaviour, public InputControlElement {
public:
	void Create();
	void Update(float seconds) override;
	// The player leaves the town. What he has chosen by then is settled at once.
	void LookAway();

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float x, float y) override;
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float zoom, float dt, float scale) override;

private:
	static constexpr int BOARD = 4, CARDS = 6;

	struct Card {
		std::shared_ptr<HeroData> hero;
		Handle<HeroCard2> card;
		Handle<TiledBox> glow;
		Vector2 center, target;
		float scale = 0.5f, targetScale = 1;
		float scaleSpeed = 2;
		float delay = 0;
		float pickTime = 0;
		bool isSelected = false;
		bool isRequested = false;
		bool isActive = false;
		// It is on its way out.
		bool leaves = false;
	};

	void AddCard(int index);
	void AddHeader();
	Vector2 BoardPlace(int slot) const;
	Card *GetCardByPosition(float x, float y);
	void CancelCard();
	void UpdateSelectedCount(int change);
	void FadeHeader(float seconds);
	void StartNextCard(float seconds);
	// Returns whether the card has arrived.
	bool MoveCard(Card &card, int index, float seconds);
	void Refill();
	void FinishSelection();
	void End();

	std::array<Card, CARDS> cards;
	Card *selectedPressedCard = nullptr;
	float cardWidth = 0, cardHeight = 0;
	// Beside the screen, where cards come from and go to.
	Vector2 outside;
	int selectedCount = 0;
	bool isRefilled = false;
	bool finishSelection = false;
	bool isEnded = false;
	float finishDelay = 0;
	float cardInitDelay = 0;
	float headerBarAlpha = 0;
	float layerAlpha = 0;
	Handle<TiledBar> selectHeaderBox;
	Handle<SceneObject> selectHeaderText, layer;
	int sfxWuuschRequests = 3;
	float sfxWuuschRequestsDelay = 0.1f;
	float timePassed = 0;
	bool hintShown = false;
	// The story's first heroes invite to be tapped.
	float animT = 0;
};
