#pragma once

#include "engine/Behaviour.h"
#include "shell/Currency.h"
#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "town/InputControlElement.h"

#include <memory>
#include <string>

class BlockingLayer;
class BuildingData;
class DefaultButton;
class PurchaseDefaultButton;
class TiledBox;

// All about a building on one card. It can offer to build it, or to pack it up, close or reopen it. A tap beside the card
// closes it.
class BuildingCard : public Behaviour, public InputControlElement, public GameEventReceiver {
public:
	void SetBuyOption(int price);
	void SetOnMapOption() { onMapOption = true; }
	void Create(BuildingData *building);
	void Dispose();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return false; }

private:
	// What the button does.
	struct Action {
		std::string text;
		EventType event;
		bool isEnabled = true;
		Currency currency = Currency::CONDITIONAL_ALWAYS_ENABLED;
	};

	std::string GetDetails() const;
	std::string GetBonusNote(int bonus) const;
	Action GetBuyAction() const;
	Action GetMapAction() const;
	float FitBelowHud();
	void AddHead(float top);
	void AddActionButton(const Action &action);
	void AddExitButton();
	void Store();

	std::shared_ptr<BuildingData> buildingData;
	Handle<SceneObject> contentHolder, visualBlockingLayer;
	Handle<TiledBox> contentBox;
	Handle<BlockingLayer> innerBlockingLayer;
	Handle<DefaultButton> exitButton;
	Handle<PurchaseDefaultButton> actionButton;
	float scale = 1;
	float cardWidth = 0, cardHeight = 0;
	int buyPrice = 0;
	bool canBePurchased = false;
	bool onMapOption = false;
	bool closing = false;
	// From 0, closed, to 1, open.
	float statusValue = 0;
};
