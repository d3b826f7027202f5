#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace recap {

// Says which players are offered a recap.
class YearRecapSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled = false;
    // Days for which the player must have had the game, both by now and by the end of the year.
    int MinDays = 30;
};

}  // namespace recap
