#pragma once

#include "engine/container/Installer.h"

namespace analytics {

// Binds the destination that counts what players do.
class AppMetricaInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace analytics
