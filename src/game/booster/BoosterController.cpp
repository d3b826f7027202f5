#include "game/booster/BoosterController.h"

#include "core/features/IFeaturesActivator.h"
#include "data/storage/IStorage.h"
#include "game/booster/Booster.h"

namespace game {

class BoosterFeatureActivator;

void BoosterController::OnAppLoaded() {
    _booster = std::make_shared<const game::Booster>(engine::DateTime(), nullptr, 1);
    // Earlier versions stored a time-limited booster under this key.
    _storage.DeleteKey("booster_points_data");
}

bool BoosterController::Enabled() const {
    return _booster || _features.IsActive<BoosterFeatureActivator>();
}

}  // namespace game
