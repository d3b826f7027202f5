#pragma once

#include <deque>
#include <vector>

#include "engine/async/Cancellation.h"
#include "services/ads/bidfloor/PersonalBidfloorConfig.h"
#include "services/ads/mediation/IAdController.h"
#include "services/ads/mediation/PreloadHandler.h"

namespace ads {

// Lets a unit wait between its attempts, but only while it asks for a floor.
class MultiplyAdUnitPreloadDelayHandler final : public IPreloadDelayHandler {
public:
    explicit MultiplyAdUnitPreloadDelayHandler(float delay) : _delay(delay) {}
    float PreloadDelay(int attempt) const override { return attempt < 2 || !IsActive ? 0 : _delay; }

    bool IsActive = false;

private:
    float _delay;
};

// Earns more with two extra ad units of one format. While one of them holds an ad, the other asks for a
// dearer one, with a floor that sinks after each request that finds no buyer. The placements get the dearer
// ad.
class MultiplyAdUnitService final : public engine::Owner {
public:
    MultiplyAdUnitService(IAdController& adController, const std::vector<BaseAdPlacement*>& placements,
                          AdTypes adType);

    // Makes the two units. Throws if the format is not one of rewarded and interstitial, or has no units.
    void Initialize(PersonalBidfloorConfig config);
    void SetAdLoadEnabled(bool state);
    bool IsActive() const { return _initialized && _config.Enabled; }
    // Waits for the oldest record of a displayed ad. If it is cancelled, it returns an empty record.
    engine::Task<AdPaidInfoResult> GetAdPaidInfo(engine::CancellationToken token);

private:
    // One of the two units.
    struct AdInfo {
        bool HoldsAd() const { return Revenue != 0; }
        bool IsDisplaying() const { return AdEvent != AdEvents::Hide; }
        bool IsAwaited() const { return IsLoading && !CancelLoading; }
        std::string Id() const { return AdProvider->AdIdentifier(); }
        void Reset() { *this = {AdProvider, PreloadHandler, AdEvent, start}; }
        void StartTimer();
        void StopTimer();

        BaseAdProvider* AdProvider;
        std::shared_ptr<MultiplyAdUnitPreloadDelayHandler> PreloadHandler;
        AdEvents AdEvent = AdEvents::Hide;
        double start = 0;  // of the first request, by the real clock

        bool IsLoading = false;
        bool CancelLoading = false;     // the running load is no longer wanted
        double Revenue = 0;             // expected of its ad
        double RequestedBidfloor = 0;   // for a thousand impressions
        int NoFillRequestAttempts = 0;  // the unfilled requests that count against the limit
        int TotalRequestAttempts = 0;
        double LoadedLatency = 0;
    };

    bool CanLoadAds() const { return IsActive() && _adLoadEnabled; }
    AdInfo CreateUnit(int index);
    void Listen(AdInfo& unit);

    void LoadNextAd();
    AdInfo* ChooseUnitToLoad();
    double GetBidFloorForLoading();
    void Request(AdInfo& unit, double floor);
    bool IsOverLimit(const AdInfo& unit) const;

    void OnAdLoaded(AdInfo& unit, double revenue);
    void OnLoadFailed(AdInfo& unit, int code);
    void OnRevenuePaid(AdInfo& unit);
    void OnResult(AdInfo& unit, AdResults result);
    AdPaidInfoResult GetResultInfo(const AdInfo& unit) const;
    void ClearLoadingAds();
    void ResetEmptyProviders();

    AdInfo& BestUnit();
    void SetBestProvider();
    void Reject(const std::string& reason) const;
    void Log(const std::string& text) const;

    IAdController& _adController;
    const std::vector<BaseAdPlacement*> _adPlacements;
    const AdTypes _adType;
    PersonalBidfloorConfig _config;
    std::vector<AdInfo> _units;
    std::deque<AdPaidInfoResult> _infoResults;
    double _currentRevenue = 0;  // the level of the floor, for one impression; 0 while there is none
    bool _initialized = false;
    bool _adLoadEnabled = false;
};

}  // namespace ads
