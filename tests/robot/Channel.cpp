/*
 * Marks where each message ends by sending its length first, as eight bytes in the machine's own
 * order, so both ends must agree on that order.
 */
#include "robot/Channel.h"

#include <cstdint>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace robot {

Channel::~Channel() {
    // A channel that was moved from holds -1, so the socket is closed once, by its last owner.
    if (_socket >= 0) close(_socket);
}

bool Channel::Send(const std::string& message) const {
    const std::uint64_t size = message.size();
    std::string bytes(reinterpret_cast<const char*>(&size), sizeof(size));
    bytes += message;
    for (std::size_t sent = 0; sent < bytes.size();) {
        // Without the flag, a vanished reader would end this process by SIGPIPE instead of giving
        // an error.
        const ssize_t count = send(_socket, bytes.data() + sent, bytes.size() - sent, MSG_NOSIGNAL);
        if (count <= 0) return false;
        sent += static_cast<std::size_t>(count);
    }
    return true;
}

bool Channel::AwaitUntil(std::chrono::steady_clock::time_point time) const {
    const std::int64_t left = std::chrono::nanoseconds(time - std::chrono::steady_clock::now()).count();
    const timespec patience{left / 1'000'000'000, left % 1'000'000'000};
    pollfd line{.fd = _socket, .events = POLLIN};
    // A hangup also wakes the poll and gives true; `Receive` then returns nothing.
    return left > 0 && ppoll(&line, 1, &patience, nullptr) != 0;
}

std::optional<std::string> Channel::Receive() const {
    std::uint64_t size = 0;
    if (recv(_socket, &size, sizeof(size), MSG_WAITALL) != sizeof(size)) return std::nullopt;
    std::string message(size, '\0');
    for (std::size_t received = 0; received < size;) {
        const ssize_t count = recv(_socket, message.data() + received, size - received, 0);
        if (count <= 0) return std::nullopt;
        received += static_cast<std::size_t>(count);
    }
    return message;
}

}  // namespace robot
