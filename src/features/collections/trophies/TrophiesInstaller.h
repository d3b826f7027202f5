/*
 * Declares the installer that enters the classes of the trophies feature.
 */
#pragma once

#include "engine/container/Installer.h"

namespace trophies {

class TrophiesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace trophies
