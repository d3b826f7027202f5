#pragma once

#include "engine/container/Installer.h"

namespace analytics {

// Binds our own analytics and connects them with the game. A feature adds a fact to the "state" of every
// document by binding a `bi::IProperty`.
class BIInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace analytics
