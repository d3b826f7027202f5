#pragma once

#include "engine/container/Installer.h"

namespace game {

// Binds the settings of the tools, which hold for the whole run. The tools themselves serve the game screen
// and are bound by its installer.
class ToolsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

void EnterToolClasses();

}  // namespace game
