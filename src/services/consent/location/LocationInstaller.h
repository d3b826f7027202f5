#pragma once

#include "engine/container/Installer.h"

namespace consent {

// Binds the services that know in which country the player is.
class LocationInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace consent
