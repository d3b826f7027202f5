#pragma once

#include "engine/container/Installer.h"

namespace app {

// Binds what every feature builds on: start-up, lifecycle, timers, random numbers and facts about the run.
class ServicesInstaller final : public engine::IInstaller {
public:
    // Needs the `Library`.
    void InstallBindings(engine::Container& container) override;
};

}  // namespace app
