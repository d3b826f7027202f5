#pragma once

#include <optional>
#include <vector>

#include "engine/base/Event.h"
#include "features/collections/streaks/StreakData.h"

namespace streaks {

struct StreakUpdateData {
    std::optional<StreakData> CurrentStreak;  // absent when the streak broke
    bool IsRecovery = false;
};

// Counts the days in a row on which the player wins a level of any kind.
class IStreakService {
public:
    virtual ~IStreakService() = default;
    // This is raised for a new day, a break and a restore. A broken streak is reported again each midnight.
    engine::Event<const StreakUpdateData&> StreakUpdated;

    // Returns whether streaks are open. Asking may open the feature.
    virtual bool Available() const = 0;
    // Returns the streak that still runs, or nothing.
    virtual std::optional<StreakData> CurrentStreak() const = 0;
    // Returns true while the current streak is longer than all earlier ones. The very first one is no record.
    virtual bool IsRecord() const = 0;
    // Returns the length of the longest streak that broke or came from the cloud; below 1 without any.
    virtual int Record() const = 0;
    // Estimates how many players in a hundred have a shorter streak.
    virtual int StreakPercentRank() const = 0;
    // Returns all streaks, the oldest first. They never overlap.
    virtual const std::vector<StreakData>& Streaks() const = 0;

    // Returns the streak that lacks only yesterday, or nothing. A win today has begun a new one after it.
    virtual std::optional<StreakData> RecoverableStreak() const = 0;

    virtual void RegisterTodayStreak() = 0;
    // Adds yesterday to it, and today if that has a win. What could be restored yesterday still can.
    virtual void RecoverStreak() = 0;

    int CurrentDays() const { return CurrentStreak().transform(&StreakData::StreakDays).value_or(0); }
};

}  // namespace streaks
