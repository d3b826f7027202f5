#pragma once

#include <memory>
#include <string>

#include "data/statistics/IKeyedLevelStatistics.h"

namespace core {
class ITimer;
}

namespace levelsets {

struct LevelSetStatsKey {
    std::string ID;  // of the set
};

// The record of one set. Asked without a key, as the totals of all modes do, a level counts as started only
// when it is won.
class ILevelSetStatistics : public statistics::IKeyedLevelStatistics<LevelSetStatsKey>,
                            public statistics::IStatisticsProviderT<LevelSetStatsKey> {
public:
    // Counts every start, also that of a level which was lost before.
    virtual std::int64_t AttemptsCount() const = 0;
    virtual int StartedTodayCount() = 0;
    // Returns true if the next level costs no video.
    virtual bool HasFreeLevels() = 0;
    // Returns a timer that runs until midnight, when the free levels come back.
    virtual std::shared_ptr<core::ITimer> GetResetTimer() = 0;
    // Sets the number of flawless wins. This is for testers.
    virtual void SetFinishedCount(std::int64_t count) = 0;
};

}  // namespace levelsets
