#pragma once

#include "engine/container/Installer.h"

namespace cheats {

// Binds the debug screen and the sections that belong to no single feature.
class CheatsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace cheats
