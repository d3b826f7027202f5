#include "meta/booster/BoosterController.h"

#include "data/storage/IStorage.h"
#include "meta/booster/Booster.h"
#include "meta/features/IFeaturesActivator.h"

namespace meta {

class BoosterFeatureActivator;

void BoosterController::OnAppLoaded() {
    _booster = std::make_shared<const meta::Booster>(engine::DateTime(), nullptr, 1);
    // Earlier versions stored a time-limited booster under this key.
    _storage.DeleteKey("booster_points_data");
}

bool BoosterController::Enabled() const {
    return _booster || _features.IsActive<BoosterFeatureActivator>();
}

}  // namespace meta
