#include "TestServer.h"

#include <openssl/err.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>

#include <netinet/in.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

// Whatever happens to the test, its servers don't stay.
static constexpr int LONGEST_LIFE = 120;
static constexpr int MOST_CLIENTS = 1000;

static void AddExtension(X509 *certificate, int kind, const std::string &value) {
	X509_EXTENSION *extension = X509V3_EXT_conf_nid(nullptr, nullptr, kind, value.c_str());
	X509_add_ext(certificate, extension, -1);
	X509_EXTENSION_free(extension);
}

Certificate::Certificate(const std::string &commonName, const std::string &name, int firstDay, int lastDay, const Certificate *signer)
	: key(EVP_EC_gen("P-256")), certificate(X509_new()) {
	X509_set_version(certificate, X509_VERSION_3);
	ASN1_INTEGER_set(X509_get_serialNumber(certificate), std::rand());
	X509_gmtime_adj(X509_getm_notBefore(certificate), firstDay * 86'400L);
	X509_gmtime_adj(X509_getm_notAfter(certificate), lastDay * 86'400L);
	X509_set_pubkey(certificate, key);
	X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate), "CN", MBSTRING_UTF8,
		reinterpret_cast<const unsigned char *>(commonName.c_str()), -1, -1, 0);
	X509_set_issuer_name(certificate, X509_get_subject_name(signer ? signer->certificate : certificate));
	if(!signer)
		AddExtension(certificate, NID_basic_constraints, "critical,CA:TRUE");
	if(!name.empty())
		AddExtension(certificate, NID_subject_alt_name, name);
	X509_sign(certificate, signer ? signer->key : key, EVP_sha256());
}

Certificate::~Certificate() {
	X509_free(certificate);
	EVP_PKEY_free(key);
}

void Certificate::Save(const std::string &file) const {
	std::FILE *out = std::fopen(file.c_str(), "w");
	PEM_write_X509(out, certificate);
	std::fclose(out);
}

int Connection::Read(char *buffer, int size) {
	return ssl ? SSL_read(ssl, buffer, size) : static_cast<int>(recv(socket, buffer, size, 0));
}

std::string Connection::ReadRequest() {
	std::string request;
	char buffer[4096];
	for(;;) {
		const size_t head = request.find("\r\n\r\n");
		const size_t length = request.find("Content-Length: ");
		if(head != std::string::npos && length < head && request.size() >= head + 4 + std::atoi(request.c_str() + length + 16))
			return request;
		const int count = Read(buffer, sizeof buffer);
		if(count <= 0)
			return request;
		request.append(buffer, count);
	}
}

bool Connection::Write(const std::string &text) {
	for(size_t done = 0; done < text.size();) {
		const int left = static_cast<int>(text.size() - done);
		const int count = ssl ? SSL_write(ssl, text.data() + done, left) : static_cast<int>(send(socket, text.data() + done, left, 0));
		if(count <= 0)
			return false;
		done += count;
	}
	return true;
}

static void Serve(int listener, int doorbell, TestServer::Talk talk, SSL_CTX *context) {
	for(int i = 0; i < MOST_CLIENTS; ++i) {
		const int socket = accept(listener, nullptr, nullptr);
		if(write(doorbell, "!", 1) != 1)
			return;
		SSL *ssl = context ? SSL_new(context) : nullptr;
		if(ssl)
			SSL_set_fd(ssl, socket);
		if(!ssl || SSL_accept(ssl) == 1) {
			Connection client(socket, ssl);
			talk(client);
		}
		if(ssl)
			SSL_shutdown(ssl);
		SSL_free(ssl);
		close(socket);
	}
}

TestServer::TestServer(Talk talk, const Certificate *certificate) {
	const int listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
	sockaddr_in address{};
	address.sin_family = AF_INET;
	address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
	socklen_t size = sizeof address;
	if(bind(listener, reinterpret_cast<sockaddr *>(&address), size) != 0 || listen(listener, 8) != 0)
		std::abort();
	getsockname(listener, reinterpret_cast<sockaddr *>(&address), &size);
	port = ntohs(address.sin_port);
	if(pipe(doorbell) != 0)
		std::abort();
	process = fork();
	if(process == 0) {
		alarm(LONGEST_LIFE);
		std::signal(SIGPIPE, SIG_IGN);
		SSL_CTX *context = certificate ? SSL_CTX_new(TLS_server_method()) : nullptr;
		if(context) {
			SSL_CTX_use_certificate(context, certificate->certificate);
			SSL_CTX_use_PrivateKey(context, certificate->key);
		}
		Serve(listener, doorbell[1], talk, context);
		_exit(0);
	}
	close(listener);
}

TestServer::~TestServer() {
	kill(process, SIGKILL);
	waitpid(process, nullptr, 0);
	close(doorbell[0]);
	close(doorbell[1]);
}

void TestServer::WaitForClient() {
	char ring;
	if(read(doorbell[0], &ring, 1) != 1)
		std::abort();
}

std::string TestServer::Address(bool isSecure) const {
	return (isSecure ? "https://localhost:" : "http://localhost:") + std::to_string(port);
}
