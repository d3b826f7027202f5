/*
 * Turns the conversion text of the attribution service into proposals for the setter. A text that
 * differs from the stored one is saved, parsed and proposed value by value, while a repeated one
 * is merely noted for the next report. Exceptions on the way go to the exception callback, and a
 * failure reported by the service is just logged.
 */
#include "services/analytics/conversion/ConversionHandlerAppsflyer.h"

#include <ranges>

#include "engine/base/Regex.h"
#include "sdk/attribution/AppsFlyer.h"

namespace conversion {

using namespace engine;

namespace {

// The service repeats its text at every start, and only this member changes.
std::string WithoutFirstLaunch(std::string text) {
    // The pattern also takes the comma and spaces after the member: {"is_first_launch": true, "a":
    // 1} becomes {"a": 1}.
    const auto flags = Regex(R"("is_first_launch":\s*(true|false),?\s*)").Matches(text);
    // Erasing from the back keeps the start positions of the earlier matches correct.
    for (const Regex::Match& flag : std::views::reverse(flags)) text.erase(flag.start, flag.text.size());
    return text;
}

// A text that is no JSON object has no values.
Json ValuesOf(const std::string& conversionData) {
    try {
        if (Json values = Json::Parse(conversionData); values.IsObject()) return values;
        return Json::Object();
    } catch (const JsonError&) {
        return Json::Object();
    }
}

}  // namespace

void ConversionHandlerAppsflyer::HandleSuccess(const std::string& conversionData) {
    _appsFlyer.Log("onConversionDataSuccess", conversionData);
    try {
        if (!conversionData.empty()) Handle(conversionData);
    } catch (const std::exception& error) {
        if (_params.ExceptionFunc) _params.ExceptionFunc(conversionData, error);
    }
    // If no text has ever been stored, as when the first one is empty, the source is proposed as
    // unknown. An empty text after a stored one changes nothing.
    if (_storage.AfConversionData.empty()) SetMediaSource(UnknownSource);
}

void ConversionHandlerAppsflyer::HandleFailure(const std::string& error) const {
    _params.Log("appsflyer: ConversionDataFailure callback: " + error);
}

void ConversionHandlerAppsflyer::Handle(const std::string& conversionData) {
    const std::string& known = _storage.AfConversionData;
    if (!known.empty() && WithoutFirstLaunch(conversionData) == WithoutFirstLaunch(known)) {
        _setter.Remember(ProposalOf(Property::MediaSource, _storage.AfMediaSource));
        return;
    }
    // The text must be stored before the values are applied, because ProposalOf copies it into
    // each proposal.
    _storage.AfConversionData = conversionData;
    ApplyValues(ValuesOf(conversionData));
}

void ConversionHandlerAppsflyer::ApplyValues(const Json& values) {
    const auto text = [&](const char* name) { return values.Get<std::string>(name); };
    // A missing member makes no proposal, so the applied campaign or agency stays.
    if (values.Has("campaign")) _setter.SetCampaign(ProposalOf(Property::Campaign, text("campaign")));
    if (values.Has("agency")) _setter.SetAgency(ProposalOf(Property::Agency, text("agency")));
    // An organic status outranks the media source: with "af_status" "Organic" and "media_source"
    // "network_a" the result is "Organic". If neither gives a name, the unknown marker is used.
    const std::string mediaSource = IsOrganic(text("af_status")) ? "Organic" : text("media_source");
    SetMediaSource(mediaSource.empty() ? UnknownSource : mediaSource);
}

void ConversionHandlerAppsflyer::SetMediaSource(const std::string& mediaSource) {
    // This is kept so that a repeated text can be noted with its media source without being parsed
    // again.
    _storage.AfMediaSource = mediaSource;
    _setter.SetMediaSource(ProposalOf(Property::MediaSource, mediaSource));
}

SetParameters ConversionHandlerAppsflyer::ProposalOf(Property property, std::string value) const {
    // The flag true forces the proposal, which lets it replace a different value that is already
    // applied.
    return {property, std::move(value), "appsflyer", true, _storage.AfConversionData};
}

}  // namespace conversion
