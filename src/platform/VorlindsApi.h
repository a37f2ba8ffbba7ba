#pragma once

#include "engine/Behaviour.h"

#include <array>
#include <string>
#include <vector>

// The bridge to a chat platform, for the edition that runs inside one: the platform keeps the save, sells in its own
// currency, and speaks by lines of fields between colons. It exists only with USE_VORLIND_AS_CURRENCY.
class VorlindsApi : public Behaviour {
public:
	// One line from the platform.
	void OnEvent(const std::string &data);
	// All parts of a save have come, and its version.
	bool IsSaveGameAvailable() const;
	// Asks the platform for a purchase, which the player then confirms in the chat.
	void RequestPurchase(const std::string &item, bool silent = false);
	// Goes on with a purchase that was begun before the game started.
	void CheckPendingPurchaseRequest();

	std::string savegameSlot;
	std::string savegameVersion;
	// In the order of the file; empty until they come.
	std::array<std::string, 12> savegameParts;
	bool startNewGame = false;
	bool privacyAccepted = false;
	bool configReceived = false;
	bool mobileVersion = false;
	// Each request has a number, which the platform answers with a code made from it.
	std::string currentPurchaseRequest;
	int currentPurchaseID = 0;
	int diamondAddAmount = 0;
	int diamondAddID = 0;

private:
	using Fields = std::vector<std::string>;

	void ForgetSavegame();
	void TakePart(const Fields &fields);
	void TakeConfiguration(const Fields &fields);
	void ConfirmDiamonds(const Fields &fields);
	void ConfirmPurchase(const Fields &fields);

	int maxParts = 8;
	std::string pendingPurchaseRequest = "none";
};
