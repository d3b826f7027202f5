#pragma once

#include <fmt/format.h>
#include <string>

#include "features/events/difficulty/IEventsDifficultyService.h"

namespace events {

// Notes what an event's result does to the difficulty: "up", "down" or the change itself.
struct NotedDifficulty final : IEventsDifficultyService {
    bool AdaptiveChange() const override { return isAdaptive; }
    float GetModifier() override { return 1; }
    void Increase() override { changes += "up"; }
    void Decrease() override { changes += "down"; }
    void Change(float delta) override { changes += fmt::format("{}", delta); }

    bool isAdaptive = false;
    std::string changes;
};

}  // namespace events
