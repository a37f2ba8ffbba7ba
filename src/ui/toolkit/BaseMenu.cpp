/*
 * Stacks sections downwards under contentHolder and keeps the height they take in contentHeight.
 * Adding, inserting and removing all end in UpdateHeight, which works out the stack from the start
 * again. Sections set request flags on themselves, and Update turns these into hiding, showing or
 * removal. Create must run before the first section is added, because it sets the scale used for
 * them.
 */
#include "ui/toolkit/BaseMenu.h"

#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <algorithm>

void BaseMenu::Create(float touchDepth) {
	const GameManager &game = Game();
	scale = GameManager::GetDefaultScale();
	touchBaseZ = touchDepth;
	lowerHudHeight = game.GetBottomBarManager() ? game.GetBottomBarManager()->GetBottomBarHeight() : 0;
	upperHudHeight = game.GetHUDManager() ? game.GetHUDManager()->GetMinimizedHudHeight() : 0;
}

void BaseMenu::AddComponent(MenuBaseComponent *component) {
	InsertComponent(component, static_cast<int>(componentList.size()));
}

void BaseMenu::InsertComponent(MenuBaseComponent *component, int position) {
	// Positions outside the list are pulled to its ends: with three sections, 9 appends and -1
	// puts the section first.
	const int place = std::clamp(position, 0, static_cast<int>(componentList.size()));
	componentList.insert(componentList.begin() + place, {component, 0, 0});
	component->object->SetParent(contentHolder);
	component->object->SetScale(scale, scale, 1);
	UpdateHeight();
}

void BaseMenu::RemoveComponent(MenuBaseComponent *component) {
	const auto found = std::ranges::find_if(componentList,
		[&](const ComponentListStruct &entry) { return entry.component.Get() == component; });
	// A null argument can match an entry whose handle is empty, so it is ruled out before the
	// section is used.
	if(component && found != componentList.end()) {
		componentList.erase(found);
		component->object->Destroy();
	}
	UpdateHeight();
}

void BaseMenu::UpdateHeight() {
	contentHeight = 0;
	for(ComponentListStruct &entry : componentList) {
		const Handle<MenuBaseComponent> &component = entry.component;
		if(!component || component->hideMe)
			continue;
		entry.height = component->height * scale;
		entry.y = contentHeight;
		// The height is added before placing, so y is the upper edge and the object sits at the
		// lower one. At scale 2, a section of height 100 gets y 0 and position -248, and the next
		// one starts at 248.
		contentHeight += entry.height + SPACE_Y * scale;
		component->object->SetPosition(component->spacer * scale, -contentHeight, 0);
	}
}

// Sections ask to be hidden, shown or removed; the menu does it here.
void BaseMenu::Update(float seconds) {
	Behaviour::Update(seconds);
	for(size_t i = 0; i < componentList.size(); ++i) {
		const Handle<MenuBaseComponent> component = componentList[i].component;
		if(!component)
			continue;
		if(component->removeMe) {
			component->removeMeCountdown -= seconds;
			if(component->removeMeCountdown < 0) {
				RemoveComponent(component);
				// Erasing has shifted the later entries, so the rest of the list waits for the
				// next Update.
				return;
			}
		}
		if(component->requestHideMe == component->hideMe)
			continue;
		component->hideMe = component->requestHideMe;
		component->object->SetActive(!component->hideMe);
		if(component->hideMe)
			component->Hide();
		else
			component->Show();
		UpdateHeight();
	}
}

void BaseMenu::Hide() {
	for(size_t i = 0; i < componentList.size(); ++i)
		if(componentList[i].component)
			componentList[i].component->Hide();
}

void BaseMenu::Show() {
	for(size_t i = 0; i < componentList.size(); ++i)
		if(componentList[i].component && !componentList[i].component->hideMe)
			componentList[i].component->Show();
}
