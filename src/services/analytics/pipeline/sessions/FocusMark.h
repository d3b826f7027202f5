#pragma once

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "services/analytics/pipeline/settings/BiConfig.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace bi {

// Remembers the last change of focus, or the start of the pipeline.
class FocusMark {
public:
    void Reset() { *this = {}; }
    // The time is measured by a clock that the player cannot set.
    std::int64_t SecondsSince() const { return RealSeconds() - _seconds; }
    // Tells, when the focus returns, whether it was away for too long.
    bool IsSessionEnd(const BiConfig& config) const { return config.IsSessionEnd(_lastFocusTime); }

private:
    static std::int64_t RealSeconds() { return engine::RoundHalfToEven(engine::RealTime()); }

    std::int64_t _seconds = RealSeconds();
    engine::DateTime _lastFocusTime = engine::DateTime::UtcNow();
};

// Reads a stored count such that adding to it cannot overflow, whatever is stored.
inline std::int64_t StoredCount(const IDataContainer& data, std::string_view key) {
    return std::max(0, engine::ToInt(data.GetLong(key)));
}

}  // namespace bi
