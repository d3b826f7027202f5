#include "social/cloud/SnapshotRestorer.h"

#include <algorithm>

#include "engine/async/AggregateError.h"
#include "engine/base/Log.h"
#include "engine/data/json/JsonReader.h"
#include "social/cloud/RemoteStorageSyncEvent.h"

namespace social {

namespace {

// A damaged section would be just as damaged at the next try. If it failed the restore, the player would also
// lose his running events and the years of his recap.
void ReadUnlessDamaged(data::IFirestoreSnapshotProvider& provider, const data::Snapshot& snapshot) {
    constexpr const char* Skipped = "a damaged section of the cloud save is left out";
    try {
        provider.Read(snapshot, nullptr);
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
    std::ranges::stable_sort(_comparers, {}, &data::ISnapshotComparer::Priority);
}

bool SnapshotRestorer::IsBetter(const data::Snapshot& snapshot) const {
    return std::ranges::any_of(_comparers, [&](auto* comparer) { return comparer->CompareTo(snapshot) > 0; });
}

bool SnapshotRestorer::Apply(const data::Snapshot& snapshot) {
    if (!IsBetter(snapshot)) {
        for (auto* provider : _providers) provider->PartialRead(snapshot);
        return false;
    }
    _syncEvent.WillSync();
    std::vector<std::exception_ptr> errors;
    for (auto* provider : _providers) {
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
