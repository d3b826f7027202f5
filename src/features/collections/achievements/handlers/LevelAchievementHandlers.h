#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"

namespace statistics {
class IStatisticsManager;
}

namespace achievements {

// The base of the achievements that are counted again after each win, in whichever kind of level.
class LevelAchievementHandler : public CountingAchievementHandler {
protected:
    LevelAchievementHandler(AchievementGoal goal, statistics::IStatisticsManager& statistics,
                            const core::ITimeProvider& timeProvider)
        : CountingAchievementHandler(std::move(goal), timeProvider), Statistics(statistics) {}

    statistics::IStatisticsManager& Statistics;

private:
    void Listen(engine::Owner* listener) final;
};

// Counts all wins.
class MarathonRunnerAchievementHandler final : public LevelAchievementHandler {
public:
    MarathonRunnerAchievementHandler(statistics::IStatisticsManager& statistics,
                                     const core::ITimeProvider& timeProvider)
        : LevelAchievementHandler({"marathon_runner", {5, 20, 50, 200, 500}}, statistics, timeProvider) {}

private:
    std::int64_t Count() const override;
};

// Counts the wins without a mistake.
class NoMistakesAchievementHandler final : public LevelAchievementHandler {
public:
    NoMistakesAchievementHandler(statistics::IStatisticsManager& statistics,
                                 const core::ITimeProvider& timeProvider)
        : LevelAchievementHandler({"no_mistakes", {3, 5, 10, 15, 20}}, statistics, timeProvider) {}

private:
    std::int64_t Count() const override;
};

// Counts the wins in classic levels of the highest difficulty.
class MasterAchievementHandler final : public LevelAchievementHandler {
public:
    MasterAchievementHandler(statistics::IStatisticsManager& statistics,
                             const core::ITimeProvider& timeProvider)
        : LevelAchievementHandler({"master", {10, 20, 50, 100, 200}}, statistics, timeProvider) {}

private:
    void Prepare() override;
    std::int64_t Count() const override;
};

}  // namespace achievements
