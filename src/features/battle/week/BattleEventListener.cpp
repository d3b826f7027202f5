/*
 * Turns the steps of a week into analytics reports and then into events for the views. The runner
 * calls Started, Completed and RewardClaimed in the course of a week; one that ends without a
 * trophy is reported as a timeout, otherwise the trophy sets the place. The last step also asks
 * for the next week.
 */
#include "features/battle/week/BattleEventListener.h"

#include <cstdint>

#include "core/eventmachine/IEventMachineRunner.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEvent.h"
#include "features/battle/week/BattleEventSource.h"
#include "services/analytics/InGameEventEvent.h"

namespace battle {

using analytics::InGameEventEvent;

namespace {

// None would give 3 as well, so both callers rule it out first.
int GetPlaceFromTrophy(BattleTrophyType trophy) {
    if (trophy == BattleTrophyType::Gold) return 1;
    return trophy == BattleTrophyType::Silver ? 2 : 3;
}

}  // namespace

void BattleEventListener::Started(const BattleEvent& event) {
    _analytics.GetEvent<InGameEventEvent>().Started(event.Name(), event.RoundedHours(),
                                                    _statistics.StartedEvents());
    _analytics.GetEvent<BattleAnalyticsEvent>().Start();
    BattleStarted.RaiseAll();
}

void BattleEventListener::Completed(const BattleEvent& event) {
    const auto& report = _analytics.GetEvent<InGameEventEvent>();
    const BattleTrophyType trophy = event.GetCurrentTrophy();
    if (trophy == BattleTrophyType::None) {
        report.Timeout(event.Name(), _statistics.StartedEvents(), event.WinsCount);
    } else {
        report.CompletedAtPlace(event.Name(), _statistics.StartedEvents(), event.WinsCount,
                                GetPlaceFromTrophy(trophy));
    }
    BattleCompleted.RaiseAll();
}

void BattleEventListener::RewardClaimed(const BattleEvent& event) {
    const BattleTrophyType trophy = event.GetCurrentTrophy();
    // A week without a trophy has no prize to report, but its finish is still sent below.
    if (trophy != BattleTrophyType::None) {
        _analytics.GetEvent<InGameEventEvent>().PrizeReceived(event.Name(), _statistics.StartedEvents(),
                                                              GetPlaceFromTrophy(trophy));
    }
    // Widened before the sum, so that two large counts cannot overflow an int.
    _analytics.GetEvent<BattleAnalyticsEvent>().Finish(trophy,
                                                       std::int64_t{event.WinsCount} + event.LoseCount);
    BattleEnded.RaiseAll();
    // BattleEventSource offers nothing while a battle week is still held, so the runner ends the
    // old one before it calls RewardClaimed.
    _machineRunner.AggregateEvents<BattleEventSource>();
}

}  // namespace battle
