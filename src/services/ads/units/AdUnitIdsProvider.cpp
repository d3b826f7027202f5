/*
 * Ties the slots, their storage, the history and the load counters together behind one interface.
 * Restore applies the ids stored earlier and opens the way for SetAdUnits, whose ids are only
 * stored and take effect at the next start. InvalidateAdUnitId is the exception that changes a
 * slot during the run, back to its default.
 */
#include "services/ads/units/AdUnitIdsProvider.h"

#include <algorithm>

#include "engine/data/RunFolder.h"

namespace ads {

AdUnitIdsProvider::AdUnitIdsProvider(AdUnitIdCollection collection, AdPreferencesStorage& preferences,
                                     IAdLoadCounterProvider& counterProvider, const engine::RunFolder& folder)
    : CrashFilePath(folder.Data() + "/last_ios_native_crash.txt"),
      _adUnitIdCollection(std::move(collection)),
      _adUnitStorage(preferences),
      _counterProvider(counterProvider),
      _historyState(_adUnitStorage.GetHistoryState()) {
    // The history throws for an unknown format, so each format of the collection gets an entry
    // before any lookup.
    _historyState.EnsureInitialized(_adUnitIdCollection.Types());
}

AdUnitIdRestoreResult AdUnitIdsProvider::Restore() {
    AdUnitIdRestoreResult result =
        AdUnitIdRestorer(_adUnitIdCollection, _adUnitStorage, _historyState, _counterProvider).Restore();
    // This clears the saved counters, so it must come after the restorer has judged by them.
    _counterProvider.Reinitialize();
    _isAdUnitsRestored = true;
    return result;
}

std::vector<std::string> AdUnitIdsProvider::FetchAdUnitIds() const {
    std::vector<std::string> ids;
    for (const AdUnitId& unit : _adUnitIdCollection.All()) {
        for (const std::string& id : {unit.DefaultId, unit.ActualId}) {
            if (std::ranges::find(ids, id) == ids.end()) ids.push_back(id);
        }
    }
    return ids;
}

AdUnitIdSetResult AdUnitIdsProvider::SetAdUnits(const AdUnitsByType& adUnits) {
    AdUnitIdSetResult result;
    // Earlier, new ids would overwrite the stored ones before Restore has read and judged them.
    if (!_isAdUnitsRestored) return result;
    for (const auto& [type, ids] : adUnits) {
        // Two formats with the same ids are a slip in the settings, and neither can be trusted.
        if (std::ranges::count(adUnits, ids, &AdUnitsByType::value_type::second) > 1) continue;
        for (int index = 0; index < std::ssize(ids); ++index) {
            const std::string& id = ids[index];
            // The place in the list is the slot index. A Duplicate is in neither list of the
            // result, but it is now in the history, so sending the same id again reports it as
            // Negative.
            const AdUnitSaveResultType saved = _savePipeline.Execute(type, id, index);
            if (saved == AdUnitSaveResultType::Negative) result.NegativeAdUnits[type].push_back(id);
            if (saved == AdUnitSaveResultType::InvalidFormat) result.InvalidFormatAdUnits[type].push_back(id);
        }
    }
    return result;
}

std::string AdUnitIdsProvider::GetAdUnitId(AdTypes type, int index) const {
    const AdUnitId* unit = _adUnitIdCollection.GetAdUnitId(type, index);
    // An index without a slot falls back to the main unit: with two slots, index 2 gives the id of
    // slot 0. A format without slots throws.
    return (unit ? *unit : _adUnitIdCollection.MainUnit(type)).IdInUse();
}

AdUnitsByType AdUnitIdsProvider::GetAdUnitIds() const {
    AdUnitsByType ids;
    for (const AdUnitId& unit : _adUnitIdCollection.All()) ids[unit.AdType].push_back(unit.IdInUse());
    return ids;
}

// The stored id stays; the next start finds it in the history and passes it over.
void AdUnitIdsProvider::InvalidateAdUnitId(AdTypes type) {
    AdUnitId* unit = _adUnitIdCollection.GetAdUnitId(type, 0);
    // A default id is never marked as bad here, since there would be nothing to fall back to.
    if (!unit || unit->IsDefault()) return;
    // ResetToDefault returns the rejected id for the history, and the slot is back on its default
    // before the listeners are told.
    _adUnitStorage.SaveHistoryState(_historyState.AddNegative(type, unit->ResetToDefault()));
    AdUnitInvalidated.RaiseAll(type);
}

}  // namespace ads
