#pragma once

#include "engine/container/Installer.h"

namespace app {

// Binds all services that live as long as the game runs. Features join in the list in the source file.
class ProjectInstaller final : public engine::IInstaller {
public:
    // Needs the `Application`.
    void InstallBindings(engine::Container& container) override;
};

}  // namespace app
