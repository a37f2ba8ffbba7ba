#include "ui/toolkit/StaticOverlayMenu.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<StaticOverlayMenu> TEMPLATE(PrefabFactory::STATIC_OVERLAY_MENU);

static constexpr float FADE_SPEED = 5;
static constexpr float EXIT_INSET = 104;
static constexpr float EXIT_SIZE = 64;
// A tall panel stays this part of the HUD's height below the top of the screen.
static constexpr float TOP_FREE = 0.75f;

void StaticOverlayMenu::CreateWithNoExit(float touchDepth) {
	dontShowExit = true;
	Create(touchDepth);
}

void StaticOverlayMenu::Create(float touchDepth) {
	BaseMenu::Create(touchDepth);
	const float spacer = SPACE_Y * scale;
	const float sinkZ = touchDepth + SinkDistance();
	const HUDManager *hud = Game().GetHUDManager();
	upperHudHeight = hud ? hud->GetHudHeight() : 0;
	width = Screen::Width() - 4 * spacer;
	contentPosition = {2 * spacer, 4 * spacer + lowerHudHeight, 0};
	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);

	visualBlockingLayer = Elements::AddVeil(object, 1);

	outerBlockingLayer = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	outerBlockingLayer->object->SetParent(object);
	outerBlockingLayer->Create(0, 0, Screen::Width(), Screen::Height(), sinkZ,
		EventType::GAME_EVENT_CLICKED_ON_MENU_OUTER_BLOCKING_LAYER);
	InitComponents();

	contentPosition.y = std::floor(Screen::Height() / 2) + contentHeight * 0.5f;
	if(hud) {
		const float topFree = hud->displayMode == 0 ? TOP_FREE * upperHudHeight : hud->GetMinimizedHudHeight();
		contentPosition.y = std::min(contentPosition.y, Screen::Height() - topFree);
	}
	innerBlockingLayer = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	innerBlockingLayer->object->SetParent(object);
	innerBlockingLayer->Create(2 * spacer, contentPosition.y - contentHeight, width, contentHeight, sinkZ - 0.01f);

	if(!dontShowExit) {
		exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
		exitButton->object->SetParent(contentHolder);
		exitButton->object->SetPosition(width - EXIT_INSET * scale, -EXIT_INSET * scale, -0.1f);
		exitButton->object->SetScale(scale, scale, 1);
		SceneObject *icon = Elements::AddSprite(exitButton->object, "GFX/Menu/button_close_64", {0, 0, -0.1f});
		exitButton->CreateDynamic(icon, EXIT_SIZE, EXIT_SIZE, scale, sinkZ - 0.02f, 2.f);
		exitButton->SetClickEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, touchDepth);
		exitButton->AddSwitchableComponent(icon);
	}
	ApplyFade(0);
	GameEventManager::instance->Register(this);
}

// The panel grows from the middle of its upper edge while the veil darkens.
void StaticOverlayMenu::ApplyFade(float status) {
	statusValue = status;
	visualBlockingLayer->GetSprite().SetColor({0, 0, 0, 0.5f * status});
	contentHolder->SetScale(status, status, 0.1f);
	contentHolder->SetPosition(contentPosition.x + (1 - status) * width * 0.5f, contentPosition.y, 0);
}

void StaticOverlayMenu::Update(float seconds) {
	BaseMenu::Update(seconds);
	if(!closing) {
		if(statusValue < 1)
			ApplyFade(std::min(statusValue + FADE_SPEED * seconds, 1.f));
		return;
	}
	if(statusValue > 0)
		ApplyFade(std::max(statusValue - FADE_SPEED * seconds, 0.f));
	if(statusValue > 0)
		return;
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_FINISH, touchBaseZ);
	object->Destroy();
}

void StaticOverlayMenu::Hide() {
	BaseMenu::Hide();
	innerBlockingLayer->Hide();
	outerBlockingLayer->Hide();
	if(exitButton)
		exitButton->Hide();
	GameEventManager::instance->Unregister(this);
}

void StaticOverlayMenu::Show() {
	BaseMenu::Show();
	innerBlockingLayer->Show();
	outerBlockingLayer->Show();
	if(exitButton)
		exitButton->Show();
	GameEventManager::instance->Register(this);
}

// What is fading away takes no more taps, or one could still buy what he has just declined.
void StaticOverlayMenu::Close() {
	closing = true;
	BaseMenu::Hide();
	if(exitButton)
		exitButton->Hide();
}

// A depth below 0 means every dialog.
void StaticOverlayMenu::OnEventReceived(const GameEvent &event) {
	const float *depth = event.eventObject.As<float>();
	const bool isMeant = depth && (*depth == touchBaseZ || *depth < 0);
	switch(event.eventType) {
		case EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START:
			if(!isMeant || closing)
				break;
			Close();
			Play(SFX::WUUMP_1);
			break;
		case EventType::GAME_EVENT_STATIC_OVERLAY_MENU_KILL:
			if(!isMeant)
				break;
			closing = true;
			statusValue = 0;
			break;
		case EventType::GAME_EVENT_CLICKED_ON_MENU_OUTER_BLOCKING_LAYER:
			if(statusValue >= 1 && !dontShowExit)
				Close();
			break;
		default:
			break;
	}
}
