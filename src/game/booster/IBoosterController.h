#pragma once

#include <memory>

#include "engine/base/Event.h"

namespace core {
class ITimer;
}
namespace events {
struct BoosterRewardConfig;
}

namespace game {

class Booster;

// The running points booster.
class IBoosterController {
public:
    virtual ~IBoosterController() = default;

    // This is raised when a booster starts, except for the endless one, which begins with the game.
    engine::Event<std::shared_ptr<const Booster>> Activated;
    engine::Event<> Expired;
    // This is raised when a new booster may be started.
    engine::Event<> BecameAvailable;

    // Returns true if boosters are open to the player.
    virtual bool Enabled() const = 0;
    // Returns null if no booster runs.
    virtual std::shared_ptr<const game::Booster> Booster() const = 0;
    // Returns the countdown until a new booster may be started, or null while a booster runs for ever.
    virtual std::shared_ptr<core::ITimer> NextBoosterTimer() const { return nullptr; }
    // Adds booster time that the player has won. This changes nothing for a booster that never ends.
    virtual void ClaimReward(const events::BoosterRewardConfig& /*reward*/) {}
};

// Lets the countdown of a running booster stand while the level is paused.
class IBoosterTimerStop {
public:
    virtual ~IBoosterTimerStop() = default;
    virtual void StopBooster() = 0;
    virtual void ContinueBooster() = 0;
};

}  // namespace game
