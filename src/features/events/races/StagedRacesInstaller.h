#pragma once

#include "engine/container/Installer.h"

namespace races {

// Binds the climb and the dive. Both are the same game with other settings and pictures.
class StagedRacesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace races
