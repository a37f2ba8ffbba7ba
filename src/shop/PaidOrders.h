#pragma once

#include <optional>
#include <string>
#include <vector>

// For which of his orders the player has got the goods. Part of his record: goods and order number stand in the same save,
// so whichever save the next start finds, it has both or neither.
class PaidOrders {
public:
	bool IsGranted(const std::string &id) const;
	// Notes that an order is paid, until its goods come. False if that was noted before. Orders from elsewhere have no
	// number.
	bool Confirm(const std::string &id, const std::string &product);
	// Takes the note of a paid order of this product, for whoever hands over the goods. None if nobody has paid.
	std::optional<std::string> Grant(const std::string &product);

	std::vector<std::string> granted;
	// Since this game was started or loaded.
	int autosaves = 0;

private:
	struct Confirmed {
		std::string id;
		std::string product;
	};

	std::vector<Confirmed> confirmed;
};
