/*
 * Declares the installer that brings the yearly recap into the container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace recap {

class YearRecapInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace recap
