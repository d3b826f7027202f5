#pragma once

#include "engine/container/Installer.h"

namespace app {

// Binds what the engine offers to services. Needs the `Application`.
class EngineInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace app
