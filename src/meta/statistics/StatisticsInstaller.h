#pragma once

#include "engine/container/Installer.h"

namespace statistics {

// Binds the player's statistics and the services that maintain them.
class StatisticsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace statistics
