#pragma once

namespace streaks {

// Offers a player who missed one day to restore the streak.
class IRecoverStreakMessageScheduler {
public:
    virtual ~IRecoverStreakMessageScheduler() = default;
    // Queues the offer for the main screen if it is due.
    virtual void Schedule() = 0;
};

}  // namespace streaks
