/*
 * Holds the ad unit slots in memory, grouped by format, where a slot's index is its place in the
 * order of Add calls. Lookups hand out pointers into the collection, so that callers can change a
 * slot, while the list methods return copies.
 */
#include "services/ads/units/AdUnitIdCollection.h"

#include <fmt/format.h>

namespace ads {

std::string AdUnitId::ResetToDefault() {
    return std::exchange(ActualId, DefaultId);
}

std::string AdUnitId::ToString() const {
    return fmt::format("[{0}: {1}]", NameOf(AdType), ActualId);
}

AdUnitIdCollection& AdUnitIdCollection::Add(AdUnitId unit) {
    _slots[unit.AdType].push_back(std::move(unit));
    return *this;
}

std::vector<AdTypes> AdUnitIdCollection::Types() const {
    std::vector<AdTypes> types;
    for (const auto& [type, units] : _slots) types.push_back(type);
    return types;
}

AdUnitId* AdUnitIdCollection::GetAdUnitId(AdTypes type, int index) {
    std::vector<AdUnitId>* units = _slots.Find(type);
    // Null past the last slot lets a caller count up from 0 until it gets null. The pointer may
    // dangle after another Add for the same format.
    return units && index >= 0 && index < std::ssize(*units) ? &(*units)[index] : nullptr;
}

const AdUnitId* AdUnitIdCollection::GetAdUnitId(AdTypes type, int index) const {
    return const_cast<AdUnitIdCollection*>(this)->GetAdUnitId(type, index);
}

std::vector<AdUnitId> AdUnitIdCollection::GetOtherRewardTypeAdUnits(AdTypes type) const {
    std::vector<AdUnitId> others = All();
    std::erase_if(others, [type](const AdUnitId& unit) { return unit.AdType == type; });
    return others;
}

std::vector<AdUnitId> AdUnitIdCollection::All() const {
    std::vector<AdUnitId> all;
    for (const auto& [type, units] : _slots) all.insert(all.end(), units.begin(), units.end());
    return all;
}

}  // namespace ads
