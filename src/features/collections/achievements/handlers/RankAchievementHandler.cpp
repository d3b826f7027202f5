#include "features/collections/achievements/handlers/RankAchievementHandler.h"

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/collections/ranks/RankConfig.h"

namespace achievements {

RankAchievementHandler::RankAchievementHandler(statistics::IStatisticsManager& statistics,
                                               const ranks::RankConfig& ranks,
                                               const core::ITimeProvider& timeProvider)
    : CountingAchievementHandler(
          {.Id = ID, .Stages = {3, 5, 9, 13, 17, 21, 25, 29, 33, 37}, .TrackProgress = false}, timeProvider),
      _statistics(statistics),
      _ranks(ranks) {}

std::int64_t RankAchievementHandler::Count() const {
    return _ranks.GetRankItemIndex(_statistics.Get<statistics::IGeneralStatistics>()->Points()) + 1;
}

void RankAchievementHandler::Listen(engine::Owner* listener) {
    _statistics.Get<statistics::IGeneralStatistics>()->PointsChanged.Subscribe(
        listener, [this](std::int64_t, std::int64_t) { Recount(); });
}

}  // namespace achievements
