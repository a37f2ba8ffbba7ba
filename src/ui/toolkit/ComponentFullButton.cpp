/*
 * Fills a row with equal buttons whose look, icon and price depend on how they are added. Create
 * has to run first, since it stores the section and works out the width that Add uses. The public
 * adders all end in Add, which builds the button, its background, text and perhaps an icon, then
 * lets Center place the last two. Later changes to a text or to the visibility of an icon go
 * through Center again, as they shift the middle.
 */
#include "ui/toolkit/ComponentFullButton.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/NumberText.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"

static const TemplateOf<ComponentFullButton> TEMPLATE(PrefabFactory::COMPONENT_FULL_BUTTON);

static constexpr float TEXT_HEIGHT = 64;
static constexpr float TEXT_BORDER = 20;
static constexpr float CURRENCY_SPACER = 8;
static constexpr float VORLIND_SCALE = 0.4f;

// Null means that the button gets no icon; Add tests for it.
static const char *IconOf(Currency currency) {
	switch(currency) {
		case Currency::GOLD: return "GFX/HUD/gold_64";
		case Currency::DIAMONDS: return "GFX/HUD/diamond";
		case Currency::VORLIND: return "GFX/HUD/vorlind128";
		default: return nullptr;
	}
}

void ComponentFullButton::Create(MenuBaseComponent *section, int count, float letterSize, float width, float margin,
		float touchScale) {
	menuComponentParent = section;
	buttonCount = count;
	fontSize = letterSize;
	spacer = margin;
	scale = touchScale;
	// The gaps lie between the buttons, one fewer than there are buttons: 800 wide with 3 buttons
	// and a margin of 10 leaves 780, so 260 for each.
	widthPerButton = (width - spacer * static_cast<float>(count - 1)) / static_cast<float>(count);
}

void ComponentFullButton::AddButton(EventType type, EventPayload payload, const std::string &text, bool primary,
		bool purchase) {
	Add(type, std::move(payload), 0, text, primary, purchase, Currency::NONE);
}

void ComponentFullButton::AddButton(EventType type, EventPayload payload, int price, bool primary, bool purchase,
		Currency currency) {
	Add(type, std::move(payload), price, GetNumberText(price), primary, purchase, currency);
}

void ComponentFullButton::AddButton(EventType type, EventPayload payload, int price, const std::string &text, bool primary,
		bool purchase, Currency currency) {
	Add(type, std::move(payload), price, text, primary, purchase, currency);
}

void ComponentFullButton::AddNegativeButton(EventType type, EventPayload payload, const std::string &text) {
	look = Look::RED;
	// Built as a purchase button at price 0. OTHER has no picture in IconOf, so no icon appears.
	Add(type, std::move(payload), 0, text, true, true, Currency::OTHER);
}

void ComponentFullButton::AddNeutralButton(EventType type, EventPayload payload, const std::string &text) {
	look = Look::NEUTRAL;
	AddButton(type, std::move(payload), text, true, false);
}

Handle<SceneObject> ComponentFullButton::MakeBackground(bool primary, bool purchase) const {
	std::vector<std::string> variations{"HUD/default_green_bar5"};
	// Red is tested before purchase because AddNegativeButton sets both; the other way round its
	// bar would be green. A purchase bar gets a second, grey picture beside the green one.
	if(primary && look == Look::RED)
		variations = {"HUD/default_red_bar"};
	else if(purchase)
		variations.push_back("HUD/default_green_gray_bar2");
	else if(!primary)
		variations = {"HUD/default_darkblue_bar_button"};
	else if(look == Look::NEUTRAL)
		variations = {"HUD/default_HUD_alpha_bar_h88"};
	const auto bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create(variations, widthPerButton, height);
	return bar->object;
}

