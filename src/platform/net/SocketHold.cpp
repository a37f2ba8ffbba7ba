#include "platform/net/SocketHold.h"

#include <linux/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

using namespace com::lumbrook::net;

static constexpr int TCP_LEVEL = 6;

SocketHold::~SocketHold() {
	if(copy >= 0)
		close(copy);
}

void SocketHold::Take(int socket) {
	const std::lock_guard lock(guard);
	if(copy >= 0)
		close(copy);
	copy = dup(socket);
}

void SocketHold::Cut() {
	const std::lock_guard lock(guard);
	if(copy >= 0)
		shutdown(copy, SHUT_RDWR);
}

uint64_t SocketHold::BytesReceived() {
	const std::lock_guard lock(guard);
	tcp_info info{};
	socklen_t size = sizeof info;
	return copy >= 0 && getsockopt(copy, TCP_LEVEL, TCP_INFO, &info, &size) == 0 ? info.tcpi_bytes_received : 0;
}
