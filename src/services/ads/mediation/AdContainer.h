#pragma once

#include <string_view>
#include <vector>

#include "engine/data/json/Json.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

class AdPreferencesStorage;

// What the conditions of placements may remember: for the run by name, and for good in the storage.
struct CachedDataContainer {
    AdPreferencesStorage& Storage;
    engine::Json::Object Values = {};
};

// A placement with this interface is given the data of its container when it is added.
class IAdConditionsPlacement {
public:
    virtual ~IAdConditionsPlacement() = default;
    virtual void Setup(CachedDataContainer& data) = 0;
};

// Owns the placements, one for each name.
class AdContainer {
public:
    explicit AdContainer(AdPreferencesStorage& storage) : _data{storage} {}

    // The first placement of a name stays.
    AdContainer& AddPlacement(engine::Owned<BaseAdPlacement> placement);
    // Returns null for an unknown name.
    BaseAdPlacement* GetPlacement(std::string_view name) const;
    std::vector<BaseAdPlacement*> Placements() const;

private:
    CachedDataContainer _data;
    std::vector<engine::Owned<BaseAdPlacement>> _placements;
};

}  // namespace ads