void ComponentFullButton::Add(EventType type, EventPayload payload, int price, const std::string &text, bool primary,
		bool purchase, Currency currency) {
	height = 2 * spacer + TEXT_HEIGHT;
	// The new entry is not in the list yet, so the size is its own index. With a width of 260 and
	// a gap of 10 the third button starts at 540.
	const float x = (widthPerButton + spacer) * static_cast<float>(buttons.size());
	FullButton entry;
	entry.button = PrefabFactory::Create<DefaultButton>(purchase ? PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB
		: PrefabFactory::DEFAULT_BUTTON_PREFAB);
	entry.button->object->SetParent(object);
	entry.button->object->SetPosition(x, 0, -0.1f);
	const Handle<SceneObject> background = MakeBackground(primary, purchase);
	background->SetParent(entry.button->object);
	entry.text = Elements::AddText(background, text, {0, 0, 0}, {.size = fontSize, .alignment = TextAlignment::CENTER});
	entry.button->CreateDynamic(background, widthPerButton, height, scale, menuComponentParent->menuParent->touchBaseZ + 1);
	entry.button->SetClickEvent(type, std::move(payload));
	entry.button->AddSwitchableComponent(background);
	entry.button->AddSwitchableComponent(entry.text);

	if(purchase) {
		if(const char *icon = IconOf(currency)) {
			entry.icon = Elements::AddSprite(background, icon, {0, 0, 0});
			// Other icons are scaled to the height of the text: a picture 128 high gets 0.5.
			// VORLIND has a fixed scale instead.
			const float iconScale = currency == Currency::VORLIND ? VORLIND_SCALE
				: TEXT_HEIGHT / entry.icon->GetSprite().Size().y;
			entry.icon->SetScale(iconScale, iconScale, 1);
			entry.button->AddSwitchableComponent(entry.icon);
		}
		entry.button->object->Get<PurchaseDefaultButton>()->SetCosts(price, currency);
	}
	Center(entry);
	buttons.push_back(entry);
}

// A hidden icon counts as no width, so the text moves back to the middle.
void ComponentFullButton::Center(const FullButton &entry) const {
	const bool hasIcon = entry.icon && entry.icon->IsActiveSelf();
	const float iconWidth = hasIcon ? entry.icon->GetSprite().Size().x * entry.icon->Scale().x : 0;
	// The text is fitted before it is measured, as textEnd below needs its final width.
	Elements::FitText(*entry.text, fontSize, widthPerButton - iconWidth - 2 * TEXT_BORDER);
	if(hasIcon) {
		// Half the icon's width cancels out here. On a button 300 wide with a text of 100 and an
		// icon of 64, the text is centred at 118 and ends at 168; the icon is centred at 208 and
		// starts at 176, which leaves the gap of 8.
		const float textEnd = (widthPerButton + Elements::TextWidth(*entry.text)) / 2;
		entry.icon->SetPosition(textEnd + CURRENCY_SPACER, height / 2, -0.1f);
	}
	entry.text->SetPosition((widthPerButton - iconWidth) / 2, height / 2, -0.1f);
}

void ComponentFullButton::SetText(int index, const std::string &text) {
	// The index counts buttons in the order of adding; at() throws for one that does not exist.
	const FullButton &entry = buttons.at(static_cast<size_t>(index));
	entry.text->AddText().SetText(text);
	Center(entry);
}

void ComponentFullButton::SetClickEvent(int index, EventType type) {
	buttons.at(static_cast<size_t>(index)).button->SetClickEvent(type);
}

void ComponentFullButton::SetAlpha(int index, float alpha) {
	// Replaces the whole colour of the text with white at this opacity; background and icon keep
	// theirs.
	buttons.at(static_cast<size_t>(index)).text->AddText().SetColor({1, 1, 1, alpha});
}

void ComponentFullButton::SetPrice(int index, int price, Currency currency) {
	// A button added without purchase has no such component, so the price is ignored there.
	if(PurchaseDefaultButton *button = buttons.at(static_cast<size_t>(index)).button->object->Get<PurchaseDefaultButton>())
		button->SetCosts(price, currency);
}

void ComponentFullButton::SetIconVisiblity(int index, bool active) {
	const FullButton &entry = buttons.at(static_cast<size_t>(index));
	if(!entry.icon)
		return;
	entry.icon->SetActive(active);
	Center(entry);
}

void ComponentFullButton::Show() {
	for(const FullButton &entry : buttons)
		entry.button->Show();
}

void ComponentFullButton::Hide() {
	for(const FullButton &entry : buttons)
		entry.button->Hide();
}
