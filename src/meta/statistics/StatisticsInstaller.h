#pragma once

#include "engine/container/Installer.h"

namespace statistics {

// Binds the player's record and those who look after it.
class StatisticsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace statistics
