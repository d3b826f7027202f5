#pragma once

#include <memory>

namespace meta {

class Booster;

// The running points booster.
class IBoosterController {
public:
    virtual ~IBoosterController() = default;
    // None when no booster runs.
    virtual std::shared_ptr<const meta::Booster> Booster() const = 0;
};

// Lets the countdown of a running booster stand while the level is paused.
class IBoosterTimerStop {
public:
    virtual ~IBoosterTimerStop() = default;
    virtual void StopBooster() = 0;
    virtual void ContinueBooster() = 0;
};

}  // namespace meta
