#pragma once

#include "core/time/TimeProvider.h"
#include "meta/daily/IDailyManager.h"

namespace provisional {

// Days go by, but none has a puzzle of its own yet.
class NoDailyPuzzles final : public daily::IDailyManager {
public:
    std::int64_t CurrentDay() const override {
        return core::TimeProvider::Timestamp() / engine::TimeSpan::TicksPerDay;
    }
    // As if the player had done them all.
    bool IsCompleted(std::int64_t) override { return true; }
    std::shared_ptr<model::LevelInfo> GetLevelInfoForDay(std::int64_t) override { return nullptr; }
};

}  // namespace provisional
