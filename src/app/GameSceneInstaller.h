#pragma once

#include "engine/container/Container.h"
#include "engine/container/Installer.h"
#include "engine/scene/Component.h"

namespace app {

// The scene in which the game is played. Its screens live outside of it, so that nothing of them ends with a
// scene.
class GameSceneInstaller final : public engine::Component,
                                 public engine::IInstaller,
                                 public engine::IInitializable {
public:
    void InstallBindings(engine::Container& container) override;
    void Initialize() override;

private:
    engine::Container* _container = nullptr;
};

}  // namespace app
