/*
 * Decides at the start which id each slot uses, by weighing the stored id against the history and
 * the counters of the last run. The slots are changed at once, but the verdicts are collected and
 * enter the history only after the loop. It must run before the counters are wiped.
 */
#include "services/ads/units/AdUnitIdRestorer.h"

#include "services/ads/mediation/IAdUnitIdProvider.h"
#include "services/ads/units/AdUnitIdCollection.h"
#include "services/ads/units/AdUnitStorage.h"

namespace ads {

AdUnitIdRestoreResult AdUnitIdRestorer::Restore() {
    AdUnitIdRestoreResult result;
    for (const AdTypes type : _collection.Types()) {
        for (int index = 0; AdUnitId* slot = _collection.GetAdUnitId(type, index); ++index) {
            RestoreSlot(*slot, _storage.GetAdUnitId(type, index), result);
        }
    }
    Process(result);
    return result;
}

void AdUnitIdRestorer::RestoreSlot(AdUnitId& slot, const std::string& stored,
                                   AdUnitIdRestoreResult& result) const {
    const AdTypes type = slot.AdType;
    if (stored.empty()) {
        result.ValidAdUnits[type].push_back(slot.DefaultId);
        return slot.SetAdUnit(slot.DefaultId);
    }
    if (stored == slot.DefaultId) return slot.SetAdUnit(stored);
    // The slot keeps the id it already has, here and in the negative case below.
    if (_history.IsNegative(type, stored)) return;
    // The counter covers the whole format, so a 0 condemns each stored id of the format that gets
    // this far.
    if (IsAdUnitNegative(type)) return result.NegativeAdUnits[type].push_back(stored);
    if (!_history.IsPositive(type, stored)) result.ValidAdUnits[type].push_back(stored);
    slot.SetAdUnit(stored);
}

// Returns true if the last run was long and online and asked for ads of this format, but never got an answer.
bool AdUnitIdRestorer::IsAdUnitNegative(AdTypes type) const {
    // An empty optional does not equal 0, so a run without a verdict condemns nothing.
    return _counters.TryGetSavedCounter(type) == 0;
}

void AdUnitIdRestorer::Process(const AdUnitIdRestoreResult& result) {
    for (const auto& [type, ids] : result.ValidAdUnits) {
        for (const std::string& id : ids) _history.AddPositive(type, id);
    }
    // Negatives go last, so an id in both lists ends up as bad.
    for (const auto& [type, ids] : result.NegativeAdUnits) {
        for (const std::string& id : ids) _history.AddNegative(type, id);
    }
    if (!result.ValidAdUnits.empty() || !result.NegativeAdUnits.empty()) _storage.SaveHistoryState(_history);
}

}  // namespace ads
