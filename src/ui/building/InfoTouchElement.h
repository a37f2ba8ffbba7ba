#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "town/InputControlElement.h"

#include <memory>
#include <string>

class BuildingData;
class DefaultButton;
class EmployeeData;
class InventoryItemData;

// The popup of an item on a shelf: round buttons fly out of it to delete it, to have it made again, and to tell what it is.
// Any touch beside them closes it and goes on to what lies below.
class InfoTouchElement : public Behaviour, public InputControlElement, public GameEventReceiver {
public:
	void Create(InventoryItemData *item, float x, float y, float touchDepth);
	const InventoryItemData *GetItem() const { return inventoryItemData.get(); }
	// Shrinks back into the item; the buttons work no more.
	void PrepareDispose();
	void Dispose();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return false; }
	bool OnPress(float, float) override { return false; }
	bool OnPressCanceled(float, float) override { return false; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return false; }
	// Not at once, or a double tap on the item would close it again.
	bool IsSeenThrough() const override;

	bool MayDelete() const;
	// Somebody in the building where the item was made who can make it again, best of all its maker.
	EmployeeData *FindProducer() const;
	bool MayReproduce() const;

private:
	struct PopupButton {
		Handle<DefaultButton> button;
		// In design units, from the item.
		Vector2 way;
	};
	void AddButton(const char *icon, Vector2 way, EventType type, EventPayload payload = {});
	void AddReproduceButton();
	void ApplyStatus();
	void ShowTooltip(const std::string &headline, const std::string &text);
	void TellWhyNotAgain(bool hasProducer);
	void Delete();
	void ToggleReproduction(EmployeeData *producer);

	Handle<SceneObject> contentHolder;
	// The info button comes last.
	std::vector<PopupButton> buttons;
	std::shared_ptr<InventoryItemData> inventoryItemData;
	Link<BuildingData> tappedIn;
	Vector2 center;
	float scale = 1;
	float touchLayer = 0;
	// From 0, closed, to 1, open.
	float status = 0;
	float secondsOpen = 0;
	bool fadeOut = false;
	float sumDX = 0;
	float sumDY = 0;
};
