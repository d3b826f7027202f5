#pragma once

#include "engine/async/Task.h"
#include "engine/base/Event.h"

namespace ads {

class BasePlacement;

// Asks a placement again and again whether it has an ad. While that ad is on the screen, the answer stays.
class AdPlacementMonitor {
public:
    AdPlacementMonitor(BasePlacement* placement, double refreshRate)
        : _adPlacement(placement), _refreshRate(refreshRate) {}

    // This is raised with each change, and with each start.
    engine::Event<bool> AvailabilityChanged;
    bool IsAvailable() const { return _isAvailable; }

    void Start();
    void Dispose() { _polling.reset(); }

private:
    engine::Task<> CheckAvailability();
    engine::Task<> WaitForStatusChange();

    BasePlacement* const _adPlacement;  // without one there is never an ad
    const double _refreshRate;          // in seconds
    bool _isAvailable = false;
    engine::Owned<engine::Owner> _polling;
};

}  // namespace ads
