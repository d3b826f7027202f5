/*
 * Takes a placement from the request to show it up to the close of its ad, and passes on to
 * subscribers what the listener reports meanwhile. `Show` checks the placement, `ForceShow`
 * records it and starts the ad, and the bound callbacks then carry state, result and close
 * outwards. A failed start ends through the same callbacks, fed with the provider's own id so that
 * they accept it.
 */
#include "services/ads/mediation/BaseAdProvider.h"

#include <algorithm>
#include <fmt/format.h>

#include "engine/base/Log.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

BaseAdProvider::BaseAdProvider(IAdUnitIdProvider& adUnitIdProvider, AdTypes adType)
    : _adUnitIdProvider(adUnitIdProvider), _adType(adType) {
    adUnitIdProvider.AdUnitInvalidated.Subscribe(this, &BaseAdProvider::AdUnitFailCallback);
}

void BaseAdProvider::Initialize(engine::Owned<BaseAdListener> listener,
                                const std::vector<BaseAdPlacement*>& placements) {
    _listener = std::move(listener);
    _listener->Initialize({.onState = std::bind_front(&BaseAdProvider::StateCallback, this),
                           .onResult = std::bind_front(&BaseAdProvider::ResultCallback, this),
                           .onEvent = std::bind_front(&BaseAdProvider::EventCallback, this),
                           .onRevenue = std::bind_front(&BaseAdProvider::RevenueCallback, this),
                           .onLoadedRevenue = std::bind_front(&BaseAdProvider::LoadedRevenueCallback, this),
                           .onLoadFailed = std::bind_front(&BaseAdProvider::LoadFailed, this),
                           .onAdHidden = std::bind_front(&BaseAdProvider::HiddenCallback, this)});
    // Only the placements kept here can be shown later: `Show` searches this list.
    _placements = PlacementsOfType(placements, _adType);
    for (BaseAdPlacement* placement : _placements) placement->Initialize(*this);
}

bool BaseAdProvider::Show(BaseAdPlacement& placement) {
    // The search compares addresses, so an equal copy of a bound placement is refused too.
    if (std::ranges::find(_placements, &placement) == _placements.end()) {
        // Raised directly, because `ResultCallback` would name the placement of the last show, or
        // drop the result if there was none.
        OnResult.RaiseAll(placement, AdResults::GlobalError);
        return false;
    }
    if (!placement.CanShow()) {
        OnResult.RaiseAll(placement, AdResults::NoAdvertise);
        return false;
    }
    ForceShow(placement);
    return true;
}

void BaseAdProvider::ForceShow(BaseAdPlacement& placement) {
    // From here the default `CanShow` returns false until a callback reports `Ready` again.
    CurrentState = AdStates::Idle;
    // Must be set before the event below, since `EventCallback` drops events while there is no
    // placement.
    CurrentPlacement = &placement;
    EventCallback(AdIdentifier(), AdEvents::StartShow);
    // The veil starts before the ad does, so a close reported from within `InternalShow` already
    // finds it started.
    if (_adVeil) _adVeil->StartAdDisplay(*this);
    try {
        InternalShow(placement);
    } catch (...) {
        // No callback will end this display, and the game waits for its end.
        ForceAdHiddenCallback();
        throw;
    }
    // Announces the state as `InternalShow` has left it: `Idle` if no callback came meanwhile,
    // otherwise the newer one.
    StateCallback(AdIdentifier(), CurrentState);
}

void BaseAdProvider::ForceAdHiddenCallback(AdResults result) {
    // The state goes first, so that subscribers to the result and the close no longer see this
    // provider as `Ready`.
    StateCallback(AdIdentifier(), AdStates::NotReady);
    ResultCallback(AdIdentifier(), result);
    EventCallback(AdIdentifier(), AdEvents::Hide);
    HiddenCallback(AdIdentifier());
}

void BaseAdProvider::StateCallback(const std::string& adUnitId, AdStates state) {
    if (adUnitId != AdIdentifier()) return;
    // Stored before the event, so a subscriber that asks `CanShow` gets the answer for the new
    // state.
    CurrentState = state;
    OnState.RaiseAll(CurrentPlacement, state);
}

void BaseAdProvider::EventCallback(const std::string& adUnitId, AdEvents event) {
    if (adUnitId == AdIdentifier() && CurrentPlacement) OnEvent.RaiseAll(*CurrentPlacement, event);
}

void BaseAdProvider::ResultCallback(const std::string& adUnitId, AdResults result) {
    if (adUnitId == AdIdentifier() && CurrentPlacement) OnResult.RaiseAll(*CurrentPlacement, result);
}

void BaseAdProvider::RevenueCallback(const std::string& adUnitId, double revenue) {
    if (adUnitId == AdIdentifier()) OnRevenueEvent.RaiseAll(_adType, revenue);
}

void BaseAdProvider::LoadedRevenueCallback(const std::string& adUnitId, double revenue) {
    if (adUnitId == AdIdentifier()) OnLoadedRevenueEvent.RaiseAll(_adType, revenue);
}

void BaseAdProvider::LoadFailed(const std::string& adUnitId, int errorCode) {
    if (adUnitId == AdIdentifier()) OnLoadFailed.RaiseAll(errorCode);
}

void BaseAdProvider::HiddenCallback(const std::string& adUnitId) {
    if (adUnitId != AdIdentifier()) return;
    if (_adVeil) _adVeil->EndAdDisplay(*this);
    OnHidden.RaiseAll();
}

void BaseAdProvider::AdUnitFailCallback(AdTypes type) {
    // The event is shared by the providers of all formats, so each picks out its own.
    if (type != _adType) return;
    engine::LogInfo(fmt::format("[AdUnit] {0}Provider AdUnitFailCallback", NameOf(type)));
    OnAdUnitResetting();
}

}  // namespace ads
