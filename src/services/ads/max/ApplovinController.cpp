/*
 * Brings up the ad service and builds the providers that load and show its ads. Initialize keeps
 * the container and starts the service, whose answer runs OnSdkInitialize: it makes the first
 * providers and then tells the caller. Each provider gets a listener on the callback hub of its
 * format. More rewarded or interstitial providers can follow, but only after Initialize, because
 * they need the container's placements.
 */
#include "services/ads/max/ApplovinController.h"

#include "services/ads/max/ApplovinBannerProvider.h"
#include "services/ads/max/ApplovinFullscreenProvider.h"
#include "services/ads/max/ApplovinListeners.h"
#include "services/ads/mediation/AdContainer.h"

namespace ads {

using engine::MakeOwned;
using engine::Owned;

bool ApplovinController::IsInitialized() const {
    return _sdk.IsInitialized();
}

void ApplovinController::SetUserId(const std::string& userId) {
    _sdk.SetUserId(userId);
}

// Both subscriptions come before InitializeSdk, so an answer given during that call is not missed.
// The container is read again for each new provider and must live as long as providers are made.
void ApplovinController::Initialize(AdContainer& container, std::function<void(bool)> onInitialize) {
    _container = &container;
    _onInitialize.Subscribe(this, std::move(onInitialize));
    _sdk.SdkInitialized.Subscribe(this, &ApplovinController::OnSdkInitialize);
    _sdk.InitializeSdk(_settings.AdUnitIdProvider.FetchAdUnitIds());
}

void ApplovinController::OnSdkInitialize() {
    CreateProvider(AdTypes::Banner);
    CreateInterstitialProvider(0, LoadsByItself(AdAutoExclusion::Interstitial), nullptr);
    CreateRewardedProvider(0, LoadsByItself(AdAutoExclusion::Rewarded), nullptr);
    CreateProvider(AdTypes::AppOpen);
    // Raised last, so that a handler already finds the providers through Rewarded, Interstitial
    // and Banner.
    _onInitialize.RaiseAll(true);
}

bool ApplovinController::LoadsByItself(AdAutoExclusion format) const {
    // Adding a flag that is already set changes nothing. With AutoExclusion at Interstitial, 4 | 4
    // stays 4 and gives false for that format, while Rewarded gives 4 | 8 = 12 and so true.
    return (_settings.AutoExclusion | format) != _settings.AutoExclusion;
}

BaseAdProvider* ApplovinController::CreateProvider(AdTypes type, int adIdentifierIndex, bool autoLoad,
                                                   DelayHandler delayHandler) {
    IAdUnitIdProvider& ids = _settings.AdUnitIdProvider;
    if (!ids.ContainsAdUnitId(type)) return nullptr;
    Owned<BaseAdProvider> provider;
    if (type == AdTypes::Banner) {
        provider = MakeOwned<ApplovinBannerProvider>(ids, _sdk);
    } else {
        provider = MakeOwned<ApplovinFullscreenProvider>(
            ApplovinFullscreenProvider::Options{type, adIdentifierIndex, autoLoad, std::move(delayHandler)},
            ids, _sdk);
    }
    provider->SetExtraDataProvider(_extraDataProvider);
    // The extra data is set before this call, which may already start a load. Placements() is a
    // copy, so a placement added to the container later is not in this list.
    provider->Initialize(CreateListener(type), _container->Placements());

    // The entry is made only now, after the check for an ad unit, so a format in the map has at
    // least one provider and a current one. The first provider of a format becomes current, and
    // later ones wait for SetCurrent.
    Providers& providers = _adProviders[type];
    if (!providers.current) providers.current = provider.get();
    return providers.all.emplace_back(std::move(provider)).get();
}

Owned<BaseAdListener> ApplovinController::CreateListener(AdTypes type) const {
    IAdUnitIdProvider& ids = _settings.AdUnitIdProvider;
    if (type == AdTypes::Rewarded) return MakeOwned<ApplovinRewardedListener>(_callbacks.Rewarded, ids);
    if (type == AdTypes::Banner) return MakeOwned<ApplovinBannerListener>(_callbacks.Banner, ids);
    ApplovinCallbacksHub& hub = type == AdTypes::AppOpen ? _callbacks.AppOpen : _callbacks.Interstitial;
    return MakeOwned<ApplovinInterstitialListener>(type, hub, ids);
}

BaseAdProvider* ApplovinController::Current(AdTypes type) const {
    const auto found = _adProviders.find(type);
    return found == _adProviders.end() ? nullptr : found->second.current;
}

std::vector<BaseAdProvider*> ApplovinController::Interstitials() const {
    std::vector<BaseAdProvider*> providers;
    // Without this check, at() would throw for a format that has no provider.
    if (!Interstitial()) return providers;
    for (const auto& one : _adProviders.at(AdTypes::Interstitial).all) providers.push_back(one.get());
    return providers;
}

// Throws std::out_of_range if the format has no provider at all, and ignores a provider that this
// controller does not own for that format.
void ApplovinController::SetCurrent(AdTypes type, BaseAdProvider& provider) {
    Providers& providers = _adProviders.at(type);
    if (std::ranges::none_of(providers.all, [&](const auto& own) { return own.get() == &provider; })) return;
    // Raised before the switch: while the handlers run, Rewarded and Interstitial still return the
    // old provider, so a handler must take the new one from the second argument.
    OnProviderChanged.RaiseAll(*providers.current, provider);
    providers.current = &provider;
}

}  // namespace ads
