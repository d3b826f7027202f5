/*
 * Turns typed calls about ads, screens and currencies into named events with fixed fields, and
 * passes them to the analytics. Each method builds a JSON object and ends in SendEvent, from where
 * IBiAnalytics takes over. The only state is the additional information per type of ad: a load or
 * a successful finish stores it, and a freeze reads it back, since the caller of that event does
 * not supply any.
 */
#include "services/analytics/pipeline/BiEvents.h"

#include "engine/base/Numbers.h"
#include "services/analytics/pipeline/IBiAnalytics.h"

namespace bi {

using namespace engine;

namespace {

// Revenue is sent as text. The way through Json matters: a plain cast widens the float 12.34 to
// about 12.34000015, and the noise would show among the decimals.
std::string RevenueText(float revenue) {
    // A float has about seven digits, and what lies behind them is noise: 0.1 must not read 0.10000000149.
    return FixedText(Json(revenue).As<double>(), 8);
}

// Merges two objects. The second one wins where both have a key.
Json MergeInfo(const Json& first, const Json& second) {
    // A null first object becomes an empty one, so the result is an object even when both are
    // null.
    Json merged = first.IsNull() ? Json::Object() : first;
    if (second.IsNull()) return merged;
    // For example, {a: 1, b: 2} and {b: 3} give {a: 1, b: 3}.
    for (const auto& [key, value] : second.Members()) merged[key] = value;
    return merged;
}

}  // namespace

void BiEvents::SendAdAvailable(const std::string& adType, const std::string& placement,
                               const std::string& status) {
    SendEvent("ad_available", {{"ad_type", adType}, {"placement", placement}, {"status", status}});
}

void BiEvents::SendAdLoadedEvent(const std::string& adType, const std::string& status, float revenue,
                                 const Json& additionalInfo) {
    SendEvent("ad_loaded", {{"ad_type", adType},
                            {"status", status},
                            {"revenue", RevenueText(revenue)},
                            {"additional_info", additionalInfo}});
    // Stored whatever the status is, so a failed load replaces the information of an earlier one,
    // too.
    _lastAdditionalInfo[adType] = additionalInfo;
}

void BiEvents::SendAdStartedEvent(const std::string& adType, const std::string& placement,
                                  const std::string& status, const Json& additionalInfo) {
    SendEvent("ad_started", {{"ad_type", adType},
                             {"placement", placement},
                             {"status", status},
                             {"additional_info", additionalInfo}});
}

// Success sends two events, "ad_started" and then "ad_finished". Failure sends only "ad_started"
// with the status "failed"; the revenue is then unused and the stored information stays as it was.
void BiEvents::SendAdFinishedEvent(const std::string& adType, const std::string& placement, bool success,
                                   float revenue, const Json& adInfo, const Json& errorInfo) {
    // Where both objects have a key, the value from the error information is the one that is sent.
    if (!success) return SendAdStartedEvent(adType, placement, "failed", MergeInfo(adInfo, errorInfo));
    SendAdStartedEvent(adType, placement, "success", adInfo);
    SendEvent("ad_finished", {{"ad_type", adType},
                              {"placement", placement},
                              {"revenue", RevenueText(revenue)},
                              {"additional_info", adInfo}});
    _lastAdditionalInfo[adType] = adInfo;
}

// If no ad of this type was loaded or finished in this run, the lookup creates an empty entry and
// the event carries null.
void BiEvents::SendAdFreezedEvent(const std::string& adType, const std::string& placement,
                                  bool isRewardReceived) {
    SendEvent("ad_freezed", {{"ad_type", adType},
                             {"placement", placement},
                             {"is_reward_received", isRewardReceived},
                             {"additional_info", _lastAdditionalInfo[adType]}});
}

void BiEvents::SendScreenChanged(bool isManual, const std::string& screenFrom, const std::string& screenTo) {
    SendEvent(
        "screen_changed",
        {{"method", isManual ? "manual" : "auto"}, {"screen_from", screenFrom}, {"screen_to", screenTo}});
}

// The document builder recognises both currency events by their names and gives them the version
// 1, so a renamed event would lose its version.
void BiEvents::SendCurrencyIncome(const std::string& sourceType, const std::string& sourceName,
                                  const std::string& currency, const std::string& monetizationType,
                                  int amount, int valueInCoins) {
    SendEvent("currency_income", {{"source_type", sourceType},
                                  {"source_name", sourceName},
                                  {"currency", currency},
                                  {"monetization_type", monetizationType},
                                  {"amount", amount},
                                  {"value_in_coins", valueInCoins}});
}

void BiEvents::SendCurrencyOutcome(const std::string& sourceType, const std::string& sourceName,
                                   const std::string& currency, int amount, int valueInCoins) {
    SendEvent("currency_outcome", {{"source_type", sourceType},
                                   {"source_name", sourceName},
                                   {"currency", currency},
                                   {"amount", amount},
                                   {"value_in_coins", valueInCoins}});
}

// The common exit of all methods above. The analytics decides about threads, and drops the event
// before Init.
void BiEvents::SendEvent(std::string name, Json::Object data) {
    _analytics.SendEvent(std::move(name), std::move(data));
}

}  // namespace bi
