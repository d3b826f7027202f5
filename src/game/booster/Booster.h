#pragma once

#include <memory>

#include "engine/base/DateTime.h"
#include "engine/base/Numbers.h"

namespace core {
class ITimer;
}

namespace game {

// Multiplies what a won level is worth.
class Booster final {
public:
    static constexpr float Multiplier = 2;

    Booster(engine::DateTime startTime, std::shared_ptr<core::ITimer> timer, int level)
        : StartTime(startTime), Timer(std::move(timer)), Level(level) {}

    int Boost(int income) const {
        return engine::ToInt(engine::Truncate(static_cast<float>(income) * Multiplier));
    }

    const engine::DateTime StartTime;
    const std::shared_ptr<core::ITimer> Timer;  // to its end; none when it runs for ever
    const int Level;
};

}  // namespace game
