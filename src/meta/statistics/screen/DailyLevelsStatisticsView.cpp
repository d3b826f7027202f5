#include "meta/statistics/screen/DailyLevelsStatisticsView.h"

#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"

namespace statistics {

void DailyLevelsStatisticsView::UpdateState() {
    const bool isUnlocked = _database->Get<daily::DailyStorage>().IsUnlocked;
    GetNode().SetActive(isUnlocked);
    if (!isUnlocked) return;
    const auto& levels = *Statistics->Get<daily::IDailyStatistics>();
    _monthsGamesText->SetText(std::to_string(levels.GetCompletedMonths()));
    ShowLevels(levels, daily::DailyLevelsStatsKey());
}

}  // namespace statistics
