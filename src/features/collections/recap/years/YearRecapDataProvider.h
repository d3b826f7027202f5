#pragma once

#include <optional>

#include "data/snapshot/SnapshotAggregator.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "engine/base/Event.h"
#include "features/collections/recap/years/YearsRecapData.h"

namespace data {
class IDatabase;
}

namespace recap {

class YearRecapStorage;

// Keeps one snapshot for each year that is over.
class YearRecapDataProvider final {
public:
    using Aggregator = data::ISnapshotAggregatorT<data::YearRecapSnapshotScope>;

    // The aggregator is lazy: the features behind it may need the cloud, which needs this class.
    YearRecapDataProvider(const engine::Lazy<Aggregator>& aggregator, data::IDatabase& database);

    engine::Event<> SnapshotAdded;

    data::ISnapshotAggregator& SnapshotAggregator() { return *_aggregator; }
    std::optional<data::Snapshot> GetSnapshot(int year);
    // Returns the present state and stores nothing.
    data::Snapshot TakeSnapshot() { return _aggregator->Write(); }
    // Stores the present state for this year, unless the year has a snapshot. One from the future is
    // replaced: a clock that was ahead had it made in the middle of the year.
    void SaveSnapshot(int year);

    // A damaged text is logged and holds no years. The reference lasts until the next `Save`.
    const YearsRecapData& Load();
    // A failure is logged and changes nothing.
    void Save(const YearsRecapData& years);

private:
    engine::Lazy<Aggregator> _aggregator;
    YearRecapStorage& _storage;
    std::optional<YearsRecapData> _cache;
};

}  // namespace recap
