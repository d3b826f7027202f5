/*
 * Declares the statistics of classic levels, answered in two ways: with a key for one difficulty,
 * and without one for all difficulties together. Start, Win and Lose change the record, and every
 * getter reads it from the shared storage.
 */
#pragma once

#include "data/statistics/ICoreLevelStatistics.h"

namespace data {
class IDatabase;
}

namespace statistics {

class StatisticsStorage;

// The statistics of classic levels. A level that is still in progress counts neither for nor against the
// player.
class CoreLevelStatistics final : public ICoreLevelStatistics,
                                  public IStatisticsProviderT<CoreLevelsStatsKey> {
public:
    using Key = CoreLevelsStatsKey;

    explicit CoreLevelStatistics(data::IDatabase& database);

    // Includes a level in progress, unlike the total without a key.
    std::int64_t StartedCount(const Key& key) const override;
    std::int64_t FinishedCount(const Key& key) const override;
    std::int64_t ActiveCount(const Key& key) const override;
    std::int64_t PerfectWinsCount(const Key& key) const override;
    int WinPercentage(const Key& key) const override;
    std::int64_t CurrentStreak(const Key& key) const override;
    std::int64_t BestStreak(const Key& key) const override;
    // Returns the stored value as it is; check FinishedCount to know whether there was a win at
    // all.
    std::int64_t BestTime(const Key& key) const override;
    std::int64_t AverageTime(const Key& key) const override;

    // Starting a level gives up any other classic level in progress.
    void Start(const model::LevelInfo& level) override;
    // Also accepts levels from the history, which count as wins but do not end the level in
    // progress.
    void Win(const model::LevelInfo& level) override;
    void Lose(const model::LevelInfo& level) override;

    // The totals are worked out on each call and not stored.
    std::int64_t StartedCount() const override;
    std::int64_t FinishedCount() const override;
    std::int64_t ActiveCount() const override;
    std::int64_t PerfectWinsCount() const override;
    int WinPercentage() const override;
    std::int64_t BestStreak() const override;
    std::int64_t BestTime() const override;

    model::ComplexityType FavoriteDifficulty() const override;
    void SetStats(const Key& key, std::int64_t stats) override;

private:
    // Shared by Lose and Start: clears the flag and the current streak of one difficulty.
    void LoseComplexity(model::ComplexityType difficulty);

    StatisticsStorage& _storage;
};

}  // namespace statistics
