#include "social/cloud/SnapshotRestorer.h"

#include <algorithm>

#include "engine/async/AggregateError.h"
#include "social/cloud/RemoteStorageSyncEvent.h"

namespace social {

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
            provider->Read(snapshot, nullptr);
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
