#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Enters the main screen with all that stands on it.
class MainInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta
