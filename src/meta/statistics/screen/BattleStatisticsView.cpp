/*
 * Fills the battles' page from IBattleStatistics, or hides it while the feature is inactive or no
 * event has been started. This is decided afresh on each UpdateState, so a hidden page can come
 * back with a later call.
 */
#include "meta/statistics/screen/BattleStatisticsView.h"

#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeText.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "features/battle/IBattleStatistics.h"
#include "meta/statistics/screen/WinPercentageView.h"

namespace battle {
// Serves only as a template argument, for which a declaration is enough.
class BattleFeatureActivator;
}

namespace statistics {

void BattleStatisticsView::UpdateState() {
    const bool isShown =
        _features->IsActive<battle::BattleFeatureActivator>() && _battles->StartedEvents() > 0;
    GetNode().SetActive(isShown);
    if (!isShown) return;
    // A default key stands for all battles; wins and defeats are asked for without one.
    const battle::BattleLevelsStatsKey all;
    _wins->SetText(engine::ToStringWithDivision(_battles->WinsCount()));
    _defeats->SetText(engine::ToStringWithDivision(_battles->LoseCount()));
    _winRate->SetPercentage(_battles->WinPercentage(all));
    _recordTime->SetText(core::GetTime(_battles->BestTime(all), false, true));
    _averageTime->SetText(core::GetTime(_battles->AverageTime(all), false, true));
    _currentStreak->SetText(engine::ToStringWithDivision(_battles->CurrentStreak(all)));
    _bestStreak->SetText(engine::ToStringWithDivision(_battles->BestStreak(all)));
    _perfectWins->SetText(engine::ToStringWithDivision(_battles->PerfectWinsCount(all)));
}

}  // namespace statistics
