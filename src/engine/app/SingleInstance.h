#pragma once

#include <string>
#include <vector>

namespace engine {

// Lets only one game run in a folder, since a second one would overwrite what the first one stores. A later
// start hands its link to the running game and ends.
class SingleInstance {
public:
    explicit SingleInstance(const std::string& folder);
    ~SingleInstance();
    SingleInstance(const SingleInstance&) = delete;
    SingleInstance& operator=(const SingleInstance&) = delete;

    bool IsFirst() const { return _isFirst; }
    // Sends the link to the running game; an empty link only asks it to show itself. Returns false if that
    // game does not listen.
    bool Send(const std::string& link) const;
    // Returns the links that later starts have sent since the last call.
    std::vector<std::string> Receive();

private:
    std::string _pipePath;
    int _lock = -1;
    int _pipe = -1;
    bool _isFirst = false;
    std::string _received;
};

}  // namespace engine
