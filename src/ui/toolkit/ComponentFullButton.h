#pragma once

#include "shell/Currency.h"
#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "ui/toolkit/BaseComponent.h"

#include <string>
#include <vector>

class DefaultButton;

// A row of equal buttons side by side, as wide as its section. Buttons come from the left, in the order of their adding.
class ComponentFullButton : public BaseComponent {
public:
	void Create(MenuBaseComponent *section, int count, float letterSize, float width, float margin, float touchScale);
	// A primary button is green, another one blue. A purchase button shows its currency and greys while it is too dear.
	void AddButton(EventType type, EventPayload payload, const std::string &text, bool primary, bool purchase);
	void AddButton(EventType type, EventPayload payload, int price, bool primary, bool purchase, Currency currency);
	void AddButton(EventType type, EventPayload payload, int price, const std::string &text, bool primary, bool purchase,
		Currency currency);
	// Red, translucent, or only a text. Primary buttons added after it look the same.
	void AddNegativeButton(EventType type, EventPayload payload, const std::string &text);
	void AddNeutralButton(EventType type, EventPayload payload, const std::string &text);

	void SetText(int index, const std::string &text);
	void SetClickEvent(int index, EventType type);
	void SetAlpha(int index, float alpha);
	void SetPrice(int index, int price, Currency currency);
	void SetIconVisiblity(int index, bool active);

	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

private:
	struct FullButton {
		Handle<DefaultButton> button;
		Handle<SceneObject> text, icon;
	};
	enum class Look { GREEN, RED, NEUTRAL };
	void Add(EventType type, EventPayload payload, int price, const std::string &text, bool primary, bool purchase,
		Currency currency);
	Handle<SceneObject> MakeBackground(bool primary, bool purchase) const;
	// Text and icon stand together in the middle.
	void Center(const FullButton &entry) const;

	std::vector<FullButton> buttons;
	Look look = Look::GREEN;
	int buttonCount = 1;
	float widthPerButton = 0;
	float height = 0;
	float spacer = 0;
	float fontSize = 0;
	float scale = 1;
};
