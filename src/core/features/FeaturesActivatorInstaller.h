#pragma once

#include "engine/container/Installer.h"

namespace core {

// Binds the services that decide which features are open. Each feature binds its own rule.
class FeaturesActivatorInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace core
