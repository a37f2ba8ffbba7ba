#include "platform/net/ServerConnection.h"

#include "platform/net/SocketHold.h"

#include <netinet/in.h>

using namespace com::lumbrook::net;

// An answer takes some hundred bytes.
static constexpr size_t LONGEST_ANSWER = 64 << 10;
// The library takes lines apart with one call for each letter: a long one would use up the thread's memory.
static constexpr size_t LONGEST_LINE = 4 << 10;

// Zero is no limit.
static void LimitSilence(int socket, std::chrono::milliseconds limit) {
	const timeval time{limit.count() / 1000, limit.count() % 1000 * 1000};
	setsockopt(socket, SOL_SOCKET, SO_SNDTIMEO, &time, sizeof time);
	setsockopt(socket, SOL_SOCKET, SO_RCVTIMEO, &time, sizeof time);
}

bool ServerConnection::Open(const WebAddress &server, MachineAddress machine, std::chrono::milliseconds limit,
		const std::string &authority, SocketHold &hold) {
	// The port lies at the same spot in both kinds of address.
	reinterpret_cast<sockaddr_in &>(machine.address).sin_port = htons(static_cast<uint16_t>(server.port));
	const int socket = ::socket(machine.address.ss_family, SOCK_STREAM, 0);
	if(socket < 0)
		return false;
	channel.reset(BIO_new_socket(socket, BIO_CLOSE));
	hold.Take(socket);
	LimitSilence(socket, limit);
	if(connect(socket, reinterpret_cast<const sockaddr *>(&machine.address), machine.size) != 0)
		return false;
	return !server.isSecure || Secure(server.host, authority);
}

// The certificate has to carry the server's name where names belong today.
static void CheckName(SSL &ssl, const std::string &host) {
	X509_VERIFY_PARAM *check = SSL_get0_param(&ssl);
	X509_VERIFY_PARAM_set_hostflags(check, X509_CHECK_FLAG_NEVER_CHECK_SUBJECT);
	if(X509_VERIFY_PARAM_set1_ip_asc(check, host.c_str()))
		return;
	X509_VERIFY_PARAM_set1_host(check, host.c_str(), host.size());
	SSL_set_tlsext_host_name(&ssl, host.c_str());
}

bool ServerConnection::Secure(const std::string &host, const std::string &authority) {
	const std::unique_ptr<SSL_CTX, void (*)(SSL_CTX *)> context(SSL_CTX_new(TLS_client_method()), SSL_CTX_free);
	SSL_CTX_set_verify(context.get(), SSL_VERIFY_PEER, nullptr);
	const int hasTrust = authority.empty() ? SSL_CTX_set_default_verify_paths(context.get())
		: SSL_CTX_load_verify_locations(context.get(), authority.c_str(), nullptr);
	if(!hasTrust)
		return false;
	BIO *safe = BIO_new_ssl(context.get(), 1);
	channel.reset(BIO_push(safe, channel.release()));
	SSL *ssl = nullptr;
	BIO_get_ssl(safe, &ssl);
	CheckName(*ssl, host);
	return BIO_do_handshake(safe) == 1;
}

// Only lines are read letter by letter.
ssize_t ServerConnection::read(char *data, size_t size) {
	const int count = BIO_read(channel.get(), data, static_cast<int>(std::min(size, LONGEST_ANSWER)));
	if(count <= 0)
		return count;
	received += count;
	lineLength = size == 1 && *data != '\n' ? lineLength + 1 : 0;
	return received > LONGEST_ANSWER || lineLength > LONGEST_LINE ? -1 : count;
}

ssize_t ServerConnection::write(const char *data, size_t size) {
	return BIO_write(channel.get(), data, static_cast<int>(size));
}
