#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Tells from which level on there is more in the shop. Give it its texts before it is created.
class MenuComponentOfferSpoiler : public MenuBaseComponent {
public:
	void SetInfo(const char *titleKey, const char *descriptionKey);
	void AddComponents() override;

private:
	const char *header = "";
	const char *desc = "";
};
