#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"

namespace ranks {
class RankConfig;
}
namespace statistics {
class IStatisticsManager;
}

namespace achievements {

// Follows the number of the player's rank, counted from 1.
class RankAchievementHandler final : public CountingAchievementHandler {
public:
    static constexpr const char* ID = "rank";

    RankAchievementHandler(statistics::IStatisticsManager& statistics, const ranks::RankConfig& ranks,
                           const core::ITimeProvider& timeProvider);

private:
    std::int64_t Count() const override;
    void Listen(engine::Owner* listener) override;

    statistics::IStatisticsManager& _statistics;
    const ranks::RankConfig& _ranks;
};

}  // namespace achievements
