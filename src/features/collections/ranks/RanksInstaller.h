/*
 * Declares the installer that brings the ranks into the container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace ranks {

class RanksInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace ranks
