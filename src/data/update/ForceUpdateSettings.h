#pragma once

#include <string>

#include "data/settings/BaseDataRemoteConfig.h"

namespace data {

// A soft update can be put off, a hard one cannot.
enum class ForceUpdateDialogType { Soft, Hard };

// Says up to which version players are asked to update.
class ForceUpdateSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool IsWanted(const std::string& currentVersion) const;

    bool enabled = false;
    ForceUpdateDialogType type = ForceUpdateDialogType::Soft;
    std::string version;
};

}  // namespace data
