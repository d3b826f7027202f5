/*
 * Offers the counters of one kind of race to the statistics manager, which can find them by a key
 * with the event name. The numbers live in the storage of the kind and are read anew by each
 * getter, so a change made there shows up here at once.
 */
#pragma once

#include "data/statistics/IStatisticsManager.h"
#include "features/events/IEventStatistics.h"
#include "features/events/races/StagedRaceKind.h"

namespace races {

struct StagedRaceStatsKey {
    std::string EventName;
};

// Counts the races of one kind and their trophies.
class StagedRaceEventStatistics : public statistics::IStatisticsProviderT<StagedRaceStatsKey>,
                                  public statistics::IAggregatedStatistics<events::IEventStatistics> {
public:
    // The name is kept as a string of its own, but the storage is only referenced and must outlive
    // this object.
    explicit StagedRaceEventStatistics(const StagedRaceKind& kind)
        : _eventName(kind.EventName()), _storage(kind.Storage()) {}

    bool CanHandle(const StagedRaceStatsKey& key) const override { return key.EventName == _eventName; }

    int StartedCount() const override { return _storage.StartedCount; }
    int CompletedCount() const override { return _storage.CompletedCount; }
    int GoldenTrophiesCount() const { return _storage.GoldenTrophiesCount; }
    int SilverTrophiesCount() const { return _storage.SilverTrophiesCount; }
    int BronzeTrophiesCount() const { return _storage.BronzeTrophiesCount; }
    int TrophiesCount() const;

    void Start();
    // Leaves the started count alone, so the two counts agree only if Start was called for the
    // same race.
    void Complete(RaceTrophyType trophy);
    void SetStats(int started, int completed, int gold, int silver, int bronze);

private:
    std::string _eventName;
    StagedRaceStorage& _storage;
};

}  // namespace races
