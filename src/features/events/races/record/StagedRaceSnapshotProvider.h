#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "features/events/races/record/StagedRacesHistory.h"

// The cloud keeps a text for each finished race, with its trophy and its first day: "2_06_05_2024". The
// running race travels with the event machine.
namespace races {

struct StagedRaceHistorySnapshot {
    std::optional<std::vector<StagedRaceEventSave>> History;  // absent if the snapshot has no such entry
};

struct StagedRaceTrophiesSnapshot {
    int GoldenTrophiesCount = 0;
    int SilverTrophiesCount = 0;
    int BronzeTrophiesCount = 0;

    void Count(RaceTrophyType trophy);
};

// Takes the history of one race to the cloud and back. A damaged text is logged and left out.
class StagedRaceSnapshotProvider : public data::IFirestoreSnapshotProvider,
                                   public data::ISnapshotConverterT<StagedRaceHistorySnapshot>,
                                   public data::IKeyedSnapshotConverter<std::string> {
public:
    StagedRaceSnapshotProvider(const StagedRaceKind& kind, StagedRacesHistory& history)
        : _eventName(kind.EventName()), _history(history) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    StagedRaceHistorySnapshot Convert(const data::Snapshot& snapshot) const override;
    bool CanConvert(const std::string& eventName) const override { return eventName == _eventName; }

private:
    std::string _eventName;
    StagedRacesHistory& _history;
};

// Counts the trophies of one race in anybody's snapshot.
class StagedRaceTrophiesConverter : public data::ISnapshotConverterT<StagedRaceTrophiesSnapshot>,
                                    public data::IKeyedSnapshotConverter<std::string> {
public:
    explicit StagedRaceTrophiesConverter(const StagedRaceKind& kind) : _eventName(kind.EventName()) {}

    StagedRaceTrophiesSnapshot Convert(const data::Snapshot& snapshot) const override;
    bool CanConvert(const std::string& eventName) const override { return eventName == _eventName; }

private:
    std::string _eventName;
};

}  // namespace races
