#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"
#include "services/ads/mediation/BaseAdListener.h"
#include "services/ads/mediation/IAdUnitIdProvider.h"

namespace ads {

class BaseAdPlacement;
class BaseAdProvider;

using AdParameters = engine::OrderedMap<std::string, std::string>;

// Gives custom data that goes to the ad service with each show.
class IAdExtraDataProvider {
public:
    virtual ~IAdExtraDataProvider() = default;
    virtual std::string GetExtraData() const = 0;
};

// An `IAdVeil` guards against full-screen ads that never report that they were closed.
class IAdVeil {
public:
    virtual ~IAdVeil() = default;
    virtual void StartAdDisplay(BaseAdProvider& provider) = 0;
    virtual void EndAdDisplay(BaseAdProvider& provider) = 0;
};

// Loads and shows the ads of one format and one ad unit. It drops the callbacks that name another unit.
class BaseAdProvider : public engine::Owner {
public:
    // These events pass the placement of the last show. A state may come before the first show, and then has
    // a null placement.
    engine::Event<BaseAdPlacement*, AdStates> OnState;
    engine::Event<BaseAdPlacement&, AdResults> OnResult;
    engine::Event<BaseAdPlacement&, AdEvents> OnEvent;
    engine::Event<> OnHidden;
    // What a displayed ad has earned, and what a loaded one is expected to earn.
    engine::Event<AdTypes, double> OnRevenueEvent;
    engine::Event<AdTypes, double> OnLoadedRevenueEvent;
    // Tells how many seconds the successful attempt had waited.
    engine::Event<AdTypes, float> OnPreloadSuccess;
    engine::Event<int> OnLoadFailed;

    AdTypes AdType() const { return _adType; }
    // The id is looked up anew each time, so a changed id takes effect at once.
    std::string AdIdentifier() const { return _adUnitIdProvider.GetAdUnitId(_adType, AdIdentifierIndex()); }
    virtual int AdIdentifierIndex() const { return 0; }

    // Takes the listener and binds those of the placements that have its format.
    virtual void Initialize(engine::Owned<BaseAdListener> listener,
                            const std::vector<BaseAdPlacement*>& placements);
    void SetExtraDataProvider(const IAdExtraDataProvider* provider) { _extraDataProvider = provider; }
    void SetAdVeil(IAdVeil& veil) { _adVeil = &veil; }

    virtual void SetLoadExtraParameters(const AdParameters& parameters) = 0;
    virtual void Load() = 0;
    virtual bool CanShow() const { return CurrentState == AdStates::Ready; }
    // Returns whether an ad has started. If none has, the placement hears why.
    virtual bool Show(BaseAdPlacement& placement);
    // Gives up a show whose ad is not on the screen yet, so that it does not come later.
    virtual void CancelShow() {}
    // Ends the display as if the ad service had reported a close without a reward.
    void ForceAdHiddenCallback(AdResults result = AdResults::Fail);

protected:
    BaseAdProvider(IAdUnitIdProvider& adUnitIdProvider, AdTypes adType);

    virtual void InternalShow(BaseAdPlacement& placement) = 0;
    virtual void StateCallback(const std::string& adUnitId, AdStates state);
    // This is called when the id of this format was taken back to its default.
    virtual void OnAdUnitResetting() {}

    void EventCallback(const std::string& adUnitId, AdEvents event);
    void OnPreloadSuccessCallback(float time) { OnPreloadSuccess.RaiseAll(_adType, time); }
    IAdLoadCounterProvider& CounterProvider() const { return _adUnitIdProvider.CounterProvider(); }
    // Returns an empty text if there is no provider of extra data.
    std::string ExtraData() const { return _extraDataProvider ? _extraDataProvider->GetExtraData() : ""; }

    AdStates CurrentState = AdStates::Idle;
    BaseAdPlacement* CurrentPlacement = nullptr;

private:
    void ForceShow(BaseAdPlacement& placement);
    void ResultCallback(const std::string& adUnitId, AdResults result);
    void RevenueCallback(const std::string& adUnitId, double revenue);
    void LoadedRevenueCallback(const std::string& adUnitId, double revenue);
    void LoadFailed(const std::string& adUnitId, int errorCode);
    void HiddenCallback(const std::string& adUnitId);
    void AdUnitFailCallback(AdTypes type);

    IAdUnitIdProvider& _adUnitIdProvider;
    const AdTypes _adType;
    engine::Owned<BaseAdListener> _listener;
    std::vector<BaseAdPlacement*> _placements;
    const IAdExtraDataProvider* _extraDataProvider = nullptr;
    IAdVeil* _adVeil = nullptr;
};

// A provider of banners, which stay at one place of the screen until they are hidden.
class IBannerProvider : public BaseAdProvider {
public:
    virtual void Create(BaseAdPlacement& placement, AdBannerPosition position) = 0;
    virtual void Hide() = 0;

protected:
    using BaseAdProvider::BaseAdProvider;
};

}  // namespace ads
