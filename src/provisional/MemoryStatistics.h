/*
 * Keeps counts for each difficulty in memory and answers statistics queries from them. Start, Win
 * and Lose change the entry of the level's difficulty. Queries with a key read one entry through
 * Of, while totals are added up by Sum or are a fixed 0. Points are a separate number that raises
 * an event when added to. Nothing is written to storage, so a new object begins from zero.
 */
#pragma once

#include <map>

#include "meta/statistics/ICoreLevelStatistics.h"
#include "meta/statistics/IGeneralStatistics.h"
#include "meta/statistics/IStatisticsManager.h"

namespace provisional {

// Counts the levels of one run, until statistics are kept.
class MemoryStatistics final : public statistics::IStatisticsManager,
                               public statistics::IStatisticsProvider,
                               public statistics::ICoreLevelStatistics,
                               public statistics::IGeneralStatistics {
public:
    using Key = statistics::CoreLevelsStatsKey;

    std::int64_t StartedCount() const override { return Sum(&Counts::started); }
    std::int64_t FinishedCount() const override { return Sum(&Counts::finished); }
    std::int64_t ActiveCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return Sum(&Counts::perfect); }
    int WinPercentage() const override { return Percentage(StartedCount(), FinishedCount()); }
    std::int64_t BestStreak() const override { return 0; }
    std::int64_t BestTime() const override { return 0; }

    std::int64_t StartedCount(const Key& key) const override { return Of(key).started; }
    std::int64_t FinishedCount(const Key& key) const override { return Of(key).finished; }
    std::int64_t ActiveCount(const Key&) const override { return 0; }
    std::int64_t PerfectWinsCount(const Key& key) const override { return Of(key).perfect; }
    int WinPercentage(const Key& key) const override { return Percentage(Of(key).started, Of(key).finished); }
    std::int64_t CurrentStreak(const Key& key) const override { return Of(key).streak; }
    std::int64_t BestStreak(const Key& key) const override { return Of(key).bestStreak; }
    std::int64_t BestTime(const Key& key) const override { return Of(key).bestTime; }
    std::int64_t AverageTime(const Key& key) const override {
        // The check avoids dividing by zero before the first win. The division drops the
        // remainder: 200 over 3 wins gives 66.
        return Of(key).finished == 0 ? 0 : Of(key).allTimes / Of(key).finished;
    }
    model::ComplexityType FavoriteDifficulty() const override;

    void Start(const model::LevelInfo& level) override;
    void Win(const model::LevelInfo& level) override;
    void Lose(const model::LevelInfo& level) override;

    std::int64_t Points() const override { return _points; }
    std::int64_t AddPoints(std::int64_t delta) override {
        // The exchange stores the new sum and hands back the old one, so the event can carry both:
        // 10 plus 5 raises 10 and 15.
        const std::int64_t before = std::exchange(_points, _points + delta);
        PointsChanged.Raise(before, _points);
        return _points;
    }

protected:
    // Passed on as one definite base, because the bases of this class can lie at different
    // addresses and a void pointer no longer tells them apart.
    void* Find(engine::PartType type) override { return type.cast(static_cast<IStatisticsProvider*>(this)); }

private:
    struct Counts {
        std::int64_t started = 0, finished = 0, perfect = 0, streak = 0, bestStreak = 0;
        std::int64_t bestTime = 0, allTimes = 0;
    };

    static int Percentage(std::int64_t started, std::int64_t finished) {
        // Multiplies before dividing, since whole numbers would otherwise give 0 for any share
        // below one: 1 of 3 becomes 100 / 3 = 33.
        return started == 0 ? 0 : static_cast<int>(100 * finished / started);
    }
    // Looking up an unknown difficulty adds an entry of zeros, so the reference is valid even
    // before the first level.
    const Counts& Of(const Key& key) const { return _counts[key.Difficulty]; }
    std::int64_t Sum(std::int64_t Counts::* count) const;

    // Mutable because the const queries may add such empty entries.
    mutable std::map<model::ComplexityType, Counts> _counts;
    std::int64_t _points = 0;
};

}  // namespace provisional
