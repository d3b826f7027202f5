/*
 * Fills the page for daily puzzles, or hides it while they are locked or have no statistics.
 */
#include "meta/statistics/screen/DailyLevelsStatisticsView.h"

#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"

namespace statistics {

void DailyLevelsStatisticsView::UpdateState() {
    const auto* levels = Statistics->Get<daily::IDailyStatistics>();
    // The null check comes first, so without a provider the storage is not asked for.
    const bool isUnlocked = levels && _database->Get<daily::DailyStorage>().IsUnlocked;
    GetNode().SetActive(isUnlocked);
    if (!isUnlocked) return;
    _monthsGamesText->SetText(std::to_string(levels->GetCompletedMonths()));
    ShowLevels(*levels, daily::DailyLevelsStatsKey());
}

}  // namespace statistics
