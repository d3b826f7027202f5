#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "services/ads/bidfloor/PersonalBidfloorConfig.h"

namespace ads {

// Whether and how two extra ad units look for dearer ads. A text without "max_retries" is refused.
class PersonalBidfloorSettings : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled() const { return _config.Enabled; }
    const PersonalBidfloorConfig& ToPersonalBidfloorConfig() const { return _config; }

    // The ids of the two units. They are stored also while the floor is off.
    std::string AdUnit1;
    std::string AdUnit2;
    // These are given to the ad service as a whole while the floor is on.
    engine::OrderedMap<std::string, std::string> GlobalParams;

private:
    PersonalBidfloorConfig _config;
};

class RewardedBidfloorSettings final : public PersonalBidfloorSettings {};

}  // namespace ads
