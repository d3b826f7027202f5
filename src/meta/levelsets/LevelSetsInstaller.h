/*
 * Declares the installer that binds the level sets feature into the container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace levelsets {

class LevelSetsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace levelsets
