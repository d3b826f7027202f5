#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace meta {

// Native: the store's own question. Custom: the game's own stars. Combined: the game asks whether it may ask.
enum class RateUsType { Native, Custom, Combined };

class RateUsSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    // A player who put the rating off is asked again after so many more levels.
    int RepeatLevels = 50;
    RateUsType Type = RateUsType::Custom;
};

}  // namespace meta
