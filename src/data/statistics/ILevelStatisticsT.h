#pragma once

#include <cstdint>

namespace model {
class LevelInfo;
}

namespace statistics {

// Level statistics that are counted separately for each key, such as a difficulty.
template <class Key>
class ILevelStatisticsT {
public:
    virtual ~ILevelStatisticsT() = default;
    virtual std::int64_t StartedCount(const Key& key) const = 0;
    virtual std::int64_t FinishedCount(const Key& key) const = 0;
    virtual std::int64_t ActiveCount(const Key& key) const = 0;
    virtual std::int64_t PerfectWinsCount(const Key& key) const = 0;
    virtual int WinPercentage(const Key& key) const = 0;
    virtual std::int64_t CurrentStreak(const Key& key) const = 0;
    virtual std::int64_t BestStreak(const Key& key) const = 0;
    virtual std::int64_t BestTime(const Key& key) const = 0;  // in seconds, as all times
    virtual std::int64_t AverageTime(const Key& key) const = 0;

    virtual void Start(const model::LevelInfo& level) = 0;
    virtual void Win(const model::LevelInfo& level) = 0;
    virtual void Lose(const model::LevelInfo& level) = 0;
};

}  // namespace statistics
