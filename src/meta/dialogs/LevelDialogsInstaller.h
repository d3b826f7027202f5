#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Binds the pause dialog and the confirmations before a level is left or replaced.
class LevelDialogsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta
