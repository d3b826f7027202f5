#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/base/Owner.h"

namespace engine {
class Sprite;
}

namespace meta {

// What can be offered.
enum class OfferResourceType { Hint };

struct ResourceViewSettings {
    std::shared_ptr<const engine::Sprite> Sprite;
    std::string SpriteName;  // of the same picture inside texts

    static void Fields(auto& f) {
        f("Sprite", &ResourceViewSettings::Sprite);
        f("SpriteName", &ResourceViewSettings::SpriteName);
    }
};

// How the offered resources look: assets/settings/GameResourcesConfig.xml.
class GameResourcesConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_resourceViewSettings", &GameResourcesConfig::_resourceViewSettings); }

    const ResourceViewSettings& GetViewSettings(OfferResourceType type) const {
        return _resourceViewSettings.at(type);
    }

private:
    std::map<OfferResourceType, ResourceViewSettings> _resourceViewSettings;
};

}  // namespace meta
