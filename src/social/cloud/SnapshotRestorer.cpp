/*
 * Decides whether a cloud snapshot beats the device's progress and, if so, hands it to the
 * providers. `Apply` asks `IsBetter` first; a winner is read by each provider through
 * `ReadUnlessDamaged`, between the notices of `_syncEvent`. Gaps are filled from the device's own
 * values before a section is given up.
 */
#include "social/cloud/SnapshotRestorer.h"

#include <algorithm>

#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/Snapshot.h"
#include "engine/async/AggregateError.h"
#include "engine/base/Log.h"
#include "engine/data/json/JsonReader.h"
#include "social/cloud/RemoteStorageSyncEvent.h"

namespace social {

namespace {

// `emplace` leaves a name that is already there untouched, and only maps present on both sides are
// merged deeper. {A: {x: 1}} with {A: {x: 5, y: 2}, B: 3} becomes {A: {x: 1, y: 2}, B: 3}.
void AddMissing(data::SnapshotMap& map, const data::SnapshotMap& other) {
    for (const auto& [name, value] : other) {
        const auto [member, isNew] = map.emplace(name, value);
        auto* nested = member->second.As<data::SnapshotMap>();
        const auto* nestedOther = value.As<data::SnapshotMap>();
        if (!isNew && nested && nestedOther) AddMissing(*nested, *nestedOther);
    }
}

// Lets the device's own values stand in for those that the snapshot lacks.
void ReadWithoutGaps(data::IFirestoreSnapshotProvider& provider, data::Snapshot snapshot) {
    data::Snapshot own;
    provider.Write(own, nullptr);
    AddMissing(*snapshot.Data, data::FromCloud(data::ToCloud(*own.Data)));
    provider.Read(snapshot, nullptr);
}

// A damaged section would be just as damaged at the next try. If it failed the restore, the player would also
// lose his running events and the years of his recap.
void ReadUnlessDamaged(data::IFirestoreSnapshotProvider& provider, const data::Snapshot& snapshot) {
    constexpr const char* Skipped = "a damaged section of the cloud save is left out";
    try {
        try {
            // The second read happens inside the inner handler, so what it throws reaches the
            // outer handlers. Beside them, it would escape to `Apply` and fail the restore.
            provider.Read(snapshot, nullptr);
        } catch (const std::invalid_argument& gap) {
            ReadWithoutGaps(provider, snapshot);
            engine::LogException(gap, "the device has filled a gap in the cloud save");
        }
    } catch (const engine::JsonError& error) {
        engine::LogException(error, Skipped);
    } catch (const std::invalid_argument& error) {
        engine::LogException(error, Skipped);
    } catch (const std::out_of_range& error) {
        engine::LogException(error, Skipped);
    }
}

}  // namespace

SnapshotRestorer::SnapshotRestorer(RemoteStorageSyncEvent& syncEvent,
                                   const engine::All<data::ISnapshotComparer>& comparers,
                                   const engine::All<data::IFirestoreSnapshotProvider>& providers)
    : _syncEvent(syncEvent), _comparers(comparers), _providers(providers) {
    // The comparer with the lowest `Priority` value is asked first, and equal ones keep their
    // given order.
    std::ranges::stable_sort(_comparers, {}, &data::ISnapshotComparer::Priority);
}

bool SnapshotRestorer::IsBetter(const data::Snapshot& snapshot) const {
    for (auto* comparer : _comparers) {
        // The first comparer that sees a difference decides. Results of 0, -1 and 1 give false,
        // and the third is not asked. If all return 0, the device keeps its progress.
        if (const int difference = comparer->CompareTo(snapshot)) return difference > 0;
    }
    return false;
}

bool SnapshotRestorer::Apply(const data::Snapshot& snapshot) {
    if (!IsBetter(snapshot)) {
        for (auto* provider : _providers) provider->PartialRead(snapshot);
        return false;
    }
    _syncEvent.WillSync();
    std::vector<std::exception_ptr> errors;
    for (auto* provider : _providers) {
        // A failure is kept until the remaining providers have had their turn, so one feature does
        // not keep the others from the new progress.
        try {
            ReadUnlessDamaged(*provider, snapshot);
        } catch (const std::exception&) {
            errors.push_back(std::current_exception());
        }
    }
    if (!errors.empty()) {
        const engine::AggregateError aggregate(std::move(errors));
        _syncEvent.SyncFailed(aggregate);
        throw aggregate;
    }
    _syncEvent.Synced();
    return true;
}

}  // namespace social
