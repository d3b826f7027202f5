/*
 * Links a button to one ad placement. A monitor polls the placement, and its changes are reported
 * to analytics and passed on to the button, while a press goes through the display service. The
 * factory finds the placement by name and lets the container supply the other services.
 */
#include "services/ads/rewarded/PlacementWatcher.h"

#include "data/internet/IInternetManager.h"
#include "engine/container/Container.h"
#include "services/ads/AdsManager.h"
#include "services/ads/reports/AdAnalytics.h"
#include "services/ads/rewarded/RewardedDisplayService.h"
#include "services/ads/rewarded/RewardedPlacement.h"

namespace ads {

namespace {

constexpr double RefreshRate = 1;  // in seconds

}  // namespace

PlacementWatcher::PlacementWatcher(BasePlacement& placement, data::IInternetManager& internetManager,
                                   RewardedDisplayService& displayService, AdAnalytics& analytics,
                                   ui::IInputBlock& inputBlock)
    : _placement(placement),
      _internetManager(internetManager),
      _displayService(displayService),
      _analytics(analytics),
      _inputBlock(inputBlock),
      _monitor(&placement, RefreshRate) {
    _monitor.AvailabilityChanged.Subscribe(this, &PlacementWatcher::OnAdAvailabilityChanged);
}

void PlacementWatcher::Show(std::function<void(bool)> onResult) {
    auto* const rewarded = dynamic_cast<RewardedPlacement*>(&_placement);
    // A placement of another kind cannot be shown here, but the caller still gets an answer.
    if (!rewarded) return onResult(false);
    _displayService.Show(*rewarded, onResult);
}

void PlacementWatcher::ShowAndWait(std::function<void(bool)> onResult) {
    // The wait must begin before Show, which may call back before it returns; the reset would
    // otherwise come too early and the wait would stay.
    _wait.emplace(_inputBlock);
    Show([watcher = engine::Ref(this), onResult = std::move(onResult)](bool isRewarded) {
        // The watcher may be gone when the result comes, so it is checked first, while the caller
        // is answered either way.
        if (watcher) watcher->_wait.reset();
        onResult(isRewarded);
    });
}

// The report comes first, since a listener may end this watcher.
void PlacementWatcher::OnAdAvailabilityChanged(bool isAvailable) {
    const char* const lack = _internetManager.IsActive() ? "no_advertise" : "no_internet";
    _analytics.AdAvailable(_placement.AdType(), _placement.Placement(), isAvailable ? "ready" : lack);
    AvailabilityChanged.RaiseAll(isAvailable);
}

engine::Owned<AdWatcher> PlacementWatcherFactory::For(std::string_view placement) {
    BasePlacement* const found = _adsManager.GetAdPlacement(placement);
    if (!found) throw std::invalid_argument("there is no placement " + std::string(placement));
    return _container.Create<PlacementWatcher>(*found);
}

}  // namespace ads
