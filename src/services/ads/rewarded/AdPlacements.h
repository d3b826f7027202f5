#pragma once

#include <memory>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "services/ads/mediation/AdConditions.h"
#include "services/ads/mediation/AdContainer.h"

namespace engine {
class Container;
}

namespace ads {

struct AdSettings;

class AdPlacementFactory {
public:
    explicit AdPlacementFactory(engine::Container& container) : _container(container) {}
    // Throws for a type that the game does not show.
    engine::Owned<BaseAdPlacement> GetPlacement(std::string name, AdTypes type,
                                                std::shared_ptr<BaseConditionsContainer> conditions) const;

private:
    engine::Container& _container;
};

// Puts the conditions of a placement together. They read the settings anew at each check.
class AdConditionsBuilder {
public:
    static AdConditionsBuilder And(data::IConfigProvider<AdSettings>& settings) {
        return {std::make_shared<ConditionsAndContainer>(), settings};
    }
    // Adds the condition that the settings have not switched this placement off.
    AdConditionsBuilder& WithDisable(std::string placement);

    std::shared_ptr<BaseConditionsContainer> Container;
    data::IConfigProvider<AdSettings>& Settings;
};

// All places in the game that offer a video.
class AdPlacements final : public AdContainer {
public:
    AdPlacements(AdPreferencesStorage& storage, data::IConfigProvider<AdSettings>& settings,
                 const AdPlacementFactory& factory);
};

}  // namespace ads
