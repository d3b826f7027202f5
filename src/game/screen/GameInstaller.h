#pragma once

#include "engine/container/Installer.h"

namespace game {

// Binds what the game screen needs for the whole run. Its own services are in `GameScreenInstaller`.
class GameInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Lets views and settings name the classes of this folder's neighbours, too.
void EnterGameClasses();

}  // namespace game
