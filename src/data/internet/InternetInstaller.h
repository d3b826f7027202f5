#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the services that know whether the player is online.
class InternetInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data
