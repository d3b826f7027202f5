#pragma once

#include "engine/container/Installer.h"

namespace analytics {

// Binds the service that tells where players come from, with the links by which they invite others.
class AttributionInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace analytics
