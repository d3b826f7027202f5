#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace game {

// Whether the player may choose a digit first and then the cells.
class FastInputSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled = false;
    // When all cells of the chosen digit are filled, the next one is chosen.
    bool AutoSwitchEnabled = false;
    // How long a key must be held, in seconds.
    float HoldDuration = 1;
};

}  // namespace game
