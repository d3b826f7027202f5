#pragma once

#include <memory>

#include "engine/base/Event.h"

namespace core {
class ITimer;
}
namespace events {
struct BoosterRewardConfig;
}

namespace meta {

class Booster;

// The running points booster.
class IBoosterController {
public:
    virtual ~IBoosterController() = default;

    // One that never ends begins with the game and is not told.
    engine::Event<std::shared_ptr<const meta::Booster>> Activated;
    engine::Event<> Expired;
    // A new booster may be started.
    engine::Event<> BecameAvailable;

    // Boosters are open to the player.
    virtual bool Enabled() const = 0;
    // None when no booster runs.
    virtual std::shared_ptr<const meta::Booster> Booster() const = 0;
    // Counts down to that moment. There is none while a booster runs for ever.
    virtual std::shared_ptr<core::ITimer> NextBoosterTimer() const { return nullptr; }
    // The player has won time with a booster. It changes nothing for one that never ends.
    virtual void ClaimReward(const events::BoosterRewardConfig& /*reward*/) {}
};

// Lets the countdown of a running booster stand while the level is paused.
class IBoosterTimerStop {
public:
    virtual ~IBoosterTimerStop() = default;
    virtual void StopBooster() = 0;
    virtual void ContinueBooster() = 0;
};

}  // namespace meta
