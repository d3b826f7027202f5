/*
 * Separates a level's reports of start, win and loss from the way they are counted, and offers the
 * totals for reading. The empty variant lets a mode without statistics go through the same calls,
 * with no null checks.
 */
#pragma once

#include <cstdint>

namespace model {
class LevelInfo;
}

namespace game {

// The statistics that a level feeds.
class IGameStatistics {
public:
    virtual ~IGameStatistics() = default;
    virtual std::int64_t StartedCount() const = 0;
    virtual std::int64_t FinishedCount() const = 0;
    virtual std::int64_t PerfectWinsCount() const = 0;
    virtual int WinPercentage() const = 0;
    virtual std::int64_t CurrentStreak() const = 0;
    virtual std::int64_t BestStreak() const = 0;
    virtual std::int64_t BestTime() const = 0;
    virtual std::int64_t AverageTime() const = 0;

    // The level is passed as const, so an implementation reads what it needs from it and leaves it
    // as it is.
    virtual void Start(const model::LevelInfo& level) = 0;
    virtual void Win(const model::LevelInfo& level) = 0;
    virtual void Lose(const model::LevelInfo& level) = 0;
};

// Counts nothing, for modes without statistics.
class EmptyGameStatistics : public IGameStatistics {
public:
    std::int64_t StartedCount() const override { return 0; }
    std::int64_t FinishedCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return 0; }
    int WinPercentage() const override { return 0; }
    std::int64_t CurrentStreak() const override { return 0; }
    std::int64_t BestStreak() const override { return 0; }
    std::int64_t BestTime() const override { return 0; }
    std::int64_t AverageTime() const override { return 0; }

    // Reports are dropped, which keeps the zeros above consistent however many levels are played.
    void Start(const model::LevelInfo&) override {}
    void Win(const model::LevelInfo&) override {}
    void Lose(const model::LevelInfo&) override {}
};

}  // namespace game
