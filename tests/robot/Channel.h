#pragma once

#include <chrono>
#include <optional>
#include <string>

namespace robot {

// One end of the line between the robot and the game it plays. Whole messages go over it.
class Channel {
public:
    explicit Channel(int socket) : _socket(socket) {}
    ~Channel();
    Channel(Channel&& other) noexcept : _socket(other._socket) { other._socket = -1; }
    Channel& operator=(Channel&&) = delete;

    // False or none when the other end is gone.
    bool Send(const std::string& message) const;
    std::optional<std::string> Receive() const;
    // False when nothing has come by then.
    bool AwaitUntil(std::chrono::steady_clock::time_point time) const;

private:
    int _socket;
};

}  // namespace robot
