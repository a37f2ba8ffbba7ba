#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "ui/chests/ChestReward.h"

#include <string>

class BaseItem;

// Rises out of an open chest with one reward: its card, and what it is in words. Numbers count up, and each card that is
// counted belongs to its employee at once.
class RewardPanel : public Behaviour {
public:
	// Where it comes from, where it stops, and how wide a name may get.
	void Create(Vector2 chest, float restingHeight, float widestName);
	void Show(const ChestReward &newReward);
	void Hide();
	void Update(float seconds) override;

	// None while the panel is hidden.
	Handle<BaseItem> card;

private:
	void ShowAmount();
	void ShowEmployee();
	void PayCards(float seconds);
	void ShowCardCount();
	void SetLine(SceneObject &line, const std::string &content, float size, float drop);

	ChestReward reward{};
	Vector2 start;
	float restingHeight = 0;
	float widestName = 0;
	float scale = 0;
	float shownSeconds = 0;
	int shownAmount = 0;
	float nextCard = 0;
	Handle<SceneObject> nameText, rarityText, stackText;
};
