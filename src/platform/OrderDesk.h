#pragma once

#include "platform/net/Scrambler.h"

#include <map>
#include <mutex>
#include <string>

// An order server for a game without a publisher: it makes orders, keeps them in a file and knows which are paid. It speaks
// as the real one does. Several threads may ask it.
class OrderDesk {
public:
	explicit OrderDesk(std::string file);

	std::string Answer(const std::string &command, const std::string &body);
	// False if the order is unknown or the payment can't be written down: then nobody has paid.
	bool Pay(const std::string &orderId);

private:
	struct Order {
		std::string userId;
		std::string productId;
		bool isPaid = false;
	};

	void Read();
	bool Write() const;
	std::string AnswerText(const std::string &command, const std::string &text);

	const std::string file;
	const com::lumbrook::net::Scrambler scrambler;
	std::mutex guard;
	std::map<std::string, Order> orders;
};
