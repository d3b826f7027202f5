#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"

// The cloud keeps a text for each claimed event, with its result, its postcard and its first day:
// "1_12_06_05_2024". The running event travels with the event machine.

namespace postcards {

class PostcardsStatistics;

struct PostcardsHistorySnapshot {
    std::optional<std::vector<PostcardsEventSave>> History;  // absent if the snapshot has no such entry
};

struct PostcardsTrophiesSnapshot {
    int EventsCount = 0;
    int TrophiesCount = 0;
};

struct PostcardsYearRecapSnapshot {
    int Completed = 0;
    int Wins = 0;
};

// Takes the history to the cloud and back. A damaged text is logged and left out.
class PostcardsSnapshotProvider final : public data::IFirestoreSnapshotProvider,
                                        public data::ISnapshotConverterT<PostcardsHistorySnapshot> {
public:
    explicit PostcardsSnapshotProvider(PostcardsEventsHistory& history) : _history(history) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    PostcardsHistorySnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    PostcardsEventsHistory& _history;
};

// Counts the postcards in anybody's snapshot, and never fails.
class PostcardsTrophiesConverter final : public data::ISnapshotConverterT<PostcardsTrophiesSnapshot> {
public:
    PostcardsTrophiesSnapshot Convert(const data::Snapshot& snapshot) const override;
};

// Gives the year recap the counters as they stand.
class PostcardsYearRecapSnapshotProvider final
    : public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, PostcardsYearRecapSnapshot> {
public:
    explicit PostcardsYearRecapSnapshotProvider(PostcardsStatistics& statistics) : _statistics(statistics) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    PostcardsYearRecapSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    PostcardsStatistics& _statistics;
};

}  // namespace postcards
