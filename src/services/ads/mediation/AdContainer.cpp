/*
 * Keeps the placements in the order they were added and finds them by a linear search over their
 * names. All placements with conditions share the one data object of the container.
 */
#include "services/ads/mediation/AdContainer.h"

#include <algorithm>

namespace ads {

AdContainer& AdContainer::AddPlacement(engine::Owned<BaseAdPlacement> placement) {
    // Taken before the move, which leaves `placement` empty.
    auto* const withConditions = dynamic_cast<IAdConditionsPlacement*>(placement.get());
    if (!GetPlacement(placement->Placement())) _placements.push_back(std::move(placement));
    if (withConditions) withConditions->Setup(_data);
    return *this;
}

BaseAdPlacement* AdContainer::GetPlacement(std::string_view name) const {
    const auto found = std::ranges::find(_placements, name, &BaseAdPlacement::Placement);
    return found == _placements.end() ? nullptr : found->get();
}

std::vector<BaseAdPlacement*> AdContainer::Placements() const {
    std::vector<BaseAdPlacement*> placements;
    // These pointers stay valid when more placements are added, because only their owners move
    // inside the vector.
    for (const auto& placement : _placements) placements.push_back(placement.get());
    return placements;
}

}  // namespace ads
