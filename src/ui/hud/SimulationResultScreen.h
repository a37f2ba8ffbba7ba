#pragma once

#include "town/SimulationEarnings.h"
#include "ui/toolkit/TapScreen.h"

#include <vector>

class TabToContinue;
class TiledBox;

// Welcomes the player back and shows what each of his buildings has earned meanwhile. A tap closes it.
class SimulationResultScreen : public TapScreen {
public:
	void Create(const SimulationEarnings &earnings);
	void Update(float seconds) override;

	bool OnClick(float x, float y) override;

private:
	// Gives the place of the first row.
	float AddHeadlines(const SimulationEarnings &earnings, float y);
	void AddRows(const SimulationEarnings &earnings, float y);
	void Fade();

	Handle<SceneObject> contentHolder, visualBlockingLayer;
	std::vector<Handle<SceneObject>> headlines, rows;
	Handle<TiledBox> resultBackground;
	Handle<TabToContinue> tabToContinue;
	float scaledWidth = 0;
	// How far everything has faded in.
	float statusValue = 0;
	bool closing = false;
};
