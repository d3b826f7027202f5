/*
 * Presents one series of statistics, kept under a key, through an interface that knows no keys.
 * Queries pass the stored key on, while the events of a level pass the level itself. Nothing is
 * counted or cached here, so each query asks the underlying statistics anew.
 */
#pragma once

#include "data/statistics/ILevelStatisticsT.h"
#include "game/level/IGameStatistics.h"

namespace game {

// Feeds one series of keyed statistics, like that of a difficulty.
template <class Key>
class GameStatistics : public IGameStatistics {
public:
    using Keyed = statistics::ILevelStatisticsT<Key>;

    // The pointer is dereferenced at once and must not be null; the keyed WithStatistics checks
    // this before it binds the class.
    GameStatistics(Keyed* statistics, Key subKey) : _statistics(*statistics), _subKey(subKey) {}

    std::int64_t StartedCount() const override { return _statistics.StartedCount(_subKey); }
    std::int64_t FinishedCount() const override { return _statistics.FinishedCount(_subKey); }
    std::int64_t PerfectWinsCount() const override { return _statistics.PerfectWinsCount(_subKey); }
    int WinPercentage() const override { return _statistics.WinPercentage(_subKey); }
    std::int64_t CurrentStreak() const override { return _statistics.CurrentStreak(_subKey); }
    std::int64_t BestStreak() const override { return _statistics.BestStreak(_subKey); }
    std::int64_t BestTime() const override { return _statistics.BestTime(_subKey); }
    std::int64_t AverageTime() const override { return _statistics.AverageTime(_subKey); }

    // The stored key plays no part in these three calls. The counts above reflect them only if the
    // underlying statistics file the level under the same key.
    void Start(const model::LevelInfo& level) override { _statistics.Start(level); }
    void Win(const model::LevelInfo& level) override { _statistics.Win(level); }
    void Lose(const model::LevelInfo& level) override { _statistics.Lose(level); }

private:
    // Not owned: the statistics must outlive this object.
    Keyed& _statistics;
    const Key _subKey;
};

}  // namespace game
