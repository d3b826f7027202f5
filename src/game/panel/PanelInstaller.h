#pragma once

#include "engine/container/Installer.h"

namespace game {

// Binds what the number panel and its inputs keep and need for the whole run. What serves the levels is bound
// by the game screen.
class PanelInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace game
