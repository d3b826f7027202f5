/*
 * Stores the years as one JSON text and parses it on demand into a cache. Changes are made on a
 * copy, written as a whole by Save, and seen by the next Load. Listeners hear of a new snapshot
 * after the store has been attempted.
 */
#include "features/collections/recap/years/YearRecapDataProvider.h"

#include "core/time/TimeProvider.h"
#include "engine/base/Log.h"
#include "features/collections/recap/YearRecapStorage.h"

namespace recap {

YearRecapDataProvider::YearRecapDataProvider(const engine::Lazy<Aggregator>& aggregator,
                                             data::IDatabase& database)
    : _aggregator(aggregator), _storage(database.Get<YearRecapStorage>()) {}

std::optional<data::Snapshot> YearRecapDataProvider::GetSnapshot(int year) {
    const data::Snapshot* snapshot = Load().GetYear(year);
    return snapshot ? std::optional(*snapshot) : std::nullopt;
}

void YearRecapDataProvider::SaveSnapshot(int year) {
    const data::Snapshot* stored = Load().GetYear(year);
    const auto* madeAt = stored ? stored->TryRead<engine::DateTime>("!SaveTime") : nullptr;
    if (stored && (!madeAt || *madeAt <= core::TimeProvider::Now())) return;
    // This has to be a copy: Save drops the cache that the reference from Load and the pointer in
    // stored point into.
    YearsRecapData years = Load();
    years.SetYear(year, TakeSnapshot());
    Save(years);
    SnapshotAdded.Raise();
}

const YearsRecapData& YearRecapDataProvider::Load() {
    if (_cache) return *_cache;
    try {
        _cache = YearsRecapData::FromJson(_storage.RecapData.Value());
    } catch (const std::exception& error) {
        engine::LogException(error, "the years of the recap cannot be read");
        // An empty cache keeps later calls from parsing and logging the same damaged text again.
        // The stored text stays until a Save.
        _cache.emplace();
    }
    return *_cache;
}

void YearRecapDataProvider::Save(const YearsRecapData& years) {
    try {
        _storage.RecapData.SetValue(years.ToJson());
        // The next Load parses the new text, so its values have the types that reading gives.
        _cache.reset();
    } catch (const std::exception& error) {
        engine::LogException(error, "the years of the recap cannot be stored");
    }
}

}  // namespace recap
