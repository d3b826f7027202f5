#include "services/ads/rewarded/AdPlacementMonitor.h"

#include "engine/async/Waits.h"
#include "services/ads/rewarded/RewardedPlacement.h"

namespace ads {

void AdPlacementMonitor::Start() {
    _polling = engine::MakeOwned<engine::Owner>();
    _isAvailable = _adPlacement && _adPlacement->CanShow();
    if (_adPlacement) _polling->Start(CheckAvailability());
    // This comes last, since a listener may end the monitor.
    AvailabilityChanged.RaiseAll(_isAvailable);
}

engine::Task<> AdPlacementMonitor::CheckAvailability() {
    // A listener may end this monitor, and with it the polling.
    for (const engine::Ref polling = _polling.get(); polling;) {
        co_await WaitForStatusChange();
        _isAvailable = !_isAvailable;
        AvailabilityChanged.RaiseAll(_isAvailable);
    }
}

engine::Task<> AdPlacementMonitor::WaitForStatusChange() {
    while (_adPlacement->IsDisplaying() || _adPlacement->CanShow() == _isAvailable) {
        co_await engine::Delay(_adPlacement->IsDisplaying() ? 0 : _refreshRate);
    }
}

}  // namespace ads
