#pragma once

#include <chrono>
#include <optional>
#include <string>

namespace robot {

// One end of the socket between the robot and the game it plays. It carries whole messages.
class Channel {
public:
    explicit Channel(int socket) : _socket(socket) {}
    ~Channel();
    Channel(Channel&& other) noexcept : _socket(other._socket) { other._socket = -1; }
    Channel& operator=(Channel&&) = delete;

    // `Send` returns false and `Receive` returns nothing when the other end is gone.
    bool Send(const std::string& message) const;
    std::optional<std::string> Receive() const;
    // Returns false if no message has arrived by that time.
    bool AwaitUntil(std::chrono::steady_clock::time_point time) const;

private:
    int _socket;
};

}  // namespace robot
