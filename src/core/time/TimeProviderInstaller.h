#pragma once

#include "engine/container/Installer.h"

namespace core {

// Binds the game's clock, which is set when the scope starts.
class TimeProviderInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace core
