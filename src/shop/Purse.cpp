#include "shop/Purse.h"

#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "ui/toolkit/InfoTouchText.h"

static constexpr float NOTICE_SECONDS = 3;

bool FitsIntoPurse(int gold) {
	if(gold <= 0 || Player().gold + gold <= GameManager::MAX_GOLD)
		return true;
	InfoTouchText::ShowNotice(GetText("INFO_PURCHASE_PURSE_FULL"), Screen::Width() / 2,
		Screen::Height() / 2, NOTICE_SECONDS);
	return false;
}
