#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the rule that the game may need the internet.
class OnlineRequirementInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data
