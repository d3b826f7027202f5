/*
 * Declares the installer that registers the profile screen's classes with the container.
 */
#pragma once

#include "engine/container/Installer.h"

namespace meta {

class ProfileScreenInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta
