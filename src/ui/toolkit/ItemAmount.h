#pragma once

#include "ui/toolkit/BaseItem.h"

#include <string>

// A tile that shows how much of something the player gets: an icon over a number, which may count up.
class ItemAmount : public BaseItem {
public:
	void Update(float seconds) override;

protected:
	struct Look {
		// Its whole path, and where its centre stands over the lower edge.
		const char *icon;
		float iconY;
		float iconScale;
		float numberY = 32;
		float fontSize = 35;
	};
	void Build(const Look &look, float width, float height, int newAmount, float countSeconds, bool hasBorder,
		float touchDepth);
	void SetText(const std::string &text);
	virtual std::string NumberText(int number) const;

private:
	Handle<SceneObject> numberText;
	int amount = 0;
	float maxShowTime = 0;
	float showTime = 0;
};
