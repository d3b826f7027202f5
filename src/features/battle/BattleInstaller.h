/*
 * Declares the single entry point that binds the battle feature.
 */
#pragma once

#include "engine/container/Installer.h"

namespace battle {

class BattleInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace battle
