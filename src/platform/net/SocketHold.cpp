#include "platform/net/SocketHold.h"

#include <sys/socket.h>
#include <unistd.h>

using namespace com::lumbrook::net;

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
