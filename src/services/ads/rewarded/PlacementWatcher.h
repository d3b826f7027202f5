/*
 * Declares the watcher that a button uses to follow and show one ad placement, and the factory
 * that makes it. Availability comes from a polling monitor, and showing goes to the display
 * service.
 */
#pragma once

#include <optional>

#include "services/ads/AdWatcher.h"
#include "services/ads/rewarded/AdPlacementMonitor.h"
#include "ui/activities/LongWait.h"

namespace data {
class IInternetManager;
}
namespace engine {
class Container;
}

namespace ads {

class AdAnalytics;
class AdsManager;
class RewardedDisplayService;

// Checks its placement once a second, and reports to analytics each change that it passes on to its button.
class PlacementWatcher final : public AdWatcher {
public:
    PlacementWatcher(BasePlacement& placement, data::IInternetManager& internetManager,
                     RewardedDisplayService& displayService, AdAnalytics& analytics,
                     ui::IInputBlock& inputBlock);

    bool IsAvailable() const override { return _monitor.IsAvailable(); }
    // Raises AvailabilityChanged with the current answer before it returns, so a listener has to
    // subscribe first to hear it.
    void Start() override { _monitor.Start(); }
    // Ends the polling. IsAvailable keeps the last answer, and Start can begin again.
    void Dispose() override { _monitor.Dispose(); }
    void Show(std::function<void(bool isRewarded)> onResult) override;
    void ShowAndWait(std::function<void(bool isRewarded)> onResult) override;

private:
    void OnAdAvailabilityChanged(bool isAvailable);

    BasePlacement& _placement;
    data::IInternetManager& _internetManager;
    RewardedDisplayService& _displayService;
    AdAnalytics& _analytics;
    ui::IInputBlock& _inputBlock;
    AdPlacementMonitor _monitor;
    // Holds a value from ShowAndWait until the result arrives, and goes away with the watcher if
    // none does.
    std::optional<ui::LongWait> _wait;
};

class PlacementWatcherFactory final : public AdWatcherFactory {
public:
    PlacementWatcherFactory(engine::Container& container, const AdsManager& adsManager)
        : _container(container), _adsManager(adsManager) {}
    // Throws for a name that is not in `AdPlacements`.
    engine::Owned<AdWatcher> For(std::string_view placement) override;

private:
    engine::Container& _container;
    const AdsManager& _adsManager;
};

}  // namespace ads
