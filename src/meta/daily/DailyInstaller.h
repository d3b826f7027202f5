/*
 * Declares the installer that puts the daily puzzle's bindings into the container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace daily {

class DailyInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace daily
