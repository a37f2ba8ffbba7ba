#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <string>

// The section of the overview: a paragraph for each medal.
class MenuComponentDailyChallengeOverview : public MenuBaseComponent {
public:
	void AddComponents() override;

private:
	void AddHeadline(const std::string &text, float fontSize, float x);
};
