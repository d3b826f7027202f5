#pragma once

#include "services/ads/mediation/AdTypes.h"

namespace ads {

struct AdUnitId;
class AdUnitIdCollection;
struct AdUnitIdHistoryState;
class AdUnitStorage;
class IAdLoadCounterProvider;

// The ids that this start has newly marked as good or bad.
struct AdUnitIdRestoreResult {
    AdUnitsByType NegativeAdUnits;
    AdUnitsByType ValidAdUnits;
};

// Gives each slot its stored id at the start, unless that is known to be bad, and writes the history.
class AdUnitIdRestorer {
public:
    AdUnitIdRestorer(AdUnitIdCollection& collection, AdUnitStorage& storage, AdUnitIdHistoryState& history,
                     const IAdLoadCounterProvider& counters)
        : _collection(collection), _storage(storage), _history(history), _counters(counters) {}

    AdUnitIdRestoreResult Restore();

private:
    void RestoreSlot(AdUnitId& slot, const std::string& stored, AdUnitIdRestoreResult& result) const;
    bool IsAdUnitNegative(AdTypes type) const;
    void Process(const AdUnitIdRestoreResult& result);

    AdUnitIdCollection& _collection;
    AdUnitStorage& _storage;
    AdUnitIdHistoryState& _history;
    const IAdLoadCounterProvider& _counters;
};

}  // namespace ads
