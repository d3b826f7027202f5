#pragma once

#include "engine/container/Container.h"

namespace analytics {
class AnalyticEvents;
}

namespace statistics {

class ILevelStatistics;
class IStatisticsManager;

// Reports how many levels the player has started and won in all.
class LevelsCountAnalyticController final : public engine::IInitializable, public engine::Owner {
public:
    LevelsCountAnalyticController(analytics::AnalyticEvents& analytics, IStatisticsManager& statistics);

    void Initialize() override { SendCounts(); }

private:
    void SendCounts();

    analytics::AnalyticEvents& _analytics;
    ILevelStatistics& _totals;
};

}  // namespace statistics
