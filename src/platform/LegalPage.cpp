#include "platform/LegalPage.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TabToContinue.h"
#include "ui/toolkit/TiledBox.h"

static constexpr float DISTANCE = 0.5f;
static constexpr float BORDER = 40, HEADLINE = 140;
static constexpr float TITLE_SIZE = 60, TEXT_SIZE = 36;
static constexpr Color INK{0.1f, 0.1f, 0.1f, 0.9f};
static constexpr float INPUT_Z = 1;
static constexpr float CONTINUE_DELAY = 1;

void LegalPage::Open(SceneObject *parent, const std::string &title, const std::string &text) {
	SceneObject *page = SceneObject::Create("LegalPage");
	page->SetParent(parent);
	page->SetPosition(0, 0, DISTANCE);
	page->Add<LegalPage>()->Create(title, text);
}

void LegalPage::Create(const std::string &title, const std::string &text) {
	const float scale = GameManager::GetDefaultScale();
	const float width = Screen::Width() / scale, height = Screen::Height() / scale;
	object->SetScale(scale, scale, 1);
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/offer_box_goblin"}, width, height);
	box->object->SetParent(object);
	box->object->SetPosition(0, 0, 0);
	Elements::AddText(object, title, {width / 2, height - HEADLINE, -0.1f}, {.size = TITLE_SIZE, .alignment = TextAlignment::CENTER});
	const Handle<ComponentMultilineText> body = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	body->Create(text, TEXT_SIZE, width - 2 * BORDER, BORDER, INK);
	body->object->SetParent(object);
	body->object->SetPosition(BORDER, height - 2 * HEADLINE - body->GetHeight(), -0.1f);
	const Handle<TabToContinue> hint = PrefabFactory::Create<TabToContinue>(PrefabFactory::TAB_TO_CONTINUE);
	hint->Create(CONTINUE_DELAY);
	hint->object->SetParent(object);
	hint->object->SetPosition(width / 2, HEADLINE / 2, -0.1f);
	GameManager::instance->GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), INPUT_Z);
}

bool LegalPage::OnClick(float, float) {
	object->Destroy();
	return true;
}
