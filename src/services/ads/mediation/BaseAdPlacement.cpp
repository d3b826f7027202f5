/*
 * Links a placement to its provider and passes on what the provider raises. Several placements can
 * share one provider, so results and events carry the placement that asked. CanShow and Show give
 * false while no provider is bound.
 */
#include "services/ads/mediation/BaseAdPlacement.h"

#include "services/ads/mediation/BaseAdProvider.h"

namespace ads {

std::string BaseAdPlacement::AdUnit() const {
    return Provider ? Provider->AdIdentifier() : "";
}

void BaseAdPlacement::Initialize(BaseAdProvider& provider) {
    // Subscribing anew would lose what the provider is raising at this moment.
    if (Provider.Get() == &provider) return;
    // Without this, a placement that changes its provider would go on hearing the old one.
    if (Provider) {
        Provider->OnState.Unsubscribe(this);
        Provider->OnResult.Unsubscribe(this);
        Provider->OnEvent.Unsubscribe(this);
    }
    Provider = &provider;
    // The state belongs to the shared ad and not to one show, so the asker is ignored.
    provider.OnState.Subscribe(this, [this](BaseAdPlacement*, AdStates state) { OnState.RaiseAll(state); });
    provider.OnResult.Subscribe(this, [this](BaseAdPlacement& asker, AdResults result) {
        // Compares addresses, so a show started by another placement brings no result here.
        if (&asker == this) OnResult.RaiseAll(result);
    });
    provider.OnEvent.Subscribe(this, [this](BaseAdPlacement& asker, AdEvents event) {
        if (&asker == this) OnEvent.RaiseAll(event);
    });
}

bool BaseAdPlacement::CanShow() const {
    return Provider && Provider->CanShow();
}

bool BaseAdPlacement::Show() {
    return Provider && Provider->Show(*this);
}

// Filters its own copy of the list, so the caller's list stays whole and the order is kept.
std::vector<BaseAdPlacement*> PlacementsOfType(std::vector<BaseAdPlacement*> placements, AdTypes type) {
    std::erase_if(placements, [type](const BaseAdPlacement* one) { return one->AdType() != type; });
    return placements;
}

}  // namespace ads
