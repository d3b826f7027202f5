#pragma once

#include <optional>

#include "services/analytics/conversion/ConversionDataSetter.h"

namespace conversion {

// What a referrer names; either may be empty.
struct PlayInstallReferrerConversionData {
    std::string MediaSource;
    std::string Campaign;
};

// Reads a referrer such as "utm_source=x&utm_campaign=y". One that names no source is searched for the words
// of `targets`.
PlayInstallReferrerConversionData ParsePlayInstallReferrer(const std::string& referrer,
                                                           const TargetMediaSources& targets,
                                                           const std::string& organicName);

// Turns the store's referrer into proposals.
class ConversionHandlerPlayInstall {
public:
    ConversionHandlerPlayInstall(const ConversionDataProviderParams& params, ConversionDataSetter& setter)
        : _params(params), _setter(setter) {}

    void CacheReferrer(std::string referrer) { _referrer = std::move(referrer); }
    void HandleSyncRemoteConfig();

private:
    const ConversionDataProviderParams& _params;
    ConversionDataSetter& _setter;
    std::optional<TargetMediaSources> _handledTargets;
    std::string _referrer;
};

}  // namespace conversion
