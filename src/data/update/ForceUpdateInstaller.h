#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the request to update the game.
class ForceUpdateInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data
