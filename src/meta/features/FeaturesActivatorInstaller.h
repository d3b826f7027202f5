#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Binds those who decide which features are open. Each feature binds its own rule.
class FeaturesActivatorInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta
