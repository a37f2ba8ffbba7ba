#include "ui/toolkit/InfoTouchText.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/Screens.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <vector>

static const TemplateOf<InfoTouchText> TEMPLATE(PrefabFactory::INFO_TOUCH_TEXT);

static constexpr size_t MAX_AT_ONCE = 2;
static constexpr float SCALE_SPEED = 7;
static constexpr float TOUCH_TOLLERANCY = 256;
static constexpr float MARGIN = 24;
static constexpr float GAP = 16;

// The oldest first.
static std::vector<InfoTouchText *> shown;

void InfoTouchText::ShowNotice(const std::string &headline, float x, float y, float seconds) {
	const auto notice = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	notice->Create(headline, "", x, y, FRONT);
	// It may have been one too many.
	if(notice)
		notice->SetAutoTimeout(seconds);
}

// Lays a text out from its lower left corner and gives its size as it is drawn.
static Vector2 AddText(SceneObject *parent, const std::string &content, float fontSize, float grey, float width, float y) {
	const SceneObject *text = Elements::AddText(parent, content, {MARGIN, y, -0.1f}, {.size = fontSize,
		.alignment = TextAlignment::BOTTOM_LEFT, .face = {grey, grey, grey, 1}, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = width});
	return {Elements::TextWidth(*text), Elements::TextHeight(*text)};
}

void InfoTouchText::Create(const std::string &headline, const std::string &description, float x, float y, float touchDepth,
		float maxWidth) {
	GameManager &game = Game();
	if(shown.size() >= MAX_AT_ONCE) {
		object->Destroy();
		return;
	}
	shown.push_back(this);
	openKinds = game.GetScreens().GetOpenKinds();

	scale = std::max(GameManager::GetDefaultScale() - MissingHeight() / 2, 0.5f);
	Handle<SceneObject> holder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	holder->SetParent(object);
	holder->SetPosition(0, 0, 1 - static_cast<float>(shown.size()));
	holder->SetScale(scale, scale, 1);

	textBox = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	const float textWidth = Screen::Width() * maxWidth / scale;
	Vector2 detail;
	if(!description.empty())
		detail = AddText(textBox->object, description, 25, 0.2f, textWidth, MARGIN);
	const float headlineY = description.empty() ? MARGIN : detail.y + MARGIN + GAP;
	const Vector2 title = AddText(textBox->object, headline, 32, 0.1f, textWidth, headlineY);
	boxHeight = headlineY + title.y + MARGIN;
	boxWidth = std::max(detail.x, title.x) + 2 * MARGIN;
	textBox->Create({description.empty() ? "HUD/employee_normal_box" : "HUD/HUD_quest_scroll_box_full_96"}, boxWidth,
		boxHeight);
	textBox->object->SetParent(holder);

	const auto inside = [&](float value, float size, float screen) {
		const float margin = scale * (GAP + size / 2);
		return std::max(std::min(value, screen - margin), margin) / scale;
	};
	center = {inside(x, boxWidth, Screen::Width()), inside(y, boxHeight, Screen::Height())};
	textBox->object->SetPosition(center.x, center.y, -0.3f);
	textBox->object->SetScale(0, 0, 1);
	game.GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), touchDepth);
}

// Whichever way the box goes, the next one may show.
InfoTouchText::~InfoTouchText() {
	std::erase(shown, this);
}

void InfoTouchText::MakeRoom() {
	if(shown.size() >= MAX_AT_ONCE)
		shown.front()->Dispose();
}

void InfoTouchText::CloseAll() {
	while(!shown.empty())
		shown.front()->Dispose();
}

void InfoTouchText::SetAutoTimeout(float delay) {
	autoTimeOutDelay = delay;
	autoTimeOut = true;
}

void InfoTouchText::PrepareDispose() {
	fadeOut = true;
}

void InfoTouchText::RemoveTouch() {
	Game().GetInputControlManager()->Unregister(this);
}

void InfoTouchText::Dispose() {
	RemoveTouch();
	std::erase(shown, this);
	object->Destroy();
}

void InfoTouchText::Update(float seconds) {
	Behaviour::Update(seconds);
	// Notices go by themselves.
	if(!autoTimeOut && Game().GetScreens().GetOpenKinds() != openKinds)
		fadeOut = true;
	if(fadeOut && status <= 0) {
		Dispose();
		return;
	}
	status = fadeOut ? std::max(status - SCALE_SPEED * seconds, 0.f) : std::min(status + SCALE_SPEED * seconds, maxScale);
	textBox->object->SetScale(status, status, 1);
	textBox->object->SetPosition(center.x - status * boxWidth / 2, center.y - status * boxHeight / 2, -0.3f);
	++tickCounter;
	if(!autoTimeOut)
		return;
	autoTimeOutDelay -= seconds;
	if(autoTimeOutDelay <= 0) {
		autoTimeOut = false;
		fadeOut = true;
	}
}

bool InfoTouchText::IsOnBox(float x, float y) const {
	const float left = (center.x - boxWidth / 2) * scale, bottom = (center.y - boxHeight / 2) * scale;
	return x > left && x < left + boxWidth * scale && y > bottom && y < bottom + boxHeight * scale;
}

bool InfoTouchText::OnPress(float x, float y) {
	if(tickCounter <= 1)
		firstStateIsPressed = true;
	return !firstStateIsPressed && IsOnBox(x, y);
}

bool InfoTouchText::OnClick(float x, float y) {
	if(firstStateIsPressed) {
		firstStateIsPressed = false;
		return false;
	}
	fadeOut = true;
	return IsOnBox(x, y);
}

bool InfoTouchText::OnPressCanceled(float, float) {
	return true;
}

bool InfoTouchText::OnMove(float dx, float dy, float) {
	sumDX += dx;
	sumDY += dy;
	if(sumDX * sumDX + sumDY * sumDY <= TOUCH_TOLLERANCY)
		return true;
	fadeOut = true;
	return false;
}
