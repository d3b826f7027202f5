#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Registers the main screen and all its components.
class MainInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta
