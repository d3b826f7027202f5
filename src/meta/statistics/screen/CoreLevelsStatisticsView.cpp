/*
 * Shows the record of the page's difficulty.
 */
#include "meta/statistics/screen/CoreLevelsStatisticsView.h"

#include "data/statistics/ICoreLevelStatistics.h"

namespace statistics {

void CoreLevelsStatisticsView::UpdateState() {
    // The key type is named because _difficulty still has to be converted to it, which rules out
    // deduction.
    ShowLevels<CoreLevelsStatsKey>(*Statistics->Get<ICoreLevelStatistics>(), _difficulty);
}

}  // namespace statistics
