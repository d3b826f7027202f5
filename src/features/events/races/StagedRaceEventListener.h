/*
 * Declares the interface through which a race tells of its steps, and the implementation that
 * keeps the records and sends the reports. The race arrives as a const reference, so a listener
 * cannot change its fields through it. Stage, place, points and trophy come as separate arguments,
 * and the reports are built from these rather than from the current state of the race.
 */
#pragma once

#include "features/events/races/StagedRaceEvent.h"

namespace analytics {
class AnalyticEvents;
}
namespace statistics {
class IStatisticsManager;
}

namespace races {

class StagedRaceEventStatistics;
class StagedRacesHistory;
class StagedRaceTrophyProvider;

// Hears of each step of a race from its runner.
class IStagedRaceEventListener {
public:
    virtual ~IStagedRaceEventListener() = default;
    virtual void Prepared(const StagedRaceEvent& race) = 0;
    // The implementation raises the race counter here, and later reports use it as the number of
    // the race, so this must come before them.
    virtual void Started(const StagedRaceEvent& race) = 0;
    virtual void RewardClaimed(const StagedRaceEvent& race, int place) = 0;
    // The index counts from 0 here and in the methods below; the reports turn it into a number
    // from 1.
    virtual void StageCompleted(const StagedRaceEvent& race, int stageIndex, int place,
                                std::int64_t earnedPoints) = 0;
    // Carries no place, as the report of a lost stage names only the stage.
    virtual void StageFailed(const StagedRaceEvent& race, int stageIndex) = 0;
    // This is called when the player has confirmed the result of the whole race.
    virtual void Completed(const StagedRaceEvent& race, int stageIndex, int place, std::int64_t totalPoints,
                           RaceTrophyType trophy) = 0;
    virtual void Ended(const StagedRaceEvent& race) = 0;
};

// Keeps the counters, the history and the trophies of a race, and reports its course.
class StagedRaceEventListener : public IStagedRaceEventListener {
public:
    StagedRaceEventListener(StagedRacesHistory& history, StagedRaceTrophyProvider& trophies,
                            StagedRaceEventStatistics& raceStatistics,
                            statistics::IStatisticsManager& statistics, analytics::AnalyticEvents& analytics)
        : _history(history),
          _trophies(trophies),
          _raceStatistics(raceStatistics),
          _statistics(statistics),
          _analytics(analytics) {}

    void Prepared(const StagedRaceEvent& race) override;
    void Started(const StagedRaceEvent& race) override;
    void RewardClaimed(const StagedRaceEvent& race, int place) override;
    void StageCompleted(const StagedRaceEvent& race, int stageIndex, int place,
                        std::int64_t earnedPoints) override;
    void StageFailed(const StagedRaceEvent& race, int stageIndex) override;
    void Completed(const StagedRaceEvent& race, int stageIndex, int place, std::int64_t totalPoints,
                   RaceTrophyType trophy) override;
    // Counters, history and trophies are already settled in Completed, so nothing is left to
    // record here.
    void Ended(const StagedRaceEvent&) override {}

private:
    // The number of races of this kind started so far, which is also the number of the current
    // one.
    int RaceNumber() const;

    StagedRacesHistory& _history;
    StagedRaceTrophyProvider& _trophies;
    // Counts this kind of race, while the manager below is asked for the statistics of all events.
    StagedRaceEventStatistics& _raceStatistics;
    statistics::IStatisticsManager& _statistics;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace races
