#pragma once

#include <string>

namespace game {

// Reports how a new player gets through the tutorial.
class ITutorialAnalytics {
public:
    virtual ~ITutorialAnalytics() = default;
    // The player left the tutorial in this step.
    virtual void SkipState(int number, const std::string& name) = 0;
};

}  // namespace game
