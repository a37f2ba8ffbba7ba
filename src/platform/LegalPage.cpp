#include "platform/LegalPage.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static constexpr float DISTANCE = 0.5f;
static constexpr float BORDER = 40, HEADER = 160;
static constexpr float TITLE_SIZE = 60, TEXT_SIZE = 36;
static constexpr Color INK{0.1f, 0.1f, 0.1f, 0.9f};
static constexpr float INPUT_Z = 1;
static constexpr float CLOSE_SIZE = 64;

namespace {
	// Pages may open while the game still loads, so nobody else is asked to close them.
	class CloseButton : public DefaultButton {
	public:
		Handle<SceneObject> page;

	protected:
		void Click() override { page->Destroy(); }
	};
}

void LegalPage::Open(SceneObject *parent, const std::string &title, const std::string &text) {
	SceneObject *page = SceneObject::Create("LegalPage");
	page->SetParent(parent);
	page->SetPosition(0, 0, DISTANCE);
	page->Add<LegalPage>()->Create(title, text);
}

static void AddBox(SceneObject *parent, float width, float height, Vector3 place) {
	const Handle<TiledBox> box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/offer_box_goblin"}, width, height);
	box->object->SetParent(parent);
	box->object->SetPosition(place);
}

// The text runs out at the foot of the screen and under the header, which covers it.
void LegalPage::Create(const std::string &title, const std::string &text) {
	const float scale = GameManager::GetDefaultScale();
	const float width = Screen::Width() / scale, height = Screen::Height() / scale;
	AddBox(object, width, height + BORDER, {0, -BORDER, 0});
	AddBox(object, width, HEADER, {0, height - HEADER, -0.2f});
	SceneObject *headline = Elements::AddText(object, title, {width / 2, height - HEADER / 2, -0.3f},
		{.size = TITLE_SIZE, .alignment = TextAlignment::CENTER});
	const float room = width - 2 * (BORDER + 2 * CLOSE_SIZE);
	if(const float titleWidth = Elements::TextWidth(*headline); titleWidth > room)
		headline->GetText()->SetFontSize(TITLE_SIZE * room / titleWidth);

	const auto rows = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	rows->Create(text, TEXT_SIZE, width - BORDER, BORDER / 2, INK);
	body = rows->object;
	body->SetParent(object);
	bodyY = height - HEADER - BORDER - rows->GetHeight();
	maxScroll = std::max(BORDER - bodyY, 0.f);
	ScrollTo(0);

	CloseButton *close = SceneObject::Create("Close")->Add<CloseButton>();
	close->page = object;
	close->object->SetParent(object);
	close->object->SetPosition(width - BORDER - CLOSE_SIZE, height - (HEADER + CLOSE_SIZE) / 2, -0.3f);
	object->SetScale(scale, scale, 1);
	SceneObject *icon = Elements::AddSprite(close->object, "GFX/Menu/button_close_64", {0, 0, -0.1f});
	close->CreateDynamic(icon, CLOSE_SIZE, CLOSE_SIZE, scale, INPUT_Z - 0.02f, 2);
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), INPUT_Z);
}

void LegalPage::ScrollTo(float newScroll) {
	scroll = std::clamp(newScroll, 0.f, maxScroll);
	body->SetPosition(BORDER, bodyY + scroll, -0.1f);
}

bool LegalPage::OnMove(float, float dy, float) {
	ScrollTo(scroll + dy / object->Scale().y);
	return true;
}
