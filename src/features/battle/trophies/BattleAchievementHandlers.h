/*
 * Feeds two counting achievements from battle data. Each handler passes a name and a row of
 * numbers to the base, reports its total through Count, and calls Recount when its source signals
 * a change. The total is read from the source at each call, so neither handler keeps a counter of
 * its own.
 */
#pragma once

#include <cstdint>

#include "features/battle/IBattleStatistics.h"
#include "features/battle/trophies/BattleTrophyProvider.h"
#include "features/collections/achievements/CountingAchievementHandler.h"

namespace battle {

// Counts gold trophies.
class BattleAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    BattleAchievementHandler(BattleTrophyProvider& trophies, const core::ITimeProvider& time)
        : CountingAchievementHandler({"battle", {1, 3, 5, 7, 10}}, time), _trophies(trophies) {}

private:
    std::int64_t Count() const override { return _trophies.GetTrophiesCount(BattleTrophyType::Gold); }
    void Listen(engine::Owner* listener) override {
        // The callback holds a bare this, so the subscription must not outlive the handler.
        _trophies.OnTrophyGranted.Subscribe(listener, [this] { Recount(); });
    }

    BattleTrophyProvider& _trophies;
};

// Counts the battles that were won.
class WarriorAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    WarriorAchievementHandler(IBattleStatistics& statistics, const core::ITimeProvider& time)
        : CountingAchievementHandler({"warrior", {10, 20, 50, 100, 200}}, time), _statistics(statistics) {}

private:
    std::int64_t Count() const override { return _statistics.WinsCount(); }
    void Listen(engine::Owner* listener) override {
        // The event is only a cue: the number comes from WinsCount, so a completed level that adds
        // no win leaves the total as it was.
        _statistics.LevelCompleted.Subscribe(listener, [this] { Recount(); });
    }

    IBattleStatistics& _statistics;
};

}  // namespace battle
