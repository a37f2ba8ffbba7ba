#pragma once

#include "platform/net/WebAddress.h"

#include <httplib.h>

#include <chrono>
#include <memory>

#include <sys/socket.h>

namespace com::lumbrook::net {
	class SocketHold;

	// One of the machines behind a server's name.
	struct MachineAddress {
		sockaddr_storage address{};
		socklen_t size = 0;
	};

	// What a question and its answer travel on, safe or open. It reads no more than a sensible server has to say.
	class ServerConnection : public httplib::Stream {
	public:
		// Waits until the connection stands; the hold can end it from the start. So does a silence longer than the limit, if
		// there is one. The authority is a file with the certificates to trust; without one the system's are.
		bool Open(const WebAddress &server, MachineAddress machine, std::chrono::milliseconds limit,
			const std::string &authority, SocketHold &hold);

		bool is_readable() const override { return true; }
		bool is_writable() const override { return true; }
		ssize_t read(char *data, size_t size) override;
		ssize_t write(const char *data, size_t size) override;
		void get_remote_ip_and_port(std::string &, int &) const override {}
		void get_local_ip_and_port(std::string &, int &) const override {}
		socket_t socket() const override { return INVALID_SOCKET; }

	private:
		bool Secure(const std::string &host, const std::string &authority);

		std::unique_ptr<BIO, void (*)(BIO *)> channel{nullptr, BIO_free_all};
		size_t received = 0;
		size_t lineLength = 0;
	};
}
