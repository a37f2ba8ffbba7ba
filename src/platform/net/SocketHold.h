#pragma once

#include <mutex>

namespace com::lumbrook::net {
	// A second hand on a connection that somebody else uses: it can end it from another thread, whatever he is waiting for.
	class SocketHold {
	public:
		SocketHold() = default;
		~SocketHold();
		SocketHold(const SocketHold &) = delete;
		SocketHold &operator=(const SocketHold &) = delete;

		// Lets go of the one before.
		void Take(int socket);
		void Cut();

	private:
		std::mutex guard;
		int copy = -1;
	};
}
