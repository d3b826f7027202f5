/*
 * Feeds an achievement from the win counter of PostcardsStatistics, keeping no count of its own
 * and recounting after each completed event.
 */
#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"

namespace postcards {

// Follows the number of postcards won.
class PostcardsAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    static constexpr const char* ID = "postcards";

    // The stages are totals of wins, not steps: a player with 4 wins has reached the stages 1 and
    // 3.
    PostcardsAchievementHandler(PostcardsStatistics& statistics, const core::ITimeProvider& timeProvider)
        : CountingAchievementHandler({.Id = ID, .Stages = {1, 3, 5, 7, 10}}, timeProvider),
          _statistics(statistics) {}

private:
    // This is the whole total, so a recount without a new win gives the same number.
    std::int64_t Count() const override { return _statistics.WinsCount(); }
    void Listen(engine::Owner* listener) override {
        _statistics.OnCompleted.Subscribe(listener, [this] { Recount(); });
    }

    PostcardsStatistics& _statistics;
};

}  // namespace postcards
