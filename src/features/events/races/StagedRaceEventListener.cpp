/*
 * Records what happens in a staged race and reports it to analytics. Starting and completing a
 * race change its counters, and the reports read those counters afterwards, so the order inside
 * these methods matters. The other steps only send reports. A completed race also enters the
 * history and may bring a trophy.
 */
#include "features/events/races/StagedRaceEventListener.h"

#include "engine/base/Numbers.h"
#include "features/events/races/StagedRaceAnalytics.h"
#include "features/events/races/record/StagedRaceTrophies.h"
#include "services/analytics/InGameEventEvent.h"

namespace races {

using analytics::InGameEventEvent;

int StagedRaceEventListener::RaceNumber() const {
    return _raceStatistics.StartedCount();
}

void StagedRaceEventListener::Prepared(const StagedRaceEvent& race) {
    // Looks at the events of all kinds, not at this race's own counter.
    const bool isFirstEvent = _statistics.Get<events::IEventStatistics>()->StartedCount() == 0;
    if (isFirstEvent) _analytics.GetEvent<StagedRaceAnalytics>().Unlocked(race.Name());
}

void StagedRaceEventListener::Started(const StagedRaceEvent& race) {
    // Must come first, since RaceNumber reads this counter: after two earlier races, the reports
    // below carry number 3.
    _raceStatistics.Start();
    _analytics.GetEvent<StagedRaceAnalytics>().Started(race.Name());
    _analytics.GetEvent<StagedRaceUserProperty>().Started(race.Name(), RaceNumber());
    _analytics.GetEvent<InGameEventEvent>().Started(race.Name(), race.RoundedHours(), RaceNumber());
}

void StagedRaceEventListener::RewardClaimed(const StagedRaceEvent& race, int place) {
    _analytics.GetEvent<InGameEventEvent>().PrizeReceived(race.Name(), RaceNumber(), place);
}

void StagedRaceEventListener::StageCompleted(const StagedRaceEvent& race, int stageIndex, int place,
                                             std::int64_t earnedPoints) {
    _analytics.GetEvent<StagedRaceAnalytics>().StageCompleted(race.Name(), stageIndex, place);
    // This event takes the stage as it is given, so 1 is added here, while StagedRaceAnalytics
    // adds it itself. Index 2 becomes stage 3 in both.
    _analytics.GetEvent<InGameEventEvent>().StageCompleted(
        race.Name(), RaceNumber(), engine::ToInt(earnedPoints), stageIndex + 1, place);
}

void StagedRaceEventListener::StageFailed(const StagedRaceEvent& race, int stageIndex) {
    _analytics.GetEvent<StagedRaceAnalytics>().StageFailed(race.Name(), stageIndex);
}

void StagedRaceEventListener::Completed(const StagedRaceEvent& race, int stageIndex, int place,
                                        std::int64_t totalPoints, RaceTrophyType trophy) {
    // Counted before the reports, so that the number of golden trophies sent below includes this
    // race.
    _raceStatistics.Complete(trophy);

    // Only gold counts as a win. Silver and bronze are reported as "fail" and as a timeout, even
    // though they are trophies.
    const bool isWon = trophy == RaceTrophyType::Gold;
    _analytics.GetEvent<StagedRaceAnalytics>().Finished(race.Name(), isWon, stageIndex, place, totalPoints);
    _analytics.GetEvent<StagedRaceUserProperty>().Win(race.Name(), _raceStatistics.GoldenTrophiesCount());
    const auto& report = _analytics.GetEvent<InGameEventEvent>();
    isWon ? report.Completed(race.Name(), RaceNumber(), engine::ToInt(totalPoints), stageIndex + 1)
          : report.Timeout(race.Name(), RaceNumber(), engine::ToInt(totalPoints), stageIndex + 1);

    _history.SaveEvent(race, trophy);
    // Comes after the counters and the history are written, because it is not told which trophy
    // was won.
    _trophies.GrantTrophy();
}

}  // namespace races
