#pragma once

#include "engine/container/Installer.h"

namespace analytics {

// Binds the services through which features report. The destinations have installers of their own.
class AnalyticsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace analytics
