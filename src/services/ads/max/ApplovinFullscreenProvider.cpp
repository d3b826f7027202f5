/*
 * Drives the load and show cycle of one full-screen ad unit. Load passes the current state to the
 * preload handler, which calls back into LoadIfNotReady for the actual request. The answer returns
 * through the listener to StateCallback, which stores the new state and may call Load again, so
 * the cycle keeps itself going while AutoLoading is set.
 */
#include "services/ads/max/ApplovinFullscreenProvider.h"

#include "engine/base/EnumExtensions.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

ApplovinFullscreenProvider::ApplovinFullscreenProvider(Options options, IAdUnitIdProvider& adUnitIdProvider,
                                                       sdk::IMaxSdk& sdk)
    : BaseAdProvider(adUnitIdProvider, options.adType),
      AutoLoading(options.autoLoading),
      _sdk(sdk),
      _format(engine::EnumExtensions<sdk::MaxAdFormat>::GetEnumType(NameOf(options.adType))),
      _adIdentifierIndex(options.adIdentifierIndex),
      _handler(
          [this](float delay) { OnPreloadSuccessCallback(delay); }, [this] { LoadIfNotReady(); },
          options.delayHandler ? options.delayHandler : std::make_shared<DefaultPreloadDelayHandler>(2, 6)) {}

void ApplovinFullscreenProvider::Initialize(engine::Owned<BaseAdListener> listener,
                                            const std::vector<BaseAdPlacement*>& placements) {
    BaseAdProvider::Initialize(std::move(listener), placements);
    // The base gets the listener first, because the answer to this load comes back through it.
    if (AutoLoading) Load();
}

void ApplovinFullscreenProvider::SetLoadExtraParameters(const AdParameters& parameters) {
    if (AdType() == AdTypes::AppOpen) return;
    // The parameters go to the unit id that is in use at the time of this call. App-open ads take
    // none.
    for (const auto& [key, value] : parameters) _sdk.SetAdExtraParameter(_format, AdIdentifier(), key, value);
}

void ApplovinFullscreenProvider::LoadIfNotReady() {
    // Checked again here, because the handler may call some time after Load and an ad may have
    // arrived since.
    if (CurrentState == AdStates::Ready) return;
    _sdk.Load(_format, AdIdentifier());
    CounterProvider().AddCounter(AdType());
}

bool ApplovinFullscreenProvider::CanShow() const {
    // The service is asked as well, since the stored state only reflects the last callback.
    return BaseAdProvider::CanShow() && _sdk.IsReady(_format, AdIdentifier());
}

void ApplovinFullscreenProvider::InternalShow(BaseAdPlacement& placement) {
    _sdk.Show(_format, AdIdentifier(), placement.Placement(), ExtraData());
}

// The placements hear the state that `Load` leaves: a failure that is tried again reaches them as `Loading`.
void ApplovinFullscreenProvider::StateCallback(const std::string& adUnitId, AdStates state) {
    // The listener hears all units of the format, so the answers for another provider's unit are
    // dropped here.
    if (adUnitId != AdIdentifier()) return;
    CurrentState = state;
    // The state is stored first because Load hands it to the handler. NotReady with AutoLoading
    // off skips this call, and the provider then waits for someone to call Load.
    if (state == AdStates::Loading || state == AdStates::Ready || AutoLoading) Load();
    BaseAdProvider::StateCallback(adUnitId, CurrentState);
}

void ApplovinFullscreenProvider::OnAdUnitResetting() {
    // An extra unit keeps its id, and so its ad: the bid floor relies on that ad and would load no other.
    if (!CanShow()) StateCallback(AdIdentifier(), AdStates::Idle);
}

}  // namespace ads
