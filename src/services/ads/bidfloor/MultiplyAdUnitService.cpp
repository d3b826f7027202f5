/*
 * Runs two ad units against each other, so that the ad already loaded by one sets the price the
 * other has to beat. `Initialize` makes the units and subscribes to their providers; from then on
 * the provider events update an `AdInfo` and mostly lead back to `LoadNextAd`, which starts at
 * most one request. `_currentRevenue` carries the floor from one request to the next, and
 * `SetBestProvider` gives the dearer ad to the controller and the placements. Loading needs both
 * an enabled config from `Initialize` and `SetAdLoadEnabled(true)`, in either order. Payments are
 * queued for `GetAdPaidInfo`.
 */
#include "services/ads/bidfloor/MultiplyAdUnitService.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>

#include "engine/async/Waits.h"
#include "engine/base/Clock.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "services/ads/mediation/BaseAdPlacement.h"

namespace ads {

using engine::EnumExtensions;
using engine::ToText;

namespace {

// The least value that is sent, for a thousand impressions. A request without a floor sends this
// too, while its `RequestedBidfloor` stays 0.
constexpr double MinRequestedBidFloor = 0.1;
constexpr double LeastRevenue = 0.0001;  // so that an ad which earns nothing still counts as loaded

bool IsNoFillCode(int code) {
    return code == 204 || code == -5001;
}

// Rounds to four places, ties to even, and gives the price of a thousand impressions.
double PerThousand(double floor) {
    // A floor of 0.01234 gives 123.4, is rounded to 123 and returned as 12.3. A floor as small as
    // 0.00003 becomes 0, and `LoadNextAd` then does not apply the retry limit.
    return std::nearbyint(floor * 10'000) / 10;
}

}  // namespace

void MultiplyAdUnitService::AdInfo::StartTimer() {
    start = engine::RealTime();
}

void MultiplyAdUnitService::AdInfo::StopTimer() {
    LoadedLatency = engine::RealTime() - start;
}

MultiplyAdUnitService::MultiplyAdUnitService(IAdController& adController,
                                             const std::vector<BaseAdPlacement*>& placements, AdTypes adType)
    : _adController(adController), _adPlacements(PlacementsOfType(placements, adType)), _adType(adType) {}

void MultiplyAdUnitService::Initialize(PersonalBidfloorConfig config) {
    Log("Initializing");
    _config = std::move(config);
    // The first unit gets the requests without a floor, so chance decides which one that is.
    const int first = engine::Random::Shared().Value() < 0.5 ? 2 : 1;
    // `first` is 1 or 2, so `3 - first` is the other index.
    _units = {CreateUnit(first), CreateUnit(3 - first)};
    // The handlers keep references to the elements of `_units`, so the vector must not grow,
    // shrink or be reordered after this. `AdInfo::Reset` assigns in place for that reason to hold.
    for (AdInfo& unit : _units) Listen(unit);
    // Has to come before `LoadNextAd`, because `CanLoadAds` is false until it is set.
    _initialized = true;
    Log(fmt::format("Initialized - {}, IsActive - {}, CanLoadAds - {}", ToText(_initialized),
                    ToText(IsActive()), ToText(CanLoadAds())));
    LoadNextAd();
}

MultiplyAdUnitService::AdInfo MultiplyAdUnitService::CreateUnit(int index) {
    if (_adType != AdTypes::Rewarded && _adType != AdTypes::Interstitial) {
        throw std::out_of_range("there is no bid floor for " + NameOf(_adType));
    }
    // The provider and the unit share this handler, so `Request` can switch the delay on or off
    // for a provider that already exists.
    auto handler = std::make_shared<MultiplyAdUnitPreloadDelayHandler>(_config.RetryDelay);
    BaseAdProvider* provider = _adType == AdTypes::Rewarded
                                   ? _adController.CreateRewardedProvider(index, false, handler)
                                   : _adController.CreateInterstitialProvider(index, false, handler);
    if (!provider) throw std::logic_error("there is no ad unit for " + NameOf(_adType));
    return {provider, std::move(handler)};
}

void MultiplyAdUnitService::Listen(AdInfo& unit) {
    BaseAdProvider& provider = *unit.AdProvider;
    provider.OnPreloadSuccess.Subscribe(this, [this, &unit](AdTypes, float delay) {
        if (delay > 0) Log(fmt::format("Preload delay completed {} - {}s", unit.Id(), delay));
    });
    provider.OnLoadedRevenueEvent.Subscribe(
        this, [this, &unit](AdTypes, double revenue) { OnAdLoaded(unit, revenue); });
    provider.OnLoadFailed.Subscribe(this, [this, &unit](int code) { OnLoadFailed(unit, code); });
    provider.OnRevenueEvent.Subscribe(this, [this, &unit](AdTypes, double) { OnRevenuePaid(unit); });
    // Both calls do nothing while a unit counts as displaying, so they take effect only if
    // `OnEvent` has reported `Hide` by then.
    provider.OnHidden.Subscribe(this, [this, &unit] {
        Log("Ad hidden " + unit.Id());
        SetBestProvider();
        LoadNextAd();
    });
    provider.OnEvent.Subscribe(this, [this, &unit](BaseAdPlacement&, AdEvents event) {
        Log(fmt::format("Ad Event {} - {}", unit.Id(), EnumExtensions<AdEvents>::ToString(event)));
        // A value other than `Hide` makes `IsDisplaying` true, which holds back new loads and a
        // change of provider for both units.
        unit.AdEvent = event;
    });
    provider.OnResult.Subscribe(
        this, [this, &unit](BaseAdPlacement&, AdResults result) { OnResult(unit, result); });
}

void MultiplyAdUnitService::SetAdLoadEnabled(bool state) {
    // Switching off cancels nothing: a load under way still arrives in `OnAdLoaded`, but
    // `LoadNextAd` starts no other after it.
    if (std::exchange(_adLoadEnabled, state) == state) return;
    Log(fmt::format("Set ad load enabled - {}. CanLoadAds - {}", ToText(state), ToText(CanLoadAds())));
    if (!CanLoadAds()) return;
    LoadNextAd();
    SetBestProvider();
}

// Looks at the queue once a frame. A record goes to one caller only, and a cancelled token wins
// even over a waiting record, which then stays in the queue.
engine::Task<AdPaidInfoResult> MultiplyAdUnitService::GetAdPaidInfo(engine::CancellationToken token) {
    while (!token.IsCancelled() && _infoResults.empty()) co_await engine::NextFrame();
    if (token.IsCancelled()) co_return AdPaidInfoResult();
    AdPaidInfoResult oldest = std::move(_infoResults.front());
    _infoResults.pop_front();
    co_return oldest;
}

void MultiplyAdUnitService::LoadNextAd() {
    AdInfo* const unit = CanLoadAds() ? ChooseUnitToLoad() : nullptr;
    if (!unit) return;
    const double floor = GetBidFloorForLoading();
    unit->RequestedBidfloor = PerThousand(floor);
    // The count is 0 only for the first request since the last reset, so the latency covers the
    // retries and the waits between them.
    if (unit->TotalRequestAttempts == 0) unit->StartTimer();
    // Only requests with a floor are limited; a unit that asks without one may go on trying. With
    // `MaxRetries` 3, a unit with three counted requests is refused here, and
    // `ResetEmptyProviders` clears its count after an ad has been paid for.
    if (unit->RequestedBidfloor != 0 && IsOverLimit(*unit)) {
        ClearLoadingAds();
        _currentRevenue = 0;
        return Reject(unit->Id() + " max retries exceeded");
    }
    Request(*unit, floor);
}

MultiplyAdUnitService::AdInfo* MultiplyAdUnitService::ChooseUnitToLoad() {
    AdInfo* candidate = nullptr;
    for (AdInfo& unit : _units) {
        if (unit.IsDisplaying() || unit.IsAwaited()) {
            Reject(unit.Id() + (unit.IsDisplaying() ? " is still displaying" : " is already loading"));
            return nullptr;
        }
        // The loop goes on after finding a candidate, since the other unit may still be displaying
        // or awaited and so forbid the load. A unit whose load was cancelled does not block the
        // other, but cannot be chosen itself until that load ends.
        if (!candidate && !unit.HoldsAd() && !unit.IsLoading) candidate = &unit;
    }
    if (!candidate) Reject("no provider found");
    return candidate;
}

// The floor starts above the best loaded ad's revenue, and starts there again once it has sunk to that
// revenue.
double MultiplyAdUnitService::GetBidFloorForLoading() {
    const double best = BestUnit().Revenue;
    if (best <= 0) return 0;
    // With a best ad of 0.02, a multiplier of 1.5 and a decrease of 0.2, the floor starts at 0.03
    // and sinks to 0.024 and then 0.0192. That is below 0.02, so it starts at 0.03 again, unless
    // `CanShowBelowLoadedBidfloor` lets it sink further.
    if (_currentRevenue == 0 || (best >= _currentRevenue && !_config.CanShowBelowLoadedBidfloor)) {
        _currentRevenue = best * _config.BidfloorMultiplier;
    }
    return _currentRevenue;
}

void MultiplyAdUnitService::Request(AdInfo& unit, double floor) {
    ++unit.NoFillRequestAttempts;
    ++unit.TotalRequestAttempts;
    // The flags and counts are set before `Load`, so that a callback raised during that call would
    // find them up to date.
    unit.IsLoading = true;
    // Without a floor the handler asks for no delay, so a unit with nothing to fall back on is not
    // held up by it.
    unit.PreloadHandler->IsActive = floor > 0;

    // A copy, so the floor of one request does not end up in the config. The floor replaces an
    // extra parameter of the same name.
    AdParameters parameters = _config.ExtraParams;
    parameters[_config.BidfloorKey] =
        engine::ShortText(std::max(unit.RequestedBidfloor, MinRequestedBidFloor));
    unit.AdProvider->SetLoadExtraParameters(parameters);
    unit.AdProvider->Load();
    Log(fmt::format("Loading {} min revenue - {}, sent rounded revenue {}", unit.Id(), floor / 1000,
                    unit.RequestedBidfloor / 1000));
}

bool MultiplyAdUnitService::IsOverLimit(const AdInfo& unit) const {
    return _config.MaxRetries >= 1 && unit.NoFillRequestAttempts >= _config.MaxRetries;
}

// The ad of a load that is no longer wanted is kept all the same.
void MultiplyAdUnitService::OnAdLoaded(AdInfo& unit, double revenue) {
    Log(fmt::format("Loaded {} revenue - {}", unit.Id(), revenue));
    unit.StopTimer();
    unit.IsLoading = false;
    unit.Revenue = std::max(revenue, LeastRevenue);
    SetBestProvider();
    LoadNextAd();
}

void MultiplyAdUnitService::OnLoadFailed(AdInfo& unit, int code) {
    Log("Failed to load " + unit.Id());
    unit.IsLoading = false;
    // `Reset` also clears `CancelLoading`. If that stayed set, the unit's next request would not
    // count as awaited, and the other unit could load at the same time.
    if (unit.CancelLoading || unit.HoldsAd()) {
        unit.Reset();
        SetBestProvider();
    } else if (IsNoFillCode(code)) {
        // A decrease of 0.2 turns a floor of 0.03 into 0.024; 0 stays 0.
        _currentRevenue *= 1.0F - _config.BidfloorDecrease;
    } else {
        // Other failures say nothing about the price, so the floor stays and the attempt is given
        // back. `TotalRequestAttempts` keeps it, so the timer is not restarted.
        --unit.NoFillRequestAttempts;
    }
    LoadNextAd();
}

// The next load begins when the ad is closed.
void MultiplyAdUnitService::OnRevenuePaid(AdInfo& unit) {
    Log(fmt::format("Revenue paid {} revenue - {}", unit.Id(), unit.Revenue));
    // The record must be taken before `Reset`, which wipes the revenue, floor and counts it is
    // made from.
    _infoResults.push_back(GetResultInfo(unit));
    // `Reset` keeps `AdEvent`, so a unit on display still counts as such and blocks loading until
    // it is hidden.
    unit.Reset();
    ClearLoadingAds();
    ResetEmptyProviders();
    _currentRevenue = 0;
}

void MultiplyAdUnitService::OnResult(AdInfo& unit, AdResults result) {
    Log(fmt::format("Ad result {} - {}", unit.Id(), EnumExtensions<AdResults>::ToString(result)));
    // A video that does not begin in time ends like this, too, and its ad is lost.
    const bool isLost = result == AdResults::NoAdvertise && unit.IsDisplaying();
    if (result != AdResults::Fail && !isLost) return;
    _currentRevenue = 0;
    unit.Reset();
    ClearLoadingAds();
    SetBestProvider();
    LoadNextAd();
}

AdPaidInfoResult MultiplyAdUnitService::GetResultInfo(const AdInfo& unit) const {
    // The units are told apart by address, so `unit` has to be an element of `_units`, not a copy.
    const AdInfo& other = &unit == &_units.front() ? _units.back() : _units.front();
    const bool hadFloor = unit.RequestedBidfloor > 0;
    // If the paid ad had no floor, the other unit is taken as the floor unit. When such an ad pays
    // 0.02 while the other unit is empty after three counted requests, the record has a base
    // revenue of 0.02, a floor unit revenue of 0 and 3 floor attempts.
    const AdInfo& floorUnit = hadFloor ? unit : other;
    const AdInfo& baseUnit = hadFloor ? other : unit;
    return {.AdUnitId = unit.Id(),
            .Revenue = unit.Revenue,
            .RequestedBidfloor = unit.RequestedBidfloor,
            .RequestAttempts = unit.NoFillRequestAttempts,
            .LoadedLatency = unit.LoadedLatency,
            .BaseUnitRevenue = baseUnit.Revenue,
            .BidfloorUnitRevenue = floorUnit.Revenue,
            .BidfloorRequestAttemts = floorUnit.NoFillRequestAttempts};
}

void MultiplyAdUnitService::ClearLoadingAds() {
    // This stops no request; it only marks the running ones as unwanted, and `|=` keeps marks made
    // earlier.
    for (AdInfo& unit : _units) unit.CancelLoading |= unit.IsLoading;
}

// Resets the request count of the units that have used up their attempts.
void MultiplyAdUnitService::ResetEmptyProviders() {
    for (AdInfo& unit : _units) {
        if (!unit.HoldsAd() && !unit.IsAwaited() && (_config.MaxRetries < 1 || IsOverLimit(unit)))
            unit.Reset();
    }
}

// Returns the unit with the dearer ad, or the first one if they are equal.
MultiplyAdUnitService::AdInfo& MultiplyAdUnitService::BestUnit() {
    // Needs a filled `_units`, as there is no element to return from an empty one.
    // `SetAdLoadEnabled` gets here only past `CanLoadAds`, which requires `Initialize`.
    return *std::ranges::max_element(_units, {}, &AdInfo::Revenue);
}

void MultiplyAdUnitService::SetBestProvider() {
    const AdInfo& best = BestUnit();
    // The provider is not exchanged under an ad on display. If neither unit holds an ad, the
    // placements keep the provider they have.
    if (std::ranges::any_of(_units, &AdInfo::IsDisplaying) || !best.HoldsAd()) return;
    if (_adType == AdTypes::Rewarded) {
        _adController.SetRewardedAdProvider(*best.AdProvider);
    } else {
        _adController.SetInterstitialAdProvider(*best.AdProvider);
    }
    for (BaseAdPlacement* placement : _adPlacements) placement->Initialize(*best.AdProvider);
    Log("Active - " + best.Id());
}

void MultiplyAdUnitService::Reject(const std::string& reason) const {
    Log("Ad load request rejected: " + reason);
}

void MultiplyAdUnitService::Log(const std::string& text) const {
    engine::LogInfo(fmt::format("[Ads] [{0}BidFloor] {1}", NameOf(_adType), text));
}

}  // namespace ads
