#pragma once

#include <string>
#include <sys/types.h>

using EVP_PKEY = struct evp_pkey_st;
using SSL = struct ssl_st;
using X509 = struct x509_st;

// Made anew by each test, so that none can run out.
struct Certificate {
	// Signed by another one, or by itself. The name is an entry such as "DNS:localhost"; days count from today.
	Certificate(const std::string &commonName, const std::string &name, int firstDay, int lastDay, const Certificate *signer);
	~Certificate();
	Certificate(const Certificate &) = delete;
	Certificate &operator=(const Certificate &) = delete;
	void Save(const std::string &file) const;

	EVP_PKEY *key;
	X509 *certificate;
};

// One client at the server's door.
class Connection {
public:
	Connection(int socket, SSL *ssl) : socket(socket), ssl(ssl) {}
	// The whole request, and its address in the first line.
	std::string ReadRequest();
	// False once the client has gone.
	bool Write(const std::string &text);

private:
	int Read(char *buffer, int size);

	int socket;
	SSL *ssl;
};

// A server on this machine, in a process of its own: a broken connection must not be excused by anything that a server in our
// process has set up. It talks to one client after the other and ends with this object.
class TestServer {
public:
	using Talk = void (*)(Connection &client);

	// Without a certificate it speaks plain HTTP.
	explicit TestServer(Talk talk, const Certificate *certificate = nullptr);
	~TestServer();
	TestServer(const TestServer &) = delete;
	TestServer &operator=(const TestServer &) = delete;

	// Until somebody stands at the door.
	void WaitForClient();
	std::string Address(bool isSecure) const;

private:
	int port = 0;
	int doorbell[2];
	pid_t process = 0;
};
