#pragma once

#include "core/lifecycle/AppListeners.h"
#include "features/events/races/points/BotPointsSource.h"

namespace core {
class ILifecycleController;
class ITimeProvider;
}  // namespace core
namespace statistics {
class IGeneralStatistics;
}

namespace races {

// Drives one race from `Init` to `Dispose`. A completed race is left alone.
class IPointsRaceRunner : public engine::Owner {
public:
    virtual IPointsRace& Race() const = 0;
    virtual void Init() = 0;
    virtual void Dispose() = 0;
    virtual void Update(engine::DateTime now) = 0;
};

// Passes every change of the player's points on to the race, and keeps its clock going.
class PointsRaceRunner : public IPointsRaceRunner {
public:
    PointsRaceRunner(std::shared_ptr<IPointsRace> race, statistics::IStatisticsManager& statistics);

    IPointsRace& Race() const override { return *_race; }
    void Init() override;
    void Dispose() override;
    void Update(engine::DateTime now) override;

private:
    void OnPointsChanged(std::int64_t previous, std::int64_t current);

    std::shared_ptr<IPointsRace> _race;
    statistics::IGeneralStatistics& _generalStatistics;
};

// Also moves the bots, and tells the clock when the player leaves and returns.
class PointsRaceWithBotsRunner final : public PointsRaceRunner, public core::IAppPauseListener {
public:
    PointsRaceWithBotsRunner(std::shared_ptr<PointsRaceWithBots> race,
                             std::unique_ptr<IBotPointsSource> botPointsSource,
                             statistics::IStatisticsManager& statistics,
                             core::ILifecycleController& lifecycle, core::ITimeProvider& timeProvider,
                             core::ILoggerManager& logger)
        : PointsRaceRunner(std::move(race), statistics),
          _botPointsSource(std::move(botPointsSource)),
          _lifecycle(lifecycle),
          _timeProvider(timeProvider),
          _logger(logger) {}

    PointsRaceWithBots& Race() const override {
        return static_cast<PointsRaceWithBots&>(PointsRaceRunner::Race());
    }
    void Init() override;
    void Dispose() override;
    void Update(engine::DateTime now) override;
    void OnAppPause(bool isPaused) override;

private:
    // The date also jumps while the game is open: a laptop sleeps, and a journey or summer time moves it by
    // an hour. The player did not play in that time, so his rivals may not either.
    void CountJumpAsAway(engine::DateTime now);
    void ToggleOnline(engine::DateTime now, bool isOnline);

    std::unique_ptr<IBotPointsSource> _botPointsSource;
    core::ILifecycleController& _lifecycle;
    core::ITimeProvider& _timeProvider;
    core::ILoggerManager& _logger;
    bool _isOnline = true;
    double _lastUpdate = 0;  // in real time
};

}  // namespace races
