#include "shop/PaidOrders.h"

#include <algorithm>

bool PaidOrders::IsGranted(const std::string &id) const {
	return std::ranges::count(granted, id) > 0;
}

bool PaidOrders::Confirm(const std::string &id, const std::string &product) {
	if(!id.empty() && (IsGranted(id) || std::ranges::count(confirmed, id, &Confirmed::id)))
		return false;
	confirmed.push_back({id, product});
	return true;
}

std::optional<std::string> PaidOrders::Grant(const std::string &product) {
	const auto found = std::ranges::find(confirmed, product, &Confirmed::product);
	if(found == confirmed.end())
		return std::nullopt;
	const std::string id = found->id;
	confirmed.erase(found);
	if(!id.empty())
		granted.push_back(id);
	return id;
}
