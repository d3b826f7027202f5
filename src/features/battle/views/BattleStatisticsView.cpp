/*
 * Shows the battle statistics, or hides the node while the feature is off or no event has been
 * started. UpdateState reads the figures afresh, so it has to be called again after a change.
 */
#include "features/battle/views/BattleStatisticsView.h"

#include "core/time/TimeText.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "features/battle/IBattleStatistics.h"
#include "meta/features/IFeaturesActivator.h"
#include "meta/statistics/screen/WinPercentageView.h"

namespace battle {

class BattleFeatureActivator;

void BattleStatisticsView::UpdateState() {
    const bool isShown = _features->IsActive<BattleFeatureActivator>() && _battles->StartedEvents() > 0;
    GetNode().SetActive(isShown);
    // The labels keep their old texts while hidden; the next shown update overwrites them.
    if (!isShown) return;
    // One default key serves each keyed figure below, so they cover the same selection of battles.
    const BattleLevelsStatsKey all;
    _wins->SetText(engine::ToStringWithDivision(_battles->WinsCount()));
    _defeats->SetText(engine::ToStringWithDivision(_battles->LoseCount()));
    _winRate->SetPercentage(_battles->WinPercentage(all));
    _recordTime->SetText(core::GetTime(_battles->BestTime(all), false, true));
    _averageTime->SetText(core::GetTime(_battles->AverageTime(all), false, true));
    _currentStreak->SetText(engine::ToStringWithDivision(_battles->CurrentStreak(all)));
    _bestStreak->SetText(engine::ToStringWithDivision(_battles->BestStreak(all)));
    _perfectWins->SetText(engine::ToStringWithDivision(_battles->PerfectWinsCount(all)));
}

}  // namespace battle
