#pragma once

#include "services/ads/mediation/IAdUnitIdProvider.h"
#include "services/ads/units/AdUnitIdCollection.h"
#include "services/ads/units/AdUnitIdRestorer.h"
#include "services/ads/units/AdUnitSavePipeline.h"
#include "services/ads/units/AdUnitStorage.h"

namespace engine {
class RunFolder;
}

namespace ads {

// The ids of the ad units: those that were shipped, replaced by those from outside as long as these work.
class AdUnitIdsProvider final : public IAdUnitIdProvider {
public:
    AdUnitIdsProvider(AdUnitIdCollection collection, AdPreferencesStorage& preferences,
                      IAdLoadCounterProvider& counterProvider, const engine::RunFolder& folder);

    // Applies the stored ids. Call it once, before the ad service starts; until then no new ids are taken.
    AdUnitIdRestoreResult Restore();

    IAdLoadCounterProvider& CounterProvider() override { return _counterProvider; }
    std::vector<std::string> FetchAdUnitIds() const override;
    AdUnitIdSetResult SetAdUnits(const AdUnitsByType& adUnits) override;
    std::string GetAdUnitId(AdTypes type, int index) const override;
    AdUnitsByType GetAdUnitIds() const override;
    bool ContainsAdUnitId(AdTypes type) const override { return _adUnitIdCollection.ContainsAdUnit(type); }
    void InvalidateAdUnitId(AdTypes type) override;

    // Where a crash inside the ad service would leave its note on iOS. No such note is written here.
    const std::string CrashFilePath;

private:
    AdUnitIdCollection _adUnitIdCollection;
    AdUnitStorage _adUnitStorage;
    IAdLoadCounterProvider& _counterProvider;
    AdUnitIdHistoryState _historyState;
    AdUnitSavePipeline _savePipeline{_adUnitIdCollection, _adUnitStorage, _historyState};
    bool _isAdUnitsRestored = false;
};

}  // namespace ads
