#pragma once

#include <set>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"

namespace ads {

struct AdSettings final : data::BaseDataRemoteConfig {
    void Parse(std::string_view json) override;

    std::set<std::string> DisablePlacements;
    struct {
        // Seconds after the player's return until a video that is still open counts as closed; 0 is never.
        float HideTimeout = 0;
    } RewardedConfig;
};

}  // namespace ads
