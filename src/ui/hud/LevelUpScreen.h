#pragma once

#include "engine/Vector.h"
#include "ui/toolkit/TapScreen.h"

#include <array>
#include <functional>
#include <string>
#include <vector>

class BaseItem;
class DiamondSpawn;

// Celebrates a new level: what the player gets, and what he can have from now on. A tap on a card explains it; a tap beside
// the cards takes it all.
class LevelUpScreen : public TapScreen {
public:
	void Create(int newLevel);
	void Dispose();
	void Update(float seconds) override;

	bool OnClick(float x, float y) override;

private:
	enum Pool { REWARDS, UNLOCKED, POOLS };
	// Shows what a card stands for, at the place of the tap.
	using Explain = std::function<void(float x, float y)>;
	struct Card {
		Handle<SceneObject> box;
		Explain explain;
		Vector2 place, target;
		float delay = 0;
	};

	void AddEmployees();
	void AddRewards();
	void AddBuildings();
	void AddCard(BaseItem *item, Pool pool, float border, Explain explain);
	std::vector<int> CardsPerRow(Pool pool) const;
	void LayOut();
	Handle<SceneObject> AddText(const std::string &text, float y, float size);
	void Fade(float seconds);
	void MoveCard(Card &card, float seconds);
	void FinishLevelUp();
	// The centre of the card with the diamonds.
	Vector3 DiamondPlace() const;

	int level = 1;
	int diamonds = 0;
	Handle<SceneObject> contentHolder, visualBlockingLayer;
	Handle<SceneObject> levelUpText, levelUpReward, levelUpUnlock, tabToContinue;
	std::vector<std::string> levelUpCommentText;
	std::vector<Handle<SceneObject>> levelUpComment;
	std::array<std::vector<Card>, POOLS> cards;
	size_t diamondPosition = 0;
	Handle<DiamondSpawn> diamondSpawner;
	float scale = 1;
	float scaledWidth = 0, scaledHeight = 0;
	float unlockTextDelay = 0;
	// How far the texts on what is new have faded in.
	float unlockStatus = 0, commentStatus = 0;
	bool closing = false;
	float statusValue = 0;
	float shownSeconds = 0;
};
