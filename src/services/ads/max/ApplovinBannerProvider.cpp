/*
 * Creates, shows, hides and destroys a single banner through the MAX SDK. `_currentPosition` tells
 * whether there is one, and `_lastAdUnit` keeps the id last used for it, so that `Hide` and
 * `Destroy` reach that banner even if `AdIdentifier()` has changed since.
 */
#include "services/ads/max/ApplovinBannerProvider.h"

#include "engine/base/EnumExtensions.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

void ApplovinBannerProvider::SetLoadExtraParameters(const AdParameters& parameters) {
    for (const auto& [key, value] : parameters) {
        _sdk.SetAdExtraParameter(sdk::MaxAdFormat::Banner, AdIdentifier(), key, value);
    }
}

void ApplovinBannerProvider::Create(BaseAdPlacement& placement, AdBannerPosition position) {
    // A banner already at this position is kept, even if another placement asks for it.
    if (position == _currentPosition) return;
    Destroy();
    if (position == AdBannerPosition::None) return;
    _currentPosition = position;
    CurrentPlacement = &placement;
    _lastAdUnit = AdIdentifier();
    _sdk.CreateBanner(_lastAdUnit, engine::EnumExtensions<AdBannerPosition>::ToString(position));
    SetBannerData(placement);
    SetLoadExtraParameters({{"adaptive_banner", "true"}});
    CounterProvider().AddCounter(AdTypes::Banner);
}

bool ApplovinBannerProvider::Show(BaseAdPlacement& placement, AdBannerPosition position) {
    if (!placement.CanShow()) return false;
    // `Create` with `None` would destroy the banner, so it is skipped and the existing one is
    // shown where it is.
    if (position != AdBannerPosition::None) Create(placement, position);
    if (!HasBanner()) return false;
    CurrentPlacement = &placement;
    EventCallback(AdIdentifier(), AdEvents::StartShow);
    InternalShow(placement);
    EventCallback(AdIdentifier(), AdEvents::Shown);
    return true;
}

void ApplovinBannerProvider::InternalShow(BaseAdPlacement& placement) {
    _lastAdUnit = AdIdentifier();
    SetBannerData(placement);
    _sdk.ShowBanner(_lastAdUnit);
}

void ApplovinBannerProvider::SetBannerData(const BaseAdPlacement& placement) {
    _sdk.SetBannerData(_lastAdUnit, placement.Placement(), ExtraData());
}

void ApplovinBannerProvider::Hide() {
    EventCallback(AdIdentifier(), AdEvents::Hide);
    _sdk.HideBanner(_lastAdUnit);
}

void ApplovinBannerProvider::Destroy() {
    if (!HasBanner()) return;
    CurrentPlacement = nullptr;
    _currentPosition = AdBannerPosition::None;
    _sdk.DestroyBanner(_lastAdUnit);
}

void ApplovinBannerProvider::OnAdUnitResetting() {
    if (!HasBanner()) return;
    // Both values are copied first because `Destroy` clears them. `Show` then makes a new banner
    // at the old position, or none if the placement's `CanShow` refuses.
    BaseAdPlacement& placement = *CurrentPlacement;
    const AdBannerPosition position = _currentPosition;
    Destroy();
    Show(placement, position);
}

}  // namespace ads
