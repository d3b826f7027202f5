#pragma once

#include <cstdint>
#include <memory>

#include "engine/base/Event.h"

namespace model {
class LevelInfo;
}

namespace daily {

// Gives each day its puzzle. Days are counted since 0001-01-01.
class IDailyManager {
public:
    virtual ~IDailyManager() = default;
    engine::Event<std::int64_t> ChangeDayEvent;  // the new day
    virtual std::int64_t CurrentDay() const = 0;
    virtual bool IsCompleted(std::int64_t day) = 0;
    // The one that was begun, else a new one.
    virtual std::shared_ptr<model::LevelInfo> GetLevelInfoForDay(std::int64_t day) = 0;
};

}  // namespace daily
