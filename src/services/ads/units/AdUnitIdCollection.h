#pragma once

#include <string>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

// One slot for an ad unit: the id that the game was shipped with, and the one in use.
struct AdUnitId {
    AdUnitId(AdTypes type, const std::string& defaultId) : AdUnitId(type, defaultId, defaultId) {}
    AdUnitId(AdTypes type, std::string defaultId, std::string actualId)
        : AdType(type), DefaultId(std::move(defaultId)), ActualId(std::move(actualId)) {}

    bool IsDefault() const { return ActualId == DefaultId; }
    const std::string& IdInUse() const { return ActualId.empty() ? DefaultId : ActualId; }
    void SetAdUnit(std::string id) { ActualId = std::move(id); }
    // Returns the id that was in use.
    std::string ResetToDefault();
    std::string ToString() const;

    AdTypes AdType;
    std::string DefaultId;
    std::string ActualId;
};

// The slots of all formats. Slot 0 of a format is its main unit; the others serve the bid floor.
class AdUnitIdCollection {
public:
    AdUnitIdCollection& Add(AdUnitId unit);

    std::vector<AdTypes> Types() const;
    bool ContainsAdUnit(AdTypes type) const { return _slots.contains(type); }
    // Returns null if there is no such slot.
    AdUnitId* GetAdUnitId(AdTypes type, int index);
    const AdUnitId* GetAdUnitId(AdTypes type, int index) const;
    // Throws for a format without slots.
    const AdUnitId& MainUnit(AdTypes type) const { return _slots.at(type).front(); }
    std::vector<AdUnitId> GetOtherRewardTypeAdUnits(AdTypes type) const;
    // Returns all slots, format by format, in the order in which they were added.
    std::vector<AdUnitId> All() const;

private:
    engine::OrderedMap<AdTypes, std::vector<AdUnitId>> _slots;
};

}  // namespace ads
