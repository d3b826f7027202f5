#pragma once

#include <cstdint>
#include <vector>

#include "model/ComplexityType.h"
#include "services/analytics/AnalyticEvent.h"

namespace data {
class IStorage;
}
namespace statistics {
class ICoreLevelStatistics;
}

// Each of these events is reported once the player has finished a certain number of classic levels.
namespace meta {

using Difficulties = std::vector<model::ComplexityType>;

// Counts all wins of a group of difficulties.
std::int64_t CalculateCompoundCount(const statistics::ICoreLevelStatistics& statistics,
                                    const Difficulties& group);
// Returns a key such as "complete_mhe_15", made of the group's abbreviation and the number.
std::string GetCompoundKey(const Difficulties& group, std::int64_t count);

class CompleteLevelEvent final : public analytics::AnalyticEvent {
public:
    explicit CompleteLevelEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(std::int64_t finished) const;
};

class CompleteLevelByDifficultyEvent final : public analytics::AnalyticEvent {
public:
    explicit CompleteLevelByDifficultyEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(model::ComplexityType difficulty, std::int64_t finished) const;
};

class CompoundCompleteLevelByDifficultyEvent final : public analytics::AnalyticEvent {
public:
    explicit CompoundCompleteLevelByDifficultyEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(const statistics::ICoreLevelStatistics& statistics, model::ComplexityType difficulty) const;
};

// Is reported once per installation, when the player has finished enough levels and ads have earned enough.
class CompositeAdRevenueCompletedLevelsEvent final : public analytics::AnalyticEvent {
public:
    CompositeAdRevenueCompletedLevelsEvent(analytics::IAnalyticsManager& analyticsManager,
                                           data::IStorage& storage)
        : AnalyticEvent(analyticsManager), _storage(storage) {}
    void Send(const statistics::ICoreLevelStatistics& statistics, double totalRevenue) const;

private:
    data::IStorage& _storage;
};

}  // namespace meta
