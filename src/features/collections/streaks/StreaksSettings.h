#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace streaks {

// The server can switch off the streaks, or only the offer to restore one.
class StreaksSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled = false;
    bool RestoreProgressDialogEnabled = false;
};

}  // namespace streaks
