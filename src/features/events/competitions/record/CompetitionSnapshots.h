#pragma once

#include <map>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "features/events/competitions/record/CompetitionsHistory.h"

namespace events {

class ICompetitionStatistics;

// The competitions of one type in somebody's cloud save.
struct CompetitionTrophiesSnapshot {
    CompetitionType Type = CompetitionType::PaperRace;
    std::vector<CompetitionSave> Saves;
    int FirstPlace = 0;
    int SecondPlace = 0;
    int ThirdPlace = 0;
};

struct CompetitionsTrophiesSnapshot {
    std::map<CompetitionType, CompetitionTrophiesSnapshot> Snapshots;  // only the types that were found

    CompetitionTrophiesSnapshot GetFor(CompetitionType type) const;
    // Returns all competitions, the oldest first.
    std::vector<CompetitionSave> GetAllSaves() const;
};

// Takes the history to the cloud and back, as the place and the first day of each competition:
// "1_03_03_2025". A damaged text is logged and left out.
class CompetitionTrophiesSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::ISnapshotConverterT<CompetitionsTrophiesSnapshot> {
public:
    CompetitionTrophiesSnapshotProvider(data::IDatabase& database, CompetitionsHistory& history)
        : _database(database), _history(history) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // This is for the profiles of others.
    CompetitionsTrophiesSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    data::IDatabase& _database;
    CompetitionsHistory& _history;
};

struct CompetitionYearRecapSnapshot {
    CompetitionType Type = CompetitionType::PaperRace;
    int FirstPlace = 0;
    int SecondPlace = 0;
    int ThirdPlace = 0;
    int Completed = 0;
};

// The counts at the moment of a year's snapshot.
struct CompetitionsYearRecapSnapshot {
    std::map<CompetitionType, CompetitionYearRecapSnapshot> Snapshots;

    CompetitionYearRecapSnapshot GetFor(CompetitionType type) const;
    int TotalFirstPlaces() const { return Total(&CompetitionYearRecapSnapshot::FirstPlace); }
    int TotalSecondPlaces() const { return Total(&CompetitionYearRecapSnapshot::SecondPlace); }
    int TotalThirdPlaces() const { return Total(&CompetitionYearRecapSnapshot::ThirdPlace); }
    int TotalCompleted() const { return Total(&CompetitionYearRecapSnapshot::Completed); }

private:
    int Total(int CompetitionYearRecapSnapshot::* count) const;
};

class CompetitionYearRecapSnapshotProvider final
    : public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, CompetitionsYearRecapSnapshot> {
public:
    explicit CompetitionYearRecapSnapshotProvider(ICompetitionStatistics& statistics)
        : _statistics(statistics) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    CompetitionsYearRecapSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    ICompetitionStatistics& _statistics;
};

}  // namespace events
