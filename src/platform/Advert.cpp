#include "platform/Advert.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/AdManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<Advert> TEMPLATE(Advert::PREFAB);

static constexpr float LENGTH = 3;
static constexpr float HEADLINE_SIZE = 42, TEXT_SIZE = 32;

namespace {
	class Curtain : public MenuBaseComponent {
	public:
		// The rows, from the lowest.
		void AddComponents() override {
			baseComponentSpacer = spacer;
			const Handle<ComponentMultilineText> text =
				PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
			text->Create(GetText("ADVERT_DESC"), TEXT_SIZE, width, spacer);
			AddRow(text);
			const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
			headline->Create(GetText("ADVERT"), HEADLINE_SIZE, spacer);
			AddRow(headline);
		}
	};
}

Handle<Advert> Advert::Open() {
	const Handle<Advert> advert = Game().GetScreens().Make<Advert>(ScreenKind::ADVERT);
	if(advert)
		advert->CreateWithNoExit(DEPTH);
	return advert;
}

void Advert::InitComponents() {
	StaticOverlayMenu::InitComponents();
	Curtain *curtain = SceneObject::Create("Curtain")->Add<Curtain>();
	curtain->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(curtain);
}

void Advert::Update(float seconds) {
	StaticOverlayMenu::Update(seconds);
	watched += seconds;
	if(closing || watched < LENGTH)
		return;
	AdManager &manager = *Game().GetAdManager();
	manager.OnVideoComplete();
	manager.OnRewardVerify(true, 1, "");
	Close();
}
