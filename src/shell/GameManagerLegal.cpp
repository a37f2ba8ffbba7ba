#include "shell/GameManager.h"

#include "engine/SceneObject.h"
#include "platform/LegalPage.h"
#include "shell/LocalizationManager.h"
#include "shell/Screens.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/StaticOverlayMenu.h"

// Consent to terms and privacy, and the two pages themselves. All of it may be needed while the game still loads.

void GameManager::CreateLegalMenu() {
	if(const auto menu = screens->Make<StaticOverlayMenu>(ScreenKind::LEGAL))
		menu->CreateWithNoExit(InputControlManager::CONFIG_LEGAL_Z);
}

// All open pages hang under one root, so that consent can remove them together.
void GameManager::loadUIRoot() {
	if(!mUIRoot)
		mUIRoot = SceneObject::Create("UIRoot");
}

void GameManager::loadPrivacy() {
	loadUIRoot();
	LegalPage::Open(mUIRoot, GetText("PRIVACY"), GetText("PRIVACY_PAGE"));
}

void GameManager::loadTerms() {
	loadUIRoot();
	LegalPage::Open(mUIRoot, GetText("TERMS"), GetText("TERMS_PAGE"));
}

void GameManager::unloadUIRoot() {
	if(mUIRoot)
		mUIRoot->Destroy();
	mUIRoot = nullptr;
}

bool GameManager::CloseLegalPage() {
	SceneObject *page = mUIRoot ? mUIRoot->LastChild() : nullptr;
	if(page)
		page->Destroy();
	return page;
}
