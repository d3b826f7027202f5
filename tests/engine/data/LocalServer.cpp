/*
 * Runs a small HTTP server on the loopback interface that hands requests to a handler as raw text.
 * One thread accepts connections and starts a further thread for each, which reads the request,
 * lets the handler send bytes and closes the connection. Handlers can therefore run at the same
 * time, and state they share needs its own protection.
 */
#include "LocalServer.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

LocalServer::LocalServer(Handler handler) : _handler(std::move(handler)) {
    _socket = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    sockaddr_in address{
        .sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t size = sizeof address;
    // Port 0 lets the system choose a free port, which getsockname then reads back for Address.
    bind(_socket, reinterpret_cast<sockaddr*>(&address), size);
    getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
    _port = ntohs(address.sin_port);
    listen(_socket, 64);
    _thread = std::thread(&LocalServer::Serve, this);
}

LocalServer::~LocalServer() {
    // Wakes the blocked accept4 with an error, which ends Serve. Joining that thread first ensures
    // that _answers no longer grows while it is walked.
    shutdown(_socket, SHUT_RDWR);
    _thread.join();
    for (std::thread& answer : _answers) answer.join();
    close(_socket);
}

std::string LocalServer::Address(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(_port) + path;
}

void LocalServer::Serve() {
    while (true) {
        const int connection = accept4(_socket, nullptr, nullptr, SOCK_CLOEXEC);
        if (connection < 0) return;
        _answers.emplace_back(&LocalServer::Answer, this, connection);
    }
}

void LocalServer::Answer(int connection) {
    std::string request;
    char buffer[4096];
    std::size_t length = std::string::npos;  // with the body, once the headers have arrived
    while (request.size() < length) {
        const ssize_t count = recv(connection, buffer, sizeof buffer, 0);
        if (count <= 0) break;
        request.append(buffer, static_cast<std::size_t>(count));
        const std::size_t end = request.find("\r\n\r\n");
        if (end == std::string::npos) continue;
        const std::size_t header = request.find("Content-Length: ");
        // With the blank line at 100 and a Content-Length of 20, the request is complete at 100 +
        // 4 + 20 = 124 bytes. A match behind the headers, or none at all, counts as no body.
        length = end + 4 + (header < end ? std::stoul(request.substr(header + 16)) : 0);
    }
    if (!request.empty()) {
        ++_requests;
        _handler(request, [&](std::string_view bytes) {
            while (!bytes.empty()) {
                // send may take just a part, so the rest is tried again; false tells the handler
                // that the connection takes no more.
                const ssize_t count = send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
                if (count <= 0) return false;
                bytes.remove_prefix(static_cast<std::size_t>(count));
            }
            return true;
        });
    }
    shutdown(connection, SHUT_WR);
    close(connection);
}
