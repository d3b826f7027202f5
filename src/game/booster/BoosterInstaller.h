/*
 * Declares the installer that binds the booster's classes into a container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace game {

class BoosterInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace game
