#pragma once

#include "core/lifecycle/AppListeners.h"
#include "game/booster/IBoosterController.h"

namespace core {
class IFeaturesActivator;
}
namespace data {
class IStorage;
}

namespace game {

// Gives the player a booster that never ends, as soon as the game is loaded.
class BoosterController final : public IBoosterController,
                                public IBoosterTimerStop,
                                public core::IAppLoadedListener {
public:
    BoosterController(data::IStorage& storage, core::IFeaturesActivator& features)
        : _storage(storage), _features(features) {}

    void OnAppLoaded() override;
    bool Enabled() const override;
    std::shared_ptr<const game::Booster> Booster() const override { return _booster; }

    // Does nothing, since this booster has no countdown.
    void StopBooster() override {}
    void ContinueBooster() override {}

private:
    data::IStorage& _storage;
    core::IFeaturesActivator& _features;
    std::shared_ptr<const game::Booster> _booster;
};

}  // namespace game
