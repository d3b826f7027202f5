#pragma once

#include "features/collections/trophies/ITrophyProvider.h"
#include "features/events/races/record/StagedRaceEventStatistics.h"
#include "features/events/races/record/StagedRaceSnapshotProvider.h"

namespace races {

class StagedRaceTrophy final : public trophies::ITrophy {
public:
    StagedRaceTrophy(engine::DateTime claimDate, RaceTrophyType type) : _claimDate(claimDate), _type(type) {}

    engine::DateTime ClaimDate() const override { return _claimDate; }
    RaceTrophyType TrophyType() const { return _type; }

private:
    engine::DateTime _claimDate;
    RaceTrophyType _type;
};

// What a profile shows of one race.
class IStagedRaceTrophyAmountProvider {
public:
    virtual ~IStagedRaceTrophyAmountProvider() = default;
    virtual bool HasTrophies() const = 0;
    virtual int GetTrophiesCountByType(RaceTrophyType trophyType) const = 0;
};

// The player's own trophies of one race.
class StagedRaceTrophyProvider : public trophies::ITrophyProviderT<StagedRaceTrophy>,
                                 public IStagedRaceTrophyAmountProvider {
public:
    StagedRaceTrophyProvider(StagedRacesHistory& history, StagedRaceEventStatistics& statistics)
        : _history(history), _statistics(statistics) {}

    // The panel of the race dates a trophy by the start of its race, the collection of all by the end.
    std::vector<StagedRaceTrophy> GetTypedTrophies() const override;
    trophies::TrophyList GetTrophies() const override;
    int GetTrophiesCount() const override { return _statistics.TrophiesCount(); }

    bool HasTrophies() const override { return GetTrophiesCount() > 0; }
    int GetTrophiesCountByType(RaceTrophyType trophyType) const override;

private:
    std::vector<StagedRaceEventSave> RacesWithTrophy() const;

    StagedRacesHistory& _history;
    StagedRaceEventStatistics& _statistics;
};

// The trophies of the player whose profile is visited.
class RemoteUserStagedRaceTrophyAmountProvider : public IStagedRaceTrophyAmountProvider {
public:
    RemoteUserStagedRaceTrophyAmountProvider(const StagedRaceKind& kind,
                                             const data::SnapshotConverter& converter)
        : _eventName(kind.EventName()), _converter(converter) {}

    // Takes that player's cloud snapshot. A damaged one is logged and has no trophies.
    void Init(const data::Snapshot& snapshot);
    void Clear() { _counts = {}; }

    bool HasTrophies() const override;
    // Throws for a value that is no member of the enumeration.
    int GetTrophiesCountByType(RaceTrophyType trophyType) const override;

private:
    std::string _eventName;
    const data::SnapshotConverter& _converter;
    StagedRaceTrophiesSnapshot _counts;
};

}  // namespace races
