#pragma once

#include "engine/container/Installer.h"

namespace core {

// Binds the service with the vibrations of all features.
class VibrationInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace core
