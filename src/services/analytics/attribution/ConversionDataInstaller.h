#pragma once

#include "engine/container/Installer.h"

namespace analytics {

// Connects the rules that decide where an install came from with the game's storage, settings and reports.
class ConversionDataInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace analytics
