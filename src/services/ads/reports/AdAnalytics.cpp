/*
 * Turns the callbacks of rewarded ads into analytics events, and remembers for each unit the ad
 * that is loaded but not yet displayed. A load fills that memory; a display, a payment or a failed
 * display empties it. The start of a show looks the ad up there, so it has to be reported before
 * the display is. The remaining methods pass on what their callers tell them.
 */
#include "services/ads/reports/AdAnalytics.h"

#include <tuple>

#include "engine/base/Text.h"
#include "services/ads/IAdsManager.h"
#include "services/ads/reports/AdDisplayEvents.h"
#include "services/analytics/CommonEvents.h"
#include "services/analytics/pipeline/BiEvents.h"
#include "services/analytics/pipeline/IBiAnalytics.h"

namespace ads {

using engine::Json;
using engine::ToLower;

namespace {

// The load and finish reports can use a fixed name, because the callbacks come from the rewarded
// hub alone.
constexpr const char* RewardedName = "rewarded";

bool SameAs(const sdk::MaxAdInfo& a, const sdk::MaxAdInfo& b) {
    const auto marks = [](const sdk::MaxAdInfo& ad) {
        // `std::tie` holds references, so nothing is copied. The waterfall is left out: two
        // reports that differ only in latency, say 120 and 300 ms, count as the same ad.
        return std::tie(ad.AdUnitIdentifier, ad.AdFormat, ad.NetworkName, ad.NetworkPlacement, ad.Placement,
                        ad.CreativeIdentifier, ad.Revenue, ad.RevenuePrecision, ad.DspName);
    };
    return marks(a) == marks(b);
}

// Takes the fields by value and adds to them, so loaded ads and errors describe their waterfall
// under the same keys.
Json WithWaterfall(Json::Object info, const sdk::MaxWaterfallInfo& waterfall) {
    info["test_name"] = ToLower(waterfall.TestName);
    info["waterfall_name"] = ToLower(waterfall.Name);
    info["waterfall_latency"] = waterfall.LatencyMillis;
    return info;
}

Json AdditionalInfo(const sdk::MaxAdInfo& ad) {
    return WithWaterfall(
        {{"creative_id", ToLower(ad.CreativeIdentifier)}, {"network", ToLower(ad.NetworkName)}},
        ad.WaterfallInfo);
}

Json AdditionalInfo(const sdk::MaxErrorInfo& error) {
    return WithWaterfall(DescribeError(error), error.WaterfallInfo);
}

}  // namespace

void AdAnalytics::Init(IAdsManager& adsManager) {
    _callbacks.AdLoaded.Subscribe(this, &AdAnalytics::OnLoaded);
    _callbacks.AdLoadFailed.Subscribe(this, &AdAnalytics::OnLoadFailed);
    _callbacks.AdRevenuePaid.Subscribe(this, &AdAnalytics::OnRevenuePaid);
    // Once displayed, the ad is forgotten, so an equal one loaded afterwards is reported as new.
    _callbacks.AdDisplayed.Subscribe(
        this, [this](const AdDisplayedData& data) { _loadedAds.erase(data.AdUnitIt); });
    _callbacks.AdDisplayFailed.Subscribe(this, &AdAnalytics::OnDisplayFailed);
    adsManager.AdEvent.Subscribe(this, &AdAnalytics::OnAdEvent);
}

std::optional<sdk::MaxAdInfo> AdAnalytics::GetLoadedAdInfo(const std::string& adUnit) const {
    const auto found = _loadedAds.find(adUnit);
    // Returns a copy, which stays valid when the entry is erased later.
    return found == _loadedAds.end() ? std::nullopt : std::optional(found->second);
}

// The service answers each further load of a unit with the ad that it holds already.
void AdAnalytics::OnLoaded(const AdLoadedData& data) {
    const sdk::MaxAdInfo& ad = data.AdInfo;
    if (const auto known = GetLoadedAdInfo(data.AdUnitIt); known && SameAs(*known, ad)) return;
    // Stored before the check for `Events`, because the start of a show needs the ad even when
    // there is no one to send this report to.
    _loadedAds[data.AdUnitIt] = ad;
    if (bi::BiEvents* events = _biAnalytics.Events()) {
        events->SendAdLoadedEvent(RewardedName, "success", static_cast<float>(ad.Revenue),
                                  AdditionalInfo(ad));
    }
}

// The memory is left alone, so an ad that the unit loaded earlier is still known after a failed
// load.
void AdAnalytics::OnLoadFailed(const AdLoadFailedData& data) {
    if (bi::BiEvents* events = _biAnalytics.Events()) {
        events->SendAdLoadedEvent(RewardedName, "failure", 0, AdditionalInfo(data.ErrorInfo));
    }
}

void AdAnalytics::OnRevenuePaid(const AdRevenuePaidData& data) {
    const sdk::MaxAdInfo& ad = data.AdInfo;
    // Does nothing if the display has already removed the entry. The report below uses the ad in
    // the callback's data, so it does not depend on the memory.
    _loadedAds.erase(data.AdUnitIt);
    if (bi::BiEvents* events = _biAnalytics.Events()) {
        events->SendAdFinishedEvent(RewardedName, ad.Placement, true, static_cast<float>(ad.Revenue),
                                    AdditionalInfo(ad));
    }
}

void AdAnalytics::OnDisplayFailed(const AdDisplayFailedData& data) {
    const sdk::MaxAdInfo& ad = data.AdInfo;
    _loadedAds.erase(data.AdUnitIt);
    // A failed display is reported twice: here as an analytics event, and below as a finished ad
    // with the success flag false and details of both the ad and the error.
    _events.GetEvent<AdDisplayFailedEvent>().Send(AdTypes::Rewarded, data.ErrorInfo, ad);
    if (bi::BiEvents* events = _biAnalytics.Events()) {
        events->SendAdFinishedEvent(RewardedName, ad.Placement, false, static_cast<float>(ad.Revenue),
                                    AdditionalInfo(ad), AdditionalInfo(data.ErrorInfo));
    }
}

void AdAnalytics::OnAdEvent(const std::string& adUnit, AdTypes type, AdEvents event,
                            const std::string& placement) {
    if (event != AdEvents::StartShow) return;
    // The event comes for other formats too, but only units with a remembered ad get a report.
    // `StartShow` is raised before the ad is asked to display, so the entry is normally still
    // there.
    if (const auto ad = GetLoadedAdInfo(adUnit))
        _events.GetEvent<AdStartedEvent>().Send(placement, type, *ad);
}

void AdAnalytics::AdAvailable(AdTypes type, const std::string& placement, const std::string& status) {
    if (bi::BiEvents* events = _biAnalytics.Events())
        events->SendAdAvailable(LowerNameOf(type), placement, status);
}

// The caller supplies the ad, since the memory drops it at display. A caller that needs it here
// has to fetch it before then; without an ad nothing is sent.
void AdAnalytics::AdHiddenForced(AdTypes type, const std::optional<sdk::MaxAdInfo>& ad) {
    if (ad) _events.GetEvent<AdForceHiddenEvent>().Send(type, *ad);
}

void AdAnalytics::UpdateKeyword(const std::string& keyword) {
    _events.GetEvent<analytics::KeywordUserProperty>().Send(keyword);
}

void AdAnalytics::UpdateSegment(const std::string& keyword) {
    _events.GetEvent<analytics::SegmentEvent>().Send(keyword);
}

// This and the next two methods share one event type, which tells applied, refused and wrongly
// formatted ids apart by the method called.
void AdAnalytics::ApplyAdUnits(const AdUnitsByType& ids) {
    _events.GetEvent<AdUnitsEvent>().Applied(ids);
}

void AdAnalytics::InvalidAdUnits(const AdUnitsByType& ids) {
    _events.GetEvent<AdUnitsEvent>().Invalid(ids);
}

void AdAnalytics::InvalidFormatAdUnits(const AdUnitsByType& ids) {
    _events.GetEvent<AdUnitsEvent>().InvalidFormat(ids);
}

void AdAnalytics::SendUnitId(const std::string& name, const std::string& id) {
    _events.GetEvent<analytics::AdUnitIdUserProperty>().Send(name, id);
}

}  // namespace ads
