/*
 * Reads a media source and a campaign out of the store's referrer and proposes both to the setter.
 * `HandleSyncRemoteConfig` works on the referrer that `CacheReferrer` left, so caching has to come
 * first: a later sync with the same targets returns at once.
 */
#include "services/analytics/conversion/ConversionHandlerPlayInstall.h"

#include "engine/base/Text.h"

namespace conversion {

using namespace engine;

namespace {

std::string FindTarget(const std::string& referrer, const TargetMediaSources& targets) {
    const std::string lowerReferrer = ToLower(referrer);
    for (const auto& [word, mediaSource] : targets) {
        // Both sides are lowered, so case does not matter, and the first match in the map's order
        // wins.
        if (lowerReferrer.contains(ToLower(word))) return mediaSource;
    }
    return {};
}

}  // namespace

PlayInstallReferrerConversionData ParsePlayInstallReferrer(const std::string& referrer,
                                                           const TargetMediaSources& targets,
                                                           const std::string& organicName) {
    PlayInstallReferrerConversionData data;
    for (const std::string& piece : Split(referrer, "&")) {
        // The first '=' splits the piece, so "c=a=b" gives the campaign "a=b".
        const std::size_t sign = piece.find('=');
        if (sign == std::string::npos) continue;
        const std::string name = piece.substr(0, sign);
        const std::string value = piece.substr(sign + 1);
        if (name == "utm_source" || name == "utm_medium" || name == "pid") {
            // A later pair replaces an earlier one: "utm_source=x&pid=y" yields y.
            data.MediaSource = IsOrganic(value) ? organicName : value;
        } else if (name == "utm_campaign" || name == "c") {
            data.Campaign = value;
        }
    }
    // Values are not decoded, hence the encoded form here.
    if (data.MediaSource.empty() || data.MediaSource == "(not%20set)") {
        data.MediaSource = FindTarget(referrer, targets);
    }
    return data;
}

void ConversionHandlerPlayInstall::HandleSyncRemoteConfig() {
    TargetMediaSources targets = _params.TargetMediaSourcesGetter();
    // Before the first call the optional holds nothing and equals no map, so even an empty map
    // gets through once.
    if (targets == _handledTargets) return;
    _handledTargets = std::move(targets);
    if (_referrer.empty()) return _params.Log("install_referrer: mediaSourceError: empty referrer");

    const auto [mediaSource, campaign] =
        ParsePlayInstallReferrer(_referrer, *_handledTargets, _params.ValidOrganicNaming);
    _params.Log("install_referrer: parsed: original=" + _referrer + ", mediaSource=" + mediaSource +
                ", campaign=" + campaign);
    _setter.SetMediaSource({Property::MediaSource, mediaSource, "install_referrer", false, _referrer});
    _setter.SetCampaign({Property::Campaign, campaign, "install_referrer", false});
}

}  // namespace conversion
